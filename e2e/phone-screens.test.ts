import { readdirSync } from "node:fs";
import { dice, walkSeeds } from "../src/services/testing";
import type { Drawn } from "./phone";
import { startOnlinePhone } from "./phone-network";

// Each walk is the same one again on any day.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 24, 10) }));
const pass = (ms = 1000) => jest.advanceTimersByTimeAsync(ms);

const PEOPLE = ["asha@kiru.example", "zoya@kiru.example", "leo@kiru.example"];
const LINKS = [
  "",
  "kiru://curatorix",
  "kiru://room/picture-book-people",
  "kiru://zone/profile",
  "kiru://friends/requests",
  "kiru://zone/fights",
  "kiru://friends/user/kabir",
];
const TEXTS = ["Hampi", "https://www.instagram.com/reel/Cx9aBc12/", "12", ""];
const PRESSES = 12;

const faces = readdirSync("dist/android/assets/fonts").map((file) => file.replace(/\..*/, ""));

/** What a phone refuses or leaves out without a word, while browsers cope with it. */
const FAULTS: Record<string, (view: Drawn, parent: string) => unknown> = {
  "words outside a text": ({ view }, parent) => view === "RCTRawText" && !parent.endsWith("Text"),
  "a typeface that no phone has": ({ props: { fontFamily, fontStyle } }) =>
    fontFamily && !faces.includes(`${fontFamily}${fontStyle === "italic" ? "_italic" : ""}`),
  "a name that no screen reader hears": ({ props }) =>
    props["aria-label"] && !props.accessibilityLabel,
  "headers that aren't sent with the picture": ({ props: { source, headers } }) =>
    Array.isArray(source) && source[0]?.headers && !headers,
  "a number that is none": ({ props }) => Object.values(props).some(Number.isNaN),
};

const faultsIn = (views: Drawn[], parent = ""): unknown[] =>
  views.flatMap((view) => [
    ...Object.keys(FAULTS)
      .filter((fault) => FAULTS[fault](view, parent))
      .map((fault) => [fault, view.props]),
    ...faultsIn(view.children, view.view),
  ]);

/** What a finger can reach of these views. */
const within = (views: Drawn[]): Drawn[] =>
  views
    .filter(({ props }) => props.display !== "none" && props.pointerEvents !== "none")
    .flatMap((view) => [view, ...within(view.children)]);

test.each(walkSeeds())("whatever walk %i presses, every screen suits the phone", async (seed) => {
  const roll = dice(seed);
  const oneOf = <Item>(items: readonly Item[]) => items[Math.floor(roll() * items.length)];
  const phone = startOnlinePhone(oneOf(PEOPLE), LINKS[seed % LINKS.length]);
  const { views, texts, questions, complaints, hasEnded } = phone;

  const check = (last: string) => {
    const hasFailed = hasEnded() || texts().includes("This screen failed");
    const faults = [...complaints, ...faultsIn(views().slice(0, 1))];
    expect({ last, hasFailed, faults }).toEqual({ last, hasFailed: false, faults: [] });
  };
  await pass(5000);
  check("the start");

  for (let press = 0; press < PRESSES; press += 1) {
    if (questions.shown.splice(0).length > 0) questions.answer(roll() < 0.5);
    const dialog = views().findLast(({ view }) => view === "RCTModalHostView");
    const reached = within(dialog?.children ?? views().slice(0, 1));
    const button = oneOf(reached.filter(({ props }) => props.onClick));
    if (!button || roll() < 0.1) phone.back();
    else if (button.view === "AndroidTextInput") phone.write(button, oneOf(TEXTS));
    else phone.touch(button);
    await pass();
    check(String(button?.props.accessibilityLabel));
  }
});
