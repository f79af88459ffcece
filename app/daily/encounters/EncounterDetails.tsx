import { useNewsForList } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraText, type IconName, NavigationOptions, PageScroll } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { BackButton, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDailyDefaultRoomAssignmentQuery, useDailyEncounterDetailsQuery } from '../api';
import { keepInPlace, usePatientData } from '../patientData';
import type { RelatedEncounter } from '../types';
import type { EncounterDetailButtonsProps } from './EncounterDetailButtons';
import { EncounterDetailHeaderRows } from './EncounterDetailHeaderRows';
import { EncounterRows } from './EncounterRows';
import { isListedOtherwise } from './listedCase';
import { StepPage } from './StepPage';
import {
  type EncounterDetailsParams,
  encounterOfStep,
  firstStep,
  getNextAndPreviousEncounter,
  keyOfStep,
  ownerOfStep,
} from './steps';

/** A case with its team, or a room that somebody has for the day; and from there to the others of the day. */
export function EncounterDetails({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<EncounterDetailsParams>(route);
  // A screen that is open for one case is used again for the next.
  return <Steps key={keyOfStep(firstStep(params))} params={params} />;
}

EncounterDetails.navigationOptions = (context: ScreenContext) => {
  const { navigationTitle, navigationIcon } = getNavParameters<EncounterDetailsParams>(
    context.route,
  );
  return {
    ...NavigationOptions(
      navigationTitle || 'Schedules',
      (navigationIcon || 'calendar') as IconName,
    )(context),
    headerLeft: () => <BackButton />,
  };
};

function Steps({ params }: { params: EncounterDetailsParams }) {
  const [step, setStep] = useState<RelatedEncounter>(() => firstStep(params));
  const shared = {
    params,
    buttons: {
      ...getNextAndPreviousEncounter(params.relatedEncountersFetchParams ?? [], step),
      onMove: setStep,
    },
  };
  return step.EncounterKey === undefined ? (
    <DefaultRoomAssignmentDetail {...shared} key={keyOfStep(step)} step={step} />
  ) : (
    <Encounter {...shared} key={keyOfStep(step)} step={step} />
  );
}

type StepProps = { params: EncounterDetailsParams; buttons: EncounterDetailButtonsProps };

function Encounter({
  step,
  params,
  buttons,
}: StepProps & { step: Parameters<typeof encounterOfStep>[0] }) {
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { view, inEncounter: phiEnabled } = usePatientData();
  const args = { ...encounterOfStep(step, params, CompanyKey), phiEnabled };
  const query = keepInPlace(
    useDailyEncounterDetailsQuery(args),
    phiEnabled,
    ({ EncounterKey }) => EncounterKey === step.EncounterKey,
  );
  const { currentData: encounter } = query;
  const listed = params.listedCases?.[step.EncounterKey];
  useNewsForList(
    encounter === null || (encounter && isListedOtherwise(encounter, listed)) || false,
  );
  return (
    <StepPage buttons={buttons} goneText="This case is no longer available." query={query}>
      {(encounter) => <EncounterRows args={args} encounter={encounter} view={view} />}
    </StepPage>
  );
}

function DefaultRoomAssignmentDetail({
  step,
  params,
  buttons,
}: StepProps & { step: Exclude<RelatedEncounter, { EncounterKey: string }> }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const query = useDailyDefaultRoomAssignmentQuery({
    roomAssignmentKey: step.RoomAssignmentKey,
    ...ownerOfStep(step, params, company.CompanyKey),
  });
  return (
    <StepPage buttons={buttons} goneText="Room Assignment does not exist" query={query}>
      {(assignment) => (
        <PageScroll contentContainerStyle={styles.room}>
          <EncounterDetailHeaderRows company={company} record={assignment} />
          <View style={styles.none}>
            <DozaraText style={styles.noneText}>No</DozaraText>
            <DozaraText style={styles.noneText}>{assignment.PluralTerm}</DozaraText>
          </View>
        </PageScroll>
      )}
    </StepPage>
  );
}

const styles = StyleSheet.create({
  room: { flexGrow: 1 },
  none: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  noneText: {
    color: Colors.DisabledDarkerGrey,
    fontSize: 20,
    fontWeight: 'bold',
    lineHeight: 28,
    textAlign: 'center',
  },
});
