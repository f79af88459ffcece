import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import { ActionSheetIOS, Platform } from 'react-native';
import { whilePhoneAsks } from '../screen/phoneWindows';
import type { FileSource, PickedFile } from './fileRecords';

export type { PickedFile };

const SOURCES: (FileSource | undefined)[] = ['document', 'photo', undefined];

/** On iOS photos are apart from documents, and the person says which. Nothing when they cancel. */
export function chooseFileSource(): Promise<FileSource | undefined> {
  if (Platform.OS !== 'ios') return Promise.resolve('document');
  return new Promise((answer) => {
    ActionSheetIOS.showActionSheetWithOptions(
      {
        options: ['Select Document', 'Select Photo', 'Cancel'],
        cancelButtonIndex: SOURCES.indexOf(undefined),
      },
      (index) => answer(SOURCES[index]),
    );
  });
}

/** One document, an empty list when the picker had none to give, or nothing when the person cancels. */
export async function pickDocument(types: string[]): Promise<PickedFile[] | undefined> {
  // A large file is only copied once it is known to be wanted.
  const { assets } = await whilePhoneAsks(() =>
    DocumentPicker.getDocumentAsync({ type: types, copyToCacheDirectory: false }),
  );
  return assets?.map(({ uri, name, mimeType, size }) => ({ uri, name, type: mimeType, size }));
}

/** True also when only some of the photos may be seen. */
export async function mayPickPhotos(): Promise<boolean> {
  const { granted } = await ImagePicker.getMediaLibraryPermissionsAsync();
  return granted || (await ImagePicker.requestMediaLibraryPermissionsAsync()).granted;
}

export async function pickPhoto(): Promise<PickedFile[] | undefined> {
  const { assets } = await ImagePicker.launchImageLibraryAsync({
    mediaTypes: ['images'],
    // iPhones keep photos in a format that hardly anything else opens: this makes them JPEG.
    preferredAssetRepresentationMode:
      ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  });
  return assets?.map(({ uri, fileName, mimeType, fileSize }) => ({
    uri,
    name: fileName ?? uri.slice(uri.lastIndexOf('/') + 1),
    type: mimeType,
    size: fileSize,
  }));
}
