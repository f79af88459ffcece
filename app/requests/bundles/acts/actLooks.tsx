import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import { ColorScheme, FontAwesomeIconNames, type StandardActionButton } from 'app/kit';
import type { ComponentProps } from 'react';
import { SvgReturnedIcon } from '../../status/SvgReturnedIcon';

type ButtonLook = Pick<
  ComponentProps<typeof StandardActionButton>,
  'colorScheme' | 'variant' | 'leftIconName' | 'alternateLeftIcon'
>;

interface ActLook {
  /** Of the buttons that begin the act and that confirm it. */
  look: ButtonLook;
  confirmTitle: string;
  /** Above the note that goes with it. */
  header?: string;
}

const { Danger, Success, Warning } = ColorScheme;
const { ThumbsUp, ThumbsDown, CheckeredFlag } = FontAwesomeIconNames;

const LOOKS: { [Event in RequestBundleEvent]?: ActLook } = {
  [RequestBundleEvent.Canceled]: {
    look: { colorScheme: Danger, variant: 'formControl' },
    confirmTitle: 'Confirm',
  },
  [RequestBundleEvent.Resubmitted]: {
    look: { colorScheme: Success },
    confirmTitle: 'Re-Submit',
  },
  [RequestBundleEvent.RejectedByAdmin]: {
    look: { colorScheme: Danger, variant: 'formControl', leftIconName: ThumbsDown },
    confirmTitle: 'Confirm Reject',
  },
  [RequestBundleEvent.ApprovedByAdmin]: {
    look: { colorScheme: Success, leftIconName: CheckeredFlag },
    confirmTitle: 'Confirm Approve',
  },
  [RequestBundleEvent.AdvanceRequestInWorkflow]: {
    look: { colorScheme: Success, leftIconName: ThumbsUp },
    confirmTitle: 'Confirm Advance',
  },
  [RequestBundleEvent.ReturnedToSubmitter]: {
    look: {
      colorScheme: Warning,
      variant: 'contrastText',
      alternateLeftIcon: <SvgReturnedIcon />,
    },
    confirmTitle: 'Confirm Return',
    header: 'Returned items require a note...',
  },
};

export const getActLook = (event: RequestBundleEvent): ActLook =>
  LOOKS[event] ?? { look: {}, confirmTitle: 'Confirm' };
