// Somebody writes in a room and below a message there, on a slow line that loses calls and answers, or to a server
// whose reads are some seconds behind. At no moment is anything of that missing from the page, nor there twice.
import { act, render } from "@testing-library/react-native";
import { draftAt, forgetDrafts } from "../../services/drafts";
import { forgetKept } from "../../services/kept";
import {
  createRoomComment,
  createRoomPost,
  listRoomComments,
  listRoomPosts,
} from "../../services/rooms/room-posts-client";
import { forgetAnswers } from "../../services/server-data/changes";
import {
  dice,
  keepServerInTime,
  slowNetwork,
  startServer,
  walkSeeds,
} from "../../services/testing";
import { passSlowly } from "../../ui/testing";
import type { OpenReplies, RoomViewProps } from "../thread/room-view.types";
import { RoomScreen } from "./RoomScreen";

const mockDraw = jest.fn<null, [RoomViewProps]>(() => null);
jest.mock("../thread/RoomView", () => ({
  RoomView: (props: RoomViewProps) => mockDraw(props),
}));

const ROOM = "sunday-kitchen";

afterEach(() => {
  forgetDrafts();
  forgetAnswers();
  forgetKept();
});

/** The words of the user's own, as "#3". */
const wordsIn = (...texts: string[]) => texts.join(" ").match(/#\d+/g) ?? [];
const bodiesOf = (messages: readonly { body: string }[]) => messages.map(({ body }) => body);

/** Others had replied before: without them none has come yet, and nobody could tell a lost one from an older one. */
const areRead = (replies: RoomViewProps["replies"]): replies is OpenReplies =>
  replies?.items.some(({ mine }) => !mine) ?? false;

test.each(walkSeeds())("walk %i: what was sent stands where it was sent, once", async (seed) => {
  const roll = dice(seed);
  const { session, signIn, controls } = startServer();
  const friend = signIn("zoya@kiru.example");
  keepServerInTime(controls);
  const isBehind = seed % 2 === 0;
  if (isBehind) controls.behave({ lagMs: 3000 });
  let rolled = 0;
  // Every third number tells what becomes of a call.
  const network = slowNetwork(() => {
    rolled += 1;
    return isBehind && rolled % 3 === 0 ? 1 : roll();
  });

  const written = { room: [] as string[], reply: [] as string[] };
  const astray: string[] = [];
  const check = (where: keyof typeof written, shown: string[]) => {
    const [now, ever] = [shown, written[where]].map((words) => [...words].sort().join());
    if (now !== ever) astray.push(`${where} shows ${now} of ${ever}`);
  };
  mockDraw.mockImplementation(({ room, posts, sending, composer, replies }) => {
    if (!room) return null;
    check("room", wordsIn(...bodiesOf([...posts, ...sending]), composer.text));
    if (areRead(replies)) check("reply", wordsIn(...bodiesOf(replies.items), replies.draft));
    return null;
  });
  const view = () => mockDraw.mock.lastCall?.[0] as RoomViewProps;
  const open = () =>
    render(<RoomScreen {...session} roomId={ROOM} onBack={() => {}} onOpenFind={() => {}} />);
  network.isCalm = true;
  let screen = open();
  await passSlowly(1000);
  network.isCalm = false;
  const first = view().posts.find(({ comment_count }) => comment_count > 0);
  if (!first) throw new Error("Nobody has replied");

  for (let step = 0; step < 40; step += 1) {
    const what = roll();
    const { room, composer, replies, actions } = view();
    await act(async () => {
      if (!room) return;
      if (!replies) actions.toggleReplies(first.id);
      if (what < 0.2) {
        written.room.push(`#${step}`);
        composer.type(`${composer.text} #${step}`);
      } else if (what < 0.45) composer.send();
      else if (what < 0.6 && replies) {
        written.reply.push(`#${step}`);
        replies.type(`${replies.draft} #${step}`);
      } else if (what < 0.75) {
        if (areRead(replies)) replies.send();
      } else if (what < 0.85) void createRoomPost(friend, ROOM, { text: "Toast!" }).catch(() => {});
      else if (what < 0.92) void createRoomComment(friend, first.id, "Jam!").catch(() => {});
    });
    if (what > 0.95) {
      screen.unmount();
      screen = open();
    }
    await passSlowly(roll() < 0.35 ? 0 : roll() * 2500);
  }

  network.isCalm = true;
  await passSlowly(30_000);
  expect(astray).toEqual([]);
  const told = Promise.all([listRoomPosts(session, ROOM), listRoomComments(session, first.id)]);
  await passSlowly(20);
  const [posts, replies] = await told;
  expect(view().sending).toEqual([]);
  expect(
    view()
      .posts.slice(-30)
      .map(({ id }) => id),
  ).toEqual(posts.items.map(({ id }) => id).reverse());
  expect(wordsIn(...bodiesOf(posts.items), view().composer.text).sort()).toEqual(
    written.room.sort(),
  );
  const draft = draftAt(session.deviceKey, "reply", first.id).get();
  expect(wordsIn(...bodiesOf(replies.items), draft).sort()).toEqual(written.reply.sort());
});
