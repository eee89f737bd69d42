/*
 * Plays whole visits to a room's private zones through PrivateZoneScreen, against a test server
 * whose answers can be refused, lost, held or made late. Each test shows the screen, moves time on
 * with pass, and looks at what a user would see: the lobby has the field "Zone name", the door a
 * button to enter, and the inside the field "Zone message". Other people, and the user's other
 * phone, act through the clients directly, so the screen has to learn of them by its own reads.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { leaveRoom } from "../../services/rooms/rooms-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { holdCalls, keepServerInTime, startServer } from "../../services/testing";
import { OnScreen } from "../../ui/on-screen";
import { button, pass, press, pressBack } from "../../ui/testing";
import {
  acceptOffer,
  loadZoneFights,
  readyForMatch,
  sendOffer,
} from "../core/clients/zone-fights-client";
import {
  createZone,
  joinZone,
  leaveZone,
  listRoomZones,
  loadZone,
} from "../core/clients/zones-client";
import { PrivateZoneScreen } from "./PrivateZoneScreen";

const { session, signIn, controls } = startServer();
const TRAVEL = "travel-weekends";
const ZONES = "/api/v1/battlezone/zones/";
const onClose = jest.fn();
// The mock is shared by the whole file, so without this a count such as toHaveBeenCalledTimes(1)
// would include calls from earlier tests.
beforeEach(() => onClose.mockClear());

async function show(zoneId?: string, roomId = "quiz-night") {
  const view = render(
    <PrivateZoneScreen {...session} roomId={roomId} zoneId={zoneId} onClose={onClose} />,
  );
  // Gives the first reads a second to be answered, so that tests look at a settled page.
  await pass(1000);
  return view;
}
/** What has been asked of a zone since the last time, joins and leaves alone. */
const steps = (since: number) =>
  controls
    .requests()
    .slice(since)
    .map(({ path }) => /(join|leave)\/$/.exec(path)?.[0])
    .filter(Boolean);
/**
 * A place in the log of requests. Taken before an action and handed to steps, it hides the joins
 * and leaves that came earlier.
 */
const now = () => controls.requests().length;

test("a zone that is gone says so among the room's others, and back leads out", async () => {
  await show("no-such-zone");
  expect(screen.getByRole("alert")).toHaveTextContent("This zone is gone.");
  await press(/^Who blinks first/);
  await pass(1000);
  expect(button("Enter")).toBeEnabled();
  await pressBack();
  await pass(1000);
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.getByLabelText("Zone name")).toBeOnTheScreen();
  // The first back leaves the door for the lobby. It takes a second one, pressed in the lobby, to
  // call onClose.
  expect(onClose).not.toHaveBeenCalled();
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each([
  ["is out of reach", 503],
  ["is busy", 429],
])("a zone that was asked for while the server %s opens later", async (_, status) => {
  forgetAnswers();
  // Two reads of the zone fail. Nothing is pressed afterwards, so the door can open within the 7
  // seconds below only if the screen asks again by itself.
  controls.answerNext({ path: `${ZONES}who-blinks-first/`, status, text: "", times: 2 });
  await show("who-blinks-first");
  expect(screen.getByText("Zones did not open")).toBeOnTheScreen();
  await pass(7000);
  expect(button("Enter")).toBeEnabled();
});

test("the door of a zone follows who is inside", async () => {
  const zoya = signIn("zoya@kiru.example");
  // Whoever creates a zone is inside it at once, which is why the door says "Enter" here and turns
  // to the empty one when Zoya leaves.
  const { id } = await createZone(zoya, TRAVEL, "Tent", "blink");
  await show(id, TRAVEL);
  expect(button("Enter")).toBeEnabled();
  await leaveZone(zoya, id);
  // Longer than the 4 seconds between two reads at the door, so at least one read falls after her
  // leaving.
  await pass(5000);
  expect(screen.getByText("Nobody is in here")).toBeOnTheScreen();
});

test("who goes in on another phone stays at the door here", async () => {
  await show("who-blinks-first");
  const other = signIn("asha@kiru.example");
  // The server now counts the user in, but this screen never asked to enter. Being counted in must
  // not be enough to open the inside here.
  await joinZone(other, "who-blinks-first");
  await pass(5000);
  expect(button("Enter")).toBeEnabled();
  await leaveZone(other, "who-blinks-first");
});

test("who can't tell the server that they leave gets out by the second press", async () => {
  await show("who-blinks-first");
  await press("Enter");
  await pass(1000);
  // One leave is refused. The first press therefore doesn't reach the lobby, and the second must,
  // or the user would be held in the zone by a bad line.
  controls.answerNext({ path: `${ZONES}who-blinks-first/leave/`, status: 503, text: "" });
  await pressBack();
  await pass(500);
  expect(screen.queryByLabelText("Zone name")).toBeNull();
  await pressBack();
  await pass(1000);
  expect(screen.getByLabelText("Zone name")).toBeOnTheScreen();
});

test("who is let in without hearing of it is inside all the same", async () => {
  await show("who-blinks-first");
  const path = `${ZONES}who-blinks-first/join/`;
  // With acts the join takes effect on the server although its answer is a 504. The screen can't
  // take the error at its word and has to find out whether the user is in.
  controls.answerNext({ path, status: 504, text: "", acts: true });
  await press("Enter");
  await pass(1000);
  expect(screen.getByLabelText("Zone message")).toBeOnTheScreen();
});

test("who is let in while nobody can tell them goes in once there is a line", async () => {
  await show("who-blinks-first");
  const path = `${ZONES}who-blinks-first/`;
  const lost = { status: 504, text: "" };
  controls.answerNext({ ...lost, path: `${path}join/`, acts: true });
  // The next two reads are lost as well, so the screen can't learn at once that the join worked.
  // It shows the error first, and a later read brings the user in without another press.
  controls.answerNext({ ...lost, path, method: "GET", times: 2 });
  await press("Enter");
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  await pass(15_000);
  expect(screen.getByLabelText("Zone message")).toBeOnTheScreen();
});

test("who has gone on to another zone before they are in stays there, and not inside unseen", async () => {
  await show("who-blinks-first");
  const since = now();
  // Keeps the join unanswered until letGo is called, so that the user can go back and choose
  // another zone while it is still on its way.
  const letGo = holdCalls("POST", "join/");
  await pass(500);
  await press("Enter");
  await pressBack();
  await pass(1000);
  await press(/^Rematch/);
  letGo();
  await pass(1000);
  expect(screen.queryByLabelText("Zone message")).toBeNull();
  // The late join is undone by a leave. Without it the server would count the user in a zone that
  // they no longer see.
  expect(steps(since)).toEqual(["join/", "leave/"]);
  // This label belongs to the door of an empty zone, so the user is at the second zone's door and
  // can still go in there.
  await press("I'm back");
  await pass(1000);
  expect(screen.getByLabelText("Zone message")).toBeOnTheScreen();
});

test("a new zone doesn't open over the one that was chosen meanwhile", async () => {
  await show("", "quiz-night");
  fireEvent.changeText(screen.getByLabelText("Zone name"), "Slow start");
  // The creating is held while another zone is chosen. Its answer comes last, and must not replace
  // the newer choice.
  const letGo = holdCalls("POST", ZONES);
  await press("Create");
  await press(/^Who blinks first/);
  letGo();
  await pass(1000);
  expect(button("Enter")).toBeEnabled();
  expect(screen.queryByLabelText("Zone message")).toBeNull();
});

test("the door doesn't flash up on the way out", async () => {
  await show("who-blinks-first");
  await press("Enter");
  await pass(1000);
  const path = `${ZONES}who-blinks-first/`;
  const headers = { Authorization: `Bearer ${session.deviceKey}` };
  // Takes a real record of the zone, so that the answer made up below differs from the truth in
  // you_are_inside alone.
  const zone = await (await fetch(`${session.apiBaseUrl}${path}`, { headers })).json();
  const body = { ...zone, you_are_inside: false };
  // A read that says the user is outside, and says it 3 seconds late. It can thus arrive while the
  // leave is still held, which is when the door could show for a moment.
  controls.answerNext({ path, method: "GET", body, delayMs: 3000 });
  await pass(4000);
  const letGo = holdCalls("POST", "leave/");
  await pressBack();
  await pass(3000);
  // The leave hasn't been answered yet. Until it is, the page must not fall back to the door,
  // whatever a read says.
  expect(screen.queryByRole("button", { name: "Enter" })).toBeNull();
  letGo();
  await pass(1000);
  expect(screen.getByLabelText("Zone name")).toBeOnTheScreen();
});

test("zones that can't be listed are asked for again", async () => {
  // The status is 200 but the body is a web page, as a network with a login page may send. It has
  // to count as a failure and not as a list without zones.
  controls.answerNext({
    path: `${ZONES}by-room/fern-clinic/`,
    text: "<html>login</html>",
    status: 200,
  });
  await show("", "fern-clinic");
  expect(screen.getByText("Zones did not open")).toBeOnTheScreen();
  await press("Try again");
  await pass(100);
  expect(button(/^Say aah/)).toBeOnTheScreen();
});

test("a new zone whose answer was lost is opened once, and its name stays until there is one", async () => {
  await show("", "quiz-night");
  fireEvent.changeText(screen.getByLabelText("Zone name"), "Last laugh");
  // Nothing is created this time, so the name has to stay in the field for another try.
  controls.answerNext({ path: ZONES, method: "POST", status: 503, text: "" });
  await press("Create");
  await pass(100);
  expect(screen.getByLabelText("Zone name")).toHaveDisplayValue("Last laugh");
  // This time the zone is created and just the answer is lost. The screen has to find that zone
  // rather than create a second one, hence the count of one below.
  controls.answerNext({ path: ZONES, method: "POST", status: 504, text: "", acts: true });
  await press("Create");
  await pass(1000);
  expect(screen.getByLabelText("Zone message")).toBeOnTheScreen();
  const zones = await listRoomZones(session, "quiz-night");
  expect(zones.filter(({ name }) => name === "Last laugh")).toHaveLength(1);
});

test("a name for a new zone waits in the form of its room, and in no other", async () => {
  const first = await show("", "quiz-night");
  const name = () => screen.getByLabelText("Zone name");
  fireEvent.changeText(name(), "Quiz of the year");
  // The form is gone after this, so the name can come back only from somewhere outside the
  // component, kept apart for each room.
  first.unmount();
  const second = await show("", "fern-clinic");
  expect(name()).toHaveDisplayValue("");
  second.unmount();
  await show("", "quiz-night");
  expect(name()).toHaveDisplayValue("Quiz of the year");
});

test("who was put out of the room is out of its zone, and reads why", async () => {
  forgetAnswers();
  await show("who-blinks-first");
  await press("Enter");
  await pass(1000);
  // Goes to the server past the screen, which stands for being put out: the screen isn't told and
  // has to notice by its reads.
  await leaveRoom(session, "quiz-night");
  await pass(4000);
  await pass(1000);
  expect(screen.queryByLabelText("Zone message")).toBeNull();
  expect(screen.getByText("Join this room first.")).toBeOnTheScreen();
});

test("who is let into the room again doesn't read any more why they were put out of it", async () => {
  // The zone and the room's list each refuse once. After that the list can be read, so the lobby
  // shows and the old reason has to go, as it no longer holds.
  const join = { status: 403, body: { detail: "Join this room first." } };
  controls.answerNext({ path: `${ZONES}say-aah/`, ...join });
  controls.answerNext({ path: `${ZONES}by-room/fern-clinic/`, ...join });
  await show("say-aah", "fern-clinic");
  expect(screen.getByText("Zones did not open")).toBeOnTheScreen();
  await pass(3000);
  expect(screen.getByLabelText("Zone name")).toBeOnTheScreen();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("who makes a zone or enters one stays inside, also where reads are some seconds behind", async () => {
  keepServerInTime(controls);
  controls.behave({ lagMs: 8000 });
  await show("", "fern-clinic");
  fireEvent.changeText(screen.getByLabelText("Zone name"), "Tent");
  const since = now();
  await press("Create");
  // Looks once a second for 12 seconds, which is longer than the lag of 8. A late read from before
  // the user was inside would put them out somewhere in that time.
  const stays = async () => {
    for (let second = 0; second < 12; second += 1) {
      await pass(1000);
      expect(screen.getByLabelText("Zone message")).toBeOnTheScreen();
    }
  };
  await stays();
  controls.behave({ lagMs: 3500 });
  await pressBack();
  await pass(1000);
  // One second after leaving, a read that is 3.5 seconds behind would still count the user in. The
  // lobby has to show 0 all the same.
  expect(button(/^Tent.* 0 inside$/)).toBeOnTheScreen();
  await pass(4000);
  await press(/^Say aah/);
  await pass(1000);
  await press("Enter");
  await stays();
  // Creating puts the user inside without a join, so there is one leave from the first zone and
  // one join to the second. More steps would mean that late reads had made the screen repeat
  // itself.
  expect(steps(since)).toEqual(["leave/", "join/"]);
  controls.behave({});
});

test("a zone that was just made and left can be entered again where reads are long behind", async () => {
  keepServerInTime(controls);
  controls.behave({ lagMs: 8000 });
  await show("", "fern-clinic");
  fireEvent.changeText(screen.getByLabelText("Zone name"), "Hut");
  await press("Create");
  await pass(1000);
  await pressBack();
  await pass(1000);
  await press(/^Hut/);
  // The zone is about 1 + 1 + 5 = 7 seconds old at the end of this. Reads are 8 seconds behind, so
  // they still come from before it existed, and must not be taken to say that it is gone.
  await pass(5000);
  expect(screen.queryByText("This zone is gone.")).toBeNull();
  expect(screen.queryByLabelText("Zone name")).toBeNull();
  controls.behave({});
});

test("who was given the mic keeps it on screen where reads are long behind", async () => {
  keepServerInTime(controls);
  const zoya = signIn("zoya@kiru.example");
  const { id } = await createZone(session, TRAVEL, "Tent", "blink");
  await joinZone(zoya, id);
  await show(id, TRAVEL);
  controls.behave({ lagMs: 8000 });
  await press("Give Zoya Khan the mic");
  // Runs past the lag of 8 seconds, so reads from before the mic was given arrive in this time and
  // must not turn the button back.
  for (let second = 0; second < 12; second += 1) {
    // Zoya has no screen in this test, so she asks for the zone here, as her phone would.
    void loadZone(zoya, id);
    await pass(1000);
    expect(button("Take Zoya Khan's mic")).toBeOnTheScreen();
  }
  controls.behave({});
});

/** Asha has challenged Zoya for 10 pulses, and reads another page. */
async function challengeAndLookAway() {
  keepServerInTime(controls);
  const zoya = signIn("zoya@kiru.example");
  const { id } = await createZone(session, TRAVEL, "Who looks away", "blink");
  await joinZone(zoya, id);
  // Both states draw the same tree with another value of OnScreen. The screen stays mounted while
  // it is out of sight, as under another page, and keeps what it knows.
  const drawn = (isOnScreen: boolean) => (
    <OnScreen value={isOnScreen}>
      <PrivateZoneScreen {...session} roomId={TRAVEL} zoneId={id} onClose={onClose} />
    </OnScreen>
  );
  const { rerender } = render(drawn(true));
  const show = async (isOnScreen: boolean) => {
    rerender(drawn(isOnScreen));
    await pass(1000);
  };
  await show(true);
  // Sent by the client and not by a press. The balance in this answer is what a test can compare
  // with later, to see whether the stake came back.
  const { outgoing, pulse_balance } = await sendOffer(session, id, "zoya", 10);
  await pass(4000);
  const matchId = outgoing?.id ?? "";
  /** Zoya stays. */
  const wait = async (seconds: number) => {
    // Passes the time in single seconds with a read by Zoya after each. One long pass would leave
    // her unheard for all of it.
    for (let left = seconds; left > 0; left -= 1) {
      await pass(1000);
      await loadZoneFights(zoya, id);
    }
  };
  return { id, zoya, matchId, pulse_balance, show, wait };
}

test("a fight that begins while its challenger reads another page is called off, and they read so", async () => {
  const { id, zoya, matchId, pulse_balance, show, wait } = await challengeAndLookAway();
  await show(false);
  await wait(30);
  await acceptOffer(zoya, id, matchId);
  await wait(60);
  // Zoya alone is left. The challenger, whose page was out of sight, has stopped counting as
  // inside.
  expect((await loadZone(zoya, id)).people).toHaveLength(1);
  expect((await loadZoneFights(session, id)).pulse_balance).toBe(pulse_balance);
  await show(true);
  expect(button("Enter")).toBeOnTheScreen();
  expect(screen.getByText("Both stakes are back.")).toBeOnTheScreen();
});

test("who comes back to the door reads that they have lost the fight that they left", async () => {
  const { id, zoya, matchId, show, wait } = await challengeAndLookAway();
  await acceptOffer(zoya, id, matchId);
  await wait(7);
  await readyForMatch(session, id, matchId);
  // Both are ready before the user looks away, so leaving now costs them the fight. In the test
  // before this one nobody was ready, and both stakes came back.
  await readyForMatch(zoya, id, matchId);
  await wait(2);
  await show(false);
  await wait(60);
  await show(true);
  expect(button("Enter")).toBeOnTheScreen();
  expect(screen.getByText("You lost. Zoya Khan won. You dropped.")).toBeOnTheScreen();
  await press("Close");
  await wait(10);
  // An outcome that was closed must not return while the page goes on for another 10 seconds.
  expect(screen.queryByText(/^You lost/)).toBeNull();
});

test("one failure of the network is told once, also where no zone could be created", async () => {
  const path = `${ZONES}by-room/book-swap/`;
  controls.answerNext({ path, method: "GET", body: [] });
  await show(undefined, "book-swap");
  const isOut = { path, status: 503 };
  // From here on both the list and the creating answer 503. Each failure has its own way to the
  // page, and together they must still make one alert.
  controls.behave({ refuses: [isOut, { ...isOut, path: ZONES, method: "POST" }] });
  await pass(5000);
  expect(screen.getAllByRole("alert")).toHaveLength(1);
  fireEvent.changeText(screen.getByLabelText("Zone name"), "Tent");
  await press("Create");
  await pass(10_000);
  expect(screen.getAllByRole("alert")).toHaveLength(1);
});
