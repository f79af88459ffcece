type WindowTurn = {
  visible: boolean;
  /** The window is gone, its animation included. */
  onDismiss?: () => void;
};

/** When a window of the phone may open: at once, but for iOS. */
export const useWindowTurn = (isOpen: boolean): WindowTurn => ({ visible: isOpen });
