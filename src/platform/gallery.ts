import { CachesDirectoryPath, readDir, unlink } from "@dr.pogodin/react-native-fs";
import type { ImageLibraryOptions, PhotoQuality } from "react-native-image-picker";
import type { GalleryPick } from "./gallery.types";
import { openOnce } from "./open-once";
import { quietly } from "./quietly";

/** The phone takes any share of the best; the picker's types know only tenths. */
const QUALITY: number = 0.85;

/** How the names of the picker's files begin. */
const COPY = "rn_image_picker_lib_temp_";
/** What was picked so long ago waits for nobody any more. */
const KEPT_MS = 24 * 60 * 60 * 1000;

/** Lets the user pick one thing. Of two galleries the second answer would end the app. */
const visitGallery = (options: ImageLibraryOptions) =>
  openOnce("gallery", async () => {
    quietly(() => dropCopies(Date.now() - KEPT_MS));
    // It comes with its first use: most visits of the app need none.
    const { launchImageLibrary } = await import("react-native-image-picker");
    const { assets, ...outcome } = await launchImageLibrary({ ...options, selectionLimit: 1 });
    return { ...outcome, picked: assets?.[0] };
  });

/** The picker copies a clip three times into the app's cache, and deletes nothing there. */
async function dropCopies(before: number) {
  for (const { name, path, mtime } of await readDir(CachesDirectoryPath)) {
    if (name.startsWith(COPY) && Number(mtime) < before) await unlink(path);
  }
}

/** Lets the user pick one photo or clip. */
export async function pickFromGallery(): Promise<GalleryPick> {
  const { didCancel, errorCode, errorMessage, picked } = await visitGallery({ mediaType: "mixed" });
  if (didCancel) return {};
  if (!picked?.uri) return { error: errorMessage || errorCode || "" };
  const { uri, type = "", fileName: name = "", fileSize = 0 } = picked;
  // A photo in HEIC has become a JPEG on the way, and keeps its old name.
  const fileName = type === "image/jpeg" ? name.replace(/\.hei[cf]$/i, ".jpg") : name;
  return { item: { uri, mime: type, fileName, bytes: fileSize } };
}

/** Lets the user pick one photo, made small enough to send in a request: a data URL, or null for none. */
export async function pickPhoto(): Promise<string | null> {
  const { picked } = await visitGallery({
    mediaType: "photo",
    includeBase64: true,
    maxWidth: 1024,
    maxHeight: 1024,
    quality: QUALITY as PhotoQuality,
  });
  if (!picked?.base64) return null;
  // Here all but a PNG has become one, and is still called by its old kind.
  const type = picked.type === "image/png" ? picked.type : "image/jpeg";
  return `data:${type};base64,${picked.base64}`;
}
