import { Badge, Colors, DozaraText } from 'app/kit';
import { firstLineProps } from 'app/platform/screen/firstLine';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { countWholeNames } from './members';

/** No screen is wide enough for more, and a group may have hundreds. */
const MOST_ON_A_LINE = 30;

type MemberNamesProps = {
  names: string[];
  isBold: boolean;
  /** Whether it tells how many others there are. */
  isCounted: boolean;
};

/** As many whole names as one line holds. */
export function MemberNames(props: MemberNamesProps) {
  const { width } = useWindowDimensions();
  return <FittingNames key={JSON.stringify([width, props.isBold, props.names])} {...props} />;
}

function FittingNames({ names, isBold, isCounted }: MemberNamesProps) {
  const [count, setCount] = useState(Math.min(names.length, MOST_ON_A_LINE));
  const shown = names.slice(0, count);
  const left = names.length - count;
  // It only ever gets shorter, so this comes to an end. Of the last name the beginning stays.
  const shorten = firstLineProps((line) => {
    const fitting = Math.max(countWholeNames(line, shown), 1);
    if (fitting < count) setCount(fitting);
  });
  return (
    <View style={styles.line}>
      <DozaraText
        {...(count > 1 ? shorten : { numberOfLines: 1 })}
        style={[styles.names, isBold && styles.bold]}
      >
        {shown.join(', ')}
      </DozaraText>
      {isCounted && left > 0 && (
        <Badge
          backgroundColor={Colors.White}
          color={Colors.Blue}
          style={styles.badge}
          text={`+${left}`}
        />
      )}
    </View>
  );
}

const LINE_HEIGHT = 22;

const styles = StyleSheet.create({
  line: {
    flex: 1,
    height: LINE_HEIGHT,
    flexDirection: 'row',
    // The text is laid out in all its lines, whatever is in view.
    alignItems: 'flex-start',
    gap: 4,
    overflow: 'hidden',
  },
  names: { flexShrink: 1, fontSize: 16, lineHeight: LINE_HEIGHT },
  bold: { fontWeight: 'bold' },
  badge: {
    height: 20,
    marginTop: 1,
    borderWidth: 1,
    borderColor: Colors.Blue,
    borderRadius: 12,
  },
});
