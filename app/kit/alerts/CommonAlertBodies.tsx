import { useState } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import type { ModalBodyProps } from '../modals/stack/ModalManager';
import { DozaraText } from '../text/DozaraText';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { AlertButton } from './AlertButton';
import { AlertCard } from './AlertCard';
import { ColouredTitle } from './ColouredTitle';
import {
  type AlertLevel,
  getIsShowCancel,
  getOkButtonBackgroundColor,
  getOkButtonTextColor,
  getTitleBackgroundColor,
  readableOn,
} from './commonAlertLook';
import { iosLook } from './iosLook';
import { materialStyles, useMaterialWidth } from './materialLook';

export type CommonAlertProps = ModalBodyProps & {
  title?: string | null;
  subtitle?: string | null;
  okLabel?: string;
  cancelLabel?: string;
  alertLevel: AlertLevel;
  isDualButtons?: boolean;
  /** False where there is nothing to choose. Else the level says whether there is a Cancel. */
  showCancel?: boolean;
  isInputPrompt?: boolean;
  maxLengthTextInput?: number;
  /** What stands in the text input at first. */
  defaultValue?: string;
};

export function CommonAlertAndroid(props: CommonAlertProps) {
  const { title, okLabel = 'OK', cancelLabel = 'CANCEL' } = props;
  const { ok, cancel, titleColor, onChangeText } = useCommonAlert(props);
  const width = useMaterialWidth();
  return (
    <AlertCard
      buttons={
        <View style={materialStyles.buttons}>
          {cancel && (
            <AlertButton
              {...cancel}
              label={cancelLabel}
              pressedStyle={androidStyles.pressed}
              style={[materialStyles.button, androidStyles.cancel]}
              textStyle={[androidStyles.label, { color: appTheme.colors.letters.primary }]}
            />
          )}
          <AlertButton
            {...ok.props}
            label={okLabel}
            pressedStyle={androidStyles.pressed}
            style={[materialStyles.button, { backgroundColor: ok.backgroundColor }]}
            textStyle={[androidStyles.label, { color: ok.color }, readableOn(ok.backgroundColor)]}
          />
        </View>
      }
      isMessage={!props.isInputPrompt}
      name={props.title || props.subtitle}
      style={[materialStyles.card, width, { backgroundColor: Colors.White }]}
      title={typeof title === 'string' && <ColouredTitle color={titleColor} title={title} />}
    >
      <Message {...props} onChangeText={onChangeText} />
    </AlertCard>
  );
}

export function CommonAlertIos(props: CommonAlertProps) {
  const { title, okLabel = 'Ok', cancelLabel = 'Cancel' } = props;
  const { ok, cancel, titleColor, onChangeText } = useCommonAlert(props);
  return (
    <AlertCard
      buttons={
        <View style={[iosLook.buttons, iosStyles.buttons]}>
          {cancel && (
            <AlertButton
              {...cancel}
              label={cancelLabel}
              pressedStyle={iosStyles.pressed}
              style={iosLook.button}
              textStyle={[iosStyles.label, { color: appTheme.colors.letters.blue }]}
            />
          )}
          <AlertButton
            {...ok.props}
            label={okLabel}
            pressedStyle={iosStyles.pressed}
            style={[iosLook.button, { backgroundColor: ok.backgroundColor }]}
            textStyle={[iosStyles.label, { color: ok.color }, readableOn(ok.backgroundColor)]}
          />
        </View>
      }
      isMessage={!props.isInputPrompt}
      name={props.title || props.subtitle}
      style={iosLook.card}
      title={title ? <ColouredTitle color={titleColor} isCentred title={title} /> : null}
    >
      <Message {...props} onChangeText={onChangeText} textStyle={iosStyles.centred} />
    </AlertCard>
  );
}

function useCommonAlert({
  modalInstance,
  alertLevel,
  isDualButtons = false,
  showCancel = getIsShowCancel(alertLevel, isDualButtons),
  isInputPrompt = false,
  defaultValue = '',
}: CommonAlertProps) {
  const [isOkayDisabled, setIsOkayDisabled] = useState(isInputPrompt && !defaultValue);
  return {
    titleColor: getTitleBackgroundColor(alertLevel),
    ok: {
      backgroundColor: getOkButtonBackgroundColor(alertLevel, isDualButtons, isOkayDisabled),
      color: getOkButtonTextColor(alertLevel, isDualButtons, isOkayDisabled),
      props: {
        testProperty: 'Alert:Ok',
        disabled: isOkayDisabled,
        onPress: () => modalInstance.resolve(modalInstance.resolveValue),
      },
    },
    cancel: showCancel && {
      testProperty: 'Alert:Cancel',
      onPress: modalInstance.dismiss,
    },
    onChangeText(text: string) {
      modalInstance.resolveValue = text;
      setIsOkayDisabled(text === '');
    },
  } as const;
}

type MessageProps = CommonAlertProps & {
  onChangeText: (text: string) => void;
  textStyle?: TextStyle;
};

function Message({
  title,
  subtitle,
  isInputPrompt,
  maxLengthTextInput,
  defaultValue,
  onChangeText,
  textStyle,
}: MessageProps) {
  return (
    <View style={sharedStyles.content}>
      {subtitle ? (
        <DozaraText style={[sharedStyles.message, textStyle]}>{subtitle}</DozaraText>
      ) : null}
      {isInputPrompt && (
        <DozaraTextInput
          accessibilityLabel={subtitle || title || undefined}
          defaultValue={defaultValue}
          maxLength={maxLengthTextInput}
          multiline
          numberOfLines={5}
          onChangeText={onChangeText}
          style={sharedStyles.input}
          testID="Alert:Prompt"
          underlineColorAndroid={Colors.Transparent}
        />
      )}
    </View>
  );
}

const sharedStyles = StyleSheet.create({
  content: { padding: 16 },
  message: { color: appTheme.colors.darkText, fontSize: 16, lineHeight: 22 },
  input: {
    width: '100%',
    height: 100,
    marginTop: 10,
    padding: 10,
    borderWidth: 1,
    borderColor: Colors.InactiveTintGray,
    borderRadius: 6,
    backgroundColor: Colors.White,
    outlineColor: Colors.Blue,
    fontSize: 16,
    textAlignVertical: 'top',
  },
});

const androidStyles = StyleSheet.create({
  cancel: { backgroundColor: Colors.White },
  label: { fontSize: 16, fontWeight: '500' },
  pressed: { backgroundColor: Colors.LightRed },
});

const iosStyles = StyleSheet.create({
  centred: { textAlign: 'center' },
  buttons: { borderTopColor: Colors.LightBlueGray },
  label: { fontSize: 16, fontWeight: 'bold' },
  pressed: { backgroundColor: Colors.LightGrey },
});
