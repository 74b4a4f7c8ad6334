export { Beta as default } from '@/landing/beta/Beta';
