import { convertCamelCaseObjectToPascalCase } from 'app/foundation/records';
import { TimeDisplayFormatType } from 'app/foundation/sharedTypes';
import type { Company, CompanyItem } from './types';

export function companyDtoHelper(items: readonly CompanyItem[]): Company[] {
  return items.map((item) => ({
    ...convertCamelCaseObjectToPascalCase<Company>(item),
    TimeFormatType:
      item.timeFormatType === 1 ? TimeDisplayFormatType.Hour24 : TimeDisplayFormatType.Hour12,
  }));
}
