export { NovaPergunta as default } from '@/community/ask/NovaPergunta';
