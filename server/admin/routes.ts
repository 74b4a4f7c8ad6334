import { certificateRoutes } from './certificates';
import { readCounts } from './counts';
import { creditRoutes } from './credits';
import { feedbackRoutes } from './feedback';
import { penaltyRoutes } from './penalties';
import { reportRoutes } from './reports';
import { userRoutes } from './users';
import { readVisits } from './visits';

export const routes = [
  readCounts,
  readVisits,
  ...certificateRoutes,
  ...creditRoutes,
  ...reportRoutes,
  ...feedbackRoutes,
  ...penaltyRoutes,
  ...userRoutes,
];
