import { render, screen } from "@testing-library/react-native";
import { AppRegistry } from "react-native";
import { fakeKeyboardSide } from "../platform/testing";

test("the phone finds the app under its name, and the app draws", async () => {
  fakeKeyboardSide();
  const register = jest.spyOn(AppRegistry, "registerComponent");
  require("./entry");

  const [name, provide] = register.mock.calls[0] ?? [];
  expect(name).toBe("KeyboardApp");
  const App = provide?.();
  await render(App && <App />);
  expect(screen.getByRole("heading", { name: "KIRU ZOLT" })).toBeOnTheScreen();
});
