import { sendLarge } from "./send-large";
import { type LocalFile, type Upload, UploadFailure, type UploadReply } from "./upload.types";

/** Sends files of the browser with the fields of a form. */
export async function uploadForm({ fields, ...upload }: Upload): Promise<UploadReply> {
  const form = new FormData();
  for (const [name, value] of fields) {
    form.append(name, typeof value === "string" ? value : await fileOf(value));
  }
  return sendLarge(form, upload);
}

/** A form of the browser takes no address: it wants the file itself. */
async function fileOf({ uri, name, type }: LocalFile): Promise<File> {
  try {
    return new File([await (await fetch(uri)).blob()], name, { type });
  } catch {
    // As on the phone, where reading it is a part of sending it.
    throw new UploadFailure("network");
  }
}
