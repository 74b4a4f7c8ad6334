export { AreaPessoalScreen as default } from '@/therapist/profile/personalArea/AreaPessoalScreen';
