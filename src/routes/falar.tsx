export { Falar as default } from '@/community/hub/Falar';
