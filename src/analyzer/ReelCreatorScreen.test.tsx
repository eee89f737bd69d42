/*
 * Drives the whole analyzer screen against a test server: taps and typing go in, and headings,
 * field values and the requests that the server received come out. Time is moved by hand in two
 * places, the server's with advanceTime and the screen's with pass. Answers are prepared and calls
 * are held before the tap that needs them, so that a test can decide what happens while a reply is
 * still on its way. Gallery and upload are mocked.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Keyboard } from "react-native";
import { pickFromGallery } from "../platform/gallery";
import { forgetDrafts } from "../services/drafts";
import { holdCalls, keepServerInTime, loseAnswer, startServer } from "../services/testing";
import { button, pass, press, pressBack, tap } from "../ui/testing";
import { ReelCreatorScreen } from "./ReelCreatorScreen";
import { uploadCreatorMedia } from "./upload-media";

jest.mock("../platform/gallery");
jest.mock("./upload-media");

// Drafts live longer than a mounted screen, so a link typed in one test would stand in the field
// of the next.
afterEach(forgetDrafts);

const ANALYSES = "/api/v1/analyzer";
const LINK = "instagram.com/reel/Cx9";

async function open(props = {}) {
  const { session, controls } = startServer();
  const onBack = jest.fn();
  const show = async () => {
    render(<ReelCreatorScreen {...session} onBack={onBack} {...props} />);
    await pass();
  };
  await show();
  const started = () =>
    controls.requests().filter(({ method, path }) => method === "POST" && path === ANALYSES);
  // Unmounts and renders once more with the same session and server, so what is still there
  // afterwards came from outside the component.
  const openAgain = () => {
    screen.unmount();
    return show();
  };
  return { controls, onBack, started, openAgain };
}

const field = () => screen.getByLabelText("Paste a link", { includeHiddenElements: true });
const typeLink = () => fireEvent.changeText(field(), LINK);
const heading = (name: string) => screen.queryByRole("heading", { name });

test("a link is analyzed, and waits below the analysis", async () => {
  const lowerKeyboard = jest.spyOn(Keyboard, "dismiss");
  const { controls, started, onBack } = await open();
  typeLink();
  const analyze = button("Analyze content");
  tap(analyze);
  // Both taps come before any waiting, so the second meets a screen that has not heard from the
  // server; one request is expected all the same.
  tap(analyze);
  await pass();
  expect(started().map(({ body }) => body)).toEqual([{ url: `https://${LINK}`, notes: "" }]);
  expect(heading("Analysis")).toBeOnTheScreen();
  expect(heading("Content Analyzer")).toBeNull();
  expect(lowerKeyboard).toHaveBeenCalled();

  // The server's clock moves first, which finishes the analysis; the screen learns of it at its
  // next read, 1600 ms on.
  controls.advanceTime(60_000);
  await pass(1600);
  expect(button("Delete")).toBeOnTheScreen();
  await pressBack();
  expect(field()).toHaveProp("value", LINK);
  expect(onBack).not.toHaveBeenCalled();
  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("link and notes outlive the screen, until the server has them", async () => {
  const { controls, started, openAgain } = await open();
  typeLink();
  await press("Show notes");
  fireEvent.changeText(screen.getByLabelText("Notes"), "Dry");
  await openAgain();
  expect(field()).toHaveProp("value", LINK);
  expect(screen.getByLabelText("Notes")).toHaveProp("value", "Dry");

  controls.answerNext({ method: "POST", path: ANALYSES, status: 503 });
  // The refusal is set but held back, so the screen can be closed while the call is under way. The
  // field is empty then, because the draft went with the call, and the 503 brings link and notes
  // back.
  const letGo = holdCalls("POST", ANALYSES);
  await press("Analyze content");
  await openAgain();
  expect(field()).toHaveProp("value", "");
  letGo();
  await pass();
  expect(field()).toHaveProp("value", LINK);
  expect(screen.getByLabelText("Notes")).toHaveProp("value", "Dry");
  await press("Analyze content");
  expect(started().at(-1)?.body).toEqual({ url: `https://${LINK}`, notes: "Dry" });
  await openAgain();
  expect(field()).toHaveProp("value", "");
});

test("an analysis whose answer was lost is begun and paid for once", async () => {
  const { controls, started } = await open();
  typeLink();
  // With acts the server begins the analysis although it answers 502, so the client sees a failure
  // that was none.
  controls.answerNext({ method: "POST", path: ANALYSES, status: 502, acts: true });
  const letGo = holdCalls("POST", ANALYSES);
  await press("Analyze content");
  // Whoever looks after it hears nothing either.
  controls.answerNext({ method: "GET", path: ANALYSES, status: 502, times: 2 });
  letGo();
  await pass();
  expect(heading("Analysis")).toBeNull();
  // This press finds the analysis that was begun before and opens it: still one POST. After it is
  // done, the same link makes the second.
  await press("Analyze content");
  expect(heading("Analysis")).toBeOnTheScreen();
  expect(started()).toHaveLength(1);

  // The same once more is another one.
  await pressBack();
  controls.advanceTime(60_000);
  await pass(1600);
  await press("Analyze content");
  expect(started()).toHaveLength(2);
});

test("a link is kept and analyzed also while no list can be read", async () => {
  const { controls, started } = await open();
  const fails = { method: "GET", status: 503, text: "", times: 99 };
  controls.answerNext({ ...fails, path: ANALYSES });
  controls.answerNext({ ...fails, path: "/api/v1/finds" });
  typeLink();
  await press("Save to Curatorix");
  screen.getByText("Saved to Curatorix");
  await press("Analyze content");
  expect(heading("Analysis")).toBeOnTheScreen();
  expect(started()).toHaveLength(1);
});

test("a link whose save was not answered is kept once", async () => {
  const { controls } = await open();
  typeLink();
  loseAnswer("POST", "/finds");
  await press("Save to Curatorix");
  expect(screen.getByText("Saved to Curatorix")).toBeOnTheScreen();
  const finds = controls
    .requests()
    .filter(({ method, path }) => method === "POST" && path.endsWith("/finds"));
  expect(finds).toHaveLength(1);
});

test("what becomes of a link is told under no other", async () => {
  const { controls } = await open();
  typeLink();
  // The refusal takes two seconds, long enough to put another link in the field first; when it
  // comes, its link is no longer there and no alert may show.
  const refusal = { method: "POST", status: 503, text: "", delayMs: 2000 };
  controls.answerNext({ path: "/api/v1/finds", ...refusal });
  await press("Save to Curatorix");
  fireEvent.changeText(screen.getByLabelText("Paste a link"), "https://other.example/reel");
  expect(button("Save to Curatorix")).toBeEnabled();
  await pass(2000);
  expect(screen.queryByRole("alert")).toBeNull();
});

test("back leads from an analysis to the list, and from there to the start", async () => {
  const { onBack } = await open({ startRecents: true });
  expect(heading("Recent")).toBeOnTheScreen();
  await press(/^Open analysis Ragi dosa/);
  expect(heading("Analysis")).toBeOnTheScreen();
  await press("Back");
  // The second tap of a double tap.
  tap(button("Back"));
  expect(heading("Analysis")).toBeNull();
  expect(heading("Recent")).toBeOnTheScreen();
  await pressBack();
  expect(heading("Content Analyzer")).toBeOnTheScreen();
  expect(onBack).not.toHaveBeenCalled();
});

test("an analysis that begins late doesn't cover the list that was opened meanwhile", async () => {
  await open();
  typeLink();
  const letGo = holdCalls("POST", ANALYSES);
  await press("Analyze content");
  await press("Recent analyses");
  letGo();
  await pass(500);
  expect(heading("Analysis")).toBeNull();
});

test("the list follows an analysis that isn't open until it is done, and no longer", async () => {
  const { controls } = await open();
  const found = () => button(/^Open analysis Painting a monsoon/);
  const asked = () => controls.requests().length;
  expect(found()).toHaveTextContent(/Analyzing$/);
  controls.advanceTime(60_000);
  await pass(5000);
  expect(found()).toHaveTextContent(/Ready$/);
  // Counted after the list has seen the analysis end: twenty more seconds must add no request at
  // all.
  const before = asked();
  await pass(20_000);
  expect(asked()).toBe(before);
});

test("an analysis that was stopped stays so, and can be opened, though reads are long behind", async () => {
  const { controls, openAgain } = await open();
  keepServerInTime(controls);
  // Reads show the server as it was eight seconds ago, so for that long they don't know the new
  // analysis or its stop. The loop looks once a second for ten seconds, beyond the point where
  // reads catch up.
  controls.behave({ lagMs: 8000 });
  typeLink();
  await press("Analyze content");
  await pass(1000);
  await press("Stop analysis");
  await press(/^Open analysis .*Cx9/);
  for (let second = 0; second < 10; second += 1) {
    await pass(1000);
    expect(screen.queryByText("This analysis is gone.")).toBeNull();
  }
  expect(screen.queryByRole("button", { name: "Stop analysis" })).toBeNull();
  await openAgain();
  expect(button(/^Open analysis .*(Cx9|instagram)/)).toHaveTextContent(/Stopped$/);
});

test("a file goes up, and fails, on its own while another analysis is read", async () => {
  await open();
  const item = { uri: "file:///a", mime: "video/mp4", fileName: "walk.mp4", bytes: 9 };
  jest.mocked(pickFromGallery).mockResolvedValue({ item });
  // Does nothing until the upload begins; then it rejects the promise that keeps the upload
  // pending, at the moment the test picks.
  let fail = () => {};
  jest.mocked(uploadCreatorMedia).mockImplementation((_session, _file, _notes, onProgress) => {
    // 0.999 is shown as 99, rounded down, so the bar doesn't say 100 before the upload is through.
    onProgress(0.999);
    return new Promise((_, reject) => {
      fail = () => reject(new Error("Upload failed."));
    });
  });
  await press(/^Upload/);
  await press("Analyze content");
  expect(screen.getByRole("progressbar")).toHaveAccessibleName("Upload");
  expect(screen.getByRole("progressbar")).toHaveAccessibilityValue({ now: 99 });

  await press(/^Open analysis Ragi dosa/);
  await pressBack();
  expect(button("Analyze content")).toBeDisabled();
  await press(/^Open analysis Ragi dosa/);
  // The upload fails while another analysis covers the form: that one shows no error, and the form
  // shows it on the way back.
  fail();
  await pass();
  expect(button("Delete")).toBeEnabled();
  expect(screen.queryByText("Upload failed.")).toBeNull();
  await pressBack();
  expect(screen.getByText("Upload failed.")).toBeOnTheScreen();
  expect(button("Analyze content")).toBeEnabled();

  // Opening an analysis forgets the form's errors, so the message is gone after one look.
  await press(/^Open analysis Ragi dosa/);
  await pressBack();
  expect(screen.queryByText("Upload failed.")).toBeNull();
});
