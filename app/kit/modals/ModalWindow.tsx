/** A window of the phone, which lies above all of the app. */
export { Modal as ModalWindow } from 'react-native';
