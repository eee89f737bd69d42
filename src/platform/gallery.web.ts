import type { GalleryPick } from "./gallery.types";

/** The browser's own file dialog; null when it was closed without a choice. */
function chooseFile(accept: string): Promise<File | null> {
  const input = document.createElement("input");
  input.type = "file";
  input.accept = accept;
  return new Promise((resolve) => {
    input.addEventListener("change", () => resolve(input.files?.[0] ?? null));
    input.addEventListener("cancel", () => resolve(null));
    input.click();
  });
}

export async function pickFromGallery(): Promise<GalleryPick> {
  const file = await chooseFile("image/*,video/*");
  if (!file) return {};
  const { name, type, size } = file;
  return { item: { uri: URL.createObjectURL(file), mime: type, fileName: name, bytes: size } };
}

const LONGEST_SIDE = 1024;

export async function pickPhoto(): Promise<string | null> {
  const file = await chooseFile("image/*");
  if (!file) return null;
  const photo = await createImageBitmap(file);
  const scale = Math.min(1, LONGEST_SIDE / Math.max(photo.width, photo.height));
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(photo.width * scale);
  canvas.height = Math.round(photo.height * scale);
  canvas.getContext("2d")?.drawImage(photo, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL(file.type, 0.85);
}
