import {
  type AddTrackRequest,
  type SessionDescription,
  TrackInfo,
  TrackType,
} from "@livekit/protocol";
import type { MediaStreamTrack, RTCIceCandidate, RTCRtpTransceiver } from "werift";
import { answerTo, createPeer, describe, partThatSends, sendsMedia } from "./peer";

/** What somebody sends: announced first, then offered as a part of the line, then carried by it. */
export interface SentTrack {
  info: TrackInfo;
  mid?: string;
  carried: { media: MediaStreamTrack; transceiver: RTCRtpTransceiver } | null;
}

interface UplinkEvents {
  onCandidate: (candidate: RTCIceCandidate) => void;
  /** The first media of a track has come. */
  onMedia: (track: SentTrack) => void;
  onEnd: (track: SentTrack) => void;
}

let trackCount = 0;

/** Takes in what one guest sends. */
export function createUplink({ onCandidate, onMedia, onEnd }: UplinkEvents) {
  const peer = createPeer(onCandidate);
  const tracks = new Map<string, SentTrack>();

  peer.onRemoteTransceiverAdded.subscribe((transceiver) =>
    transceiver.onTrack.subscribe((media) => {
      const track = [...tracks.values()].find(({ mid }) => mid === transceiver.mid);
      if (!track) return;
      track.carried = { media, transceiver };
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
      trackCount += 1;
      const mimeType = type === TrackType.VIDEO ? "video/vp8" : "audio/opus";
      const sid = `TR_${trackCount}`;
      const info = new TrackInfo({ sid, type, source, muted, width, height, name, mimeType });
      tracks.set(cid, { info, carried: null });
      return info;
    },

    /** Answers an offer; what it no longer carries has ended. */
    async answer({ sdp }: SessionDescription): Promise<string> {
      for (const [id, track] of tracks) {
        track.mid ??= partThatSends(sdp, id);
        if (track.mid && !sendsMedia(sdp, track.mid)) end(id, track);
      }
      await peer.setRemoteDescription({ type: "offer", sdp });
      return answerTo(sdp, await describe(peer, "answer"));
    },

    endAll() {
      for (const [id, track] of tracks) end(id, track);
    },
  };
}
