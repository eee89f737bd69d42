import { breakable } from "./breakable";

test.each([
  ["priyanka.raghunathan@kiru.example", "priyanka.|raghunathan@|kiru.example"],
  ["New from priyanka.raghunathan@kiru.example.", "New from priyanka.|raghunathan@|kiru.example."],
  ["asha@kiru.example", "asha@kiru.example"],
  ["https://kiru.example/a.long.address.without.a.name", undefined],
])("%j breaks as %j", (text, broken = text) => {
  expect(breakable(text).replaceAll("\u200b", "|")).toBe(broken);
});
