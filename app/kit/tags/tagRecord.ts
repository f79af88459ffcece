/** A tag as the tag filter takes it. Its key alone tells it from others. */
export interface TagRecord {
  TagKey: number | string;
  Label: string;
  Category?: string | null;
  CategoryKey?: number | string;
  Style?: { ColorForegroundHex?: string | null; ColorBackgroundHex?: string | null };
}

/** A tag as the service's filter options hold it. */
export interface TagFilterValue {
  key: number;
  label: string;
  category?: string | null;
  categoryKey?: number | string;
  style?: { colorForegroundHex?: string | null; colorBackgroundHex?: string | null } | null;
}

export function projectTagFilterValueToTag(value: TagFilterValue): TagRecord {
  return {
    TagKey: value.key,
    Label: value.label,
    Category: value.category,
    CategoryKey: value.categoryKey,
    Style: {
      ColorForegroundHex: value.style?.colorForegroundHex || '',
      ColorBackgroundHex: value.style?.colorBackgroundHex || '',
    },
  };
}
