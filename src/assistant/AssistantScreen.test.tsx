import { fireEvent, render, screen } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../platform/testing";
import { forgetDrafts } from "../services/drafts";
import { forgetKept } from "../services/kept";
import { startServer } from "../services/testing";
import { button, pass, press, pressBack } from "../ui/testing";
import { AssistantScreen } from "./AssistantScreen";

const THREADS = "/api/v1/assistant/threads";
/** Longer than a chip takes no press, and than the assistant thinks. */
const A_WHILE = 3000;

beforeEach(() => {
  fakeKeyboardSide();
});
afterEach(() => {
  forgetKept();
  forgetDrafts();
});

async function open(email = "leo@kiru.example") {
  const { session, controls } = startServer(email);
  const onBack = jest.fn();
  const show = async () => {
    const shown = render(<AssistantScreen {...session} onBack={onBack} onOpenSource={jest.fn()} />);
    await pass(A_WHILE);
    return shown;
  };
  return { controls, onBack, show, ...(await show()) };
}

const field = () => screen.getByLabelText("Message the assistant");
const type = (text: string) => fireEvent.changeText(field(), text);

test("a chip fills the field, a failure gives the question back, and both outlive the screen", async () => {
  const { controls, unmount, show } = await open();
  await press("Weather");
  expect(field().props.value).toBe("weather in ");
  type("weather in Pune");
  controls.answerNext({ path: THREADS, method: "POST", status: 503, body: {}, delayMs: 1000 });
  await press("Send");
  expect(field().props).toMatchObject({ value: "", editable: false });
  expect(screen.getByText("weather in Pune")).toBeTruthy();
  expect(screen.getByRole("progressbar", { name: "Assistant is writing" })).toBeTruthy();
  expect(button("New task")).toBeDisabled();

  unmount();
  await pass(A_WHILE);
  const { unmount: leave } = await show();
  expect(field().props.value).toBe("weather in Pune");
  expect(screen.getByRole("alert")).toBeTruthy();

  // Read once, it doesn't greet whoever comes back.
  leave();
  await show();
  expect(field().props.value).toBe("weather in Pune");
  expect(screen.queryByRole("alert")).toBeNull();
});

test("only the newest reply has chips, and a new task begins with the starters", async () => {
  await open();
  await press("What did I save?");
  await pass(A_WHILE);
  expect(screen.queryByRole("button", { name: "Add event" })).toBeNull();
  await press("New task");
  expect(button("Add event")).toBeTruthy();
  await press("Recent");
  await pass(A_WHILE);
  await press(/^What did I save/i);
  await pass(A_WHILE);
  expect(screen.queryByRole("button", { name: "Add event" })).toBeNull();
});

test("the phone's back leaves the assistant from its other views, the arrow only these", async () => {
  const { onBack } = await open();
  await press("Recent");
  await pass(A_WHILE);
  await press("Back");
  await pass(A_WHILE);
  expect(onBack).not.toHaveBeenCalled();
  await press("Your avatar");
  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
});
