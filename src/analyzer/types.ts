/** The file that is to be analyzed. */
export interface PickedMedia {
  uri: string;
  /** As it is uploaded. */
  filename: string;
  bytes: number;
  mime: string;
  kind: "image" | "video";
}

/** How a running analysis gets on. */
export interface JobProgress {
  /** 8 to 99. */
  percent: number;
  /** What the server is doing; "" when it doesn't say. */
  stage: string;
  isStopping: boolean;
  onStop: () => void;
}
