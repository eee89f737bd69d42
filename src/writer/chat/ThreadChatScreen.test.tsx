import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView, Share } from "react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { startServer } from "../../services/testing";
import type { ContactThread } from "../../services/writing/threads-client";
import { button, pass, press, pressBack } from "../../ui/testing";
import { ThreadChatScreen } from "./ThreadChatScreen";

const chat = (id: string, contact_name = "") => ({ id, contact_name }) as ContactThread;

function openChat(thread: ContactThread) {
  const { session, controls } = startServer();
  const onBack = jest.fn();
  const screenFor = (shown: ContactThread) => (
    <ThreadChatScreen {...session} thread={shown} onBack={onBack} initialOpen />
  );
  const { rerender } = render(screenFor(thread));
  return { onBack, controls, change: (to: ContactThread) => rerender(screenFor(to)) };
}

test("back closes the suggestions first, and then the chat", async () => {
  const { onBack } = openChat(chat("kabir-2"));
  expect(await screen.findByText("So, the bus.")).toBeOnTheScreen();
  expect(screen.getByRole("heading", { name: "Chat" })).toBeOnTheScreen();
  await pressBack();
  expect(screen.queryByText("Reply suggestions for this chat.")).toBeNull();
  expect(onBack).not.toHaveBeenCalled();
  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("replies are asked for once the chat is there, and not for a chat that was left", async () => {
  const messages = "/api/v1/threads/kabir-2/messages";
  const { change, controls } = openChat(chat("kabir-2"));
  const asked = () => controls.requests().filter(({ path }) => path === "/api/v1/suggest");
  controls.answerNext({ path: messages, delayMs: 500 });
  await press("Suggest");
  expect(screen.getByRole("progressbar", { name: "Thinking" })).toBeOnTheScreen();
  expect(asked()).toEqual([]);
  await pass(500);
  expect(asked()).toMatchObject([
    {
      body: {
        messages: expect.arrayContaining([expect.objectContaining({ text: "So, the bus." })]),
      },
    },
  ]);

  controls.answerNext({ path: "/api/v1/threads/diya/messages", delayMs: 500 });
  change(chat("diya"));
  await press("Suggest");
  change(chat("kabir-2"));
  await pass(500);
  expect(asked()).toHaveLength(1);
});

test("a chat that can't be loaded costs no credit", async () => {
  const { controls } = openChat(chat("nobody"));
  await screen.findAllByText(/./);
  await press("Suggest");
  await pass();
  expect(controls.requests().map(({ path }) => path)).not.toContain("/api/v1/suggest");
});

test("a chat shows its newest message, until the user scrolls away from it", async () => {
  openChat(chat("kabir-2"));
  await screen.findByText("So, the bus.");
  const [messages] = screen.UNSAFE_getAllByType(ScrollView);
  const { scrollToEnd } = messages.instance;
  const grow = async () => {
    scrollToEnd.mockClear();
    fireEvent(messages, "contentSizeChange", 390, 900);
    await pass(16);
    return scrollToEnd.mock.calls.length > 0;
  };
  expect(await grow()).toBe(true);
  const nativeEvent = { contentSize: { height: 900 }, layoutMeasurement: { height: 300 } };
  fireEvent.scroll(messages, { nativeEvent: { ...nativeEvent, contentOffset: { y: 100 } } });
  expect(await grow()).toBe(false);

  act(() => keyboardHeight.set(300));
  await pass(500);
  act(() => keyboardHeight.set(0));
  expect(scrollToEnd).not.toHaveBeenCalled();
});

test("a reply is copied without the blanks around it, and said to be until it changes", async () => {
  const share = jest.spyOn(Share, "share").mockResolvedValue({ action: "sharedAction" });
  openChat(chat("kabir-2", "Kabir"));
  await screen.findByText("So, the bus.");
  const field = screen.getByLabelText("Reply to Kabir");
  fireEvent.changeText(field, "  ");
  expect(button("Copy")).toBeDisabled();
  fireEvent.changeText(field, " On my way ");
  await press("Copy");
  expect(share).toHaveBeenCalledWith({ message: "On my way" });
  expect(screen.getByText("Copied")).toBeOnTheScreen();
  fireEvent.changeText(field, " On my way!");
  expect(screen.queryByText("Copied")).toBeNull();
});

test("the messages of one chat never stand in another", async () => {
  const { change, controls } = openChat(chat("kabir-2"));
  await screen.findByText("So, the bus.");
  const failure = { status: 500, body: { detail: "we are full" } };
  controls.answerNext({ path: "/api/v1/threads/diya/messages", ...failure });
  change(chat("diya"));
  expect(screen.getByRole("progressbar", { name: "Loading messages" })).toBeOnTheScreen();
  expect(await screen.findByText("we are full")).toBeOnTheScreen();
  expect(screen.queryByText("So, the bus.")).toBeNull();
});
