import { getDocumentAsync } from 'expo-document-picker';
import {
  launchImageLibraryAsync,
  requestMediaLibraryPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { underSystemSheet } from '../display/windows';
import { PICKER_EXTRAS, withoutPosition } from './withoutPosition';

export type PickedFile = { uri: string; mimeType: string; name: string; size: number | null };

const IMAGE_QUALITY = 0.85;

/**
 * A picture fit to publish: any browser draws it, and it does not say where it was taken. Null when access to the
 * photos is refused or the picker is closed. Rejects when the picture cannot be read.
 */
export async function pickImage(): Promise<PickedFile | null> {
  if (!(await requestMediaLibraryPermissionsAsync()).granted) return null;
  const { assets } = await underSystemSheet(
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      quality: IMAGE_QUALITY,
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
      ...PICKER_EXTRAS,
    }),
  );
  const image = assets?.[0];
  if (!image) return null;
  const picture = await withoutPosition(image);
  const stem = image.fileName?.replace(/\.\w+$/, '') || 'foto';
  const extension = picture.mimeType.replace('image/', '').replace('jpeg', 'jpg');
  return { ...picture, name: `${stem}.${extension}` };
}

/** A picture or a PDF. Null when the picker is closed. */
export async function pickDocument(): Promise<PickedFile | null> {
  const { assets } = await underSystemSheet(
    getDocumentAsync({ type: ['image/*', 'application/pdf'], copyToCacheDirectory: true }),
  );
  const file = assets?.[0];
  if (!file) return null;
  return {
    uri: file.uri,
    mimeType: file.mimeType || 'application/pdf',
    name: file.name || 'documento',
    size: file.size ?? null,
  };
}
