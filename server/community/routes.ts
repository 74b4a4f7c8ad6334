import { actionRoutes } from './actions';
import { appearanceRoutes } from './appearance';
import { articleRoutes } from './articles';
import { chatRoutes } from './chat';
import { forumRoutes } from './forum';

export const routes = [...chatRoutes, ...forumRoutes, ...articleRoutes, ...actionRoutes, ...appearanceRoutes];
