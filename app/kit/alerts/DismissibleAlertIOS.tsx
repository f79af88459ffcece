import { StyleSheet, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { AlertButton } from './AlertButton';
import { AlertCard } from './AlertCard';
import { AlertContentView } from './AlertContentView';
import type { AlertBodyProps } from './alertTypes';
import { ColouredTitle } from './ColouredTitle';
import { iosLook } from './iosLook';

export function DismissibleAlertIOS({
  modalInstance,
  title,
  Content,
  showOk = true,
  showCancel = true,
  okLabel = 'OK',
  cancelLabel = 'Cancel',
  titleBackgroundColor,
  titleStyle,
  titleTextStyle,
  okButtonBackgroundColor,
  okButtonBottomLeftRadius = 10,
  okTextWeight,
  okTextColor = appTheme.colors.letters.blue,
}: AlertBodyProps) {
  return (
    <AlertCard
      buttons={
        <View style={[iosLook.buttons, styles.buttons]}>
          {showCancel && (
            <AlertButton
              label={cancelLabel}
              onPress={modalInstance.dismiss}
              style={[iosLook.button, showOk && styles.firstButton]}
              testProperty="Alert:Cancel"
              textStyle={styles.cancelLabel}
            />
          )}
          {showOk && (
            <AlertButton
              label={okLabel}
              onPress={() => modalInstance.resolve(modalInstance.resolveValue)}
              style={[
                iosLook.button,
                {
                  backgroundColor: okButtonBackgroundColor,
                  borderBottomLeftRadius: okButtonBottomLeftRadius,
                },
              ]}
              testProperty="Alert:Ok"
              textStyle={[styles.label, { color: okTextColor, fontWeight: okTextWeight }]}
            />
          )}
        </View>
      }
      isMessage={typeof Content === 'string'}
      name={title || (typeof Content === 'string' ? Content : undefined)}
      style={iosLook.card}
      title={
        title &&
        (titleBackgroundColor && !titleStyle ? (
          <ColouredTitle color={titleBackgroundColor} isCentred title={title} />
        ) : (
          <View style={titleStyle ?? styles.title}>
            <DozaraText style={titleTextStyle ?? styles.titleText}>{title}</DozaraText>
          </View>
        ))
      }
    >
      <AlertContentView
        Content={Content}
        modalInstance={modalInstance}
        textStyle={[styles.message, !title && styles.untitledMessage]}
      />
    </AlertCard>
  );
}

const styles = StyleSheet.create({
  title: {
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingTop: 18,
    paddingBottom: 4,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  titleText: {
    textAlign: 'center',
    color: Colors.Black,
    fontSize: 17,
    lineHeight: 22,
    fontWeight: '600',
  },
  untitledMessage: { paddingTop: 18 },
  message: {
    paddingHorizontal: 16,
    paddingBottom: 18,
    textAlign: 'center',
    fontSize: 14,
    lineHeight: 19,
  },
  buttons: { borderTopColor: Colors.BorderColorGrey },
  firstButton: {
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: Colors.BorderColorGrey,
  },
  label: { fontSize: 16 },
  cancelLabel: { fontSize: 16, fontWeight: '600', color: appTheme.colors.letters.blue },
});
