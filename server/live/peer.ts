import {
  type RTCIceCandidate,
  RTCPeerConnection,
  useNACK,
  useOPUS,
  usePLI,
  useREMB,
  useSdesMid,
  useTransportWideCC,
  useTWCC,
  useVP8,
} from "werift";

/** One direction of somebody's media. The browser is on this machine. */
export function createPeer(onCandidate: (candidate: RTCIceCandidate) => void): RTCPeerConnection {
  const peer = new RTCPeerConnection({
    iceServers: [],
    // Otherwise each track opens sockets of its own, which nobody closes.
    bundlePolicy: "max-bundle",
    iceUseIpv6: false,
    iceAdditionalHostAddresses: ["127.0.0.1"],
    codecs: {
      audio: [useOPUS({ payloadType: 111 })],
      video: [
        useVP8({ payloadType: 96, rtcpFeedback: [useNACK(), usePLI(), useREMB(), useTWCC()] }),
      ],
    },
    headerExtensions: { video: [useSdesMid(), useTransportWideCC()], audio: [useSdesMid()] },
  });
  peer.onIceCandidate.subscribe((candidate) => candidate && onCandidate(candidate));
  return peer;
}

/** Settles what this side of the line sends and takes in, and gives it as the other side reads it. */
export const describe = async (peer: RTCPeerConnection, kind: "offer" | "answer") =>
  settle(peer, await (kind === "offer" ? peer.createOffer() : peer.createAnswer()));

export async function settle(
  peer: RTCPeerConnection,
  description: Parameters<RTCPeerConnection["setLocalDescription"]>[0],
): Promise<string> {
  // Asking the world for one's own address would take 5 s without a network.
  for (const { connection } of peer.iceTransports) connection.stunServer = undefined;
  await peer.setLocalDescription(description);
  return peer.localDescription?.sdp ?? "";
}

const partsOf = (sdp: string) => sdp.split(/^m=/m).slice(1);

const midOf = (part: string) => part.match(/^a=mid:(\S+)/m)?.[1];

export const midsOf = (sdp: string) => partsOf(sdp).map(midOf);

/** Which part of an offer brings what the browser calls by this id. */
export const partThatSends = (sdp: string, id: string): string | undefined => {
  const part = partsOf(sdp).find((one) => one.match(/^a=msid:\S+ (\S+)/m)?.[1] === id);
  return part && midOf(part);
};

/**
 * Firefox names no track by its id: what was announced comes in the part of its kind that sends and is
 * nobody's yet.
 */
export const freePart = (sdp: string, kind: string, taken: (string | undefined)[]) =>
  partsOf(sdp)
    .filter((part) => part.startsWith(kind))
    .map(midOf)
    .find((mid) => mid && !taken.includes(mid) && sendsMedia(sdp, mid));

/** Whether a part of an offer still brings media: one that was given up stays, and rests. */
export function sendsMedia(sdp: string, mid: string): boolean {
  const part = partsOf(sdp).find((one) => midOf(one) === mid) ?? "";
  return /^a=send(only|recv)/m.test(part);
}

/** An answer as browsers want it. */
export function answerFor(answer: string): string {
  return (
    answer
      // Port 0 refuses a part for good. Once all are refused, Firefox hears no more requests for whole pictures.
      .replace(/^m=(audio|video) 0 /gm, "m=$1 9 ")
      // Otherwise they begin with a picture of a few pixels, and take half a minute to trust the line.
      .replace(
        /^(a=rtpmap:(\d+) VP8.*)$/gm,
        "$1\na=fmtp:$2 x-google-min-bitrate=1500;x-google-start-bitrate=2000",
      )
      .replace(/\r?\n/g, "\r\n")
  );
}
