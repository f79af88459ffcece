import { Colors, DozaraIcon, FontAwesome5ProIconNames, IconColorType, IconType } from 'app/kit';
import type { ViewData } from 'app/schedule/state';

/** Tells whether a row opens a page of the app or of the web. */
export function LinkItemIcon({ item }: { item: ViewData }) {
  if (!item.publicUrl) return <ChevronIcon />;
  return (
    <DozaraIcon
      iconColor={IconColorType.DARK}
      iconName={FontAwesome5ProIconNames.ExternalLink}
      iconSize={4}
      iconType={IconType.FontAwesome5Pro}
    />
  );
}

export function ChevronIcon() {
  return (
    <DozaraIcon
      iconName="chevron-thin-right"
      iconSize="15px"
      iconType={IconType.Entypo}
      overrideColor={Colors.DarkGrey}
    />
  );
}
