import { render, screen } from "@testing-library/react-native";
import { button, press } from "../testing";
import { ActionTile } from "./ActionTile";

const item = { id: "rewrite", label: "Rewrite", icon: "rewrite", lede: "In other words" };
const nothing = () => {};

test.each([
  ["clay card", {}, "Rewrite", true],
  ["clay tile", { compact: true }, "Rewrite. In other words", false],
  ["glow row", { clay: false, onGlow: true }, "Rewrite. In other words", true],
  ["soft row", { clay: false }, "Rewrite. In other words", true],
  ["soft card", { clay: false, compact: true }, "Rewrite. In other words", true],
])("a %s opens, and is announced with its state", async (_, variant, name, tellsSelection) => {
  const open = jest.fn();
  render(<ActionTile item={item} selected onPress={open} {...variant} />);
  await press(name);
  expect(open).toHaveBeenCalledTimes(1);
  expect(button(name).props.accessibilityState?.selected === true).toBe(tellsSelection);
});

test("a call to action stands in place of the chevron", () => {
  render(
    <ActionTile item={{ ...item, cta: "Open", chevron: false }} onPress={nothing} clay={false} />,
  );
  expect(screen.getByText("Open", { includeHiddenElements: true })).toBeOnTheScreen();
});

test("the faces of a room stand in place of the tag", () => {
  const room = { ...item, tag: "New", faceStack: true };
  render(<ActionTile item={room} onPress={nothing} clay={false} compact />);
  expect(screen.queryByText("New")).toBeNull();
  expect(screen.getByText("⚡", { includeHiddenElements: true })).toBeOnTheScreen();
});
