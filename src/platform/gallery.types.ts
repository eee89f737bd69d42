/** A photo or a clip that the user has picked. */
interface GalleryItem {
  /** Where it can be read from. */
  uri: string;
  /** Its kind, such as "image/jpeg"; "" when the phone doesn't know it. */
  mime: string;
  fileName: string;
  /** 0 when the phone doesn't know it. */
  bytes: number;
}

/** What became of a visit to the gallery: nothing at all when the user only looked. */
export interface GalleryPick {
  item?: GalleryItem;
  /** What the gallery says of its own failure. */
  error?: string;
}
