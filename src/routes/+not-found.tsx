export { SemRota as default } from '@/shell/SemRota';
