import { nameTone } from "./name-tone";
import { stan } from "./stan";

test.each([
  ["", stan.lime],
  ["a", "#D6D3D1"],
  ["b", "#E7E5E4"],
  ["c", stan.lime],
  // Two halves of one sign: 0xD83D and 0xDE00.
  ["😀", "#D6D3D1"],
])("the name %j has the tone %s", (name, tone) => expect(nameTone(name)).toBe(tone));
