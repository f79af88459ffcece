import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { FailedBanner, FilterTags, HeldWhileSending, type TagRecord } from 'app/kit';
import { useCloseScreen, useHeaderAction, useWhenInFront } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { useState } from 'react';
import { Answered } from '../Answered';
import type { Query } from '../QueryFailure';

type Keys = readonly string[];

type TagFilterPageProps<Tag> = {
  /** Who is narrowed down, such as "contacts". */
  people: string;
  tags: Query<readonly Tag[]>;
  ticked: readonly Tag[];
  onTick: (ticked: readonly Tag[]) => void;
  /** Who carries the ticked tags, to say how many they leave. */
  tagged: Query<Keys>;
  filteredText: string;
  /** The same question, for what is applied. */
  findTagged: () => Promise<Keys>;
  /** The page closes by itself. */
  onApply: (taggedKeys: Keys) => void;
};

/** A page that narrows down whom one can choose. Tags are applied only with those who carry them. */
export function TagFilterPage<Tag extends TagRecord>({
  people,
  tags,
  ticked,
  onTick,
  tagged,
  filteredText,
  findTagged,
  onApply,
}: TagFilterPageProps<Tag>) {
  const closeScreen = useCloseScreen();
  const whenInFront = useWhenInFront();
  const { isBusy: isApplying, run } = useOneAtATime();
  const [failed, setFailed] = useState<{ ticked: readonly Tag[]; error: unknown }>();

  async function apply() {
    setFailed(undefined);
    try {
      const keys = await findTagged();
      whenInFront(() => {
        onApply(keys);
        closeScreen();
      });
    } catch (error) {
      setFailed({ ticked, error });
    }
  }

  useHeaderAction({
    title: 'Apply',
    isEnabled: true,
    isBusy: isApplying,
    onPress: () => run(apply),
  });
  const applyError = failed?.ticked === ticked ? failed.error : undefined;
  const failure = applyError ?? (tagged.isError ? tagged.error : undefined);

  return (
    <Answered query={tags}>
      {(allTags) => (
        <HeldWhileSending isSending={isApplying}>
          {failure !== undefined && (
            <FailedBanner
              message={describeError(failure)}
              onRetry={applyError === undefined ? tagged.refetch : () => run(apply)}
            />
          )}
          <FilterTags
            filteredText={filteredText}
            instructionText={`Select tags below to filter your available ${people}`}
            isLoading={tagged.isFetching}
            onPressSelectTags={onTick}
            selectedItems={ticked}
            tags={allTags}
          />
        </HeldWhileSending>
      )}
    </Answered>
  );
}
