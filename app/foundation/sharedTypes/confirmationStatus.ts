export enum NotificationCenterItemConfirmationStatusType {
  None = 0,
  Unconfirmed = 1,
  Confirmed = 2,
  Outdated = 3,
  Declined = 4,
}

/** The filter value that stands for every status. */
export enum NotificationCenterItemConfirmationStatusAllType {
  All = -1,
}

interface StatusDisplayItem<
  Value =
    | NotificationCenterItemConfirmationStatusType
    | NotificationCenterItemConfirmationStatusAllType,
> {
  label: string;
  style: { color: string };
  value: Value;
}

type Status = NotificationCenterItemConfirmationStatusType;
const Status = NotificationCenterItemConfirmationStatusType;

// The kit's colours by value: the kit itself builds on these types.
const BLACK = 'black';

const displayItems = new Map<number, { label: string; color: string }>([
  [Status.Unconfirmed, { label: 'Unconfirmed', color: '#856404' }],
  [Status.Confirmed, { label: 'Confirmed', color: '#418252' }],
  [Status.Outdated, { label: 'Outdated', color: '#4B5563' }],
  [Status.Declined, { label: 'Declined', color: '#BF4945' }],
]);

export function getConfirmationStatusDisplayItem(
  status: Status,
): StatusDisplayItem<Status> | undefined {
  const item = displayItems.get(status);
  return item && { label: item.label, style: { color: item.color }, value: status };
}

export function getConfirmationStatusDisplayItemForTracker(
  status: Status,
): StatusDisplayItem<Status> | undefined {
  const item = getConfirmationStatusDisplayItem(status);
  return item && status === Status.Confirmed ? { ...item, style: { color: BLACK } } : item;
}

function optionsOf(...statuses: Status[]): StatusDisplayItem<Status>[] {
  return statuses.flatMap((status) => getConfirmationStatusDisplayItem(status) ?? []);
}

export function getConfirmationStatusSelectOptions(): StatusDisplayItem<Status>[] {
  return optionsOf(Status.Unconfirmed, Status.Confirmed, Status.Declined);
}

function getConfirmationOutdatedStatusSelectOption(): StatusDisplayItem<Status>[] {
  return optionsOf(Status.Outdated);
}

function getConfirmationAllStatusSelectOption(): StatusDisplayItem<NotificationCenterItemConfirmationStatusAllType>[] {
  return [
    {
      label: 'View All',
      style: { color: BLACK },
      value: NotificationCenterItemConfirmationStatusAllType.All,
    },
  ];
}

export function getFilterStatusSelectOptions(): StatusDisplayItem[] {
  return [
    ...getConfirmationAllStatusSelectOption(),
    ...getConfirmationStatusSelectOptions(),
    ...getConfirmationOutdatedStatusSelectOption(),
  ];
}

export function isConfirmationStatusVisible(status: Status): boolean {
  return status !== Status.None;
}

export function canConfirmNotificationStatus(status: Status): boolean {
  return status === Status.Unconfirmed;
}

export function canUpdateConfirmationNotificationStatus(status: Status): boolean {
  return status !== Status.Outdated;
}
