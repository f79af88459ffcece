/*
 * Demonstrates two kinds of message: toasts described by an options table, and banners shown
 * through `Toast.present`. One banner is directed to a small modal container on this page, the
 * other names no container. The text inside that small container reports how the first banner
 * ended.
 */
import {
  BasicButton,
  ColorScheme,
  DozaraText,
  DozaraToast,
  type DozaraToastOptions,
  ModalContainer,
  type ModalContainerHandle,
  Toast,
  themeColor,
} from 'app/kit';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Each key is both the button title and its React key, so a new entry here gets a button without
 * further code. The last entry sets `duration` to null, which is what keeps it open until closed.
 */
const toasts: Record<string, DozaraToastOptions> = {
  Success: { title: 'Request Submission Successful', colorScheme: ColorScheme.Success },
  Warning: {
    title: 'Please reach out to your administrator to enable access to view PHI.',
    colorScheme: ColorScheme.Warning,
  },
  Danger: {
    title: 'Clock In Error',
    description: 'You are too far away from the hospital to clock in from here.',
    colorScheme: ColorScheme.Danger,
  },
  'Stays until closed': {
    title: (
      <DozaraText>
        {'Adjust the first day of the week.\n'}
        <DozaraText style={{ color: themeColor('info.700') }}>
          Adjust Week Display now in Schedule Settings.
        </DozaraText>
      </DozaraText>
    ),
    variant: 'subtle',
    duration: null,
  },
};

export function ToastsSection() {
  // Empty until the container has mounted, so it is read inside the press handler and not during
  // render.
  const container = useRef<ModalContainerHandle>(null);
  const [outcome, setOutcome] = useState('3 messages');
  return (
    <View style={styles.section}>
      <View style={styles.buttons}>
        {Object.entries(toasts).map(([name, options]) => (
          <BasicButton
            key={name}
            onPress={() => DozaraToast.show(options)}
            style={styles.button}
            title={name}
          />
        ))}
        <BasicButton onPress={DozaraToast.closeAll} style={styles.button} title="Close all" />
        <BasicButton
          onPress={() => {
            // Set before the banner is presented, so the text reads "Archiving" until one of the
            // two callbacks replaces it with "Undone" or "Archived".
            setOutcome('Archiving');
            Toast.present(['3 Archived'], {
              actionButtons: [{ text: 'UNDO', onPress: () => setOutcome('Undone') }],
              onComplete: () => setOutcome('Archived'),
              modalContainer: container.current,
            });
          }}
          style={styles.button}
          title="Banner in its own area"
        />
        <BasicButton
          onPress={() => Toast.present(['Page has successfully been sent', 'To 12 people'])}
          style={styles.button}
          title="Banner of the app"
        />
      </View>
      <View style={styles.area}>
        <ModalContainer ref={container}>
          <DozaraText style={styles.outcome}>{outcome}</DozaraText>
        </ModalContainer>
      </View>
    </View>
  );
}

/**
 * `area` has a fixed height and hides its overflow, so a banner sliding in or out is clipped at
 * the border.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { paddingHorizontal: 14, borderWidth: 1, borderColor: '#ccc' },
  area: { height: 120, overflow: 'hidden', borderWidth: 1, borderColor: '#ccc' },
  outcome: { padding: 16 },
});
