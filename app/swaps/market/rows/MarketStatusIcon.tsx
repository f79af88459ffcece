import { DozaraIcon, IconType, NamedPicture } from 'app/kit';
import type { StatusLook } from './marketStatus';

/** Nothing where there is nothing to tell. */
export function MarketStatusIcon({ look, size }: { look: StatusLook | undefined; size: number }) {
  if (!look) return null;
  return (
    <NamedPicture name={look.label}>
      <DozaraIcon
        iconName={look.iconName}
        iconSize={`${size}px`}
        iconType={IconType.FontAwesome5}
        overrideColor={look.color}
      />
    </NamedPicture>
  );
}
