import { DozaraTextInput, NO_FOCUS_RING, type useFormFocus } from 'app/kit';
import { StyleSheet } from 'react-native';
import { MakeGuidedRequestRow, rowStyles } from './MakeGuidedRequestRow';

type RequestCreditProps = {
  credit?: string;
  /** Stands there until there is one. */
  placeholder: string;
  onChange: (credit: string) => void;
  focus: ReturnType<ReturnType<typeof useFormFocus>['numberOf']>;
};

/** Hardware keys and pasted texts bring more than the keyboard for numbers offers. */
const CREDIT = /^\d*\.?\d*$/;

/** Some keyboards have nothing but a comma, which the service would leave out: "7,5" would be 75. */
const withPoint = (text: string) => text.replace(',', '.');

export function RequestCredit({ credit = '', placeholder, onChange, focus }: RequestCreditProps) {
  const { onPress, ...inputProps } = focus;
  return (
    <MakeGuidedRequestRow hasInput label="Credit Per Day" onPress={onPress}>
      <DozaraTextInput
        {...inputProps}
        accessibilityLabel="Credit Per Day"
        autoCorrect={false}
        maxLength={20}
        onChangeText={(text) => CREDIT.test(withPoint(text)) && onChange(withPoint(text))}
        placeholder={placeholder}
        style={[rowStyles.text, styles.input]}
        value={credit}
      />
    </MakeGuidedRequestRow>
  );
}

const styles = StyleSheet.create({
  input: { width: '100%', minHeight: 32, ...NO_FOCUS_RING },
});
