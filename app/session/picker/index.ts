export { NothingToPick } from './NothingToPick';
export { PickerButton } from './PickerButton';
export { PickerFailure } from './PickerFailure';
export { PickerPage } from './PickerPage';
