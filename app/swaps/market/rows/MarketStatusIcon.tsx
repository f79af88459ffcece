import { DozaraIcon, IconType } from 'app/kit';
import { View } from 'react-native';
import type { StatusLook } from './marketStatus';

/** Nothing where there is nothing to tell. */
export function MarketStatusIcon({ look, size }: { look: StatusLook | undefined; size: number }) {
  if (!look) return null;
  return (
    <View accessibilityLabel={look.label} role="img">
      <DozaraIcon
        iconName={look.iconName}
        iconSize={`${size}px`}
        iconType={IconType.FontAwesome5}
        overrideColor={look.color}
      />
    </View>
  );
}
