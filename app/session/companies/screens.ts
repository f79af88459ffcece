import { lazy } from 'app/session/navigation/screens';

export const NewSelectCompany = lazy(() => import('./NewSelectCompany'), 'NewSelectCompany');
