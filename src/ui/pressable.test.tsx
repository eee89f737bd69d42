import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { Pressable } from "./pressable";

test("a button says that it rests no more, and says nothing more: Android would keep both", () => {
  const save = <Text>Save</Text>;
  render(
    <Pressable role="button" disabled aria-busy aria-valuetext="Saving">
      {save}
    </Pressable>,
  );
  screen.rerender(<Pressable role="button">{save}</Pressable>);
  const { accessibilityState, accessibilityValue } = screen.getByRole("button").props;
  expect(accessibilityState).toMatchObject({ disabled: false, busy: false });
  // `undefined` wouldn't reach it.
  expect(accessibilityValue.text).toBeNull();
});

test("what a screen reader unfolds by its own action unfolds", () => {
  const unfold = jest.fn();
  render(<Pressable role="button" aria-expanded={false} onPress={unfold} />);
  const nativeEvent = { actionName: "expand" };
  fireEvent(screen.getByRole("button"), "accessibilityAction", { nativeEvent });
  expect(unfold).toHaveBeenCalledTimes(1);
});
