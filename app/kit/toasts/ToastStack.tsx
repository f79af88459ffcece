import { useContext, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import { IconType } from '../icons/iconTypes';
import { DialogVisibility } from '../modals/DialogVisibility';
import { startTransition } from '../modals/transition';
import { DozaraText } from '../text/DozaraText';
import { useHeard } from '../text/useHeard';
import { readableWidth } from '../theme/readableWidth';
import { ClearPlace } from './ClearPlace';
import { MessageFrame } from './MessageFrame';
import { toastColors, toastIcons, variantStyle } from './toastLook';
import { isAtTop, isLasting, type ShownToast, toastStore } from './toastStore';

const FADE_MS = 200;
const SIDE_GAP = 4;

type ToastStackProps = { isConcealed: boolean; hasDialog: boolean };

/**
 * Every toast on screen; the global modal container draws it over everything else. What is told while the
 * app is away, covered or locked, or while a dialog waits for its answer, is shown once somebody can read it.
 */
export function ToastStack({ isConcealed, hasDialog }: ToastStackProps) {
  const toasts = useSyncExternalStore(toastStore.subscribe, toastStore.getToasts);
  const isInSight = useSyncExternalStore(toastStore.subscribe, toastStore.getIsInSight);
  const isCovered = useContext(DialogVisibility) !== 'shown' || isConcealed;

  useLayoutEffect(() => (isCovered ? toastStore.cover() : undefined), [isCovered]);
  useLayoutEffect(() => (hasDialog ? toastStore.cover('dialogs') : undefined), [hasDialog]);
  if (toasts.length === 0 || !isInSight) return null;
  const atBottom = toasts.filter((toast) => !isAtTop(toast));

  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <ToastGroup edge="top" toasts={toasts.filter(isAtTop)} />
      <ToastGroup edge="bottom" toasts={atBottom.filter((toast) => !isLasting(toast))} />
      <ToastGroup edge="bottom" isLasting toasts={atBottom.filter(isLasting)} />
    </View>
  );
}

type ToastGroupProps = { edge: 'top' | 'bottom'; isLasting?: boolean; toasts: ShownToast[] };

const ToastGroup = ({ toasts, ...place }: ToastGroupProps) =>
  toasts.length > 0 && (
    <ClearPlace {...place}>
      <View pointerEvents="box-none" style={styles.group}>
        {toasts.map((toast) => (
          // Told once more, it is also spoken once more.
          <ToastView key={`${toast.id} ${toast.pressedAt}`} toast={toast} />
        ))}
      </View>
    </ClearPlace>
  );

function ToastView({ toast }: { toast: ShownToast }) {
  const { id, title, description, colorScheme, variant, style } = toast;
  const { width } = useWindowDimensions();
  const [opacity] = useState(() => new Animated.Value(0));
  const { text, accent } = toastColors(variant, colorScheme);

  useEffect(() => startTransition(opacity, 1, FADE_MS), [opacity]);
  const heard = useHeard('problem', title, description);

  return (
    <MessageFrame
      {...heard}
      iconColor={text}
      onClose={() => toastStore.close(id)}
      style={[
        styles.toast,
        variantStyle(variant, colorScheme),
        { width: Math.min(width - 2 * SIDE_GAP, readableWidth.maxWidth), opacity },
        style,
      ]}
    >
      <View style={styles.content}>
        <DozaraIcon
          iconName={toastIcons[colorScheme] ?? 'info'}
          iconType={IconType.Material}
          iconSize="20px"
          overrideColor={accent}
        />
        <View style={styles.texts}>
          <ToastPart part={title} style={[styles.title, { color: text }]} />
          <ToastPart part={description} style={[styles.description, { color: text }]} />
        </View>
      </View>
    </MessageFrame>
  );
}

function ToastPart({ part, style }: { part: ShownToast['title']; style: object }) {
  const isText = typeof part === 'string' || typeof part === 'number';
  return isText ? <DozaraText style={style}>{part}</DozaraText> : part;
}

const styles = StyleSheet.create({
  group: { alignItems: 'center', gap: 8, paddingVertical: SIDE_GAP },
  toast: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    borderRadius: 8,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
  },
  content: { flex: 1, flexDirection: 'row', gap: 12, paddingLeft: 14, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  description: { fontSize: 14, lineHeight: 20 },
});
