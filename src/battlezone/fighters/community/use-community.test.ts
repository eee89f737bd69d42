import { act, renderHook } from "@testing-library/react-native";
import { LONGEST_LAG_MS } from "../../../services/http/just-told";
import { holdCalls, startServer } from "../../../services/testing";
import { pass } from "../../../ui/testing";
import {
  leaveCommunity,
  loadCommunity,
  postToCommunity,
  reactToPost,
} from "../../core/clients/fighters-client";
import { useZoneSaves } from "../../core/use-zone-saves";
import { useCommunity } from "./use-community";

const { session, controls } = startServer();
beforeEach(() => controls.reset());

/** Does something, and lets what that starts go on. */
async function does(something: () => void) {
  act(something);
  await pass();
}

async function open(userId: string) {
  Object.assign(session, { deviceKey: controls.signIn("asha@kiru.example") });
  const { result, rerender } = renderHook(
    (isShown: boolean) => useCommunity(session, useZoneSaves(), isShown),
    { initialProps: true },
  );
  const now = () => {
    if (!result.current.opened) throw new Error("No community is open");
    return result.current.opened;
  };
  const enter = (user_id: string) =>
    does(() => result.current.open({ user_id, is_you: false, you_joined: true }, () => {}));
  await enter(userId);
  return { now, enter, rerender };
}

const said = ({ community }: NonNullable<ReturnType<typeof useCommunity>["opened"]>) =>
  community.posts.map(({ text }) => text.split(".")[0]);
const days = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => `Day ${from + index}`);

test("older posts come in order, also after leaving and joining again", async () => {
  const { now } = await open("arjun");
  expect(said(now())).toEqual(days(43, 72));
  async function readBack() {
    for (let page = 0; page < 3; page++) {
      await does(() => now().onLoadOlder(() => {}));
    }
    expect(said(now())).toEqual(days(1, 72));
  }
  await readBack();
  await does(() => now().onLeave());
  expect(said(now())).toEqual([]);
  await does(() => now().onJoin());
  expect(said(now())).toEqual(days(43, 72));
  await readBack();
});

test("a community whose fighter has left says so", async () => {
  const { now, rerender } = await open("arjun");
  await does(() => rerender(false));
  await pass(1000);
  const path = "/api/v1/battlezone/fighters/arjun/community/";
  controls.answerNext({ path, status: 404, body: { detail: "This fighter has left." } });
  await does(() => rerender(true));
  expect(now().errorBelow()).toBe("This fighter has left.");
});

test("who has left on another phone and reacts here is offered to join again", async () => {
  const { now } = await open("arjun");
  await leaveCommunity({ ...session, deviceKey: controls.signIn("asha@kiru.example") }, "arjun");
  const [post] = now().community.posts;
  await does(() => now().onReact(post?.id ?? 0, "fire"));
  await pass(100);
  expect(now().community).toMatchObject({ you_joined: false, posts: [] });
});

test.each([
  ["taken back at once, although a read doesn't know of it yet", 2, 0],
  ["given once, although the user's other phone has given the same", 1, 1],
])("a reaction is %s", async (_, presses, given) => {
  const { now } = await open("arjun");
  const post = now().community.posts.at(-1)?.id ?? 0;
  const others = { ...session, deviceKey: controls.signIn("asha@kiru.example") };
  if (given > 0) await reactToPost(others, "arjun", post, "fire");
  controls.behave({ lagMs: 60_000 });
  for (let press = 0; press < presses; press += 1) await does(() => now().onReact(post, "fire"));
  controls.behave({});
  const { posts } = await loadCommunity(session, "arjun");
  const reactions = posts.at(-1)?.reactions.filter(({ mine }) => mine) ?? [];
  expect(reactions.map(({ kind }) => kind)).toEqual(given > 0 ? ["fire"] : []);
});

test.each([
  ["a follow", "onFollow", { you_follow: false }],
  ["a membership", "onLeave", { you_joined: false }],
] as const)("%s that has ended stays so while reads are behind", async (_, end, left) => {
  const { now } = await open("arjun");
  await pass(LONGEST_LAG_MS);
  controls.behave({ lagMs: 3000 });
  await does(() => now()[end]());
  for (let second = 0; second < 7; second += 1) {
    expect(now().community).toMatchObject(left);
    await pass(1000);
  }
});

test("what others have written shows as soon as the community is in sight again", async () => {
  const { now, rerender } = await open("arjun");
  await does(() => rerender(false));
  await postToCommunity(session, "arjun", { text: "Meanwhile", link_url: "", image_url: "" });
  await pass(1000);
  expect(said(now()).at(-1)).toBe("Day 72");
  await does(() => rerender(true));
  expect(said(now()).at(-1)).toBe("Meanwhile");
});

test("who writes after a long silence can read everything that was said meanwhile", async () => {
  const { now } = await open("arjun");
  const post = { text: "", link_url: "", image_url: "" };
  for (let count = 1; count <= 40; count++) {
    await postToCommunity(session, "arjun", { ...post, text: `Meanwhile ${count}` });
  }
  await does(() => now().onSend({ ...post, text: "Hello" }, () => {}));
  await does(() => now().onLoadOlder(() => {}));
  expect(said(now()).slice(-42)).toEqual([
    "Day 72",
    ...Array.from({ length: 40 }, (_, index) => `Meanwhile ${index + 1}`),
    "Hello",
  ]);
});

test("a late page of one community stays out of the next", async () => {
  const { now, enter } = await open("arjun");
  const [oldest] = now().community.posts;
  const letGo = holdCalls("GET", `/arjun/community/?before_id=${oldest?.id}`);
  act(() => now().onLoadOlder(() => {}));
  await enter("priya");
  const before = said(now());
  letGo();
  await pass();
  expect(before).toHaveLength(7);
  expect(said(now())).toEqual(before);
});

test("what was just posted stands there at the next opening too, whatever a late read says", async () => {
  const { now, enter } = await open("arjun");
  controls.behave({ lagMs: 60_000 });
  await does(() => now().onSend({ text: "Hello", link_url: "", image_url: "" }, () => {}));
  await enter("arjun");
  expect(said(now()).slice(-2)).toEqual(["Day 72", "Hello"]);
});
