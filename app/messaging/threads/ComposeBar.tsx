import { useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  BasicButton,
  Colors,
  readableWidth,
  useBarBelowToasts,
  useEditingProgress,
} from 'app/kit';
import { navigate } from 'app/session/navigation';
import { Animated, StyleSheet } from 'react-native';
import { beginNewMessage } from '../state';

export const COMPOSE_BAR_HEIGHT = 56;

/** Over the end of the list. It makes room for what can be done with the rows that are picked. */
export function ComposeBar({ isSelecting }: { isSelecting: boolean }) {
  const dispatch = useThunkDispatch();
  const { progress } = useEditingProgress(isSelecting);
  function compose() {
    dispatch(beginNewMessage());
    dispatch(navigate('MessagingComposeModal'));
  }

  return (
    <Animated.View
      aria-hidden={isSelecting}
      onLayout={useBarBelowToasts()}
      pointerEvents={isSelecting ? 'none' : 'auto'}
      style={[
        styles.bar,
        {
          opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
          transform: [
            {
              translateY: progress.interpolate({
                inputRange: [0, 1],
                outputRange: [0, COMPOSE_BAR_HEIGHT],
              }),
            },
          ],
        },
      ]}
    >
      <BasicButton
        backgroundColor={appTheme.colors.strong.success}
        disabled={isSelecting}
        onPress={compose}
        style={readableWidth}
        textColor={Colors.White}
        title="Compose Message"
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: COMPOSE_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.BorderColorGrey,
    backgroundColor: Colors.White,
  },
});
