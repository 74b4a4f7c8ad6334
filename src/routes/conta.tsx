export { ContaScreen as default } from '@/client/account/ContaScreen';
