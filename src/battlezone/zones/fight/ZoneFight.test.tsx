/*
 * Plays whole fights between two signed-in users against a test server. Asha's side is the
 * rendered ZoneFight, fed by the real hooks; Zoya has no screen and acts through the client
 * functions. The helpers build on each other: open makes the zone and renders it, beginFight takes
 * it to an accepted challenge, and passHere and play then move time on. Both keep loading the
 * fights as Zoya while the time passes, so that her side goes on asking the server too.
 */
import { act, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { PermissionsAndroid } from "react-native";
import { briefNews } from "../../../platform/brief-news";
import { createSlot } from "../../../platform/slot";
import { fakeBattleZone } from "../../../platform/testing";
import type { Session } from "../../../services/http/session";
import { keepServerInTime, startServer } from "../../../services/testing";
import { button, pass, press } from "../../../ui/testing";
import {
  acceptOffer,
  loadZoneFights,
  readyForMatch,
  reportFrame,
  sendOffer,
  withdrawOffer,
} from "../../core/clients/zone-fights-client";
import { createZone, joinZone, leaveZone, loadZone } from "../../core/clients/zones-client";
import { seededNoise } from "../../detect/testing/noise";
import { type PlayerName, playerEvent } from "../../detect/testing/scripted-player";
import { useFightNews } from "./use-fight-news";
import { useZoneFights } from "./use-zone-fights";
import { ZoneFight } from "./ZoneFight";

const { session: asha, signIn, controls } = startServer();
keepServerInTime(controls);
const zoya = signIn("zoya@kiru.example");
const phone = fakeBattleZone();
const camera = jest.spyOn(PermissionsAndroid, "check");
const ask = jest.spyOn(PermissionsAndroid, "requestMultiple");
const ROOM = "sketch-walks";

// Clearing the mocks forgets their calls but not their mocked results. The camera permission is
// therefore granted anew each time, or the test that refuses it would change those after it. Zoya
// joins the room here because every test brings her into a zone of that room.
beforeEach(async () => {
  jest.clearAllMocks();
  camera.mockResolvedValue(true);
  await joinRoom();
});

const joinRoom = ({ apiBaseUrl, deviceKey } = zoya) =>
  fetch(`${apiBaseUrl}/api/v1/finds/rooms/${ROOM}/join`, {
    method: "POST",
    headers: { authorization: `Bearer ${deviceKey}` },
  });

/**
 * Joins the hooks to the component as a parent would: live feeds the news, and both go into
 * ZoneFight. The session is Asha's throughout, and isSensing stays true, so no test here covers a
 * user who is leaving.
 */
function Fights(props: Pick<ComponentProps<typeof ZoneFight>, "zone" | "requests">) {
  const live = useZoneFights(asha, props.zone.id, true);
  const news = useFightNews(live.fights);
  return <ZoneFight {...props} {...{ live, news }} session={asha} openMics={new Set()} isSensing />;
}

/** A zone of Asha's, with Zoya inside and perhaps others; Asha's phone shows its fights. */
async function open(game: string, ...others: Session[]) {
  const { id } = await createZone(asha, ROOM, "Eyes open", game);
  for (const other of others) await joinZone(other, id);
  // Asha joins last, so the zone that her screen gets was answered after everybody else had
  // joined.
  const zone = await joinZone(zoya, id).then(() => joinZone(asha, id));
  const requests = createSlot<string>();
  render(<Fights zone={zone} requests={requests} />);
  await pass();
  // Puts a user id in the slot that ZoneFight reads as its wish to challenge somebody. It needs
  // act because it can change the rendered tree.
  const challenge = (userId: string) => act(() => requests.put(userId));
  return { id, challenge };
}

/** Lets time pass on both phones. */
async function passHere(ms: number, zoneId: string) {
  // Goes in steps of at most a second, with a load as Zoya after each. 2500 ms would be 1000, 1000
  // and 500, with three loads; one long pass would leave her silent all that time.
  for (let left = ms; left > 0; left -= 1000) {
    await pass(Math.min(left, 1000));
    await loadZoneFights(zoya, zoneId);
  }
}

/**
 * Shared by all calls of play, and seeded so that a run can be repeated.
 */
const noise = seededNoise(1);

/**
 * Feeds one detector event per 100 ms, each made for its own time from the start of this call. For
 * 3500 ms that is 35 events, with loads as Zoya at 0, 1000, 2000 and 3000. The times begin at 0
 * again with each call.
 */
async function play(player: PlayerName, mode: "blink" | "hand", ms: number, zoneId: string) {
  for (let at = 0; at < ms; at += 100) {
    act(() => void phone.detect(playerEvent(player, mode, at, noise)));
    await pass(100);
    if (at % 1000 === 0) await loadZoneFights(zoya, zoneId);
  }
}

/** Asha has challenged Zoya, who has accepted. */
async function beginFight(game: string) {
  const zone = await open(game);
  zone.challenge("zoya");
  // The sheet opens on the request; the wait lets it settle before its button is pressed.
  await pass(600);
  await press("Send challenge");
  expect(briefNews.get()?.words).toBe("Challenge sent");
  // Read as Zoya, for whom Asha's challenge is an incoming one. Accepting it answers with the
  // match that both now have, and its id is what the tests need for her later calls.
  const [offer] = (await loadZoneFights(zoya, zone.id)).incoming;
  const { current } = await acceptOffer(zoya, zone.id, offer?.id ?? "");
  await pass(4000);
  return { ...zone, matchId: current?.id ?? "" };
}

test("a fight is fought from the challenge to its result", async () => {
  const { id, matchId } = await beginFight("blink");
  expect(screen.getByLabelText(/^Starting\. \d\. Asha Menon vs Zoya Khan$/)).toBeOnTheScreen();
  // Asha has to be seen by the camera before the ready button can be used, so her moves are played
  // before the press. Zoya's readiness goes straight to the server.
  await play("Squats", "blink", 3000, id);
  await press("Press ready for this fight");
  await readyForMatch(zoya, id, matchId);
  await play("Blinks", "blink", 3500, id);
  expect(screen.getByText("You lost. Zoya Khan won. You blinked.")).toBeOnTheScreen();
  await pass(3200);
  expect(screen.queryByText(/^You lost/)).toBeNull();
});

test("who is refused their moves still learns how the fight ends", async () => {
  const { id, matchId } = await beginFight("draw");
  await play("Fist", "hand", 3000, id);
  await press("Press ready for this fight");
  await readyForMatch(zoya, id, matchId);
  await passHere(7000, id);
  const path = `/api/v1/battlezone/zones/${id}/matches/${matchId}/frame/`;
  // Refuses up to 100 frame reports, far more than the 30 events of the next play could cause, so
  // no report gets through by running out of refusals.
  controls.answerNext({ path, status: 429, body: { detail: "Slow down." }, times: 100 });
  await play("Palm", "hand", 3000, id);
  expect(screen.getByText("Slow down.")).toBeOnTheScreen();
  // 30 events were played while the reports were refused, yet fewer than 8 requests may have gone
  // to this path, so a report can't be sent for every event.
  expect(controls.requests().filter((call) => call.path === path).length).toBeLessThan(8);
  // Zoya leaving ends the fight on the server. Asha's reports still fail, so she can learn of the
  // result only by the loading of the fights.
  await leaveZone(zoya, id);
  await play("Palm", "hand", 1000, id);
  expect(screen.getByText("You won. Zoya Khan lost. Zoya Khan left.")).toBeOnTheScreen();
});

test("without the camera nobody can say that they are ready, and the stakes come back", async () => {
  camera.mockResolvedValue(false);
  const { id } = await beginFight("draw");
  await passHere(2000, id);
  // An answer that tells nothing ends no fight.
  const path = `/api/v1/battlezone/zones/${id}/fight/`;
  controls.answerNext({ path, method: "GET", body: {}, times: 2 });
  // A plain pass, not passHere, so Zoya makes no load during this second.
  await pass(1000);
  expect(screen.getByLabelText("Waiting for both to press ready.")).toBeOnTheScreen();
  expect(screen.getByLabelText("Allow the camera.")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: /^Press ready/ })).toBeNull();
  await passHere(22_000, id);
  expect(screen.getByText("Both stakes are back.")).toBeOnTheScreen();
});

test("a challenge waits while the user fights, and is answered after it", async () => {
  const { id, matchId, challenge } = await beginFight("draw");
  // This second challenge comes from Zoya while the fight is already on, so it must wait behind
  // it.
  await sendOffer(zoya, id, "asha", 2);
  // Pressed before the fight, while the phone asked for the camera.
  challenge("zoya");
  await passHere(4000, id);
  expect(screen.queryByText(/challenged you/)).toBeNull();
  expect(button("Challenges, 1 for you")).toBeOnTheScreen();
  await readyForMatch(zoya, id, matchId);
  await press("Press ready for this fight");
  // Zoya shows a hand once and Asha none, which is enough for the fight to be over after the next
  // five seconds.
  await reportFrame(zoya, id, matchId, { blink: false, in_frame: true, shape: "palm" });
  await passHere(5000, id);
  // Accepting asks for permissions first. The mock answers with an empty result, so no real
  // request is made and the test can go on.
  ask.mockResolvedValue({} as never);
  await press("Accept Zoya Khan's challenge for 2 pulses");
  expect(screen.getByLabelText(/^Starting/)).toBeOnTheScreen();
});

test("who accepts a challenge that was taken back sees at once that it is gone", async () => {
  const { id, challenge } = await open("blink");
  const { outgoing } = await sendOffer(zoya, id, "asha", 2);
  await passHere(5000, id);
  // Withdrawn only after Asha's screen has shown it, and no time is passed before she presses, so
  // she answers a challenge that the server no longer holds.
  await withdrawOffer(zoya, id, outgoing?.id ?? "");
  ask.mockResolvedValue({} as never);
  await press("Accept Zoya Khan's challenge for 2 pulses");
  expect(screen.getByText("This challenge is gone.")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: /^Accept/ })).toBeNull();

  // A new wish to challenge opens the sheet, and the old failure must not show up there.
  challenge("zoya");
  expect(button("Send challenge")).toBeOnTheScreen();
  expect(screen.queryByText("This challenge is gone.")).toBeNull();
});

test("a challenge that fails leaves alone who is to be challenged by then", async () => {
  const leo = signIn("leo@kiru.example");
  await joinRoom(leo);
  const { id, challenge } = await open("blink", leo);
  challenge("zoya");
  await pass(600);
  await press("Raise the stake");
  const path = `/api/v1/battlezone/zones/${id}/offers/`;
  // The failure comes two seconds late, which leaves time to pick somebody else while the request
  // is still running.
  controls.answerNext({ path, method: "POST", status: 503, text: "", delayMs: 2000 });
  await press("Send challenge");
  // Loaded as Leo, so the person marked is_you is Leo and gives his user id.
  const { people } = await loadZone(leo, id);
  challenge(people.find(({ is_you }) => is_you)?.user_id ?? "");
  await pass(600);
  // The sheet marks the button busy only when the running send is for the picked person. Zoya's is
  // still under way, but Leo is picked by now.
  expect(button("Send challenge")).not.toBeBusy();
  await pass(2000);
  // Needs no expect, as getByRole throws when nothing matches.
  screen.getByRole("heading", { name: "Challenge Member" });
  expect(screen.queryByText("Could not send the challenge")).toBeNull();
  // The stake was raised for Zoya, and the sheet that opened for Leo must not have kept it.
  expect(screen.getByLabelText("Pulse stake")).toHaveDisplayValue("1");
});
