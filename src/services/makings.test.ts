import { newRecord } from "./makings";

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
