/** Stands in where the reading of a share has brought nothing: true of a link, a text and a photo. */
export const SHARE_SAMPLE = {
  hostLine: "Shared into KIRU",
  summary: "Kept on your shelf, ready when you are.",
  tags: ["saved", "kept", "later"],
  mediaLabel: "Saved",
};
