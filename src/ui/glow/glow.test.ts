import { homeGlowCompactStyle, homeGlowStyle } from "./glow";

const { default: readOnPhone } = jest.requireActual<{ default: (css: unknown) => object[] }>(
  "react-native/Libraries/StyleSheet/processBackgroundImage",
);

test.each([
  ["window", homeGlowStyle],
  ["small box", homeGlowCompactStyle],
])("the phone draws all six layers of the glow of a %s", (_, style) => {
  const layers = readOnPhone(style.experimental_backgroundImage);
  expect(layers).toHaveLength(6);
  // Android drops a layer with an offset below zero.
  expect(JSON.stringify(layers)).not.toContain('"-');
});
