import {
  type AddTrackRequest,
  type SessionDescription,
  TrackInfo,
  TrackType,
} from "@livekit/protocol";
import type { RTCIceCandidate } from "werift";
import { nextNumber } from "./participants";
import {
  answerFor,
  createPeer,
  describe,
  freePart,
  midsOf,
  partThatSends,
  sendsMedia,
} from "./peer";
import type { SentTrack } from "./sent-track";

interface UplinkEvents {
  onCandidate: (candidate: RTCIceCandidate) => void;
  /** The first media of a track has come. */
  onMedia: (track: SentTrack) => void;
  onEnd: (track: SentTrack) => void;
}

/** Takes in what one guest sends. */
export function createUplink({ onCandidate, onMedia, onEnd }: UplinkEvents) {
  const peer = createPeer(onCandidate);
  const tracks = new Map<string, SentTrack>();

  peer.onRemoteTransceiverAdded.subscribe((transceiver) =>
    transceiver.onTrack.subscribe((media) => {
      const track = [...tracks.values()].find(({ mid }) => mid === transceiver.mid);
      if (!track) return;
      const askWhole = () => {
        if (media.kind !== "video" || media.ssrc === undefined) return;
        void transceiver.receiver.sendRtcpPLI(media.ssrc);
      };
      track.carried = { media, askWhole };
      onMedia(track);
    }),
  );

  const end = (id: string, track: SentTrack) => {
    tracks.delete(id);
    onEnd(track);
  };

  return {
    peer,
    tracks: () => [...tracks.values()],

    announce({ cid, type, source, muted, width, height, name }: AddTrackRequest): TrackInfo {
      const mimeType = type === TrackType.VIDEO ? "video/vp8" : "audio/opus";
      const sid = `TR_${nextNumber()}`;
      const info = new TrackInfo({ sid, type, source, muted, width, height, name, mimeType });
      tracks.set(cid, { info, carried: null });
      return info;
    },

    /** Answers an offer; what it no longer carries has ended. */
    async answer({ sdp }: SessionDescription): Promise<string> {
      for (const [id, track] of tracks) {
        const kind = track.info.type === TrackType.VIDEO ? "video" : "audio";
        const taken = [...tracks.values()].map(({ mid }) => mid);
        track.mid ??= partThatSends(sdp, id) ?? freePart(sdp, kind, taken);
        if (track.mid && !sendsMedia(sdp, track.mid)) end(id, track);
      }
      // The next track can take over a part that was given up, and what received there would go on for ever.
      for (const transceiver of peer.getTransceivers()) {
        if (transceiver.currentDirection !== "inactive") continue;
        transceiver.receiver.stop();
        // The kit would hand over the first of them, also one that the offer still names.
        if (midsOf(sdp).includes(transceiver.mid)) transceiver.setCurrentDirection(undefined);
      }
      await peer.setRemoteDescription({ type: "offer", sdp });
      return answerFor(await describe(peer, "answer"));
    },

    endAll() {
      for (const [id, track] of tracks) end(id, track);
    },
  };
}
