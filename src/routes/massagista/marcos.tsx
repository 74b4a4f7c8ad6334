export { Marcos as default } from '@/pass/milestones/Marcos';
