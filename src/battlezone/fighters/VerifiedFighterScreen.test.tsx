import { render, screen } from "@testing-library/react-native";
import { startServer } from "../../services/testing";
import { button, pass, press, pressBack } from "../../ui/testing";
import { VerifiedFighterScreen } from "./VerifiedFighterScreen";

const { session, controls } = startServer();

test("by themselves the fighters show what waits for the staff, and none can be challenged", async () => {
  const onClose = jest.fn();
  render(<VerifiedFighterScreen {...session} opsKey={controls.staffKey()} onClose={onClose} />);
  await pass(500);
  button("Verify squats for Zoya Khan");
  expect(screen.queryByText("Long press to challenge")).toBeNull();
  expect(button(/^Open Amara/).props.accessibilityHint).toBeUndefined();
  await press(/^Open Amara/);
  await pass(500);
  button(/community$/);
  expect(screen.queryByRole("button", { name: /^Challenge/ })).toBeNull();

  await pressBack();
  await pass(500);
  expect(onClose).not.toHaveBeenCalled();
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(1);
});
