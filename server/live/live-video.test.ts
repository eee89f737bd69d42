/*
 * Drives the live video server through its signalling: people enter with tokens, say what a client
 * would and wait for the messages that come back. They announce tracks but send no media.
 * `openRoom` gives each test a server of its own, a `seat` that hands out tokens and changes
 * rights, and an `enter` whose lines record what they hear. Messages come some time after their
 * cause, so the tests wait with `hears` before a step that depends on them.
 */
import {
  AddTrackRequest,
  DisconnectReason,
  SignalRequest,
  SignalResponse,
  TrackSource,
  TrackType,
} from "@livekit/protocol";
import { createServer } from "../app";
import { callerOf } from "../testing";

type Message = SignalResponse["message"];

/** A live video server, and people who come in by their tokens. */
function openRoom() {
  const server = createServer();
  const seat = (identity: string, canPublish = true) =>
    server.controls.openLiveRoom("http://kiru.example/", "fight", { identity, canPublish });

  const enter = (token: string) => {
    const heard: Message[] = [];
    const closings: number[] = [];
    const address = new URL(`ws://kiru.example/live/rtc?access_token=${token}`);
    const line = server.joinLive(address, {
      send: (frame) => heard.push(SignalResponse.fromBinary(frame as Uint8Array).message),
      close: (code) => closings.push(code),
    });
    /** The latest message of a kind, once it has come. */
    const hears = async <Kind extends Message["case"]>(kind: Kind) => {
      // Waits for up to 200 × 20 ms = 4 s. A message that came before the call counts too, and the
      // latest of its kind wins.
      for (let turn = 0; turn < 200; turn += 1) {
        const message = heard.findLast((one) => one.case === kind);
        if (message) return message.value as Extract<Message, { case: Kind }>["value"];
        await new Promise((resolve) => setTimeout(resolve, 20));
      }
      throw new Error(`Nobody said ${kind}`);
    };
    const say = (message: SignalRequest["message"]) =>
      line.hear(new SignalRequest({ message }).toBinary());
    return { ...line, say, hears, heard, closings };
  };
  return { server, seat, enter };
}

/**
 * The sender picks `cid`, and `trackPublished` gives it back, which is how a test knows which
 * request was answered.
 */
const sent = (cid: string, type: TrackType, source: TrackSource) => ({
  case: "addTrack" as const,
  value: new AddTrackRequest({ cid, type, source }),
});
const camera = (cid: string) => sent(cid, TrackType.VIDEO, TrackSource.CAMERA);

test("whoever comes in meets the others, and the same person a second time replaces the first", async () => {
  const { seat, enter } = openRoom();
  const ana = enter(seat("ana").token);
  await ana.hears("join");
  const ben = enter(seat("ben").token);
  const { otherParticipants } = await ben.hears("join");
  expect(otherParticipants.map(({ identity }) => identity)).toEqual(["ana"]);

  const anaAgain = enter(seat("ana").token);
  await anaAgain.hears("join");
  expect((await ana.hears("leave")).reason).toBe(DisconnectReason.DUPLICATE_IDENTITY);
  // Ana's first line needs no hanging up: giving way has closed it already.
  anaAgain.hangUp();
  ben.hangUp();
});

test("only who has the right sends anything, and loses it at once", async () => {
  const { seat, enter } = openRoom();
  const ana = enter(seat("ana", false).token);
  await ana.hears("join");
  ana.say(camera("before"));
  // For somebody who is already in, `seat` is called for its effect on their right; the token it
  // returns isn't needed here.
  seat("ana", true);
  ana.say(camera("after"));
  expect((await ana.hears("trackPublished")).cid).toBe("after");
  seat("ana", false);
  await ana.hears("trackUnpublished");
  ana.hangUp();
});

test("a token brings the right that was written in it, and each change of that a new one", async () => {
  const { seat, enter } = openRoom();
  const old = seat("ana", false).token;
  seat("ana", true);
  // Entering writes the token's right onto the seat, so the older false replaces the true that was
  // given in between.
  const ana = enter(old);
  expect((await ana.hears("join")).participant?.permission?.canPublish).toBe(false);
  seat("ana", true);
  const anaAgain = enter(await ana.hears("refreshToken"));
  expect((await anaAgain.hears("join")).participant?.permission?.canPublish).toBe(true);
  anaAgain.hangUp();
});

test("whom the server mutes hears of it, and so do the others", async () => {
  const { server, seat, enter } = openRoom();
  const [ana, ben] = [enter(seat("ana").token), enter(seat("ben").token)];
  // This is said before the join has come: `takeLiveLine` holds frames back until the guest is
  // made.
  ana.say(sent("voice", TrackType.AUDIO, TrackSource.MICROPHONE));
  const { track } = await ana.hears("trackPublished");
  await ben.hears("join");
  server.controls.muteInLiveRoom("fight", "ana");
  expect(await ana.hears("mute")).toMatchObject({ sid: track?.sid, muted: true });
  // Ben may hold earlier updates, so this is read only after Ana has heard of the mute, when the
  // latest one tells of it.
  const { participants } = await ben.hears("update");
  expect(participants[0]?.tracks[0]?.muted).toBe(true);
  for (const guest of [ana, ben]) guest.hangUp();
});

test("nobody comes in by a wrong token, nor while the server is away", async () => {
  const { server, seat, enter } = openRoom();
  await enter("wrong").hears("leave");
  server.controls.setLiveVideoAway(true);
  // Checked without waiting, since a line is closed at once while the server is away.
  expect(enter(seat("ana").token).closings).toHaveLength(1);
});

test("a rival who acts by themselves is seen, until the last user has left", async () => {
  const { server, enter } = openRoom();
  const asha = callerOf(server, server.controls.signIn("asha@kiru.example"));
  const fight = `/api/v1/battlezone/battles/${server.controls.arrangeBattle("asha@kiru.example", {})}/`;
  await asha("POST", `${fight}join/`);
  const visit = async () => {
    const guest = enter((await asha("POST", `${fight}token/`)).body.token);
    return { guest, met: (await guest.hears("join")).otherParticipants };
  };

  const first = await visit();
  await asha("GET", fight);
  // Only whom somebody sends a picture is offered one.
  expect((await first.guest.hears("offer")).sdp).toMatch(/^m=video/m);
  first.guest.hangUp();

  // With the last user gone, the filmed guest's `say` finds nobody left to be seen by and empties
  // the seat, so the next join message lists nobody.
  const second = await visit();
  expect(second.met).toEqual([]);
  second.guest.hangUp();
});
