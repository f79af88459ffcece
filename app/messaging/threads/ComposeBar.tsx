import { useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Bar,
  BasicButton,
  buttonBarRoom,
  Colors,
  readableWidth,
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
    <Bar
      aria-hidden={isSelecting}
      pointerEvents={isSelecting ? 'none' : 'box-none'}
      style={styles.place}
    >
      <Animated.View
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
    </Bar>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  bar: {
    height: COMPOSE_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: buttonBarRoom.paddingHorizontal,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.BorderColorGrey,
    backgroundColor: Colors.White,
  },
});
