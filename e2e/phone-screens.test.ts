import { faultsIn } from "./phone/faults";
import { startOnlinePhone } from "./phone/network";
import { PHONES, UNFOLDED, WAYS } from "./phone/ways";

// Each is the same one again on any day.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 24, 10) }));
const pass = (ms = 3000) => jest.advanceTimersByTimeAsync(ms);

/** Pages and dialogs with something at their side, and what is higher than wide. */
const WIDE_WAYS = [
  ["app"],
  ["app", "Assistant", "Set budget"],
  ["app", "Curatorix", "Amma's sixtieth, 3 saves"],
  ["app", "Rooms", "Create a room", "View all"],
  ["messages", "How writing works. Full screen"],
  ["room"],
];

test.each([
  ...WAYS.map((way, at) => [way.join(" > "), PHONES[at % PHONES.length], way] as const),
  ...WIDE_WAYS.map((way) => [way.join(" > "), UNFOLDED, way] as const),
])("%s can be read and pressed on a phone of %j", async (_name, size, [screen, ...presses]) => {
  const lab = screen === "app" ? undefined : screen;
  const phone = startOnlinePhone("asha@kiru.example", { ...size, lab });
  await pass(5000);
  for (const press of presses) {
    phone.press(press);
    await pass();
  }
  expect(faultsIn(phone)).toEqual([]);
});
