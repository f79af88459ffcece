import type { ComponentType, ReactElement } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { ModalBodyProps } from '../modals/stack/ModalManager';
import type { AlertLevel } from './commonAlertLook';

/** A text, a ready-made view, or a component drawn with the modal's instance. */
export type AlertContent = string | ReactElement | ComponentType<ModalBodyProps>;

type AlertLook = {
  showOk?: boolean;
  showCancel?: boolean;
  okLabel?: string;
  cancelLabel?: string;
  titleBackgroundColor?: string;
  titleStyle?: StyleProp<ViewStyle>;
  titleTextStyle?: StyleProp<TextStyle>;
  okButtonBackgroundColor?: string;
  okButtonBottomLeftRadius?: number;
  okTextWeight?: TextStyle['fontWeight'];
  okTextColor?: string;
  okColorAccent?: string;
  cancelColorAccent?: string;
  cancelButtonBackgroundColor?: string;
};

export type AlertOptions = AlertLook & {
  /** Gives a text the colours of what it's about; nothing else of the look counts then but its labels. */
  level?: AlertLevel;
  /** With a level: a text has to be typed, which `resolveValue` holds. */
  textEntry?: { atFirst: string; maxLength: number };
  /** Whether the back button and a tap beside the alert dismiss it. */
  cancelable?: boolean;
  /** Shows above the lock as well: it tells nothing of what the app holds. */
  isForAnybody?: boolean;
};

export type AlertBodyProps = ModalBodyProps &
  AlertLook & { title?: string | null; Content: AlertContent };

export type CompatButton = {
  text?: string;
  onPress?: (value?: string) => unknown;
  /** "cancel" marks the Cancel button. */
  type?: string;
};

export type CompatOptions = {
  cancelable?: boolean;
  /** Runs on a cancel when the Cancel button has no `onPress` of its own. */
  onDismiss?: (value?: string) => unknown;
  /** Stands in for an answer that was never given. */
  defaultValue?: string;
};

export type PromptOptions = CompatOptions & { subTitle?: string };

export type PromptInputOptions = TextInputProps;
