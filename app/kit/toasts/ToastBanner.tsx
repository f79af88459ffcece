import { useState, useSyncExternalStore } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ModalBodyProps } from '../modals/stack/ModalManager';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { useHeard } from '../text/useHeard';
import { Colors } from '../theme/colors';
import { readableWidth } from '../theme/readableWidth';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { ClearPlace } from './ClearPlace';
import { MessageFrame } from './MessageFrame';
import { toastStore } from './toastStore';

export type BannerPosition = 'bottom' | 'top' | 'center';
export type BannerButton = { text: string; onPress?: () => void };

type ToastBannerProps = ModalBodyProps & {
  textItems: readonly string[];
  position?: BannerPosition;
  actionButtons?: readonly BannerButton[];
  isLasting?: boolean;
  /** Under which the phone has a bar of its own. */
  isAtScreenEdge?: boolean;
};

const HEIGHT_PER_LINE = 40;
const EXTRA_HEIGHT_WHEN_WIDE = 20;
/** On narrower phones, a long text beside them would be a column of seven lines. */
const ROOM_FOR_BUTTONS = 360;

export function ToastBanner({
  textItems,
  position,
  actionButtons = [],
  isLasting = false,
  isAtScreenEdge = false,
  modalInstance,
}: ToastBannerProps) {
  const { width: windowWidth } = useWindowDimensions();
  const [textWidth, setTextWidth] = useState(0);
  const isWide = textWidth >= windowWidth - 40;
  const isInSight = useSyncExternalStore(toastStore.subscribe, toastStore.getIsInSight);
  const minHeight = HEIGHT_PER_LINE * textItems.length + (isWide ? EXTRA_HEIGHT_WHEN_WIDE : 0);

  const heard = useHeard('news', ...(isInSight ? textItems : []));

  if (!isInSight) return null;
  const banner = (
    <MessageFrame
      {...heard}
      buttons={actionButtons.map(({ text, onPress }) => (
        <Pressable
          key={text}
          role="button"
          onPress={onPress}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <DozaraText style={styles.buttonText}>{text}</DozaraText>
        </Pressable>
      ))}
      iconColor={Colors.White}
      // As if its time were over: nothing is undone by this.
      onClose={() => modalInstance.resolve()}
      role="status"
      style={[
        styles.banner,
        { minHeight },
        position === 'top' && styles.atTop,
        windowWidth < ROOM_FOR_BUTTONS && styles.buttonsBelowLongText,
      ]}
    >
      <View
        onLayout={(event: LayoutChangeEvent) => setTextWidth(event.nativeEvent.layout.width)}
        style={styles.texts}
      >
        {textItems.map((text, index) => (
          <DozaraText key={index} style={styles.text}>
            {text}
          </DozaraText>
        ))}
      </View>
    </MessageFrame>
  );
  return position === 'bottom' ? (
    <ClearPlace isAtScreenEdge={isAtScreenEdge} isBanner isLasting={isLasting}>
      {banner}
    </ClearPlace>
  ) : (
    banner
  );
}

const styles = StyleSheet.create({
  banner: {
    ...readableWidth,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#595959',
  },
  atTop: { marginTop: 50 },
  buttonsBelowLongText: { flexWrap: 'wrap' },
  texts: { flexShrink: 1, paddingHorizontal: 16, paddingVertical: 10 },
  text: { color: Colors.White, fontSize: 15, lineHeight: 20 },
  button: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.4 },
  buttonText: { color: Colors.Yellow, fontSize: 15, fontWeight: '700' },
});
