/*
 * Renders the inbox with made-up shares and checks what a user meets there: the names read out for
 * a share, the buttons that rest while it is being kept, and the short pause after the list has
 * moved. The actions are fresh mocks in each test, so calls are counted from zero.
 */
import { render, screen } from "@testing-library/react-native";
import type { FriendShare } from "../../services/finds/friend-shares-client";
import { button, pass, press, tap } from "../../ui/testing";
import { FriendShareInbox } from "./FriendShareInbox";

const share = (id: string, fields: Partial<FriendShare> = {}): FriendShare => ({
  id,
  kind: "find",
  shelf_name: "",
  find_id: `of-${id}`,
  find_title: `Find ${id}`,
  sharer_name: "Diya",
  ...fields,
});
const actions = () => ({
  onOpenFriendShare: jest.fn(),
  onKeepFriendShare: jest.fn(),
  onDeclineFriendShare: jest.fn(),
});

test.each([
  [{}, "View. Open Find a from Diya"],
  [{ find_title: "", sharer_name: "" }, "View. Open Save from a friend"],
  [{ kind: "shelf", shelf_name: "Places" }, "View. Open shelf Places from Diya"],
  [{ kind: "shelf" }, "View. Open shelf Shelf from Diya"],
] as const)("a share of %j is to be seen under its name", async (fields, name) => {
  const does = actions();
  const sent = share("a", fields);
  render(<FriendShareInbox friendShares={[sent]} {...does} />);
  await press(name);
  expect(does.onOpenFriendShare).toHaveBeenCalledWith(sent);
});

test("while one share is kept, its buttons rest and the others don't", async () => {
  const does = actions();
  render(
    <FriendShareInbox
      friendShares={[share("a"), share("b")]}
      isKeepingShare={(id) => id === "a"}
      {...does}
    />,
  );
  expect(screen.getByText("Saving…")).toBeOnTheScreen();
  expect(button("Decline Find a")).toBeDisabled();
  await press("Decline Find b");
  expect(does.onDeclineFriendShare).toHaveBeenCalledWith("b");
});

test("the second tap of a double tap doesn't reach the share that moves up", async () => {
  const does = actions();
  const { rerender } = render(
    <FriendShareInbox friendShares={[share("a"), share("b")]} {...does} />,
  );
  rerender(<FriendShareInbox friendShares={[share("b")]} {...does} />);
  // Card b now stands where a was. A tap right after that move must be lost, while the same tap
  // 500 ms later counts.
  tap(button("Decline Find b"));
  expect(does.onDeclineFriendShare).not.toHaveBeenCalled();
  await pass(500);
  tap(button("Decline Find b"));
  expect(does.onDeclineFriendShare).toHaveBeenCalledTimes(1);
});
