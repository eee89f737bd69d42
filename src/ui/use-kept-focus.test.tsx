import { act, fireEvent, render } from "@testing-library/react-native";
import { useState } from "react";
import { AccessibilityInfo, TextInput, View } from "react-native";
import { dialogOpened, PHONE_DIALOG } from "../platform/in-front";
import { fingerPressed } from "../platform/kept-focus";
import { useSave } from "../services/use-save";
import { Modal } from "./dialog";
import { OnePage } from "./OnePage";
import { PageLayer } from "./PageLayer";
import { Pressable } from "./pressable";
import { button, pass } from "./testing";

const nameOf = (view: unknown) => (view as View).props.accessibilityLabel ?? "";
/** The names of what stands below each other, each as high as the others. */
let mockColumn: string[] = [];
jest.mock("../platform/reader-focus", () => ({
  ...jest.requireActual("../platform/reader-focus"),
  frameOf: async (view: View) => {
    const place = mockColumn.indexOf(view.props.accessibilityLabel ?? "");
    return { x: 0, y: place * 50, width: 100, height: place < 0 ? 0 : 40 };
  },
}));

const focused = jest
  .spyOn(AccessibilityInfo, "sendAccessibilityEvent")
  .mockImplementation(() => {});
const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
/** Each test begins long after the one before, however slow the machine is: what has just been found takes no press. */
let hour = 0;
beforeEach(() => {
  hour += 1;
  jest.setSystemTime(hour * 3_600_000);
  fingerPressed();
  focused.mockClear();
  spoken.mockClear();
});
const heard = () => spoken.mock.calls.splice(0).map(([text]) => text);
const found = () => focused.mock.calls.splice(0).map(([view]) => nameOf(view));

/** A screen reader presses what it has named, wherever that lies. */
async function pressByEar(name: string): Promise<void> {
  fireEvent.press(button(name), { nativeEvent: {} });
  await pass();
  await pass(1000);
}

interface ColumnProps {
  names: readonly string[];
  onPress: (name: string) => void;
}

function Column({ names, onPress }: ColumnProps) {
  mockColumn = [...names];
  return names.map((name) => (
    <Pressable key={name} role="button" aria-label={name} onPress={() => onPress(name)} />
  ));
}

/** What stands there after each press. */
const WAYS: Record<string, readonly string[]> = {
  "Accept Leo": ["Back", "Accept Mia", "Search"],
  "Accept Mia": ["Back", "Search"],
  "Log out": ["Back", "Really", "Stay", "Delete"],
  Stay: ["Back", "Log out", "Delete"],
};

function Changing({ first }: { first: readonly string[] }) {
  const [names, setNames] = useState(first);
  return <Column names={names} onPress={(name) => setNames(WAYS[name] ?? names)} />;
}

test.each([
  [
    "the next row",
    ["Back", "Accept Leo", "Accept Mia", "Search"],
    ["Search", "Accept Leo"],
    "Accept Mia",
  ],
  ["what lies below the last row", ["Back", "Accept Mia", "Search"], ["Accept Mia"], "Search"],
  ["the question", ["Back", "Log out", "Delete"], ["Log out"], "Really"],
  ["what had asked it", ["Back", "Log out", "Delete"], ["Log out", "Stay"], "Log out"],
])("who listens finds %s in the place of what has gone", async (_what, first, presses, last) => {
  render(<Changing first={first} />);
  for (const name of presses) await pressByEar(name);
  expect(found().at(-1)).toBe(last);
  expect(found()).toEqual([]);
});

test("a finger needs no focus, and what stays keeps it", async () => {
  render(<Changing first={["Back", "Accept Leo", "Accept Mia"]} />);
  await pressByEar("Back");
  fireEvent.press(button("Accept Leo"), { nativeEvent: { pageX: 0, pageY: 0 } });
  await pass(1000);
  expect(found()).toEqual([]);
});

test("a page and a dialog lead back to what had opened them, or to what stands there now", async () => {
  const draw = (names: string[], over?: "page" | "dialog") => (
    <View>
      <PageLayer isCovered={over === "page"}>
        <Column names={names} onPress={() => {}} />
        <Modal visible={over === "dialog"}>
          <Pressable role="button" aria-label="Remove" onPress={() => {}} />
        </Modal>
      </PageLayer>
      {over === "page" && <Pressable role="button" aria-label="Back" onPress={() => {}} />}
    </View>
  );
  const { rerender } = render(draw(["Leo", "Mia"]));
  await pressByEar("Leo");
  rerender(draw(["Leo", "Mia"], "page"));
  await pass(1000);
  await pressByEar("Back");
  rerender(draw(["Leo", "Mia"]));
  await pass(1000);
  expect(found()).toEqual(["Leo"]);

  rerender(draw(["Leo", "Mia"], "dialog"));
  await pass(1000);
  await pressByEar("Remove");
  rerender(draw(["Mia"]));
  await pass(1000);
  expect(found()).toEqual(["Mia"]);
});

test("a page that is drawn anew leads back to what was pressed last there", async () => {
  const draw = (page: string) => (
    <OnePage page={page}>
      <Column key={page} names={page === "home" ? ["Leo", "Mia"] : []} onPress={() => {}} />
    </OnePage>
  );
  const { rerender } = render(draw("home"));
  for (const name of ["Leo", "Mia"]) {
    await pressByEar(name);
    rerender(draw(name));
    await pass(1000);
    rerender(draw("home"));
    await pass(1000);
    expect(found()).toEqual([name]);
  }
});

test("whoever closes a guide that came by itself isn't brought to a button of the page below", async () => {
  const draw = (isOpen: boolean) => (
    <>
      <Column names={["Reject this fight"]} onPress={() => {}} />
      <Modal visible={isOpen}>
        <Pressable role="button" aria-label="Continue" onPress={() => {}} />
      </Modal>
    </>
  );
  const { rerender } = render(draw(true));
  await pass(1000);
  await pressByEar("Continue");
  rerender(draw(false));
  await pass(1000);
  expect(found()).toEqual([]);
});

interface DeedProps {
  job: () => Promise<void>;
}

function Deed({ job }: DeedProps) {
  const { isSaving, save } = useSave("Busy");
  const [isDone, setDone] = useState(false);
  const [likes, setLikes] = useState(0);
  return (
    <>
      {!isDone && (
        <Pressable
          role="button"
          aria-label="Decline Leo"
          aria-busy={isSaving}
          onPress={() => save(job, () => setDone(true))}
        />
      )}
      <Pressable
        role="button"
        aria-label={likes > 0 ? "Unlike" : "Like"}
        aria-valuetext={likes > 0 ? `${likes}` : undefined}
        onPress={() => setLikes(1 - likes)}
      />
    </>
  );
}

test("what came of a press is heard from the control, or in its place", async () => {
  const job = jest.fn(async () => {});
  render(<Deed job={job} />);
  await pressByEar("Like");
  expect(heard()).toEqual(["Unlike, 1"]);
  job.mockRejectedValueOnce(new Error());
  await pressByEar("Decline Leo");
  expect(heard()).toEqual([]);
  await pressByEar("Decline Leo");
  expect(heard()).toEqual(["Decline Leo. Done"]);
});

/** Explains what begins there before it leads on to the next page. */
function Guided() {
  const [at, setAt] = useState("start");
  const { save } = useSave("");
  const begin = () =>
    save(
      async () => {},
      () => setAt("next"),
    );
  return (
    <>
      <OnePage page={at === "next"}>
        {at !== "next" && (
          <Pressable
            role="button"
            aria-label="Begin"
            onPress={at === "start" ? () => setAt("guide") : begin}
          />
        )}
      </OnePage>
      <Modal visible={at === "guide"}>
        <Pressable role="button" aria-label="Continue" onPress={() => setAt("explained")} />
      </Modal>
    </>
  );
}

test("what a press has led on to speaks for itself, also where a guide had been closed before", async () => {
  render(<Guided />);
  for (const name of ["Begin", "Continue", "Begin"]) await pressByEar(name);
  expect(heard()).toEqual([]);
});

test("what has unfolded a choice has the focus once that is made", async () => {
  const draw = (isOpen: boolean) => (
    <>
      <Pressable role="button" aria-label="Budget" aria-expanded={isOpen} onPress={() => {}} />
      <Column names={isOpen ? ["Other", "Save"] : ["Other"]} onPress={() => {}} />
    </>
  );
  const { rerender } = render(draw(false));
  await pressByEar("Budget");
  rerender(draw(true));
  await pressByEar("Save");
  rerender(draw(false));
  await pass(1000);
  expect(found()).toEqual(["Budget"]);
});

test("a second press on what has gone isn't one on what the focus finds there", async () => {
  render(<Changing first={["Back", "Accept Leo", "Accept Mia", "Search"]} />);
  fireEvent.press(button("Accept Leo"), { nativeEvent: {} });
  await pass(250);
  expect(found()).toEqual(["Accept Mia"]);
  fireEvent.press(button("Accept Mia"), { nativeEvent: {} });
  await pass(1000);
  expect(found()).toEqual([]);
  await pressByEar("Accept Mia");
  expect(found()).toEqual(["Search"]);
});

test.each([
  ["who has begun to type is left there", null, []],
  ["who has typed before the press finds what has taken the place", "the same field", ["Other"]],
])("%s", async (_what, before, expected) => {
  const typing = jest.spyOn(TextInput.State, "currentlyFocusedInput");
  type Field = ReturnType<typeof TextInput.State.currentlyFocusedInput>;
  const typeIn = (field: unknown) => typing.mockReturnValue(field as Field);
  typeIn(before);
  const { rerender } = render(<Column names={["Move", "Other"]} onPress={() => {}} />);
  await pressByEar("Move");
  typeIn("the same field");
  rerender(<Column names={["Other"]} onPress={() => {}} />);
  await pass(1000);
  typing.mockRestore();
  expect(found()).toEqual(expected);
});

test("who may have gone on while a slow line was waited for is left there, but not in a dialog that has closed", async () => {
  const draw = (names: string[], isOpen: boolean) => (
    <>
      <Column names={names} onPress={() => {}} />
      <Modal visible={isOpen}>
        <Pressable role="button" aria-label="Remove" onPress={() => {}} />
      </Modal>
    </>
  );
  const { rerender } = render(draw(["Leo", "Mia", "Noor"], false));
  await pressByEar("Leo");
  await pass(2000);
  rerender(draw(["Mia", "Noor"], false));
  await pass(1000);
  expect(found()).toEqual([]);

  await pressByEar("Mia");
  rerender(draw(["Mia", "Noor"], true));
  await pass(1000);
  await pressByEar("Remove");
  await pass(4000);
  rerender(draw(["Noor"], false));
  await pass(1000);
  expect(found()).toEqual(["Noor"]);
});

test("what a press came to is heard once the phone's question is answered, however long that takes", async () => {
  const draw = (name: string, isAsking: boolean) => (
    <Pressable role="button" aria-label={name} disabled={isAsking} onPress={() => {}} />
  );
  const { rerender } = render(draw("Calendar", false));
  await pressByEar("Calendar");
  const answer = dialogOpened(PHONE_DIALOG);
  rerender(draw("Calendar", true));
  await pass(20_000);
  rerender(draw("Calendar on", false));
  await pass(400);
  expect(heard()).toEqual([]);
  answer();
  await pass(1000);
  expect(heard()).toEqual(["Calendar on"]);
});

test("what changes by itself isn't told as what came of a press", async () => {
  const draw = (name: string) => <Pressable role="button" aria-label={name} onPress={() => {}} />;
  const { rerender } = render(draw("Open chat"));
  await pressByEar("Open chat");
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  rerender(draw("Latest: Go! Open chat"));
  await pass(1000);
  expect(heard()).toEqual([]);
});
