import { render, screen } from "@testing-library/react-native";
import { listFriendShares } from "../../services/finds/friend-shares-client";
import type { Session } from "../../services/http/session";
import { createRoomPost } from "../../services/rooms/room-posts-client";
import { holdCalls, loseAnswer, startServer } from "../../services/testing";
import { button, pass, press, pressBack } from "../../ui/testing";
import { PublishToRoomSheet } from "./PublishToRoomSheet";
import { ShareToFriendSheet } from "./ShareToFriendSheet";

const ROOMS = "/api/v1/finds/rooms";
const FRIENDS = "/api/v1/friends";
const SHARES = "/api/v1/finds/friend-shares";
const ASHAS_FIND = "f-monsoon-reel";

test("a find is published to one of the user's rooms, and the sheet stays meanwhile", async () => {
  const { session, controls } = startServer();
  const onClose = jest.fn();
  const onDone = jest.fn();
  render(
    <PublishToRoomSheet
      {...session}
      visible
      findId={ASHAS_FIND}
      onClose={onClose}
      onDone={onDone}
    />,
  );
  expect(screen.getByRole("progressbar", { name: "Loading rooms" })).toBeOnTheScreen();
  const path = `${ROOMS}/sketch-walks/posts`;
  controls.answerNext({ path, method: "POST", status: 500 });
  await press("Publish to Sketch walks");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not publish to room");

  const letGo = holdCalls("POST", path);
  await press("Publish to Sketch walks");
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.getByText("Publishing")).toBeOnTheScreen();
  expect(button("Publish to Sunday kitchen")).toBeDisabled();
  expect(button("Close")).toBeDisabled();
  await pressBack();
  expect(onClose).not.toHaveBeenCalled();

  letGo();
  await pass();
  expect(onDone).toHaveBeenCalledWith(expect.objectContaining({ id: "sketch-walks" }));
  expect(controls.requests().at(-1)).toMatchObject({ path, body: { find_id: ASHAS_FIND } });
});

function openPublishing(session: Session) {
  const onDone = jest.fn();
  render(
    <PublishToRoomSheet
      {...session}
      visible
      findId={ASHAS_FIND}
      onClose={() => {}}
      onDone={onDone}
    />,
  );
  return onDone;
}

test("a find whose publishing wasn't answered stands in the room once", async () => {
  const { session, controls } = startServer();
  const onDone = openPublishing(session);
  loseAnswer("POST", "/posts");
  await press("Publish to Sketch walks");
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(controls.requests().filter(({ method }) => method === "POST")).toHaveLength(1);
});

test("a published find is done with once the room has it, whenever the room lists it", async () => {
  const { session, controls } = startServer();
  const onDone = openPublishing(session);
  controls.behave({ lagMs: 4000 });
  const path = `${ROOMS}/sketch-walks/posts`;
  // Not every server names the new post.
  controls.answerNext({ path, method: "POST", acts: true, body: {} });
  await press("Publish to Sketch walks");
  expect(onDone).toHaveBeenCalledTimes(1);
});

test("an older post of a find doesn't make it count as published", async () => {
  const { session, controls } = startServer();
  await createRoomPost(session, "sketch-walks", { find_id: ASHAS_FIND });
  const onDone = openPublishing(session);
  const path = `${ROOMS}/sketch-walks/posts`;
  controls.answerNext({ path, method: "POST", status: 503, body: { detail: "Busy" } });
  await press("Publish to Sketch walks");
  expect(screen.getByRole("alert")).toHaveTextContent("Busy");
  expect(onDone).not.toHaveBeenCalled();
});

test("without a find nothing is published", async () => {
  const { session, controls } = startServer();
  const onDone = jest.fn();
  render(<PublishToRoomSheet {...session} visible findId=" " onClose={() => {}} onDone={onDone} />);
  await press("Publish to Sketch walks");
  expect(controls.requests().filter(({ method }) => method === "POST")).toEqual([]);
  expect(onDone).not.toHaveBeenCalled();
});

test.each([
  [{ findId: ASHAS_FIND }, { find_id: ASHAS_FIND }],
  [{ shelfName: "The fern book" }, { shelf_name: "The fern book" }],
])("%j goes to a friend as %j", async (shared, target) => {
  const { session, controls } = startServer();
  const onDone = jest.fn();
  render(
    <ShareToFriendSheet {...session} {...shared} visible onClose={() => {}} onDone={onDone} />,
  );
  await press("Share with Zoya Khan");
  expect(controls.requests().at(-1)).toMatchObject({
    path: SHARES,
    status: 204,
    body: { user_id: "zoya", ...target },
  });
  expect(onDone).toHaveBeenCalledTimes(1);
});

test("a share that wasn't answered may have arrived, and waits at the friend's once", async () => {
  const { session, signIn } = startServer();
  render(
    <ShareToFriendSheet
      {...session}
      findId={ASHAS_FIND}
      visible
      onClose={() => {}}
      onDone={() => {}}
    />,
  );
  const zoya = signIn("zoya@kiru.example");
  const before = (await listFriendShares(zoya)).length;
  loseAnswer("POST", SHARES);
  await press("Share with Zoya Khan");
  expect(screen.getByRole("alert")).toHaveTextContent(/Zoya Khan may have it already\.$/);
  await press("Share with Zoya Khan");
  expect(screen.queryByRole("alert")).toBeNull();
  expect(await listFriendShares(zoya)).toHaveLength(before + 1);
});

test("friends are called by what is known of them", async () => {
  const { session, controls } = startServer();
  const items = [{ user_id: 1, username: "diya" }, { user_id: 2 }];
  controls.answerNext({ path: FRIENDS, body: { items } });
  render(
    <ShareToFriendSheet
      {...session}
      findId={ASHAS_FIND}
      visible
      onClose={() => {}}
      onDone={() => {}}
    />,
  );
  expect(await screen.findByRole("button", { name: "Share with diya" })).toHaveTextContent(
    "diya@diya",
  );
  expect(button("Share with Friend")).toHaveTextContent("FriendFriend");
});

test("rooms that couldn't be loaded are asked for again", async () => {
  const { session, controls } = startServer();
  controls.answerNext({ path: ROOMS, status: 503, body: { detail: "Back soon" } });
  openPublishing(session);
  expect(await screen.findByRole("alert")).toHaveTextContent("Back soon");
  await press("Try again");
  expect(button("Publish to Sketch walks")).toBeOnTheScreen();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("each opening asks for the friends anew, and hears nothing of the one before", async () => {
  const { session, controls } = startServer();
  const sheet = (visible: boolean) => (
    <ShareToFriendSheet
      {...session}
      findId={ASHAS_FIND}
      visible={visible}
      onClose={() => {}}
      onDone={() => {}}
    />
  );
  controls.answerNext({ path: FRIENDS, status: 503, body: { detail: "Back soon" } });
  const { rerender } = render(sheet(true));
  expect(await screen.findByRole("alert")).toHaveTextContent("Back soon");
  expect(screen.queryByText("Add friends first, then share here.")).toBeNull();

  rerender(sheet(false));
  controls.answerNext({ path: FRIENDS, never: true });
  rerender(sheet(true));
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.getByRole("progressbar", { name: "Loading friends" })).toBeOnTheScreen();
  await pass();

  rerender(sheet(false));
  rerender(sheet(true));
  expect(await screen.findByRole("button", { name: "Share with Zoya Khan" })).toBeOnTheScreen();
  expect(controls.requests()).toHaveLength(3);
});
