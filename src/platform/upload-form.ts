import { type Upload, UploadFailure, type UploadReply } from "./upload.types";

/** Sends a form and tells of its way up, which `fetch` can't. */
export function sendForm(form: FormData, upload: Omit<Upload, "fields">): Promise<UploadReply> {
  const { address, headers, timeoutMs, onProgress } = upload;
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open("POST", address);
    // Else a phone sends and keeps cookies.
    request.withCredentials = false;
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    // By its own time limit Android would tell of a broken connection.
    const timer = setTimeout(() => {
      reject(new UploadFailure("time"));
      request.abort();
    }, timeoutMs);
    request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
      if (lengthComputable && total > 0) onProgress(loaded / total);
    };
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    request.onerror = () => reject(new UploadFailure("network"));
    request.onloadend = () => clearTimeout(timer);
    request.send(form);
  });
}
