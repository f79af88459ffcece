import type { DozaraDate } from 'app/foundation/dates';
import type { SelectedCompany } from 'app/session/companies';

export type CalendarModalProps = {
  isVisible: boolean;
  /** Only ever asks to close: choosing a day doesn't close the modal. */
  onVisibilityChange: (isVisible: false) => void;
  onSelectDay: (day: DozaraDate) => void;
  /** Today unless given. */
  selectedDay?: Date;
  selectedCompany: SelectedCompany;
  hideSelectedDay?: boolean;
};

export declare function CalendarModal(props: CalendarModalProps): React.JSX.Element;
