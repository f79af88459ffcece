import { FileAttachmentButton } from 'app/attachments';
import { FilePickerMode, FileValidationOptionSets } from 'app/attachments/state';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  DozaraIcon,
  FontAwesome5ProIconNames,
  IconButton,
  IconColorType,
  IconStyle,
  IconType,
} from 'app/kit';
import { RouteKey, type ScreenContext, triggerNavButtonEvent } from 'app/session/navigation';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { isMessageAttachmentsEnabled, keepFileState } from '../state';
import { canSend } from './messageRules';
import { useNewMessage } from './useNewMessage';

/** In the header: to attach a file, and to send. */
export function ComposeButtons({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const { name, draft, recipients } = useNewMessage(route);
  const { file, isSending = false } = draft;
  const hasAttachments = useAppSelector(isMessageAttachmentsEnabled);
  const isReady = canSend(draft, recipients);

  return (
    <View style={styles.buttons}>
      {hasAttachments && (
        <FileAttachmentButton
          color={file ? IconColorType.YELLOW : IconColorType.LIGHT}
          disabled={file !== undefined || isSending}
          mode={FilePickerMode.Single}
          onSelectedFileStateChange={(changed) => dispatch(keepFileState(name, changed))}
          validationOptions={FileValidationOptionSets.Default}
        />
      )}
      <IconButton
        name="Send"
        disabled={!isReady}
        onPress={() => triggerNavButtonEvent(routeKey, 'DID_PRESS_SEND')}
        style={!isReady && styles.notReady}
      >
        <DozaraIcon
          fa5Style={IconStyle.Solid}
          iconColor={IconColorType.LIGHT}
          iconName={FontAwesome5ProIconNames.SendMessage}
          iconSize={6}
          iconType={IconType.FontAwesome5Pro}
        />
      </IconButton>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row' },
  notReady: { opacity: 0.5 },
});
