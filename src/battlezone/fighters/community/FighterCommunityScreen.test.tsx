import { fireEvent, render, screen } from "@testing-library/react-native";
import { useEffect, useEffectEvent } from "react";
import { forgetDrafts } from "../../../services/drafts";
import { holdCalls, startServer } from "../../../services/testing";
import { button, pass, press, pressBack, pressOn, tap } from "../../../ui/testing";
import { LongThread } from "../../../ui/thread/LongThread";
import { loadCommunity, reactToPost } from "../../core/clients/fighters-client";
import { useZoneSaves } from "../../core/use-zone-saves";
import { CommunityThread } from "./CommunityThread";
import { FighterCommunityScreen } from "./FighterCommunityScreen";
import { useCommunity } from "./use-community";

const { session, signIn, controls } = startServer();
const onBack = jest.fn();
beforeEach(() => {
  controls.reset();
  Object.assign(session, signIn("asha@kiru.example"));
  forgetDrafts();
});

const COMMUNITY = "/api/v1/battlezone/fighters/asha/community/";

function OwnCommunity() {
  const { opened, open } = useCommunity(session, useZoneSaves(), true);
  const enter = useEffectEvent(() =>
    open({ user_id: "asha", is_you: true, you_joined: false }, () => {}),
  );
  useEffect(() => enter(), []);
  return opened && <FighterCommunityScreen {...opened} isFighter onBack={onBack} />;
}

async function show() {
  render(<OwnCommunity />);
  await pass();
}

const field = (name: string) => screen.getByLabelText(name);
const type = (name: string, text: string) => fireEvent.changeText(field(name), text);
const posts = () =>
  controls.requests().filter(({ method, path }) => method === "POST" && path === COMMUNITY);

test("what couldn't be sent is back in its fields, and what is typed during a send stays", async () => {
  await show();
  expect(button("Send message")).toBeDisabled();
  type("Message", " Look ");
  await press("Add an image");
  type("Image address", "ftp://a.example/b.png");
  await press("Send message");
  screen.getByText("Image needs http or https.");
  expect(posts()).toEqual([]);

  type("Image address", "HTTPS://a.example/b.png so good");
  await press("Add a link");
  type("Link", "https://a.example/hidden");
  await press("Add a link");
  controls.answerNext({ path: COMMUNITY, method: "POST", text: "<html>Sign in</html>" });
  await press("Send message");
  screen.getByText("Could not send");
  expect(field("Message").props.value).toBe("Look\nso good");

  const letGo = holdCalls("POST", COMMUNITY);
  await press("Send message");
  expect(button("Send message")).toBeBusy();
  expect(field("Message").props.value).toBe("");
  expect(screen.queryByLabelText("Image address")).toBeNull();
  screen.getByLabelText("Sending. Look\nso good");
  type("Message", "And here");
  letGo();
  await pass();
  expect(posts().at(-1)?.body).toEqual({
    text: "Look\nso good",
    link_url: "",
    image_url: "HTTPS://a.example/b.png",
  });
  expect(field("Message").props.value).toBe("And here");
  expect(button("Add an image")).not.toBeSelected();
  await press("Add a link");
  expect(field("Link")).toHaveDisplayValue("https://a.example/hidden");
});

test("of a text that goes on behind a post whose answer was lost, only the rest is posted", async () => {
  await show();
  controls.answerNext({ path: COMMUNITY, method: "POST", acts: true, status: 503 });
  controls.answerNext({ path: COMMUNITY, method: "GET", status: 503 });
  type("Message", "Look");
  await press("Send message");
  expect(field("Message").props.value).toBe("Look");

  type("Message", "Look\nAnd here");
  await press("Send message");
  expect(posts().map(({ body }) => body)).toMatchObject([{ text: "Look" }, { text: "And here" }]);
  expect(field("Message").props.value).toBe("");
});

test("a reaction is given and taken back, and back closes the members first", async () => {
  await show();
  const react = () => pressOn(screen.getAllByRole("button", { name: "React" })[0]);
  await react();
  await press("Fire");
  expect(button("Fire, 1")).toBeSelected();
  await react();
  await press("Remove Fire");
  expect(screen.queryByRole("button", { name: /^Fire/ })).toBeNull();

  await press("Community details");
  screen.getByText("Sofia Lindqvist");
  expect(screen.queryByRole("button", { name: "Leave community" })).toBeNull();
  await pressBack();
  expect(onBack).not.toHaveBeenCalled();
  button("Community details");
});

test("a reaction that the user's other phone has given since stays given", async () => {
  await show();
  const { posts: told } = await loadCommunity(session, "asha");
  const [first] = told;
  if (!first) throw new Error("There is no post");
  await reactToPost(signIn("asha@kiru.example"), "asha", first.id, "fire");
  await pressOn(screen.getAllByRole("button", { name: "React" })[0]);
  await press("Fire");
  expect(button("Fire, 1")).toBeSelected();
  await press("Fire, 1");
  expect(screen.queryByRole("button", { name: /^Fire/ })).toBeNull();
});

test("reactions that are given in a row all count, however slow the line", async () => {
  await show();
  const letGo = holdCalls("POST", "/react/");
  for (const kind of ["Fire", "Clap"]) {
    await pressOn(screen.getAllByRole("button", { name: "React" })[0]);
    await press(kind);
  }
  letGo();
  await pass();
  expect(button("Fire, 1")).toBeSelected();
  expect(button("Clap, 1")).toBeSelected();
});

test("a choice of reactions that closes leads back to no recording that was played before", async () => {
  const community = await loadCommunity(session, "priya");
  render(
    <CommunityThread
      community={community}
      isKnown
      sending={null}
      onLoadOlder={() => {}}
      onReact={() => {}}
    />,
  );
  const inSight = () => screen.UNSAFE_getByType(LongThread).props.openId ?? null;
  const [first] = screen.getAllByRole("button", { name: "React" });
  tap(screen.getAllByRole("button", { name: "Play recording" })[0]);
  expect(inSight()).toBe(community.posts.find(({ recording_url }) => recording_url)?.id);
  tap(first, 100);
  expect(inSight()).toBe(community.posts[0].id);
  await press("Fire");
  expect(inSight()).toBeNull();
});

test("a post that is changed after a lost answer goes out as it reads then", async () => {
  await show();
  const lost = { status: 504, text: "", path: COMMUNITY };
  type("Message", "Sixty rounds");
  controls.answerNext({ ...lost, method: "POST", acts: true });
  controls.answerNext({ ...lost, method: "GET" });
  await press("Send message");
  screen.getByText("Could not send");
  type("Message", "Six rounds");
  await press("Send message");
  screen.getByText("Six rounds");
  expect(field("Message").props.value).toBe("");
});

test("a picture isn't taken for another one that has arrived", async () => {
  await show();
  const lost = { status: 504, text: "", path: COMMUNITY };
  await press("Add an image");
  type("Image address", "https://a.example/a.png");
  controls.answerNext({ ...lost, method: "POST", acts: true });
  controls.answerNext({ ...lost, method: "GET" });
  await press("Send message");
  type("Image address", "https://a.example/b.png");
  controls.answerNext({ ...lost, method: "POST" });
  await press("Send message");
  screen.getByText("Could not send");
  await press("Send message");
  expect(screen.queryByText("Could not send")).toBeNull();
  const { posts: told } = await loadCommunity(session, "asha");
  expect(told.slice(-2).map(({ image_url }) => image_url.slice(-5))).toEqual(["a.png", "b.png"]);
});

test("a post and a reaction whose answers were lost are made once", async () => {
  await show();
  const lost = { method: "POST", status: 504, text: "" };
  type("Message", "Six rounds today");
  controls.answerNext({ ...lost, path: COMMUNITY, acts: true });
  controls.answerNext({ ...lost, path: COMMUNITY, method: "GET" });
  await press("Send message");
  screen.getByText("Could not send");
  await press("Send message");
  expect(screen.getAllByText("Six rounds today")).toHaveLength(1);
  expect(field("Message").props.value).toBe("");
  expect(posts()).toHaveLength(1);

  const { posts: told } = await loadCommunity(session, "asha");
  const path = `${COMMUNITY}${told.at(-1)?.id}/react/`;
  controls.answerNext({ ...lost, path, acts: true });
  await pass(500);
  await pressOn(screen.getAllByRole("button", { name: "React" }).slice(-1)[0]);
  await press("Fire");
  expect(button("Fire, 1")).toBeSelected();
});
