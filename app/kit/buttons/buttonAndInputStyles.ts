import { Dimensions, StyleSheet } from 'react-native';
import { Colors } from '../theme/colors';

/** Shared by the list button and the inputs of the sign-in form, which stand on blue. */
export const buttonAndInputStyles = StyleSheet.create({
  color: { color: '#fff' },
  inputIcon: { position: 'absolute', left: 12, top: 8, color: 'white' },
  textInputContainer: {
    position: 'relative',
    backgroundColor: 'rgba(255,255,255,0.3)',
    margin: 5,
    paddingBottom: 0,
  },
  textInput: { height: 40, borderRadius: 6, color: 'rgba(255,255,255,0.9)', paddingLeft: 40 },
  buttonPrimary: {
    backgroundColor: 'rgba(60,135,217,0.8)',
    padding: 12,
    borderColor: 'transparent',
    alignSelf: 'center',
    borderRadius: 6,
    marginTop: 7,
    marginHorizontal: 10,
    width: Dimensions.get('window').width - 30,
    flexDirection: 'row',
  },
  buttonPrimaryIcon: {
    position: 'absolute',
    right: 12,
    width: 22,
    height: 22,
    color: Colors.White,
  },
  buttonText: { color: '#fff', alignSelf: 'center', fontSize: 14 },
});
