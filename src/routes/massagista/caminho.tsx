export { Caminho as default } from '@/therapist/home/path/Caminho';
