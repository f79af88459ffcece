import { makeDateWithUTCString } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, DozaraText, lineBelow, PageScroll } from 'app/kit';
import { type Company, getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChangeLogWorkflowDetail, ChangeLogWorkflowStep } from './api';
import { MARK_MIDDLE, SELECTION_COLOR, StepMark } from './StepMark';

type ProgressProps = { changeLogWorkflow: ChangeLogWorkflowDetail };

/** The steps of a workflow in a row. One that was passed tells by whom, once it is pressed. */
export function RequestChangeLogWorkflowProgress({ changeLogWorkflow: workflow }: ProgressProps) {
  const { WorkflowSteps: steps } = workflow;
  const current = steps.findIndex(({ IsCurrentStep }) => IsCurrentStep);
  const publishing = steps.findIndex(({ IsPublishStep }) => IsPublishStep);
  const [pressed, setPressed] = useState({ workflow, position: -1 });
  // What was pressed belongs to the workflow as it was then.
  const selected = pressed.workflow === workflow ? pressed.position : -1;
  const selectedStep = steps[selected];

  return (
    <View style={styles.area}>
      <PageScroll
        isWide
        contentContainerStyle={styles.steps}
        horizontal
        showsHorizontalScrollIndicator={false}
      >
        {steps.map(({ Name }, position) => (
          <View key={position} style={styles.step}>
            {position > 0 && <View style={[styles.line, position > current && styles.dotted]} />}
            <StepMark
              isPublishing={position === publishing}
              isSelected={position === selected}
              name={Name}
              onPress={() =>
                setPressed({ workflow, position: position === selected ? -1 : position })
              }
              place={placeOf(position, current)}
            />
          </View>
        ))}
      </PageScroll>
      {selectedStep && (
        <View style={styles.box}>
          {selected === publishing ? (
            <DozaraText>{`Publish step: ${selectedStep.Name}`}</DozaraText>
          ) : (
            <Passed step={selectedStep} />
          )}
        </View>
      )}
    </View>
  );
}

function placeOf(position: number, current: number) {
  if (position === current) return 'current';
  return position < current ? 'passed' : 'coming';
}

function Passed({ step }: { step: ChangeLogWorkflowStep }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  return (
    <DozaraText>
      {`${step.ClaimedByUserName ?? ''} approved `}
      <DozaraText style={styles.time}>{timeOf(step, company)}</DozaraText>
    </DozaraText>
  );
}

/** On the company's clock, as all that its schedule shows. */
function timeOf({ DateModifiedUtc }: ChangeLogWorkflowStep, company: Company): string {
  if (!DateModifiedUtc) return '';
  const date = makeDateWithUTCString(DateModifiedUtc, company.IanaTimeZone);
  return `${date.formatAsDateForCompany(company)} ${date.formatAsTimeForCompany(company)}`;
}

const styles = StyleSheet.create({
  area: { ...lineBelow },
  steps: { paddingHorizontal: 15, paddingBottom: 10 },
  step: { flexDirection: 'row' },
  /** Borders that differ from side to side can't be dotted everywhere. */
  line: {
    width: 40,
    height: 2,
    marginTop: MARK_MIDDLE - 1,
    borderWidth: 1,
    borderColor: appTheme.colors.primary[600],
  },
  dotted: { borderStyle: 'dotted' },
  box: {
    marginHorizontal: 15,
    marginBottom: 10,
    padding: 10,
    borderRadius: 5,
    backgroundColor: SELECTION_COLOR,
  },
  time: { fontStyle: 'italic', fontWeight: '300' },
});
