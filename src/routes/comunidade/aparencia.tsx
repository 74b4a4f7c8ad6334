export { AparenciaScreen as default } from '@/community/appearance/AparenciaScreen';
