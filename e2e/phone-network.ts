import { createServer } from "../server/app";
import { AT_HOME, type HostModules, startPhone } from "./phone";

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

/** Starts the build on a phone that is set up, signed in, and has a local server of its own behind it. */
export function startOnlinePhone(
  email: string,
  link: string,
  modules: HostModules = {},
  server = createServer(),
) {
  const { fetch, controls } = server;
  const sockets: Socket[] = [];
  const requests: string[] = [];

  const answer = async (method: string, url: string, id: number, headers: [], body: Body) => {
    requests.push(url);
    const reply = await fetch(new Request(url, { method, headers, body: body.string }));
    const { status } = reply;
    const data = Buffer.from(await reply.arrayBuffer()).toString("base64");
    phone.tell("didReceiveNetworkResponse", [id, status, Object.fromEntries(reply.headers), url]);
    phone.tell("didReceiveNetworkData", [id, data]);
    phone.tell("didCompleteNetworkResponse", [id, "", false]);
  };

  const phone = startPhone(
    { ...AT_HOME, api_base_url: ORIGIN, auth_device_key: controls.signIn(email) },
    {
      IntentAndroid: { getInitialURL: async () => link },
      Networking: {
        sendRequest: (...request: Parameters<typeof answer>) => void answer(...request),
      },
      // Without it, every answer is asked for in base 64.
      BlobModule: null,
      WebSocketModule: {
        connect: (url: string, _protocols: unknown, _options: object, id: number) =>
          sockets.push({ id, url, isClosed: false }),
        close: (_code: number, _reason: string, id: number) => {
          for (const socket of sockets) if (socket.id === id) socket.isClosed = true;
        },
      },
      ...modules,
    },
  );
  return { ...phone, controls, sockets, requests };
}
