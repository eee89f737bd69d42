import type { Upload, UploadReply } from "./upload.types";
import { sendForm } from "./upload-form";

export async function uploadForm({ fields, ...upload }: Upload): Promise<UploadReply> {
  const form = new FormData();
  for (const [name, value] of fields) {
    if (typeof value === "string") form.append(name, value);
    else {
      const file = await (await fetch(value.uri)).blob();
      form.append(name, new File([file], value.name, { type: value.type }));
    }
  }
  return sendForm(form, upload);
}
