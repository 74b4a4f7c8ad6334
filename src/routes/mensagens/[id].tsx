export { Conversa as default } from '@/messaging/conversation/Conversa';
