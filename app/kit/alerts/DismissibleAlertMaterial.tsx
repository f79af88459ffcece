import { StyleSheet, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { AlertButton } from './AlertButton';
import { AlertCard } from './AlertCard';
import { AlertContentView } from './AlertContentView';
import type { AlertBodyProps } from './alertTypes';
import { ColouredTitle } from './ColouredTitle';
import { materialStyles, useMaterialWidth } from './materialLook';

export function DismissibleAlertMaterial({
  modalInstance,
  title,
  Content,
  showOk = true,
  showCancel = true,
  okLabel = 'OK',
  cancelLabel = 'CANCEL',
  backgroundColor = Colors.White,
  titleBackgroundColor,
  titleStyle,
  titleTextStyle,
  okButtonBackgroundColor,
  okButtonBottomLeftRadius,
  okColorAccent = Colors.Blue,
  cancelColorAccent = Colors.Blue,
  cancelButtonBackgroundColor,
}: AlertBodyProps & { backgroundColor?: string }) {
  const width = useMaterialWidth();
  return (
    <AlertCard
      buttons={
        (showOk || showCancel) && (
          <View style={materialStyles.buttons}>
            {showOk && (
              <AlertButton
                label={okLabel}
                onPress={() => modalInstance.resolve(modalInstance.resolveValue)}
                style={[
                  materialStyles.button,
                  {
                    backgroundColor: okButtonBackgroundColor,
                    borderBottomLeftRadius: okButtonBottomLeftRadius,
                  },
                ]}
                testProperty="Alert:Ok"
                textStyle={[materialStyles.label, { color: okColorAccent }]}
              />
            )}
            {showCancel && (
              <AlertButton
                label={cancelLabel}
                onPress={modalInstance.dismiss}
                style={[materialStyles.button, { backgroundColor: cancelButtonBackgroundColor }]}
                testProperty="Alert:Cancel"
                textStyle={[materialStyles.label, { color: cancelColorAccent }]}
              />
            )}
          </View>
        )
      }
      isMessage={typeof Content === 'string'}
      name={title || (typeof Content === 'string' ? Content : undefined)}
      style={[materialStyles.card, width, { backgroundColor }]}
      title={
        typeof title === 'string' &&
        (titleBackgroundColor && !titleStyle ? (
          <ColouredTitle color={titleBackgroundColor} title={title} />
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
        textStyle={[styles.message, typeof title !== 'string' && styles.untitledMessage]}
      />
    </AlertCard>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 24, paddingTop: 20, paddingBottom: 8 },
  titleText: {
    color: Colors.Black,
    fontSize: 20,
    lineHeight: 26,
    fontWeight: '500',
  },
  untitledMessage: { paddingTop: 20 },
  message: {
    paddingHorizontal: 24,
    paddingTop: 4,
    paddingBottom: 16,
    color: appTheme.colors.muted[600],
    fontSize: 16,
    lineHeight: 23,
  },
});
