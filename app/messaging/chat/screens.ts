import { lazy } from 'app/session/navigation/screens';

export const Messages = lazy(() => import('./MessageThreadContainer'), 'MessageThreadContainer');
