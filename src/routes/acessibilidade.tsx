export { Acessibilidade as default } from '@/shell/accessibility/Acessibilidade';
