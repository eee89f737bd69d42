import type { ShadowStyle } from "./shadow";

const plain = {
  shadowColor: "#000000",
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.08,
  shadowRadius: 12,
  elevation: 3,
};
const css = { boxShadow: "0 4px 20px -2px rgba(0, 0, 0, 0.05)" };
const shadow: ShadowStyle = { ...css, ...plain };

test.each([
  ["android", 27, plain],
  ["android", 28, css],
  ["ios", "18.0", plain],
  ["web", undefined, css],
])("%s %s draws the shadow once", (OS, Version, drawn) => {
  jest.resetModules();
  jest.doMock("react-native", () => ({ Platform: { OS, Version } }));
  const { drawnShadow } = jest.requireActual<typeof import("./shadow")>("./shadow");
  expect(drawnShadow(shadow)).toEqual(drawn);
});
