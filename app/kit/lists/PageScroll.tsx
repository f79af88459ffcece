import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { readableWidth } from '../theme/readableWidth';

type PageScrollProps = ComponentProps<typeof ScrollView> & {
  /** For what needs the whole of a tablet, such as a month. */
  isWide?: boolean;
};

/** A page that may be longer than the screen. What belongs together stays together, however wide the tablet is. */
export function PageScroll({ isWide = false, contentContainerStyle, ...props }: PageScrollProps) {
  return (
    <ScrollView
      {...props}
      contentContainerStyle={[!isWide && readableWidth, contentContainerStyle]}
    />
  );
}
