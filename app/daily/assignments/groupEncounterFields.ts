import { type EncounterField, EncounterFieldWidthType } from './types';

const { Half, Full } = EncounterFieldWidthType;

/** In rows: two quarters that follow each other share one, anything else has its own. */
export function groupEncounterFields<Field extends Pick<EncounterField, 'EncounterFieldWidth'>>(
  fields: readonly Field[],
): Field[][] {
  const rows: Field[][] = [];
  let halfFull: Field[] | undefined;
  for (const field of fields) {
    const isWide = field.EncounterFieldWidth === Half || field.EncounterFieldWidth === Full;
    if (halfFull && !isWide) {
      halfFull.push(field);
      halfFull = undefined;
    } else {
      const row = [field];
      rows.push(row);
      halfFull = isWide ? undefined : row;
    }
  }
  return rows;
}
