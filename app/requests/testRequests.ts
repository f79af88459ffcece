import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import {
  AddRequestNoteRequiredType,
  type CustomFieldType,
  type CustomFormField,
  RequestConfigurationNecessityType,
  type RequestTask,
  type StaffMember,
} from './state';

const { Hidden } = RequestConfigurationNecessityType;

export const staffCalled = (name: string): StaffMember => ({
  StaffMemberKey: name,
  FirstName: name,
  LastName: 'Brooks',
  Abbreviation: name,
});

export const taskCalled = (name: string, rules: Partial<RequestTask> = {}): RequestTask => ({
  Task: { TaskKey: name, Name: name, Abbreviation: name },
  TimesNecessityType: Hidden,
  CreditNecessityType: Hidden,
  AddRequestNoteRequiredType: AddRequestNoteRequiredType.None,
  RequestConfigurationTaskDateSelectionType: RequestConfigurationTaskDateSelectionType.Both,
  ...rules,
});

export const fieldCalled = (
  name: string,
  type: CustomFieldType,
  more: Partial<CustomFormField> = {},
): CustomFormField => ({ key: name, name, type, ...more });
