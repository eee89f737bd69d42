import type { PhotoQuality } from "react-native-image-picker";
import type { GalleryPick } from "./gallery.types";

/** The phone takes any share of the best; the picker's types know only tenths. */
const QUALITY: number = 0.85;

// The gallery comes with its first use: most visits of the app need none.
const loadPicker = () => import("react-native-image-picker");

/** Lets the user pick one photo or clip. */
export async function pickFromGallery(): Promise<GalleryPick> {
  const { launchImageLibrary } = await loadPicker();
  const { didCancel, errorCode, errorMessage, assets } = await launchImageLibrary({
    mediaType: "mixed",
    selectionLimit: 1,
  });
  if (didCancel) return {};
  const [picked] = assets ?? [];
  if (!picked?.uri) return { error: errorMessage || errorCode || "" };
  const { uri, type = "", fileName = "", fileSize = 0 } = picked;
  return { item: { uri, mime: type, fileName, bytes: fileSize } };
}

/** Lets the user pick one photo, made small enough to send in a request: a data URL, or null for none. */
export async function pickPhoto(): Promise<string | null> {
  const { launchImageLibrary } = await loadPicker();
  const { assets } = await launchImageLibrary({
    mediaType: "photo",
    selectionLimit: 1,
    includeBase64: true,
    maxWidth: 1024,
    maxHeight: 1024,
    quality: QUALITY as PhotoQuality,
  });
  const [photo] = assets ?? [];
  if (!photo?.base64) return null;
  const type = photo.type?.startsWith("image/") ? photo.type : "image/jpeg";
  return `data:${type};base64,${photo.base64}`;
}
