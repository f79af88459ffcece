import { Platform, View, type ViewProps } from 'react-native';
import { useFirstStop } from '../taps/readerPlace';

type FirstStopProps = ViewProps & {
  isOpen?: boolean;
  /** Spoken in place of the words within. */
  name?: string;
};

/**
 * Where something begins that has come over the page: screen readers of phones are led there, and read all of it at
 * once. Browsers know a dialog by its name.
 */
export function FirstStop({ isOpen = true, name, ...props }: FirstStopProps) {
  const stop = useFirstStop(isOpen);
  return (
    <View {...props} {...(!IS_BROWSER && { accessible: true, 'aria-label': name })} ref={stop} />
  );
}

const IS_BROWSER = Platform.OS === 'web';
