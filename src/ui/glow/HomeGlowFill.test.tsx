import { render } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { HomeGlowFill, ShellGlowHost } from "./HomeGlowFill";

const drawn = (page: ReactNode) => render(<ShellGlowHost>{page}</ShellGlowHost>).toJSON();

test("a page paints no glow of its own on the app's glow", () => {
  expect(drawn(<HomeGlowFill />)).toEqual(drawn(null));
});

test("a cover and a plate paint theirs, and so does a window beside the app", () => {
  expect(drawn(<HomeGlowFill force />)).not.toEqual(drawn(null));
  expect(drawn(<HomeGlowFill compact />)).not.toEqual(drawn(null));
  expect(render(<HomeGlowFill />).toJSON()).not.toBeNull();
});
