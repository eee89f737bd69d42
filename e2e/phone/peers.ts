/** A phone's connections to the live video server, as its live kit asks for them. */
import type { RTCPeerConnection, RTCRtpTransceiver } from "werift";
import { createPeer, settle } from "../../server/live/peer";
import type { createMedia } from "./media";

interface Description {
  type: "offer" | "answer";
  sdp: string;
}

/** The kit only wants them to be there. */
const PARAMETERS = { codecs: [], headerExtensions: [], encodings: [], rtcp: {} };

/** `tell` raises an event in the app, `open` names whatever the phone has opened and not closed yet. */
export function createPeers(
  tell: (event: string, payload: object) => void,
  media: ReturnType<typeof createMedia>,
  open: Map<string, string>,
) {
  const peers = new Map<number, RTCPeerConnection>();
  const candidates = new Map<number, object[]>();

  const peerOf = (pcId: number) => {
    const peer = peers.get(pcId);
    if (!peer) throw new Error("PeerConnection not found");
    return peer;
  };
  const partOf = (pcId: number, id: string) =>
    peerOf(pcId)
      .getTransceivers()
      .find((part) => part.id === id);

  /** A part of a connection, as the kit knows it. */
  const told = (pcId: number, part: RTCRtpTransceiver) => {
    const { id, kind, mid, direction, currentDirection } = part;
    const end = { id, peerConnectionId: pcId, rtpParameters: PARAMETERS };
    const track = { ...end, kind, remote: true, enabled: true, readyState: "live" };
    return {
      transceiverOrder: peerOf(pcId).getTransceivers().indexOf(part),
      transceiver: {
        ...{ peerConnectionId: pcId, mid, direction, currentDirection, isStopped: part.stopped },
        ...{ sender: end, receiver: { ...end, track } },
      },
    };
  };
  const described = (pcId: number, sdpInfo: object) => ({
    sdpInfo,
    transceiversInfo: peerOf(pcId)
      .getTransceivers()
      .map((part) => ({
        transceiverId: part.id,
        mid: part.mid,
        currentDirection: part.currentDirection,
        isStopped: part.stopped,
        senderRtpParameters: PARAMETERS,
        receiverRtpParameters: PARAMETERS,
      })),
  });

  const modules = {
    peerConnectionInit(_configuration: object, pcId: number) {
      const found: object[] = [];
      const peer = createPeer((candidate) => found.push(candidate));
      candidates.set(pcId, found);
      peers.set(pcId, peer);
      open.set(`connection ${pcId}`, "connection");
      peer.signalingStateChange.subscribe((signalingState) =>
        tell("peerConnectionSignalingStateChanged", { pcId, signalingState }),
      );
      peer.iceConnectionStateChange.subscribe((iceConnectionState) =>
        tell("peerConnectionIceConnectionChanged", { pcId, iceConnectionState }),
      );
      peer.connectionStateChange.subscribe((connectionState) =>
        tell("peerConnectionStateChanged", { pcId, connectionState }),
      );
      return true;
    },
    async peerConnectionClose(pcId: number) {
      await peerOf(pcId).close();
      open.delete(`connection ${pcId}`);
    },
    peerConnectionDispose: (pcId: number) => void peers.delete(pcId),

    peerConnectionCreateOffer: async (pcId: number) =>
      described(pcId, await peerOf(pcId).createOffer()),
    peerConnectionCreateAnswer: async (pcId: number) =>
      described(pcId, await peerOf(pcId).createAnswer()),
    async peerConnectionSetLocalDescription(pcId: number, { type, sdp }: Description) {
      const settled = { type, sdp: await settle(peerOf(pcId), { type, sdp }) };
      // The server can't use them before it has the description.
      for (const candidate of candidates.get(pcId)?.splice(0) ?? []) {
        tell("peerConnectionGotICECandidate", { pcId, candidate, sdp: settled });
      }
      return described(pcId, settled);
    },
    async peerConnectionSetRemoteDescription(pcId: number, description: Description) {
      const peer = peerOf(pcId);
      const known = new Set(peer.getTransceivers());
      await peer.setRemoteDescription(description);
      const added = peer.getTransceivers().filter((part) => !known.has(part));
      const newTransceivers = added.map((part) => told(pcId, part));
      for (const [at, { id, receiver }] of added.entries()) {
        const streamReactTag = media.receive(id, receiver.track);
        const streams = [{ streamId: receiver.remoteStreamId, streamReactTag }];
        const { transceiver } = newTransceivers[at];
        tell("peerConnectionOnTrack", { pcId, streams, receiver: { id }, transceiver });
      }
      return { ...described(pcId, description), newTransceivers };
    },
    async peerConnectionAddICECandidate(pcId: number, candidate: object) {
      await peerOf(pcId).addIceCandidate(candidate);
      return peerOf(pcId).remoteDescription;
    },

    peerConnectionAddTransceiver(pcId: number, { trackId }: { trackId: string }) {
      const track = media.ownTrack(trackId);
      if (!track) return null;
      // A part that was given up makes room for the next one, which has a name of its own.
      for (const part of peerOf(pcId).getTransceivers()) part.usedForSender = false;
      const part = peerOf(pcId).addTransceiver(track, { direction: "sendonly" });
      part.mid = undefined;
      // By this name the track was announced to the server.
      Object.assign(part.sender, { trackId });
      return told(pcId, part);
    },
    peerConnectionRemoveTrack(pcId: number, id: string) {
      const part = partOf(pcId, id);
      if (part) peerOf(pcId).removeTrack(part.sender);
    },
    async transceiverSetDirection(pcId: number, id: string, direction: "inactive") {
      partOf(pcId, id)?.setDirection(direction);
    },
    senderSetParameters: async () => PARAMETERS,
    async senderReplaceTrack(pcId: number, id: string, trackId: string) {
      const track = media.ownTrack(trackId);
      if (track) await partOf(pcId, id)?.sender.replaceTrack(track);
    },

    /** The app says nothing through them, but a connection begins with one. */
    createDataChannel(pcId: number, label: string) {
      peerOf(pcId).createDataChannel(label);
      return { peerConnectionId: pcId, reactTag: crypto.randomUUID(), label };
    },
  };

  return {
    modules,
    end: () => Promise.all([...peers.values()].map((peer) => peer.close())),
  };
}
