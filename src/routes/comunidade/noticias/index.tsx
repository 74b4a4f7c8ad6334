export { NoticiasParaOFeed as default } from '@/community/hub/ParaOFeed';
