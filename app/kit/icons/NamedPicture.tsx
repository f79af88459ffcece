import { Platform, View, type ViewProps } from 'react-native';

type NamedPictureProps = Omit<ViewProps, 'role'> & {
  /** Spoken. Without one there is nothing to tell. */
  name?: string;
};

/** Says what only a picture shows. */
export const NamedPicture = ({ name, ...props }: NamedPictureProps) => (
  <View {...props} {...(name !== undefined && { ...PICTURE, 'aria-label': name })} />
);

/** VoiceOver passes by a picture that stands alone, unless it's told. */
const PICTURE = { accessible: Platform.OS === 'ios' || undefined, role: 'img' } as const;
