import { isValidElement } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { ModalInstance } from '../modals/stack/ModalManager';
import { DozaraText } from '../text/DozaraText';
import type { AlertContent } from './alertTypes';

type AlertContentViewProps = {
  Content: AlertContent;
  modalInstance: ModalInstance;
  textStyle: StyleProp<TextStyle>;
};

export function AlertContentView({ Content, modalInstance, textStyle }: AlertContentViewProps) {
  if (Content === '') return null;
  if (typeof Content === 'string') return <DozaraText style={textStyle}>{Content}</DozaraText>;
  if (isValidElement(Content)) return Content;
  return <Content modalInstance={modalInstance} />;
}
