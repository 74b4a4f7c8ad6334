export { PaginaDoMassagista as default } from '@/therapist/home/page/PaginaDoMassagista';
