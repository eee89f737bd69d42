import type { GalleryPick } from "../platform/gallery.types";
import type { PickedMedia } from "./types";

const LARGEST_BYTES = 16_000_000;

const IMAGE_NAME = /\.(png|jpe?g|gif|webp|heic|heif|bmp)$/i;
const VIDEO_NAME = /\.(mp4|mov|m4v|webm|mkv|3gp|avi)$/i;

/** A photo or a clip by its kind, else by its name; null for anything else. */
function mediaKind(mime: string, name: string): PickedMedia["kind"] | null {
  const type = mime.trim().toLowerCase();
  if (type.startsWith("image/")) return "image";
  if (type.startsWith("video/")) return "video";
  if (IMAGE_NAME.test(name)) return "image";
  return VIDEO_NAME.test(name) ? "video" : null;
}

/** A photo's own name when it tells what it is; the server goes by it. */
function imageFileName(name: string, mime: string): string {
  const own = name.trim();
  if (IMAGE_NAME.test(own)) return own;
  const type = ["png", "webp", "gif"].find((known) => mime.toLowerCase().includes(known));
  return `image.${type ?? "jpg"}`;
}

const REFUSALS = {
  image: "Photo is too large (max 16 MB).",
  video: "Video is too large (max 16 MB).",
};

/** What can be uploaded of a pick, or why it can't. */
export function mediaFrom({ item, error }: GalleryPick): PickedMedia | { refusal: string } {
  const uri = item?.uri.trim();
  if (!item || !uri) return { refusal: error || "No photo or video selected." };
  const mime = item.mime.trim();
  const name = item.fileName.trim() || (uri.split("/").pop() ?? "");
  const kind = mediaKind(mime, name);
  if (!kind) return { refusal: "Choose a photo or a video." };
  if (item.bytes > LARGEST_BYTES) return { refusal: REFUSALS[kind] };
  return kind === "image"
    ? {
        uri,
        kind,
        bytes: item.bytes,
        filename: imageFileName(name, mime),
        mime: mime || "image/jpeg",
      }
    : { uri, kind, bytes: item.bytes, filename: name || "media.mp4", mime: mime || "video/mp4" };
}
