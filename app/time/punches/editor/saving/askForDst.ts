import { DozaraDate } from 'app/foundation/dates';
import { DstSelectionType } from 'app/foundation/sharedTypes';
import { AlertLevel, DismissibleAlert } from 'app/kit';
import type { SelectedCompany } from 'app/session/companies';
import type { DstOptions, EditTimePunchEvent, WallText } from 'app/time/state';

export interface DstValidationErrors {
  IsStartTimeAmbiguous?: boolean;
  IsEndTimeAmbiguous?: boolean;
}

const { Unset, Before, After } = DstSelectionType;

/** Clocks that are put back show an hour twice: only the person knows which one they mean. */
export async function askForDst(
  { IsStartTimeAmbiguous, IsEndTimeAmbiguous }: DstValidationErrors,
  punch: EditTimePunchEvent,
  company: SelectedCompany,
): Promise<DstOptions> {
  const { effectiveStartDateTimeLocal: start, effectiveEndDateTimeLocal: end } = punch;
  const StartDstSelection = IsStartTimeAmbiguous && start ? await ask(start, company) : Unset;
  // Whoever came after the change can't have left before it.
  if (StartDstSelection === After) return { StartDstSelection, EndDstSelection: After };
  const isUnanswered = IsStartTimeAmbiguous && StartDstSelection === Unset;
  const isEndAsked = IsEndTimeAmbiguous && end && !isUnanswered;
  return { StartDstSelection, EndDstSelection: isEndAsked ? await ask(end, company) : Unset };
}

/** Then the next try can be saved. */
export const wasTimeMeantSaid = (options: DstOptions | undefined) =>
  Boolean(options?.StartDstSelection || options?.EndDstSelection);

async function ask(time: WallText, company: SelectedCompany): Promise<DstSelectionType> {
  const date = new DozaraDate(time);
  const answer = await DismissibleAlert.ask(
    'Daylight Saving',
    `${date.formatAsTimeForCompany(company)} occurs twice on ${date.formatAsDateForCompany(company)} due to Daylight Saving Time \n(DST)\n\n Which time was intended?`,
    {
      cancelable: false,
      level: AlertLevel.Warning,
      okLabel: 'After DST',
      cancelLabel: 'Before DST',
    },
  );
  // Closed by the app, as when the phone is put down: nobody has answered.
  if (answer === 'closed') return Unset;
  return answer === 'ok' ? After : Before;
}
