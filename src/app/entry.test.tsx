import { render, screen } from "@testing-library/react-native";
import { AppRegistry } from "react-native";
import { fakeKeyboardSide } from "../platform/testing";
import { button, pass } from "../ui/testing";

const register = jest.spyOn(AppRegistry, "registerComponent");
require("./entry");

test("the phone finds the app under its name, and a new user starts with the introduction", async () => {
  fakeKeyboardSide();
  const [name, provide] = register.mock.calls[0] ?? [];
  expect(name).toBe("KeyboardApp");

  const App = provide?.();
  render(App && <App />);
  expect(screen.getByRole("progressbar", { name: "Loading app" })).toBeOnTheScreen();
  await pass();
  expect(button("Skip")).toBeOnTheScreen();
});
