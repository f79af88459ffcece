import { Answered, useUndoable } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { Colors, ModalContainer, type ModalContainerHandle } from 'app/kit';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMessagingArgs } from '../data/messagingArgs';
import { bulkArchiveMessageThreads } from './archiveMessageThreads';
import { COMPOSE_BAR_HEIGHT, ComposeBar } from './ComposeBar';
import { MessageThreadRows } from './MessageThreadRows';
import { useMessageThreads } from './useMessageThreads';

type MessageThreadsListProps = {
  /** Those that were archived, in place of the others. */
  isInArchive?: boolean;
  shouldShowComposeButton?: boolean;
};

/** The conversations of the selected company. */
export function MessageThreadsList({
  isInArchive = false,
  shouldShowComposeButton = true,
}: MessageThreadsListProps) {
  const dispatch = useThunkDispatch();
  const { companyKey } = useMessagingArgs();
  const query = useMessageThreads();
  const container = useRef<ModalContainerHandle>(null);
  const { heldKeys, take } = useUndoable<number>({
    describe: (count) => `${count} ${isInArchive ? 'Unarchived' : 'Archived'}`,
    send: (keys) => dispatch(bulkArchiveMessageThreads(companyKey, keys, !isInArchive)),
    container,
  });
  /** Of the two lists the one whose rows are being picked. */
  const [selecting, setSelecting] = useState<{ isInArchive: boolean }>();
  const isSelecting = selecting?.isInArchive === isInArchive;

  return (
    <View style={styles.page}>
      <View style={[styles.list, shouldShowComposeButton && !isSelecting && styles.aboveBar]}>
        <ModalContainer ref={container}>
          <Answered query={query}>
            {({ threads, missing }) => (
              <MessageThreadRows
                heldKeys={heldKeys}
                isInArchive={isInArchive}
                isSelecting={isSelecting}
                key={String(isInArchive)}
                missing={missing}
                onMove={take}
                onRefresh={query.refetch}
                onSelecting={(isOn) => setSelecting(isOn ? { isInArchive } : undefined)}
                threads={threads}
              />
            )}
          </Answered>
        </ModalContainer>
      </View>
      {shouldShowComposeButton && <ComposeBar isSelecting={isSelecting} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  list: { flex: 1 },
  aboveBar: { marginBottom: COMPOSE_BAR_HEIGHT },
});
