import {
  appTheme,
  DozaraIcon,
  DozaraModal,
  DozaraText,
  HtmlText,
  IconColorType,
  IconType,
  MIN_TOUCH_SIZE,
  Pressable,
} from 'app/kit';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

const TITLE = 'Additional Schedule Information';
const HEIGHT_AROUND_CONTENT = 250;

/** What the owner of a quick link has to say about its schedule. */
export function AdditionalScheduleInformation({ content }: { content: string }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <AdditionalInformation onPress={() => setIsOpen(true)} />
      <AdditionalInformationModal
        content={content}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}

function AdditionalInformation({ onPress }: { onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.banner}>
      <Title />
    </Pressable>
  );
}

function Title() {
  return (
    <>
      <DozaraIcon
        iconColor={IconColorType.PRIMARY}
        iconName="info-circle"
        iconSize="18px"
        iconType={IconType.FontAwesome5Pro}
      />
      <DozaraText style={styles.title}>{TITLE}</DozaraText>
    </>
  );
}

type AdditionalInformationModalProps = { isOpen: boolean; onClose: () => void; content: string };

function AdditionalInformationModal({ isOpen, onClose, content }: AdditionalInformationModalProps) {
  const { height } = useWindowDimensions();
  return (
    <DozaraModal accessibilityLabel={TITLE} isOpen={isOpen} onClose={onClose} size="xl">
      <DozaraModal.Content style={{ maxHeight: height - HEIGHT_AROUND_CONTENT }}>
        <DozaraModal.CloseButton />
        <DozaraModal.Header style={styles.header}>
          <Title />
        </DozaraModal.Header>
        <DozaraModal.Body>
          <HtmlText html={content} />
        </DozaraModal.Body>
      </DozaraModal.Content>
    </DozaraModal>
  );
}

const styles = StyleSheet.create({
  banner: {
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: appTheme.colors.primary[100],
  },
  header: { gap: 8 },
  title: { flexShrink: 1, color: appTheme.colors.darkText, fontSize: 16, fontWeight: '600' },
});
