import { fireEvent, render, screen } from "@testing-library/react-native";
import { button, pass, press, pressBack } from "../../../ui/testing";
import { ZoneReport } from "./ZoneReport";

test("a report says what happened, and stays until it is sent", async () => {
  const send = jest.fn().mockRejectedValueOnce(new Error("Busy")).mockResolvedValue(undefined);
  render(<ZoneReport onSend={send} />);
  await press("Report this room");
  await pass(1000);
  expect(button("Send")).toBeDisabled();
  await press("Something else");
  await press("Send");
  expect(screen.getByRole("alert")).toHaveTextContent("Add a line about what happened.");
  expect(send).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText("What happened"), " He shouts. ");
  await press("Send");
  expect(screen.getByRole("alert")).toHaveTextContent("Busy");
  await pressBack();
  await press("Report this room");
  await pass(1000);
  await press("Send");
  expect(send).toHaveBeenLastCalledWith("other", "He shouts.");
  expect(button("Report sent")).toBeOnTheScreen();
});
