import {
  Colors,
  DozaraIcon,
  DozaraText,
  getIconComponentFromType,
  type IconName,
  IconStyle,
  IconType,
} from 'app/kit';
import type { StyleProp, TextStyle } from 'react-native';
import { fixupWebIconName } from './fixupWebIconName';
import type { Publication } from './publication';

const PUBLICATION_MARKS = {
  published: undefined,
  mixed: { icon: 'minus-circle', name: 'Partly published' },
  unpublished: { icon: 'circle', name: 'Not published' },
} as const;

/** Stands beside whatever may still change. */
export function PublicationMark({ publication }: { publication: Publication }) {
  const mark = PUBLICATION_MARKS[publication];
  return (
    mark && (
      <DozaraIcon
        iconName={mark.icon}
        iconSize={4}
        iconType={IconType.FontAwesome5Pro}
        overrideColor={Colors.Black}
        testId={mark.name}
      />
    )
  );
}

type RoleMarkProps = {
  /** As the service names it. */
  icon?: string | null;
  abbreviation?: string | null;
  iconSize?: number;
  textStyle?: StyleProp<TextStyle>;
};

/** The icon of a role in a case, or its short name where the app has no such icon. */
export function RoleMark({ icon, abbreviation, iconSize = 4, textStyle }: RoleMarkProps) {
  const name = fixupWebIconName(icon ?? '');
  const isDrawn = getIconComponentFromType(IconType.FontAwesome5Pro)(name, IconStyle.Solid);
  if (!isDrawn) return <DozaraText style={textStyle}>{abbreviation}</DozaraText>;
  return (
    <DozaraIcon
      fa5Style={IconStyle.Solid}
      iconName={name as IconName}
      iconSize={iconSize}
      iconType={IconType.FontAwesome5Pro}
      overrideColor={Colors.Black}
      testId={abbreviation ?? undefined}
    />
  );
}
