/** A phone that is set up, signed in, and has a local server of its own behind it. */
import { createServer } from "../../server/app";
import type { LocalServer } from "../../server/controls.types";
import type { HostModules } from "./engine";
import { AT_HOME, type PhoneOptions, startPhone } from "./phone";

const ORIGIN = "https://kiru.example";

interface Body {
  string?: string;
}

/** A web socket that the app has opened, by the phone's number for it. */
interface Socket {
  id: number;
  url: string;
  isClosed: boolean;
}

export interface OnlineOptions extends PhoneOptions {
  server?: LocalServer;
  /** What opened the app. */
  link?: string;
  /** Native modules in place of the phone's own. */
  host?: HostModules;
}

export function startOnlinePhone(
  email: string,
  { server = createServer(), link = "", host = {}, ...options }: OnlineOptions = {},
) {
  const { fetch, controls } = server;
  const sockets: Socket[] = [];
  const requests: string[] = [];
  /** Answers lie on the phone's side until the script reads them. */
  const blobs = new Map<string, string>();

  const answer = async (method: string, url: string, id: number, headers: [], body: Body) => {
    requests.push(url);
    const reply = await fetch(new Request(url, { method, headers, body: body.string }));
    const { status } = reply;
    const blobId = String(id);
    blobs.set(blobId, await reply.text());
    phone.tell("didReceiveNetworkResponse", [id, status, Object.fromEntries(reply.headers), url]);
    phone.tell("didReceiveNetworkData", [id, { blobId, offset: 0, size: 1, type: "" }]);
    phone.tell("didCompleteNetworkResponse", [id, "", false]);
  };

  const phone = startPhone(
    { ...AT_HOME, api_base_url: ORIGIN, auth_device_key: controls.signIn(email) },
    {
      IntentAndroid: { getInitialURL: async () => link },
      Networking: {
        sendRequest: (...request: Parameters<typeof answer>) => void answer(...request),
      },
      BlobModule: { getConstants: () => ({ BLOB_URI_SCHEME: "content", BLOB_URI_HOST: "blobs" }) },
      FileReaderModule: { readAsText: async ({ blobId }: { blobId: string }) => blobs.get(blobId) },
      WebSocketModule: {
        connect: (url: string, _protocols: unknown, _options: object, id: number) =>
          sockets.push({ id, url, isClosed: false }),
        close: (_code: number, _reason: string, id: number) => {
          for (const socket of sockets) if (socket.id === id) socket.isClosed = true;
        },
      },
      ...host,
    },
    { allowed: ["CAMERA", "RECORD_AUDIO", "POST_NOTIFICATIONS"], ...options },
  );
  return { ...phone, controls, sockets, requests };
}
