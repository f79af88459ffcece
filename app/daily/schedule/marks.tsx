import { Colors, DozaraIcon, FontAwesomeIconNames, IconType } from 'app/kit';
import type { Publication } from './dailySchedule';

/** Of all cases of a person. */
export function PublicationMark({ publication }: { publication: Publication }) {
  switch (publication) {
    case 'published':
      return null;
    case 'mixed':
      return <Mark iconName={FontAwesomeIconNames.MinusCircle} label="Partly published" />;
    case 'unpublished':
      return <UnpublishedMark />;
  }
}

export const UnpublishedMark = () => (
  <Mark iconName={FontAwesomeIconNames.DraftCircle} label="Not published" />
);

const Mark = ({ iconName, label }: { iconName: 'circle' | 'minus-circle'; label: string }) => (
  <DozaraIcon
    iconName={iconName}
    iconSize={4}
    iconType={IconType.FontAwesome5Pro}
    overrideColor={Colors.Black}
    testId={label}
  />
);
