export { ArtigoPulso as default } from '@/community/article/ArtigoPulso';
