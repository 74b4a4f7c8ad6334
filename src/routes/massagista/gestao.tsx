export { MassagistaPainel as default } from '@/therapist/home/dashboard/MassagistaPainel';
