import type { ColorScheme } from 'app/kit/theme/theme';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type ToastVariant = 'left-accent' | 'top-accent' | 'subtle' | 'solid' | 'outline';

type ToastPlacement = 'top' | 'top-left' | 'top-right' | 'bottom' | 'bottom-left' | 'bottom-right';

export type ShownToast = {
  id: string;
  title?: ReactNode;
  description?: ReactNode;
  colorScheme: ColorScheme;
  variant: ToastVariant;
  duration: number | null;
  style?: StyleProp<ViewStyle>;
  placement: ToastPlacement;
};

let toasts: readonly ShownToast[] = [];
let bottomBarHeight = 0;
const timers = new Map<string, ReturnType<typeof setTimeout>>();
const listeners = new Set<() => void>();

function change(next: readonly ShownToast[]) {
  toasts = next;
  for (const listener of [...listeners]) listener();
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
  getBottomBarHeight: () => bottomBarHeight,
  keepAboveBar(height: number) {
    bottomBarHeight = height;
    change(toasts);
  },
  show(toast: ShownToast) {
    clearTimeout(timers.get(toast.id));
    change([...toasts.filter(({ id }) => id !== toast.id), toast]);
    if (toast.duration === null) timers.delete(toast.id);
    else
      timers.set(
        toast.id,
        setTimeout(() => toastStore.close(toast.id), toast.duration),
      );
  },
  close(id: string) {
    clearTimeout(timers.get(id));
    timers.delete(id);
    if (toasts.some((toast) => toast.id === id)) change(toasts.filter((toast) => toast.id !== id));
  },
  closeAll() {
    for (const { id } of toasts) toastStore.close(id);
  },
};
