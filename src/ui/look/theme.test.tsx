import { render } from "@testing-library/react-native";
import { memo } from "react";
import { DarkColorScheme, LightColorScheme } from "./color-schemes";
import { type DsTheme, DsThemeProvider, useDsTheme } from "./theme";

const drawn: DsTheme[] = [];
const Themed = memo(() => {
  drawn.push(useDsTheme());
  return null;
});

test("themed components redraw when the appearance changes and at no other time", () => {
  const root = (appearance?: "dark") => (
    <DsThemeProvider appearance={appearance}>
      <Themed />
    </DsThemeProvider>
  );
  const { rerender } = render(root());
  rerender(root());
  rerender(root("dark"));
  expect(drawn).toEqual([
    { appearance: "light", scheme: LightColorScheme },
    { appearance: "dark", scheme: DarkColorScheme },
  ]);
});
