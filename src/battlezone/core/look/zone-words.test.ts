import { emptySinceLabel, roleLabel, zoneTag } from "./zone-words";

test.each([
  ["Zone_12AB-9C3F", "zone #9c3f"],
  ["A-7b", "zone #a7b"],
  ["---", "private"],
])("the zone %s goes by %s", (id, tag) => expect(zoneTag(id)).toBe(tag));

test("an empty zone tells since when, by the phone's clock", () => {
  const morning = new Date(2026, 2, 1, 9, 5).toISOString();
  expect(emptySinceLabel(morning)).toBe("empty since 09:05");
  expect(emptySinceLabel("")).toBeNull();
  expect(emptySinceLabel("yesterday")).toBeNull();
});

test.each([
  [true, true, "Host, speaker"],
  [true, false, "Host"],
  [false, true, "Speaker"],
  [false, false, "Listener"],
])("host %s and speaker %s is a %s", (is_host, is_speaker, label) =>
  expect(roleLabel({ is_host, is_speaker })).toBe(label),
);
