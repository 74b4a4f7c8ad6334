export { PerguntasParaOFeed as default } from '@/community/hub/ParaOFeed';
