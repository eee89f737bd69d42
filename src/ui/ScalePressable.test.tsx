import { act, render } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import { reduceMotion } from "../platform/drawing/reduce-motion";
import { useReduceMotion } from "./reduce-motion";
import { ScalePressable } from "./ScalePressable";
import { button } from "./testing";

const styleOf = (name: string) => StyleSheet.flatten(button(name).props.style);

test("a pressed control shrinks in place of its own transform", () => {
  render(
    <ScalePressable
      role="button"
      aria-label="Save"
      testOnly_pressed
      style={({ pressed }) => ({ opacity: pressed ? 0.5 : 1, transform: [{ rotate: "3deg" }] })}
    />,
  );
  expect(styleOf("Save")).toEqual({ opacity: 0.5, transform: [{ scale: 0.98 }] });
});

test("a disabled control keeps its size", () => {
  render(
    <ScalePressable
      role="button"
      aria-label="Save"
      testOnly_pressed
      disabled
      style={{ flex: 1 }}
    />,
  );
  expect(styleOf("Save")).toEqual({ flex: 1 });
});

function Page() {
  return (
    <ScalePressable
      static={useReduceMotion()}
      pressScale={0.9}
      role="button"
      aria-label="Save"
      testOnly_pressed
    />
  );
}

test("turning on reduce motion stops the scaling of a screen that is shown", () => {
  render(<Page />);
  expect(styleOf("Save")).toEqual({ transform: [{ scale: 0.9 }] });
  act(() => reduceMotion.set(true));
  expect(styleOf("Save")).toBeUndefined();
});
