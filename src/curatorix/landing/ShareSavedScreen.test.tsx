/*
 * Plays the life of the screen shown after a share, against a test server and with time moved by
 * hand. The share helper puts up the screen with a pending share; a test then lets the find arrive
 * or fail, types and presses as a user would, and compares the writes the server received.
 * Together the tests hold the screen to one promise: what the user chose reaches the find once it
 * exists, also after failures or a closed card, unless the user skipped.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AppState } from "react-native";
import { briefNews } from "../../platform/brief-news";
import { findEdits } from "../../services/finds/find-texts";
import { createFind, getFind, moveFind } from "../../services/finds/finds-client";
import { shareCard } from "../../services/finds/share-card";
import { landingFromFind, landingFromPending } from "../../services/finds/share-landing";
import { forgetKept } from "../../services/kept";
import { holdCalls, startServer } from "../../services/testing";
import { button, pass, press, pressBack } from "../../ui/testing";
import { isolated } from "../../words/isolated";
import { ShareSavedScreen } from "./ShareSavedScreen";

// Edits are held outside the screen, so they are dropped here before the next test looks at its
// own.
afterEach(forgetKept);

const CAKE = { url: "https://sundaytins.example/mango-milk-cake" };
/**
 * The button's name while no shelf is chosen. With one chosen it reads "Save to Places".
 */
const SAVE = "Save and let KIRU decide";

/** A share on its way; `arrive` is when the shell has its find, `fail` when it has none. */
async function share(failedLooks = 0) {
  const { session, controls } = startServer();
  const library = { path: "/api/v1/finds", method: "GET", status: 503 };
  // Lets the first looks at the list of finds fail, as many as asked for.
  if (failedLooks > 0) controls.answerNext({ ...library, times: failedLooks });
  const onClose = jest.fn();
  // A retry takes 500 ms and brings no find by itself, so a test can look at the screen during it
  // and after it.
  const onTryAgain = jest.fn(() => new Promise<void>((resolve) => setTimeout(resolve, 500)));
  const pending = landingFromPending(CAKE);
  const card = (find = pending, error = "") => (
    <ShareSavedScreen token="t" {...{ ...session, find, error, onTryAgain, onClose }} />
  );
  const view = render(card());
  await pass();
  // In writes, the pattern wants something after "finds/", which leaves out the call that creates
  // a find. Splitting "/api/v1/finds/7/move" puts "move" at index 5; a change to the find itself
  // has nothing there and shows as "".
  return {
    session,
    controls,
    onClose,
    onTryAgain,
    unmount: view.unmount,
    // Creates the find on the server first and then gives it to the same mounted screen, so what
    // was typed before has to survive the change.
    async arrive() {
      const find = await createFind(session, CAKE);
      view.rerender(card(landingFromFind(find)));
      await pass();
      return find.id;
    },
    fail: () => view.rerender(card(pending, "Could not save this yet.")),
    /** What was asked of one find, without its reads. */
    writes: () =>
      controls
        .requests()
        .filter(({ method, path }) => method !== "GET" && /finds\/./.test(path))
        .map(({ path, body }) => [path.split("/").slice(5).join("/"), body]),
  };
}

const type = (note: string) => fireEvent.changeText(screen.getByLabelText("Personal note"), note);

test("a share is read anew once, followed to its end, and kept where the user wants it", async () => {
  const { session, controls, arrive, onClose, writes } = await share();
  expect(screen.getByText("SAVING")).toBeOnTheScreen();
  const id = await arrive();
  // Counts the looks at this one find: one on arrival, a second after 1400 ms, a third that finds
  // it indexed, and two late ones.
  const reads = () =>
    controls.requests().filter(({ method, path }) => method === "GET" && path.endsWith(id)).length;
  expect(reads()).toBe(1);
  await pass(1400);
  expect(reads()).toBe(2);
  expect(screen.getAllByText("ANALYZING").length).toBeGreaterThan(0);
  // Moves the server's clock, which finishes the reading there. The screen learns of it at its
  // next look, after the pass below.
  controls.advanceTime(6000);
  await pass(1400);
  expect(screen.getByText("INDEXED")).toBeOnTheScreen();
  expect(screen.getByText("Will place on “Recipes”")).toBeOnTheScreen();
  await pass(10_000);
  // Once more after it has changed, as the server's reads may be behind, and once in case they are far behind.
  expect(reads()).toBe(4);
  await pass(60_000);
  expect(reads()).toBe(5);

  type("for Amma");
  await press("Read later");
  await press("Places");
  await press("Save to Places");
  // The enrich call was sent before the user did anything. Saving writes the note, with the mood
  // in front, and then moves the find.
  expect(writes()).toEqual([
    ["enrich", ""],
    ["", { note: "🍝 Read later — for Amma" }],
    ["move", { shelf: "Places" }],
  ]);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(briefNews.get()?.words).toBe(`Saved to ${isolated("Places")}`);
  expect((await getFind(session, id)).category).toBe("Places");
});

test("a failed look is followed by another", async () => {
  const { controls, arrive } = await share();
  const id = await arrive();
  controls.answerNext({ path: `/api/v1/finds/${id}`, method: "GET", status: 503 });
  await pass(1400);
  controls.advanceTime(6000);
  // Leaves time for the look that fails and for the one after it.
  await pass(5000);
  expect(screen.getByText("INDEXED")).toBeOnTheScreen();
});

test("Save waits for the share to arrive; skipping writes nothing", async () => {
  const { arrive, onClose, writes } = await share();
  type("for Amma");
  await press(SAVE);
  expect(screen.getByText("Saving")).toBeOnTheScreen();
  expect(onClose).not.toHaveBeenCalled();
  await arrive();
  expect(onClose).toHaveBeenCalledTimes(1);
  // No mood was pressed, so the note carries the one that is chosen from the start.
  expect(writes()).toContainEqual(["", { note: "📌 Reference — for Amma" }]);
  // The first card has to go, or the queries on screen would find two.
  screen.unmount();

  const skipped = await share();
  await skipped.arrive();
  type("for Amma");
  await pressBack();
  expect(skipped.onClose).toHaveBeenCalledTimes(1);
  skipped.unmount();
  await pass();
  // The enrich call belongs to the arrival; skipping adds neither a note nor a move.
  expect(skipped.writes()).toEqual([["enrich", ""]]);
});

test("what is typed waits behind another app for the phone to end this one, and is the user's again after it", async () => {
  // The spy has to be there before the screen mounts, as it records only listeners added after it.
  // tell then calls them as the phone would.
  const hearing = jest.spyOn(AppState, "addEventListener");
  const tell = (state: "background" | "active") => {
    act(() => {
      for (const [event, hear] of hearing.mock.calls) if (event === "change") hear(state);
    });
  };
  const { arrive, session, writes } = await share();
  const id = await arrive();
  type("for Amma");
  tell("background");
  // In the background the note is put among the find's edits, where it outlasts the screen. Coming
  // back takes it out again, so skipping afterwards can still drop it.
  expect(findEdits(session, id).get().note?.typed).toBe("📌 Reference — for Amma");
  tell("active");
  expect(findEdits(session, id).get().note).toBeUndefined();
  await press("Skip for now");
  screen.unmount();
  await pass();
  expect(writes()).toEqual([["enrich", ""]]);
});

test("a note on a share that couldn't be sent makes Save send it once more", async () => {
  const { arrive, fail, onClose, onTryAgain, writes } = await share();
  fail();
  expect(screen.getByText("NOT SAVED")).toBeOnTheScreen();
  type("for Amma");
  await press(SAVE);
  expect(onTryAgain).toHaveBeenCalledTimes(1);
  expect(screen.getByText("Saving")).toBeOnTheScreen();
  // The retry is over and the error is still set, so the press ends in an alert with the card open
  // and the note in place.
  await pass(500);
  expect(onClose).not.toHaveBeenCalled();
  expect(screen.getByRole("alert")).toHaveTextContent("Could not save this yet.");
  expect(screen.getByLabelText("Personal note")).toHaveProp("value", "for Amma");

  await press(SAVE);
  await arrive();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(writes()).toContainEqual(["", { note: "📌 Reference — for Amma" }]);
});

test("with nothing to keep, Save closes the card of a share that couldn't be sent", async () => {
  const { fail, onClose, onTryAgain } = await share();
  fail();
  // Neither a note nor a shelf was given, and the mood chosen from the start doesn't count as
  // something to keep.
  await press(SAVE);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(onTryAgain).not.toHaveBeenCalled();
});

test("a save that fails keeps everything, and a double press saves once", async () => {
  const { controls, arrive, onClose, writes } = await share();
  const id = await arrive();
  type("for Amma");
  await press("Places");
  // The note is written before the move, so this failure strikes halfway through the save.
  controls.answerNext({ path: `/api/v1/finds/${id}/move`, status: 500, body: {} });
  await press("Save to Places");
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  expect(screen.getByLabelText("Personal note")).toHaveProp("value", "for Amma");

  // Leaves the first attempt out of the comparison. The second try sends just the move, since the
  // note has already been taken.
  const before = writes().length;
  // Holds the move open, so the second press and the back press fall into a save that is still
  // running.
  const letGo = holdCalls("POST", "/move");
  await press("Save to Places");
  await press("Save to Places");
  await pressBack();
  expect(onClose).not.toHaveBeenCalled();
  letGo();
  await pass();
  expect(writes().slice(before)).toEqual([["move", { shelf: "Places" }]]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("a shelf on which the share lies already is no failure", async () => {
  const { session, arrive, onClose } = await share();
  const id = await arrive();
  await press("Places");
  // Moves the find behind the screen's back, so the screen's own move meets a find that is already
  // there.
  await moveFind(session, id, "Places");
  await press("Save to Places");
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("what was chosen reaches its share when another one takes the card away", async () => {
  const { session, arrive, controls, unmount, writes } = await share();
  const id = await arrive();
  type("for Amma");
  await press("Places");
  // Fails the first writing of the note, which happens after the card is gone.
  controls.answerNext({ path: `/api/v1/finds/${id}`, method: "PATCH", status: 503 });
  unmount();
  await pass();
  const note = "📌 Reference — for Amma";
  expect(findEdits(session, id).get().note?.typed).toBe(note);
  await pass(5000);
  expect(await getFind(session, id)).toMatchObject({ note, category: "Places" });
  await pass(60_000);
  // Without the enrich call there are the failed note, its repeat and then the move. The extra
  // minute shows that nothing is sent again after that.
  expect(writes().slice(1)).toEqual([
    ["", { note }],
    ["", { note }],
    ["move", { shelf: "Places" }],
  ]);
});

// The flag says whether the note must reach the find; the last column is how the user leaves the
// card.
test.each([
  ["given to Save", true, () => press(/^Save to/).then(pressBack)],
  ["on a card that another has replaced", true, async () => screen.unmount()],
  ["waved away", false, () => press("Skip for now")],
])("what is %s before the share is there reaches it: %s", async (_, isKept, leave) => {
  const { session, onClose } = await share();
  type("for Amma");
  await press("Read later");
  await press("Other");
  await leave();
  // Takes the card away once it asks to be closed. After a replacement it is gone already and
  // onClose wasn't called.
  if (onClose.mock.calls.length > 0) screen.unmount();

  const { id } = await createFind(session, CAKE);
  // Reports the find under the token the screen was given, with no screen left to do it. What was
  // kept for that token is now written.
  void shareCard(session, "t").arrive({ id, note: "" });
  await pass(10_000);
  const find = await getFind(session, id);
  expect(find.note).toBe(isKept ? "🍝 Read later — for Amma" : "");
});

test("shelves that didn't come aren't said to be none, and are asked for again", async () => {
  // It is asked for at the opening, and with each change of the share.
  const { controls, arrive } = await share(2);
  await arrive();
  controls.advanceTime(6000);
  await pass(1400);
  expect(screen.getByText("INDEXED")).toBeOnTheScreen();
  // A list that failed to load must not be shown as an empty one; trying again brings the shelves.
  expect(screen.queryByText(/^No collections yet/)).toBeNull();
  await press("Try again");
  expect(button("Places")).toBeOnTheScreen();
});

test("the chosen shelf can be given back to the app", async () => {
  const { arrive } = await share();
  await arrive();
  await press("Places");
  expect(button("Let KIRU decide")).not.toBeSelected();
  // A second press on the chosen shelf takes the choice back, and Save gets its first name again.
  await press("Places");
  expect(button("Let KIRU decide")).toBeSelected();
  expect(button(SAVE)).toBeOnTheScreen();
});
