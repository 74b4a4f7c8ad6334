export { MassagistaPerfil as default } from '@/client/profile/MassagistaPerfil';
