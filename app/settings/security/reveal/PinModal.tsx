import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DialogInput, DozaraDialogPrompt } from 'app/kit';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { checkPin } from 'app/session/lifecycle';
import { describeError } from 'app/session/server';
import { useRef, useState } from 'react';
import { Alert } from 'react-native';
import { PIN_LENGTH } from '../PinEntry';

interface PinModalProps {
  isVisible: boolean;
  question?: string;
  onClose: () => void;
  onRightPin: () => void;
}

const TO_SEE_DATA = 'Please enter your 4 digit PIN to view data.';
const WRONG_PIN = 'Invalid PIN, Please Try Again.';

export function PinModal({
  isVisible,
  question = TO_SEE_DATA,
  onClose,
  onRightPin,
}: PinModalProps) {
  const dispatch = useThunkDispatch();
  const [pin, setPin] = useState('');
  const [message, setMessage] = useState(question);
  const [isChecking, setIsChecking] = useState(false);
  const isCovered = useAppSelector(getIsShowingBlockScreen);
  // What was typed must not wait for whoever holds the phone next.
  if (isCovered && pin !== '') setPin('');
  // Whoever cancels while the service is asked no longer wants what it answers.
  const isAnswerWanted = useRef(false);

  function close() {
    isAnswerWanted.current = false;
    setPin('');
    setMessage(question);
    onClose();
  }

  async function submit() {
    setIsChecking(true);
    isAnswerWanted.current = true;
    try {
      const isRight = await dispatch(checkPin(pin));
      if (!isAnswerWanted.current) return;
      setPin('');
      if (isRight) {
        close();
        onRightPin();
      } else {
        setMessage(WRONG_PIN);
        Alert.alert(WRONG_PIN);
      }
    } catch (error) {
      if (isAnswerWanted.current) setMessage(describeError(error));
    } finally {
      setIsChecking(false);
    }
  }

  return (
    <DozaraDialogPrompt
      bodyMessage={message}
      header="4 Digit PIN"
      isSubmitDisabled={pin.length === PIN_LENGTH && !isChecking}
      isVisible={isVisible}
      onPressCancel={close}
      onPressSubmit={submit}
    >
      <DialogInput
        autoFocus={isVisible && !isChecking}
        keyboardType="number-pad"
        maxLength={PIN_LENGTH}
        onChangeText={setPin}
        placeholder="4 Digit PIN"
        type="password"
        value={pin}
      />
    </DozaraDialogPrompt>
  );
}
