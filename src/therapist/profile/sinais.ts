import { outline, path } from '@/ui/icons/icons';

// Drawn, because the app's fonts have no full-width plus and no matching minus.
export const MAIS = outline(path('M12 5v14M5 12h14'));
export const MENOS = outline(path('M5 12h14'));
export const PARA_BAIXO = outline(path('M6 9l6 6 6-6'));
export const PARA_CIMA = outline(path('M6 15l6-6 6 6'));
