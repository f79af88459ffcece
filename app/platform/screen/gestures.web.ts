/** In the browser gestures need no area of their own, and the first page does without their library. */
export { View as GestureArea } from 'react-native';
