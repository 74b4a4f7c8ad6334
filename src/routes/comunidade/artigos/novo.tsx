export { NovoArtigo as default } from '@/community/write/NovoArtigo';
