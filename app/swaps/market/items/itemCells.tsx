import { DozaraDate, withLastDay } from 'app/foundation/dates';
import {
  DetailsListPhoneNumber,
  DetailsListText,
  DozaraText,
  findWholeNumber,
  labelStyles,
  TagLabel,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { MarketTag, SwapMarketItemDetail } from '../types';

type TimeProps = {
  date?: string;
  timeFormat?: string;
  struck?: boolean;
  /** Of the end, which may be on another day. */
  shift?: Pick<SwapMarketItemDetail, 'Date' | 'EndDateTimeLocal'>;
};

export function DetailsListTime({ date, timeFormat = 'h:mm a', struck, shift }: TimeProps) {
  if (!date) return null;
  const time = new DozaraDate(date).format(timeFormat);
  return (
    <DozaraText style={struck && labelStyles.struckText}>
      {withLastDay(time, shift?.Date, shift?.EndDateTimeLocal)}
    </DozaraText>
  );
}

export function TaskExtension({ extension }: { extension: string }) {
  const digits = findWholeNumber(extension);
  return digits ? (
    <DetailsListPhoneNumber phoneNumber={extension} phoneNumberOverride={digits} />
  ) : (
    <DetailsListText text={extension} />
  );
}

export function DetailsListTags({ tags }: { tags: readonly MarketTag[] }) {
  return (
    <View style={styles.tags}>
      {tags.map((tag, position) => (
        <TagLabel key={`${tag.Label} ${position}`} tag={tag} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ tags: { alignItems: 'flex-end', gap: 4 } });
