export { RelampagoSentinela as default } from '@/messaging/flash/offers/RelampagoSentinela';
