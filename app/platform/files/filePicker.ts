import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import { ActionSheetIOS, Platform } from 'react-native';
import { inPhoneSheet } from '../screen/phoneSheets';
import { whilePhoneAsks } from '../screen/phoneWindows';
import type { FileSource, PickedFile } from './fileRecords';

export type { PickedFile };

const SOURCES: (FileSource | undefined)[] = ['document', 'photo', undefined];

/** On iOS photos are apart from documents, and the person says which. Nothing when they cancel. */
export async function chooseFileSource(): Promise<FileSource | undefined> {
  return Platform.OS === 'ios' ? inPhoneSheet(askForSource) : 'document';
}

function askForSource(): Promise<FileSource | undefined> {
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

/** True also when only some of the photos may be seen. Nothing when the app was locked while the phone asked. */
export async function mayPickPhotos(): Promise<boolean | undefined> {
  const { granted } = await ImagePicker.getMediaLibraryPermissionsAsync();
  if (granted) return true;
  return (await inPhoneSheet(() => ImagePicker.requestMediaLibraryPermissionsAsync()))?.granted;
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
