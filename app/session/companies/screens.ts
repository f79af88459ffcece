import { firstScreen } from 'app/session/navigation/screens';
import { NewSelectCompany as CompanyPicker } from './NewSelectCompany';

export const NewSelectCompany = firstScreen(() => CompanyPicker);
