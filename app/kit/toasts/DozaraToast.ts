import { ColorScheme } from '../theme/theme';
import { type ShownToast, toastStore } from './toastStore';

export type DozaraToastOptions = Partial<ShownToast>;

const DURATION_MS = 5000;
let shownCount = 0;

/** Short feedback over whatever screen is open, drawn by the global modal container. */
export const DozaraToast = {
  show,
  close,
  closeRead,
  turnPage,
  closeAll,
  isActive,
  cover,
  hide,
};

/** A `duration` of null keeps the toast until it is closed. Returns the toast's id. */
function show({
  id = `toast-${++shownCount}`,
  colorScheme = ColorScheme.Info,
  variant = 'left-accent',
  duration = DURATION_MS,
  style,
  placement = 'bottom',
  pressedAt = Date.now(),
  ...content
}: DozaraToastOptions): string {
  toastStore.show({ id, colorScheme, variant, duration, style, placement, pressedAt, ...content });
  return id;
}

function close(id: string): void {
  toastStore.close(id);
}

/** Of those that are up, all that the person has had time to notice. */
function closeRead(): void {
  toastStore.closeRead();
}

/** Somebody has another page in view: what they had time to notice was about the one before. */
function turnPage(): void {
  toastStore.turnPage();
}

function closeAll(): void {
  toastStore.closeAll();
}

/** Whether the toast with this id is on screen. */
function isActive(id: string): boolean {
  return toastStore.getToasts().some((toast) => toast.id === id);
}

/** Something lies over every message: they wait until the returned function is called. */
function cover(): () => void {
  return toastStore.cover();
}

/** For what is open over the page, such as the menu: messages wait, but what can be undone is sent in time. */
function hide(): () => void {
  turnPage();
  return toastStore.cover('dialogs');
}
