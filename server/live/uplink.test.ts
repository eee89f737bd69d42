import { AddTrackRequest, SessionDescription, TrackType } from "@livekit/protocol";
import { createUplink } from "./uplink";

const CODECS = { audio: "109 opus/48000/2", video: "120 VP8/90000" };

/** Parts of an offer as Firefox writes them: by ids of its own, and with port 0 for a second one of a kind. */
const part = (kind: keyof typeof CODECS, mid: number, state: "sends" | "rests", port = 9) => [
  `m=${kind} ${port} UDP/TLS/RTP/SAVPF ${CODECS[kind].split(" ")[0]}`,
  `a=rtpmap:${CODECS[kind]}`,
  `a=mid:${mid}`,
  ...(state === "sends" ? ["a=sendonly", `a=msid:{stream${mid}} {sender${mid}}`] : ["a=inactive"]),
  ...(port === 0
    ? ["a=bundle-only"]
    : ["a=ice-ufrag:0807465b", "a=ice-pwd:fd765c599004bffb84f8a418"]),
];

const offer = (...parts: string[][]) => {
  const print = Array(32).fill("AB").join(":");
  const bundle = `a=group:BUNDLE ${parts.map((_, at) => at).join(" ")}`;
  const head = ["v=0", "o=- 1 1 IN IP4 0.0.0.0", "s=-", "t=0 0", `a=fingerprint:sha-256 ${print}`];
  const lines = [...head, "a=setup:actpass", bundle, ...parts.flat(), ""];
  return new SessionDescription({ type: "offer", sdp: lines.join("\r\n") });
};

test("Firefox's camera and microphone are found without their ids, also once both were opened anew", async () => {
  const uplink = createUplink({ onCandidate: () => {}, onMedia: () => {}, onEnd: () => {} });
  const announce = (cid: string, type: TrackType) =>
    uplink.announce(new AddTrackRequest({ cid, type, name: cid }));
  const sent = () => uplink.tracks().map(({ info, mid }) => `${info.name} ${mid}`);

  announce("mic", TrackType.AUDIO);
  announce("camera", TrackType.VIDEO);
  await uplink.answer(offer(part("video", 0, "sends"), part("audio", 1, "sends")));
  expect(sent()).toEqual(["mic 1", "camera 0"]);

  const resting = [part("video", 0, "rests"), part("audio", 1, "rests")];
  const answer = await uplink.answer(offer(...resting));
  expect(sent()).toEqual([]);
  // Who is refused for good hears nothing more of the server.
  expect(answer).not.toMatch(/^m=\w+ 0 /m);

  announce("next mic", TrackType.AUDIO);
  await uplink.answer(offer(...resting, part("audio", 2, "sends", 0)));
  expect(sent()).toEqual(["next mic 2"]);
  await uplink.peer.close();
});
