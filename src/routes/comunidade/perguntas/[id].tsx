export { TopicoNativo as default } from '@/community/topic/TopicoNativo';
