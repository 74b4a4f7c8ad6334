export { ComunidadeHub as default } from '@/community/hub/ComunidadeHub';
