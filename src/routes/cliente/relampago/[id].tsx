export { SeguirRelampago as default } from '@/messaging/flash/follow/SeguirRelampago';
