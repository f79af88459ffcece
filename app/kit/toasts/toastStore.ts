import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ColorScheme } from '../theme/theme';

export type ToastVariant = 'left-accent' | 'top-accent' | 'subtle' | 'solid' | 'outline';

type ToastPlacement = 'top' | 'top-left' | 'top-right' | 'bottom' | 'bottom-left' | 'bottom-right';

export type ShownToast = {
  id: string;
  title?: ReactNode;
  description?: ReactNode;
  /** Asked on every page that comes: what had to be said on the last one may not be enough there. */
  describe?: () => ReactNode;
  colorScheme: ColorScheme;
  variant: ToastVariant;
  duration: number | null;
  style?: StyleProp<ViewStyle>;
  placement: ToastPlacement;
  /** In milliseconds: when the person did what it tells of. */
  pressedAt: number;
};

/** Nobody has to hear at the end of their shift that its beginning went well. Failures never grow old. */
const NEWS_MS = 2 * 3_600_000;

const isOldNews = ({ colorScheme, pressedAt }: ShownToast) =>
  colorScheme === ColorScheme.Success && Date.now() - pressedAt > NEWS_MS;

export const isAtTop = ({ placement }: ShownToast) => placement.startsWith('top');
/** Until the person has done something about it. */
export const isLasting = ({ duration }: ShownToast) => duration === null;
export const isLastingAtBottom = (toast: ShownToast) => isLasting(toast) && !isAtTop(toast);

let toasts: readonly ShownToast[] = [];
/** How many screens and dialogs lie over all messages. */
const covers = { screens: 0, dialogs: 0 };
const stopTimers = new Map<string, () => void>();
const shownAt = new Map<string, number>();
/** Good news is seen at a glance. */
const TIME_TO_NOTICE_MS = { good: 1000, other: 2000 };
const listeners = new Set<() => void>();

const isInSight = () => covers.screens + covers.dialogs === 0;
const isAnybodyThere = () => covers.screens === 0;

const isGood = ({ colorScheme }: ShownToast) => colorScheme === ColorScheme.Success;
/** Whoever misses it has lost nothing. */
const isHarmless = (toast: ShownToast) => isGood(toast) || toast.colorScheme === ColorScheme.Info;

function hasBeenNoticed(toast: ShownToast): boolean {
  const time = TIME_TO_NOTICE_MS[isGood(toast) ? 'good' : 'other'];
  return isInSight() && Date.now() - (shownAt.get(toast.id) ?? 0) >= time;
}

/** Beside a refusal, or after a question that was taken back, it would seem to tell of that: "Request Approved". */
function closeNoticedGoodNews() {
  for (const toast of toasts)
    if (isGood(toast) && hasBeenNoticed(toast)) toastStore.close(toast.id);
}

function change(next: readonly ShownToast[]) {
  toasts = next;
  for (const listener of [...listeners]) listener();
}

/**
 * Calls back once a person has had so long to read a message. Away from the app, locked out of it, or busy with a
 * dialog, nobody reads: the time begins anew afterwards. Null: never. Returns what stops it.
 */
export const afterTimeInSight = (milliseconds: number | null, end: () => void): (() => void) =>
  afterTimeWhile(isInSight, milliseconds, end);

/** The same for what has to be done in time, whatever dialog lies over it. */
export const afterTimeInApp = (milliseconds: number | null, end: () => void): (() => void) =>
  afterTimeWhile(isAnybodyThere, milliseconds, end);

function afterTimeWhile(
  mayRun: () => boolean,
  milliseconds: number | null,
  end: () => void,
): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isRunning = false;
  function follow() {
    if (isRunning === mayRun()) return;
    isRunning = mayRun();
    clearTimeout(timer);
    if (isRunning && milliseconds !== null) timer = setTimeout(end, milliseconds);
  }
  follow();
  const stopFollowing = toastStore.subscribe(follow);
  return () => {
    clearTimeout(timer);
    stopFollowing();
  };
}

/** The toasts on screen. One shown under an id that is already up takes its place. */
export const toastStore = {
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  getToasts: () => toasts,
  getIsInSight: isInSight,
  /** Until the returned function is called, they wait. */
  cover(by: keyof typeof covers = 'screens') {
    if (by === 'dialogs') closeNoticedGoodNews();
    covers[by] += 1;
    change(toasts);
    return () => {
      for (const { id } of toasts.filter(isOldNews)) toastStore.close(id);
      covers[by] -= 1;
      for (const { id } of toasts) shownAt.set(id, Date.now());
      change(toasts);
    };
  },
  show(toast: ShownToast) {
    const { id, duration } = toast;
    if (isOldNews(toast)) {
      toastStore.close(id);
      return;
    }
    if (!isHarmless(toast)) closeNoticedGoodNews();
    stopTimers.get(id)?.();
    stopTimers.delete(id);
    shownAt.set(id, Date.now());
    change([...toasts.filter((shown) => shown.id !== id), toast]);
    if (duration === null) return;
    stopTimers.set(
      id,
      afterTimeInSight(duration, () => toastStore.close(id)),
    );
  },
  close(id: string) {
    stopTimers.get(id)?.();
    stopTimers.delete(id);
    shownAt.delete(id);
    if (toasts.some((toast) => toast.id === id)) change(toasts.filter((toast) => toast.id !== id));
  },
  /** For whoever turns to something else: a failure or a warning that came in that very moment stays. */
  closeRead() {
    for (const toast of toasts) {
      if (isHarmless(toast) || hasBeenNoticed(toast)) toastStore.close(toast.id);
    }
  },
  /** What was told just now, as the last page closed, is still to be read on this one. */
  turnPage() {
    for (const toast of toasts) {
      if (toast.duration !== null && hasBeenNoticed(toast)) toastStore.close(toast.id);
    }
    if (!toasts.some(({ describe }) => describe)) return;
    change(
      toasts.map((toast) => (toast.describe ? { ...toast, description: toast.describe() } : toast)),
    );
  },
  closeAll() {
    for (const { id } of toasts) toastStore.close(id);
  },
};
