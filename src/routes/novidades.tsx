export { Novidades as default } from '@/community/news/Novidades';
