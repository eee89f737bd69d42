/*
 * Renders replies in the provider that PersonThumb takes its session from, then checks what a
 * press opens, which pictures get drawn and how often the people are asked for. Linking and
 * Image.getSize are spied on, and the test server answers for the threads. Clearing the mocks
 * before each test wipes their calls but keeps their implementations, so a size given to getSize
 * stays until another test sets its own.
 */
import { render, screen } from "@testing-library/react-native";
import { Image, Linking } from "react-native";
import { FindMediaProvider } from "../../services/find-media/FindMediaProvider";
import { startServer } from "../../services/testing";
import { fetchThreads } from "../../services/writing/threads-client";
import { pass, press, tap } from "../../ui/testing";
import { presentReply } from "../reply/presented-reply";
import type { ReplyCard } from "../types";
import { ReplyBody } from "./ReplyBody";

const openUrl = jest.spyOn(Linking, "openURL").mockResolvedValue(undefined);
const getSize = jest.spyOn(Image, "getSize");
const onOpenSource = jest.fn();
const { session, controls } = startServer();
beforeEach(() => jest.clearAllMocks());

/**
 * Fills in the title and detail that a card must have, so a test names only what it is about.
 */
async function show(kind: "rail" | "rows", cards: Partial<ReplyCard>[]) {
  const whole = cards.map((card) => ({ title: "", detail: "", ...card }));
  render(
    <FindMediaProvider {...session}>
      <ReplyBody face={{ kind, intro: "", cards: whole, notes: [] }} onOpenSource={onOpenSource} />
    </FindMediaProvider>,
  );
  // Pictures are measured, and people asked for, in effects after the first render; before those
  // answers nothing is drawn.
  await pass();
}

const pictures = () => screen.UNSAFE_queryAllByType(Image);

test.each(["rail", "rows"] as const)("the links of %s open where they lead", async (kind) => {
  await show(kind, [
    { title: "The lake", when: "3 March 2026", url: `https://kiru.example/${kind}` },
    { title: "Gouache", url: "kiru://find/7" },
    { title: "A call", url: "tel:112" },
  ]);
  await press("The lake, 3 March 2026, Open link", "link");
  expect(openUrl.mock.calls).toEqual([[`https://kiru.example/${kind}`]]);
  await press("Gouache", "link");
  await press("A call", "link");
  expect(onOpenSource.mock.calls).toEqual([["kiru://find/7"], ["tel:112"]]);
  // Still one: neither the in-app link nor the telephone number went to Linking.
  expect(openUrl).toHaveBeenCalledTimes(1);
});

test("a double tap on a link opens one page", async () => {
  await show("rows", [{ title: "The lake", url: "https://kiru.example/lake" }]);
  for (let taps = 0; taps < 2; taps += 1) {
    tap(screen.getByRole("link"));
    await pass(130);
  }
  expect(openUrl).toHaveBeenCalledTimes(1);
});

test("a reply of addresses alone reads them", async () => {
  const face = presentReply("- https://kiru.example/watch?v=1\n- https://kiru.example/watch?v=2");
  render(<ReplyBody face={face} onOpenSource={onOpenSource} />);
  expect(screen.getByText("kiru.example/watch?v=1")).toBeOnTheScreen();
  await press("kiru.example/watch?v=2, Open link", "link");
  expect(openUrl.mock.calls).toEqual([["https://kiru.example/watch?v=2"]]);
});

// 64 is below LEAST_WIDTH, so that picture counts as an icon, with a side of min(48, 44, 44) = 44.
// In a row both cases measure the same, and only resizeMode tells them apart.
test.each([
  [64, { width: 44, height: 44 }, "contain"],
  [400, { width: 44, height: 44 }, "cover"],
])("a picture %i wide", async (width, size, resizeMode) => {
  getSize.mockResolvedValue({ width, height: width } as never);
  await show("rows", [{ title: "Tea", image: "https://kiru.example/tea.png" }]);
  expect(pictures()[0]?.props).toMatchObject({ style: size, resizeMode });
});

test("a picture that can't be measured leaves the row as it is", async () => {
  getSize.mockRejectedValue(new Error("Gone") as never);
  await show("rows", [{ title: "Tea", image: "https://kiru.example/gone.png" }]);
  expect(pictures()).toHaveLength(0);
});

test("the faces of people are asked for once in an account, and again after a failure", async () => {
  const path = "/api/v1/threads";
  const asked = () => controls.requests().filter((request) => request.path === path).length;
  const [first, second] = (await fetchThreads(session)).items;
  const people = [first, second, { id: "nobody" }].map((person) => ({
    title: "Somebody",
    image: `portrait:${person?.id}`,
  }));

  // Counted after the test's own fetchThreads, which asks the same path.
  const before = asked();
  controls.answerNext({ path, status: 503 });
  await show("rail", people);
  expect(pictures()).toHaveLength(0);
  screen.unmount();

  await show("rail", people);
  await show("rail", people);
  // Two of three: "nobody" is in no chat, so that face is reported missing.
  expect(pictures()).toHaveLength(2);
  // The failed request and the one after it; the third showing uses the answer already held.
  expect(asked()).toBe(before + 2);
});
