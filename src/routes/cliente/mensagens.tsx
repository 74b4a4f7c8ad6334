export { MensagensInbox as default } from '@/messaging/inbox/MensagensInbox';
