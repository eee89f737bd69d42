import { render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { ScreenTransition } from "./ScreenTransition";

const page = (shown: Omit<ComponentProps<typeof ScreenTransition>, "children">) => (
  <ScreenTransition {...shown}>{null}</ScreenTransition>
);
const expectPage = (opacity: number, translateX: number) =>
  expect(screen.toJSON()).toHaveStyle({ opacity, transform: [{ translateX }] });

test("a first step that is not to enter stays in place, and only another step moves", () => {
  render(page({ routeKey: "name", enter: false }));
  expectPage(1, 0);
  screen.rerender(page({ routeKey: "name", enter: true }));
  expectPage(1, 0);
  screen.rerender(page({ routeKey: "age", direction: "back" }));
  expectPage(0, -18);
});
