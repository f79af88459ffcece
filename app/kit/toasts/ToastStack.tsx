import { useContext, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { IconButton } from '../buttons/IconButton';
import { DozaraIcon } from '../icons/DozaraIcon';
import { IconType } from '../icons/iconTypes';
import { DialogVisibility } from '../modals/PhoneWindow';
import { secondTap } from '../modals/secondTap';
import { startTransition } from '../modals/transition';
import { useSafeInsets } from '../modals/useSafeInsets';
import { DozaraText } from '../text/DozaraText';
import { useSpokenOnIos } from '../text/useSpokenOnIos';
import { readableWidth } from '../theme/readableWidth';
import { toastColors, toastIcons, variantStyle } from './toastLook';
import { type ShownToast, toastStore } from './toastStore';

const FADE_MS = 200;
const SIDE_GAP = 4;

type ToastStackProps = { isConcealed: boolean; hasDialogBelow: boolean };

/**
 * Every toast on screen; the global modal container draws it over everything else. What is told while the
 * app is away, covered or locked waits until somebody can read it.
 */
export function ToastStack({ isConcealed, hasDialogBelow }: ToastStackProps) {
  const allToasts = useSyncExternalStore(toastStore.subscribe, toastStore.getToasts);
  // One that stays until it's closed would stay on the dialog's buttons.
  const toasts = allToasts.filter(({ duration }) => !hasDialogBelow || duration !== null);
  const barHeight = useSyncExternalStore(toastStore.subscribe, toastStore.getBottomBarHeight);
  const isInSight = useSyncExternalStore(toastStore.subscribe, toastStore.getIsInSight);
  const isCovered = useContext(DialogVisibility) !== 'shown' || isConcealed;
  const insets = useSafeInsets();

  useLayoutEffect(() => (isCovered ? toastStore.cover() : undefined), [isCovered]);
  if (toasts.length === 0 || !isInSight) return null;
  const isAtTop = ({ placement }: ShownToast) => placement.startsWith('top');

  return (
    <KeyboardAvoidingView
      behavior="padding"
      pointerEvents="box-none"
      style={[
        StyleSheet.absoluteFill,
        styles.stack,
        {
          paddingTop: insets.top + SIDE_GAP,
          paddingBottom: (barHeight || insets.bottom) + SIDE_GAP,
        },
      ]}
    >
      <View pointerEvents="box-none" style={styles.group}>
        {toasts.filter(isAtTop).map((toast) => (
          <ToastView key={toast.id} toast={toast} />
        ))}
      </View>
      <View pointerEvents="box-none" style={styles.group}>
        {toasts
          .filter((toast) => !isAtTop(toast))
          .map((toast) => (
            <ToastView key={toast.id} toast={toast} />
          ))}
      </View>
    </KeyboardAvoidingView>
  );
}

function ToastView({ toast }: { toast: ShownToast }) {
  const { id, title, description, colorScheme, variant, duration, style } = toast;
  const { width } = useWindowDimensions();
  const [opacity] = useState(() => new Animated.Value(0));
  const { text, accent } = toastColors(variant, colorScheme);

  useEffect(() => startTransition(opacity, 1, FADE_MS), [opacity]);
  useSpokenOnIos(title, description);

  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      role="alert"
      style={[
        styles.toast,
        variantStyle(variant, colorScheme),
        { width: Math.min(width - 2 * SIDE_GAP, readableWidth.maxWidth), opacity },
        style,
      ]}
    >
      <DozaraIcon
        iconName={toastIcons[colorScheme] ?? 'info'}
        iconType={IconType.Material}
        iconSize="20px"
        overrideColor={accent}
      />
      <View style={styles.content}>
        <ToastPart part={title} style={[styles.title, { color: text }]} />
        <ToastPart part={description} style={[styles.description, { color: text }]} />
      </View>
      {duration === null && (
        <IconButton
          name="Close"
          testID="Toast:Close"
          onPress={() => {
            secondTap.catch();
            toastStore.close(id);
          }}
          style={styles.close}
        >
          <DozaraIcon
            iconName="close"
            iconType={IconType.Material}
            iconSize="18px"
            overrideColor={text}
          />
        </IconButton>
      )}
    </Animated.View>
  );
}

function ToastPart({ part, style }: { part: ShownToast['title']; style: object }) {
  const isText = typeof part === 'string' || typeof part === 'number';
  return isText ? <DozaraText style={style}>{part}</DozaraText> : part;
}

const styles = StyleSheet.create({
  stack: { justifyContent: 'space-between' },
  group: { alignItems: 'center', gap: 8 },
  toast: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 8,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
  },
  content: { flex: 1, gap: 2 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  description: { fontSize: 14, lineHeight: 20 },
  close: { marginVertical: -12, marginRight: -14 },
});
