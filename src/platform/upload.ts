import { sendLarge } from "./send-large";
import type { Upload, UploadReply } from "./upload.types";

/** Sends files of the phone with the fields of a form. */
export async function uploadForm({ fields, ...upload }: Upload): Promise<UploadReply> {
  const form = new FormData();
  // The phone reads a file by its address.
  for (const [name, value] of fields) form.append(name, value as string);
  return sendLarge(form, upload);
}
