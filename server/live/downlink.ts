import {
  MediaStreamTrack,
  type RTCIceCandidate,
  type RTCPeerConnection,
  type RTCRtpTransceiver,
} from "werift";
import { createPeer, describe } from "./peer";
import type { SentTrack } from "./sent-track";

interface DownlinkEvents {
  onCandidate: (candidate: RTCIceCandidate) => void;
  onOffer: (sdp: string) => void;
}

/** A browser that has just agreed to a picture can't take it in at once. */
const SETTLES_MS = 100;

/** Hands on to one guest what the others send. */
export function createDownlink({ onCandidate, onOffer }: DownlinkEvents) {
  const peer = createPeer(onCandidate);
  const passed = new Map<SentTrack, RTCRtpTransceiver>();
  let isAsking = false;
  let hasMore = false;

  /** One offer at a time: the next waits for the answer. */
  const ask = async () => {
    hasMore = isAsking;
    if (isAsking) return;
    isAsking = true;
    onOffer(await describe(peer, "offer"));
  };

  const wantPictures = () => {
    for (const { carried } of passed.keys()) carried?.askWhole();
  };

  return {
    peer,

    async take(sender: string, track: SentTrack) {
      if (!track.carried) return;
      const transceiver = peer.addTransceiver(copyOf(track.carried.media, peer), {
        direction: "sendonly",
      });
      // By this name the guest knows whose track it is.
      transceiver.sender.streamId = `${sender}|${track.info.sid}`;
      transceiver.sender.onPictureLossIndication.subscribe(wantPictures);
      passed.set(track, transceiver);
      await ask();
    },

    drop(track: SentTrack) {
      void passed.get(track)?.sender.replaceTrack(null);
      passed.delete(track);
    },

    async answered(sdp: string) {
      await peer.setRemoteDescription({ type: "answer", sdp });
      isAsking = false;
      if (hasMore) await ask();
      setTimeout(wantPictures, SETTLES_MS);
    },
  };
}

/**
 * A guest's own copy of what somebody sends. Each line writes into its packets which of its parts they
 * belong to, and leaves what is written there already: shared packets reach others as the wrong part.
 */
function copyOf(media: MediaStreamTrack, peer: RTCPeerConnection): MediaStreamTrack {
  const copy = new MediaStreamTrack({ kind: media.kind });
  const { unSubscribe } = media.onReceiveRtp.subscribe((packet) => {
    if (peer.connectionState === "closed") return unSubscribe();
    const own = packet.clone();
    own.header.extensions = [];
    copy.writeRtp(own);
  });
  return copy;
}
