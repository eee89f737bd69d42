import { isolated } from "./isolated";

test.each([
  ["Asha", "Asha"],
  ["क्षितिज", "क्षितिज"],
  ["محمد", "\u200e\u2068محمد\u2069"],
  ["Noor נור", "\u200e\u2068Noor נור\u2069"],
  ["", ""],
])("%j stands as %j within a sentence", (name, shown) => expect(isolated(name)).toBe(shown));
