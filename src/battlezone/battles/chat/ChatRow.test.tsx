import { fireEvent, render, screen } from "@testing-library/react-native";
import { startServer } from "../../../services/testing";
import { button, pass, press, pressBack } from "../../../ui/testing";
import { useChatFold } from "../../core/chat/use-chat-fold";
import { joinBattle, sendBattleChat } from "../../core/clients/battles-client";
import { ChatRow } from "./ChatRow";
import { useBattleChat } from "./use-battle-chat";

const { session, signIn, controls } = startServer();

function Chat({ id }: { id: string }) {
  const fold = useChatFold(0, false);
  const chat = useBattleChat(session, id, undefined, fold.isOpen);
  return <ChatRow chat={chat} youId={undefined} fold={fold} />;
}

test("the row tells what was said last, and opens the rest", async () => {
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 600 });
  const leo = signIn("leo@kiru.example");
  await joinBattle(leo, id);
  await joinBattle(session, id);
  render(<Chat id={id} />);
  await pass();
  await press("Open chat");
  expect(screen.getByText("No messages yet")).toBeOnTheScreen();
  await pass(500);
  await press("Close Chat");

  for (const text of ["Go!", "Lower!"]) await sendBattleChat(leo, id, text);
  await pass(2000);
  await press(/^Latest from .+\. Lower!\. Open chat\.$/);
  expect(screen.getByText("Go!")).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText("Battle message"), "Now");
  await pass(500);
  await press("Send message");
  await pressBack();
  expect(screen.queryByText("Go!")).toBeNull();
  expect(button(/\. Now\. Open chat\.$/)).toBeOnTheScreen();
});
