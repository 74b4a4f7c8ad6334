export { MassagistaMais as default } from '@/therapist/home/more/MassagistaMais';
