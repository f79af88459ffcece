import { lazyFirst } from 'app/session/navigation/screens';

export const NewSelectCompany = lazyFirst(() => import('./NewSelectCompany'), 'NewSelectCompany');
