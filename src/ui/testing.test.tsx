import { render } from "@testing-library/react-native";
import { Pressable, View } from "react-native";
import { press } from "./testing";

const save = jest.fn();
beforeEach(() => save.mockClear());

const page = ({ disabled = false, covered = false, name = "Save" }) => (
  <View style={{ pointerEvents: covered ? "none" : "auto" }}>
    <Pressable role="button" aria-label={name} disabled={disabled} onPress={save} />
  </View>
);

test.each([{ name: "Send" }, { disabled: true }, { covered: true }])(
  "a press that %j keeps from a button fails",
  async (state) => {
    render(page(state));
    await expect(press("Save")).rejects.toThrow(/Save/);
    expect(save).not.toHaveBeenCalled();
  },
);

test("a press waits for its button", async () => {
  const { rerender } = render(page({ disabled: true }));
  setTimeout(() => rerender(page({})), 300);
  await press("Save");
  expect(save).toHaveBeenCalledTimes(1);
});
