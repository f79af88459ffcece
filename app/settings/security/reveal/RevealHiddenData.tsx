import { FingerprintAuthenticationResultType } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  DozaraCheckBox,
  DozaraIcon,
  DozaraText,
  HeaderMenuButton,
  HeaderMenuText,
  IconStyle,
  IconType,
  PageScroll,
  TouchButton,
} from 'app/kit';
import { back } from 'app/session/place';
import { doAuthenticate, doEnrol } from 'app/session/security';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgFaceID } from '../SvgFaceID';
import { useSensorName } from '../sensor';
import { PinModal } from './PinModal';
import { SvgDozaraBranding, SvgPinDots } from './pictures';
import { revealData } from './revealData';
import { type RevealMethod, useRememberedMethod } from './useRememberedMethod';

const CONFIRM_FINGERPRINT = 'Confirm fingerprint to continue';

interface RevealHiddenDataProps {
  /** For a page that shows this in place of its own content: it changes back by itself. */
  preventBack?: boolean;
}

/** Unlocks patient data until the app is left, by PIN or by the phone's sensor. */
export function RevealHiddenData({ preventBack = false }: RevealHiddenDataProps) {
  const dispatch = useThunkDispatch();
  const hasSensor = useSensorName() !== undefined;
  const [isPinAsked, setIsPinAsked] = useState(false);
  /** The PIN stands in for a sensor that the app doesn't know yet. */
  const [isSensorNew, setIsSensorNew] = useState(false);
  const { isRemembered, remember, keepMethod } = useRememberedMethod(open);
  const reveal = () => dispatch(revealData(preventBack));

  async function open(method: RevealMethod) {
    const result = method === 'BIO_AUTH' && (await doAuthenticate(CONFIRM_FINGERPRINT));
    const isNew = result === FingerprintAuthenticationResultType.FailChanged;
    setIsSensorNew(isNew);
    if (method === 'PIN_AUTH' || isNew) setIsPinAsked(true);
    else if (result === FingerprintAuthenticationResultType.Success) reveal();
  }

  function revealAfterPin() {
    reveal();
    if (isSensorNew) doEnrol(CONFIRM_FINGERPRINT);
  }

  function choose(method: RevealMethod) {
    keepMethod(method);
    open(method);
  }

  return (
    <PageScroll contentContainerStyle={styles.content} style={styles.screen}>
      <SvgDozaraBranding />
      <View style={styles.methods}>
        <MethodButton label="PIN" onPress={() => choose('PIN_AUTH')}>
          <SvgPinDots />
        </MethodButton>
        <MethodButton disabled={!hasSensor} label="Biometrics" onPress={() => choose('BIO_AUTH')}>
          <DozaraIcon
            fa5Style={IconStyle.Light}
            iconName="fingerprint"
            iconSize="28px"
            iconType={IconType.FontAwesome5Pro}
            overrideColor={PRIMARY}
          />
          <SvgFaceID color={PRIMARY} />
        </MethodButton>
      </View>
      <View style={styles.remember}>
        <DozaraCheckBox
          isChecked={isRemembered}
          label="Remember Authorization Preference"
          onPress={remember}
          value="RememberAuthPref"
        />
        <DozaraText onPress={() => remember(!isRemembered)} style={styles.rememberText}>
          Remember my preference for next time
        </DozaraText>
      </View>
      <PinModal
        isVisible={isPinAsked}
        onClose={() => setIsPinAsked(false)}
        onRightPin={revealAfterPin}
      />
    </PageScroll>
  );
}

RevealHiddenData.navigationOptions = () => ({
  headerLeft: () => <BackButton />,
  headerTitle: () => (
    <HeaderMenuText
      subtitle="Fully unlock your session to show all data"
      title="Reveal Hidden Data"
    />
  ),
});

function BackButton() {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      accessibilityLabel="Back"
      iconName="chevron-left"
      iconType={IconType.FontAwesome5Pro}
      onPress={() => dispatch(back())}
      size="18px"
      testProperty="Back"
    />
  );
}

interface MethodButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** The pictures above the label. */
  children: ReactNode;
}

function MethodButton({ label, onPress, disabled, children }: MethodButtonProps) {
  return (
    <TouchButton
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.method, disabled && styles.disabled]}
    >
      <View style={styles.pictures}>{children}</View>
      <DozaraText style={styles.label}>{label}</DozaraText>
    </TouchButton>
  );
}

const { primary, muted } = appTheme.colors;
const PRIMARY = appTheme.colors.letters.primary;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: primary[100] },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 40,
    padding: 24,
  },
  methods: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-evenly' },
  method: { minWidth: 120, alignItems: 'center', gap: 8, padding: 12 },
  disabled: { opacity: 0.4 },
  pictures: { height: 32, flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { color: PRIMARY, fontSize: 16, fontWeight: 'bold' },
  remember: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rememberText: { flexShrink: 1, color: muted[600], fontSize: 15 },
});
