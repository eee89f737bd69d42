/*
 * Keeps the server's end of one person's signalling line. Requests come in as frames through
 * `hear`, while answers and news go out through `say`. Two peers carry the media: the uplink takes
 * in what this person sends, and the downlink hands on what the others send. `seat.guest` holds
 * whoever sits there now; it is set on entry and emptied by `leave`, and the room is told through
 * `tellAll` when tracks, rights or presence change.
 */
import {
  DisconnectReason,
  JoinResponse,
  LeaveRequest,
  LeaveRequest_Action,
  MuteTrackRequest,
  Pong,
  protoInt64,
  Room,
  ServerInfo,
  SessionDescription,
  SignalRequest,
  SignalResponse,
  SignalTarget,
  TrackPublishedResponse,
  TrackSource,
  TrackUnpublishedResponse,
  TrickleRequest,
} from "@livekit/protocol";
import type { RTCIceCandidate } from "werift";
import type { Line } from "../controls.types";
import { createDownlink } from "./downlink";
import { infoOf, nextNumber, tellAll } from "./participants";
import type { LiveGuest, Seat } from "./seats";
import { createUplink } from "./uplink";

type Message = SignalResponse["message"];

/** The client knows what a server of this version does. */
const SERVER = new ServerInfo({ version: "1.9.0", protocol: 9 });

const GOODBYE = 1000;

const send = (line: Line, message: Message) =>
  line.send(new SignalResponse({ message }).toBinary());

/** Ends a line for a reason; by it the client knows whether to come back. */
function sendAway(line: Line, reason: DisconnectReason, action: LeaveRequest_Action): void {
  // The reason has to go out before the close, as nothing can follow it.
  send(line, { case: "leave", value: new LeaveRequest({ reason, action }) });
  line.close(GOODBYE, "");
}

export const refuseGuest = (line: Line) =>
  sendAway(line, DisconnectReason.JOIN_FAILURE, LeaveRequest_Action.DISCONNECT);

/** After a broken line there is nothing to take up again. */
export const askToJoinAnew = (line: Line) =>
  sendAway(line, DisconnectReason.STATE_MISMATCH, LeaveRequest_Action.RECONNECT);

/** Brings somebody into their room; `guests` are the seats that are taken there at any time. */
export function createGuest(seat: Seat, guests: () => Seat[], line: Line): LiveGuest {
  const sid = `PA_${nextNumber()}`;
  const say = (message: Message) => send(line, message);
  const others = () => guests().filter((other) => other !== seat);

  const trickle = (target: SignalTarget) => (candidate: RTCIceCandidate) => {
    const candidateInit = JSON.stringify(candidate.toJSON());
    say({ case: "trickle", value: new TrickleRequest({ candidateInit, target }) });
  };
  // Reads `uplink`, which is declared below, so it must not run before that declaration has been
  // passed.
  const tellOfSelf = () => tellAll(guests(), infoOf(seat, sid, uplink.tracks()));

  const uplink = createUplink({
    onCandidate: trickle(SignalTarget.PUBLISHER),
    // A track is announced before its media is there, and `downlink.take` passes over one that
    // carries nothing; only now can the others be given it.
    onMedia: (track) => {
      tellOfSelf();
      for (const { guest } of others()) guest?.take(sid, track);
    },
    onEnd: (track) => {
      for (const { guest } of others()) guest?.drop(track);
    },
  });
  const downlink = createDownlink({
    onCandidate: trickle(SignalTarget.SUBSCRIBER),
    onOffer: (sdp) =>
      say({
        case: "offer",
        value: new SessionDescription({ type: "offer", sdp, id: nextNumber() }),
      }),
  });

  // Its promise counts: `takeLiveLine` waits for it before it hands in the next frame, so a
  // candidate that follows an offer finds the offer already dealt with. Kinds without a branch are
  // passed over.
  const hear = async ({ case: kind, value }: SignalRequest["message"]) => {
    if (kind === "offer") {
      const sdp = await uplink.answer(value);
      const answer = new SessionDescription({ type: "answer", sdp, id: value.id });
      say({ case: "answer", value: answer });
      tellOfSelf();
    } else if (kind === "answer") {
      await downlink.answered(value.sdp);
    } else if (kind === "trickle") {
      const { peer } = value.target === SignalTarget.PUBLISHER ? uplink : downlink;
      const candidate = JSON.parse(value.candidateInit);
      // A browser that hides its address finds the way here by itself; to look for it takes 10 s.
      if (candidate.candidate?.includes(".local ")) return;
      // A candidate that can't be used is dropped without disturbing the rest of the exchange.
      await peer.addIceCandidate(candidate).catch(() => {});
    } else if (kind === "addTrack") {
      if (!seat.canPublish) return;
      const track = uplink.announce(value);
      const published = new TrackPublishedResponse({ cid: value.cid, track });
      say({ case: "trackPublished", value: published });
    } else if (kind === "mute") {
      const track = uplink.tracks().find(({ info }) => info.sid === value.sid);
      if (track) track.info.muted = value.muted;
      tellOfSelf();
    } else if (kind === "pingReq") {
      const timestamp = protoInt64.parse(Date.now());
      const pong = new Pong({ lastPingTimestamp: value.timestamp, timestamp });
      say({ case: "pongResp", value: pong });
    } else if (kind === "leave") {
      self.leave();
    }
  };

  const self: LiveGuest = {
    sid,
    film: null,
    say,
    tracks: uplink.tracks,
    take: (sender, track) => void downlink.take(sender, track),
    drop: downlink.drop,
    hear: (frame) => hear(SignalRequest.fromBinary(frame).message),

    // Expects `seat.canPublish` to hold the new right already. A right that is gained needs only
    // the new token and the news to the room; one that is lost also ends the tracks.
    permissionChanged(token) {
      say({ case: "refreshToken", value: token });
      if (!seat.canPublish) {
        for (const { info } of uplink.tracks()) {
          const unpublished = new TrackUnpublishedResponse({ trackSid: info.sid });
          say({ case: "trackUnpublished", value: unpublished });
        }
        uplink.endAll();
      }
      tellOfSelf();
    },

    mute() {
      for (const { info } of uplink.tracks()) {
        if (info.source !== TrackSource.MICROPHONE) continue;
        info.muted = true;
        say({ case: "mute", value: new MuteTrackRequest({ sid: info.sid, muted: true }) });
      }
      tellOfSelf();
    },

    leave() {
      // Leaving can be asked for more than once: by the client, by a successor, and by `hangUp`
      // once the line is closed. Only the first call does anything, and a guest who was replaced
      // can't empty the seat of the one who came after.
      if (seat.guest !== self) return;
      uplink.endAll();
      seat.guest = null;
      tellAll(guests(), infoOf(seat, sid, [], false));
      void uplink.peer.close();
      void downlink.peer.close();
      line.close(GOODBYE, "");
    },

    giveWay() {
      const reason = DisconnectReason.DUPLICATE_IDENTITY;
      const value = new LeaveRequest({ reason, action: LeaveRequest_Action.DISCONNECT });
      say({ case: "leave", value });
      self.leave();
    },
  };

  // The earlier guest must go before `seat.guest` is set: their `leave` works only while the seat
  // is still theirs.
  seat.guest?.giveWay();
  const present = others();
  seat.guest = self;
  const join = new JoinResponse({
    room: new Room({ sid: `RM_${seat.room}`, name: seat.room }),
    participant: infoOf(seat, sid, []),
    otherParticipants: present.map((other) =>
      infoOf(other, other.guest?.sid ?? "", other.guest?.tracks() ?? []),
    ),
    serverVersion: SERVER.version,
    serverInfo: SERVER,
    subscriberPrimary: false,
    pingInterval: 5,
    pingTimeout: 15,
  });
  // The client expects this message first, so updates and offers wait until it is out.
  say({ case: "join", value: join });
  tellOfSelf();
  for (const { guest } of present) {
    // Tracks that have no media yet are skipped here and come later, through `onMedia` of their
    // sender's uplink.
    for (const track of guest?.tracks() ?? []) self.take(guest?.sid ?? "", track);
  }
  return self;
}
