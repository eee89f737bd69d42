import { dice, walkSeeds } from "../src/services/testing";
import { faultsIn } from "./phone/faults";
import { nameOf } from "./phone/finger";
import { startOnlinePhone } from "./phone/network";
import { PHONES } from "./phone/ways";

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

test.each(walkSeeds())("whatever walk %i presses, every screen suits the phone", async (seed) => {
  const roll = dice(seed);
  const oneOf = <Item>(items: readonly Item[]) => items[Math.floor(roll() * items.length)];
  const link = LINKS[seed % LINKS.length];
  const size = PHONES[seed % PHONES.length];
  const phone = startOnlinePhone(oneOf(PEOPLE), { link, allowed: [], ...size });
  const { screen, texts, questions, complaints, hasEnded } = phone;

  const check = (last: string) => {
    const hasFailed = hasEnded() || texts().includes("This screen failed");
    const faults = [...complaints, ...faultsIn(phone)];
    expect({ last, hasFailed, faults }).toEqual({ last, hasFailed: false, faults: [] });
  };
  /** What lies below a question isn't pressed, and shows nothing new. */
  const passQuestions = async (ms?: number) => {
    await pass(ms);
    if (questions.shown.splice(0).length === 0) return;
    questions.answer(roll() < 0.5);
    await passQuestions();
  };
  await passQuestions(5000);
  check("the start");

  for (let press = 0; press < PRESSES; press += 1) {
    const button = oneOf(phone.finger.controls());
    if (button) phone.finger.bringIn(button);
    const way = roll();
    if (way < 0.05) {
      phone.showHomeScreen(true);
      await pass(300_000 * roll());
      phone.showHomeScreen(false);
    } else if (!button || way < 0.15) phone.back();
    else if (button.view === "AndroidTextInput") screen.typing.write(button, oneOf(TEXTS));
    else {
      // Whatever blocks the page blocks it for a finger, too.
      const place = phone.finger.placeOf([button]);
      if (place) phone.tap(place);
    }
    await passQuestions();
    check(button ? nameOf(button) : "back");
  }
});
