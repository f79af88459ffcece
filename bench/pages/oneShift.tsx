import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';

type Answer = {
  items: { startTime: string; taskKey: string }[];
  tasks: Record<string, { name: string }>;
};

/** The least that shows a shift: the framework, one call, one text. */
function OneShift() {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(() => {
    fetch('/answer.json').then(async (response) => setAnswer(await response.json()));
  }, []);

  const [shift] = answer?.items ?? [];
  if (!answer || !shift) return null;
  return (
    <Text testID="Schedule:Select">{`${shift.startTime} ${answer.tasks[shift.taskKey]?.name}`}</Text>
  );
}

registerRootComponent(OneShift);
