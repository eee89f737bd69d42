import { createMakings, newRecord } from "./makings";

/** Texts with numbers for ids, the newest first. */
const texts = (...said: string[]) => said.map((text, place) => ({ id: said.length - place, text }));

test.each([
  ["what came since", ["Yes", "No"], ["No"], 2],
  ["not what was there before", ["Ah", "Yes"], ["Yes"], undefined],
  ["nor what is older than that", ["Ah", "No", "Yes"], ["No", "So"], undefined],
  ["also where nothing was", ["Yes"], [], 1],
])("a new record is found: %s", (_, now, before, id) => {
  const isIt = ({ text }: { text: string }) => text === "Yes";
  expect(newRecord(texts(...now), texts(...before), isIt)?.id).toBe(id);
});

test("what an answer doesn't name is on its way until a server that is behind lists it", async () => {
  jest.useFakeTimers();
  const listed = texts("Yes");
  const make = createMakings<(typeof listed)[number], { id: number } | undefined>();
  const told: unknown[] = [];
  const made = make({ apiBaseUrl: "", deviceKey: "asha" }, "room").once({
    what: "Yes",
    before: () => texts("Yes"),
    look: async () => [...listed],
    send: async () => undefined,
    isIt: ({ text }) => text === "Yes",
    onDone: (record) => told.push(record?.id),
  });
  await jest.advanceTimersByTimeAsync(2500);
  expect(told).toEqual([]);
  listed.unshift({ id: 2, text: "Yes" });
  await jest.advanceTimersByTimeAsync(1000);
  expect(told).toEqual([2]);
  expect(await made).toMatchObject({ id: 2 });
});
