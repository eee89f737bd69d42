/** A file of the phone. */
export interface LocalFile {
  /** Where it can be read from. */
  uri: string;
  name: string;
  type: string;
}

export interface Upload {
  address: string;
  headers: Record<string, string>;
  /** Sent as a form, in this order. */
  fields: [name: string, value: string | LocalFile][];
  /** How long the upload may stand still, or the reply may take once all is up. */
  timeoutMs: number;
  /** Hears how much is up, from 0 to 1, where that is known. */
  onProgress: (share: number) => void;
}

export interface UploadReply {
  status: number;
  text: string;
}

/** Why an upload got no reply. */
export class UploadFailure extends Error {
  constructor(readonly reason: "network" | "time") {
    super(`No reply to the upload (${reason})`);
  }
}
