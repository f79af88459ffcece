// Before anything is drawn.
import 'react-native-gesture-handler';

export { GestureHandlerRootView as GestureArea } from 'react-native-gesture-handler';
