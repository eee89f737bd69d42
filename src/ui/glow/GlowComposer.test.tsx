/*
 * Checks that the return key and the button of the composer obey the same rule on when a message
 * may be sent.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { button, press } from "../testing";
import { GlowComposer } from "./GlowComposer";

test.each([
  { value: " \n", isSent: false },
  { value: "On my way", isSent: true },
  { value: "On my way", isSending: true, isSent: false },
  { value: "On my way", editable: false, isSent: false },
  { value: "", canSend: true, isSent: true },
  { value: "", canSend: true, isSending: true, isSent: false },
])("button and return key send alike: %j", async ({ isSent, ...state }) => {
  const onSend = jest.fn();
  render(
    <GlowComposer aria-label="Message" sendButton={{ label: "Send" }} onSend={onSend} {...state} />,
  );
  // `value` is fixed by the test, so it stays the same after this first send and the button can
  // send it again: one call here, two at the end.
  fireEvent(screen.getByLabelText("Message"), "submitEditing");
  expect(onSend).toHaveBeenCalledTimes(isSent ? 1 : 0);
  if (!isSent) return expect(button("Send")).toBeDisabled();
  await press("Send");
  expect(onSend).toHaveBeenCalledTimes(2);
});
