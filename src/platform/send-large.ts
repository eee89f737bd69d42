import { type Upload, UploadFailure, type UploadReply } from "./upload.types";

/** Sends what is large, and hears of its way up, which `fetch` can't: on a slow line that may take long. */
export function sendLarge(
  body: FormData | string,
  { address, headers, timeoutMs, onProgress }: Omit<Upload, "fields">,
): Promise<UploadReply> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open("POST", address);
    // Else a phone sends and keeps cookies.
    request.withCredentials = false;
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    // By its own time limit Android would tell of a broken connection.
    const giveUp = () => {
      reject(new UploadFailure("time"));
      request.abort();
    };
    let timer = setTimeout(giveUp, timeoutMs);
    request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, timeoutMs);
      if (lengthComputable && total > 0) onProgress(loaded / total);
    };
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    const fail = () => reject(new UploadFailure("network"));
    request.onerror = fail;
    // So a phone tells that it found no way to the server in time.
    request.ontimeout = fail;
    request.onloadend = () => clearTimeout(timer);
    request.send(body);
  });
}
