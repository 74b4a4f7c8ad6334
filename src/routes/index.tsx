export { Home as default } from '@/landing/Home';
