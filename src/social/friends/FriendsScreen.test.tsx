import { focusManager } from "@tanstack/react-query";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { briefNews } from "../../platform/brief-news";
import {
  acceptFriendRequest,
  declineFriendRequest,
  listRequests,
  readFriendProfile,
  removeFriend,
  sendFriendRequest,
} from "../../services/friends/friends-client";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import { serverData } from "../../services/server-data/server-data";
import { holdCalls, startServer } from "../../services/testing";
import { button, pass, press, pressBack, pull, tap } from "../../ui/testing";
import { FriendsScreen, type FriendsScreenProps } from "./FriendsScreen";

beforeEach(() => serverData.clear());

async function open(start: Partial<FriendsScreenProps> = {}) {
  const server = startServer();
  const onBack = jest.fn();
  const drawn = (props: Partial<FriendsScreenProps>) => (
    <FriendsScreen {...server.session} {...props} onBack={onBack} />
  );
  const { rerender } = render(drawn(start));
  await pass(600);
  return {
    ...server,
    onBack,
    show: (props: typeof start) => rerender(drawn(props)),
    /** What the server was asked to do, and not only to tell. */
    writes: () => server.controls.requests().filter(({ method }) => method !== "GET"),
  };
}

const type = async (label: string, text: string) => {
  fireEvent.changeText(screen.getByLabelText(label), text);
  await pass(600);
};

test("who looks for somebody finds them, and asks them with a note", async () => {
  const { session, writes } = await open({ startTab: "search" });
  await type("Username or name", " l");
  expect(screen.queryByText("No matches for that search.")).toBeNull();
  await type("Optional note on the request", " Page 28? ");
  await type("Username or name", " leena ");
  await press("Add Leena Thomas");

  expect(screen.getByRole("heading", { name: "Profile" })).toBeOnTheScreen();
  expect(screen.getByText("Requested")).toBeOnTheScreen();
  expect(writes()).toMatchObject([{ body: { user_id: "leena", note: "Page 28?" } }]);

  await press("Back to list");
  expect(screen.getByLabelText("Optional note on the request").props.value).toBe("");
  await press("Requests · 2");
  expect(screen.getByText("Page 28?")).toBeOnTheScreen();
  expect(serverData.getQueryData([session.deviceKey, "friend requests"])).toMatchObject({
    outgoing: [{ user_id: "leena" }, { user_id: "tomas" }],
  });
});

test("a request that was accepted on another phone makes a friend here on the next return", async () => {
  const { signIn } = await open();
  const meher = () => screen.queryByText(/Meher/);
  expect(meher()).toBeNull();
  const otherPhone = signIn("asha@kiru.example");
  const { incoming } = await listRequests(otherPhone);
  const asked = incoming.find(({ user_id }) => user_id === "meher");
  await acceptFriendRequest(otherPhone, asked?.friendship_id ?? "");
  act(() => focusManager.setFocused(false));
  act(() => focusManager.setFocused(true));
  await pass();
  expect(meher()).toBeOnTheScreen();
});

test.each([
  ["accepted", acceptFriendRequest, "Remove Zoya Khan"],
  ["declined", declineFriendRequest, "Add Zoya Khan"],
])("who stays reads in every list that their request was %s", async (_, answer, offered) => {
  const { signIn } = await open({ startTab: "search" });
  const zoya = signIn("zoya@kiru.example");
  await removeFriend(zoya, "asha");
  await type("Username or name", "zoya");
  await press("Add Zoya Khan");
  const isAsked = () => screen.queryByText("Requested") !== null;
  expect(isAsked()).toBe(true);

  const { incoming } = await listRequests(zoya);
  const asked = incoming.find(({ user_id }) => user_id === "asha");
  await answer(zoya, asked?.friendship_id ?? "");
  await pass(8000);
  // On her card, and among those who were found.
  expect([isAsked(), button(offered)]).toEqual([false, expect.anything()]);
  await press("Back to list");
  expect([isAsked(), button(offered)]).toEqual([false, expect.anything()]);

  await press("Friends");
  expect(screen.queryByText("Zoya Khan") !== null).toBe(answer === acceptFriendRequest);
  await removeFriend(zoya, "asha").catch(() => {});
  await sendFriendRequest(zoya, { user_id: "asha", note: "Again?" });
  await pass(8000);
  expect(screen.queryByText("Zoya Khan")).toBeNull();
  expect(button("Requests · 3")).toBeOnTheScreen();
});

test("the note for one person doesn't go to the next, who is asked meanwhile", async () => {
  const { writes } = await open({ startTab: "search" });
  await type("Optional note on the request", "Page 28?");
  await type("Username or name", "na");
  const letGo = holdCalls("POST", "/friends/requests");
  await press("Add Hana Sato");
  await press("Add Priya Nair");
  letGo();
  await pass();
  expect(writes().map(({ body }) => body)).toEqual([
    { user_id: "hana", note: "Page 28?" },
    { user_id: "priya", note: "" },
  ]);
  // Of the two, the last one's card shows.
  expect(screen.getByText("@priya_runs")).toBeOnTheScreen();
});

test("nobody's card opens over the note that is being written for the next", async () => {
  const { writes } = await open({ startTab: "search" });
  await type("Username or name", "leena");
  const letGo = holdCalls("POST", "/friends/requests");
  await press("Add Leena Thomas");
  await type("Optional note on the request", "Bring the m");
  letGo();
  await pass(600);
  expect(writes()).toMatchObject([{ body: { user_id: "leena" }, status: 204 }]);
  expect(screen.getByText("Requested")).toBeOnTheScreen();
  expect(screen.getByLabelText("Optional note on the request").props.value).toBe("Bring the m");
});

test("a note is gone once the user has left, and shows on the card from which it would go", async () => {
  const { writes, session, onBack } = await open({ startTab: "search" });
  const note = () => screen.getByLabelText("Optional note on the request");
  const openAgain = async () => {
    screen.unmount();
    render(<FriendsScreen {...session} startTab="search" onBack={onBack} />);
    await pass(600);
  };
  await type("Optional note on the request", "Page 28?");
  // By a notice or a link, which the user hasn't left it for.
  await openAgain();
  expect(note()).toHaveProp("value", "Page 28?");
  await press("Back");
  await openAgain();
  expect(note()).toHaveProp("value", "");

  await type("Username or name", "na");
  await press(/@hana/);
  expect(screen.queryByLabelText("Optional note on the request")).toBeNull();
  await press("Back to list");
  await type("Optional note on the request", "Still running?");
  await press(/@priya/);
  const label = "Optional note on the request to Priya Nair";
  expect(screen.getByLabelText(label)).toHaveProp("value", "Still running?");
  await type(label, "Still on the run?");
  await press("Back to list");
  expect(note()).toHaveProp("value", "");
  await press("Add Priya Nair");
  expect(writes()).toMatchObject([{ body: { user_id: "priya", note: "Still on the run?" } }]);
  expect(screen.queryByLabelText(/^Optional note on the request/)).toBeNull();
});

test("three quick taps accept one person, and nobody else", async () => {
  const { writes } = await open({ startTab: "requests" });
  const tapFirst = () => {
    const [first] = screen.getAllByRole("button", { name: /^Accept/ });
    tap(first);
  };
  const letGo = holdCalls("GET", "/friends/requests");
  tapFirst();
  tapFirst();
  await pass();
  // Accepted, but the row is still there.
  tapFirst();
  letGo();
  await pass();
  expect(screen.getByText("Accepted")).toBeOnTheScreen();
  expect(writes()).toHaveLength(1);

  // Nobody has moved.
  await press("Accept Yuki Tanaka");
  expect(screen.getAllByText("Accepted")).toHaveLength(2);
  expect(screen.queryByText("No incoming requests")).toBeNull();
  expect(writes()).toHaveLength(2);
  await press("Friends");
  expect(screen.getByText("Meher Irani")).toBeOnTheScreen();
});

test("who is accepted while another is, too, stays in their place like them", async () => {
  await open({ startTab: "requests" });
  const letGo = [holdCalls("POST", "/meher-asha/accept"), holdCalls("POST", "/yuki-asha/accept")];
  await press("Accept Meher Irani");
  await press("Accept Yuki Tanaka");
  for (const go of letGo) {
    go();
    await pass(100);
  }
  expect(screen.getAllByText("Accepted")).toHaveLength(2);
});

test("what was done about somebody shows, also when its answer was lost", async () => {
  const { controls, writes } = await open({ startTab: "requests" });
  const lose = (method: string, path: string) =>
    controls.answerNext({ method, path: `/api/v1/friends${path}`, status: 502, acts: true });
  lose("POST", "/requests/meher-asha/accept");
  await press("Accept Meher Irani");
  expect(screen.getByText("Accepted")).toBeOnTheScreen();
  lose("POST", "/requests/yuki-asha/decline");
  await press("Decline Yuki Tanaka");
  expect(screen.getByText("Declined")).toBeOnTheScreen();

  await press("Friends");
  lose("DELETE", "/meher");
  await press("Remove Meher Irani");
  expect(screen.getByText("Removed")).toBeOnTheScreen();

  await press("Search");
  await type("Username or name", "leena");
  await type("Optional note on the request", "Page 28?");
  lose("POST", "/requests");
  await press("Add Leena Thomas");
  expect(screen.getByText("Requested")).toBeOnTheScreen();
  await press("Back to list");
  expect(screen.getByLabelText("Optional note on the request")).toHaveProp("value", "");
  expect(writes()).toHaveLength(4);
  expect(screen.queryByRole("alert")).toBeNull();
});

test("what was done isn't told as failed when the lists can't be read after it", async () => {
  const { controls } = await open({ startTab: "requests" });
  const letGo = holdCalls("POST", "/accept");
  await press(/^Accept Meher/);
  for (const path of ["/api/v1/friends", "/api/v1/friends/requests"]) {
    controls.answerNext({ path, method: "GET", status: 503, text: "" });
  }
  letGo();
  await pass(500);
  expect(screen.queryByText("Could not accept.")).toBeNull();
});

test("a request that was declined elsewhere goes from the list", async () => {
  const { signIn } = await open({ startTab: "requests" });
  await declineFriendRequest(signIn("asha@kiru.example"), "meher-asha");
  await press("Accept Meher Irani");
  expect(screen.getByText("This request is no longer open.")).toBeOnTheScreen();
  expect(screen.queryByText("Meher Irani")).toBeNull();
});

test("a request that came after another phone had ended the friendship isn't removed with it", async () => {
  const { signIn } = await open();
  const otherPhone = signIn("asha@kiru.example");
  await removeFriend(otherPhone, "zoya");
  await sendFriendRequest(signIn("zoya@kiru.example"), { user_id: "asha", note: "Again?" });
  await press("Remove Zoya Khan");
  await pass(LONGEST_LAG_MS);
  expect(screen.queryByRole("button", { name: "Remove Zoya Khan" })).toBeNull();
  expect((await readFriendProfile(otherPhone, "zoya")).relation).toBe("incoming");
});

test("a card closes with what was done from it, and the list behind it rests", async () => {
  const { onBack } = await open({ startUserId: "diya" });
  await press("Remove Diya Menon");
  expect(screen.getByRole("heading", { name: "Friends" })).toBeOnTheScreen();
  tap(button("Remove Kabir Sethi"));
  await pass(500);
  expect(screen.getByText("Kabir Sethi")).toBeOnTheScreen();
  expect(screen.queryByText("Diya Menon")).toBeNull();

  await press(/@kabir/);
  expect(screen.getByText(/tent in the car/)).toBeOnTheScreen();
  await pressBack();
  expect(onBack).not.toHaveBeenCalled();
  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("a card that is open shows what the other has done meanwhile", async () => {
  const { signIn } = await open({ startUserId: "zoya" });
  expect(button("Remove Zoya Khan")).toBeOnTheScreen();
  await removeFriend(signIn("zoya@kiru.example"), "asha");
  act(() => focusManager.setFocused(false));
  act(() => focusManager.setFocused(true));
  await pass(600);
  expect(button("Add Zoya Khan")).toBeOnTheScreen();
});

test("a card that is open goes on asking about its person, and about nobody else", async () => {
  const { signIn, controls } = await open({ startUserId: "zoya" });
  await removeFriend(signIn("zoya@kiru.example"), "asha");
  const before = controls.requests().length;
  await pass(8000);
  expect(button("Add Zoya Khan")).toBeOnTheScreen();
  const asked = controls.requests().slice(before);
  expect(asked.map(({ path }) => path)).toEqual(["/api/v1/friends/users/zoya"]);

  await press("Back to list");
  expect(screen.queryByText("Zoya Khan")).toBeNull();
});

test("a card that a link leads to opens once there is a network", async () => {
  const { controls, show } = await open();
  const path = "/api/v1/friends/users/zoya";
  controls.answerNext({ path, status: 503, text: "", times: 2 });
  show({ startUserId: "zoya" });
  await pass(600);
  expect(screen.getByRole("alert")).toHaveTextContent("Could not open profile.");
  await pass(10_000);
  expect(button("Remove Zoya Khan")).toBeOnTheScreen();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a profile that couldn't be opened is asked for at the next press", async () => {
  const { controls } = await open();
  controls.answerNext({ path: "/api/v1/friends/users/kabir", status: 503, text: "" });
  await press(/@kabir/);
  expect(screen.getByRole("alert")).toHaveTextContent("Could not open profile.");
  await press(/@kabir/);
  expect(screen.getByRole("heading", { name: "Profile" })).toBeOnTheScreen();
});

test("a profile that comes late opens over nothing else", async () => {
  await open();
  const letGo = holdCalls("GET", "/users/kabir");
  await press(/@kabir/);
  await press(/@diya/);
  await press("Back to list");
  letGo();
  await pass();
  expect(screen.getByRole("heading", { name: "Friends" })).toBeOnTheScreen();

  const letGoAgain = holdCalls("GET", "/users/kabir");
  await press(/@kabir/);
  await press("Remove Kabir Sethi");
  letGoAgain();
  await pass();
  expect(screen.getByRole("heading", { name: "Friends" })).toBeOnTheScreen();

  await press("Search");
  await type("Username or name", "kabir");
  const letGoOnceMore = holdCalls("GET", "/users/kabir");
  await press(/@kabir/);
  await type("Username or name", "leena");
  letGoOnceMore();
  await pass();
  expect(screen.getByLabelText("Username or name")).toHaveDisplayValue("leena");

  const letGoOfRequest = holdCalls("POST", "/friends/requests");
  await press("Add Leena Thomas");
  await press("Friends");
  letGoOfRequest();
  await pass();
  expect(screen.getByRole("heading", { name: "Friends" })).toBeOnTheScreen();
});

test("a search that fails doesn't say that nobody is there", async () => {
  const { controls } = await open({ startTab: "search" });
  controls.answerNext({ path: "/api/v1/friends/search", status: 502, text: "<html>Bad gateway" });
  await type("Username or name", "leena");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not search");
  expect(screen.queryByText("No matches for that search.")).toBeNull();
  await press("Retry");
  await pass(300);
  expect(screen.getByText("Leena Thomas")).toBeOnTheScreen();
  await type("Username or name", "nobody at all");
  expect(screen.getByText("No matches for that search.")).toBeOnTheScreen();
});

test("a screen reader hears what a search finds, and no more of it in another list", async () => {
  const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  await open({ startTab: "search" });
  spoken.mockClear();
  await type("Username or name", "leena");
  expect(spoken.mock.calls).toEqual([["1 found"]]);
  await press("Friends");
  spoken.mockClear();
  await pull();
  await pass(600);
  expect(spoken).not.toHaveBeenCalled();
});

test("a screen that is open already goes where a link leads", async () => {
  const { show } = await open({ startUserId: "diya" });
  show({ startTab: "requests" });
  await pass();
  expect(button("Requests · 2")).toBeSelected();
  show({ startUserId: "nobody" });
  await pass();
  expect(screen.getByRole("alert")).toHaveTextContent("This person is no longer here.");
});

test("a note that came back after a failure waits for whom it was written for", async () => {
  const { controls, writes, session, onBack } = await open({ startTab: "search" });
  await type("Optional note on the request", "I still have your ring");
  await type("Username or name", "na");
  const refusal = { status: 503, delayMs: 900 };
  controls.answerNext({ path: "/api/v1/friends/requests", method: "POST", ...refusal });
  await press("Add Hana Sato");
  await press(/@priya/);
  await pass(900);
  // Nothing of it is told or shown on another's card.
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.queryByLabelText(/^Optional note/)).toBeNull();
  await press("Add Priya Nair");
  expect(writes().at(-1)).toMatchObject({ body: { user_id: "priya", note: "" } });

  await press("Back to list");
  await press("Back");
  screen.unmount();
  render(<FriendsScreen {...session} startTab="search" onBack={onBack} />);
  await pass(600);
  expect(screen.getByLabelText("Optional note on the request")).toHaveProp("value", "");
  await type("Username or name", "hana");
  const hers = screen.getByLabelText("Optional note on the request to Hana Sato");
  expect(hers).toHaveProp("value", "I still have your ring");
  await press("Add Hana Sato");
  expect(writes().at(-1)).toMatchObject({
    body: { user_id: "hana", note: "I still have your ring" },
  });
});

test("a card that is opened again tells what has become of its request, whatever was done meanwhile", async () => {
  const { controls } = await open({ startTab: "search" });
  const fail = (delayMs: number) =>
    controls.answerNext({
      path: "/api/v1/friends/requests",
      method: "POST",
      status: 503,
      delayMs,
    });
  const failure = () => screen.getByText("Could not send request.");
  await type("Username or name", "na");
  fail(3000);
  await press("Add Hana Sato");
  await press(/@priya/);
  fail(0);
  await press("Add Priya Nair");
  await pass(3000);
  expect(failure()).toBeOnTheScreen();
  await press("Back to list");
  await press(/@hana/);
  expect(failure()).toBeOnTheScreen();

  const letGo = holdCalls("POST", "/friends/requests");
  await press("Add Hana Sato");
  await press("Back to list");
  await press(/@hana/);
  letGo();
  await pass();
  expect(screen.getByText("Requested")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Add Hana Sato" })).toBeNull();
});

test("what failed about one person isn't told below the next", async () => {
  const { controls } = await open({ startTab: "search" });
  const refuse = (delayMs: number) =>
    controls.answerNext({
      path: "/api/v1/friends/requests",
      method: "POST",
      status: 409,
      body: { detail: "You asked already." },
      delayMs,
    });
  await type("Username or name", "leena");
  refuse(0);
  await press("Add Leena Thomas");
  expect(screen.getByRole("alert")).toHaveTextContent("You asked already.");
  await type("Username or name", "hana");
  expect(screen.queryByRole("alert")).toBeNull();

  refuse(3000);
  await press("Add Hana Sato");
  await press("Friends");
  await pass(3000);
  expect(screen.queryByRole("alert")).toBeNull();
  expect(briefNews.get()?.words).toBe("You asked already.");
});

test("a read that nobody has asked for fails unseen below a list that is there", async () => {
  const { controls } = await open();
  controls.behave({ refuses: [{ path: "/api/v1/friends*", method: "GET", status: 503 }] });
  await pass(10_000);
  expect(screen.queryByRole("alert")).toBeNull();
  await pull();
  expect(screen.getByRole("alert")).toHaveTextContent("Not today.");
  await press("Search");
  await type("Username or name", "leena");
  expect(screen.getByRole("alert")).toHaveTextContent("Not today.");
});

test("who sees no requests hears that newer ones can't be had, and nobody else does", async () => {
  const { controls } = await open({ startTab: "requests" });
  const path = "/api/v1/friends/requests";
  controls.answerNext({ path, method: "GET", body: { incoming: [], outgoing: [] } });
  await pass(8000);
  expect(screen.getByText("No incoming requests")).toBeOnTheScreen();
  controls.behave({ refuses: [{ path, method: "GET", status: 503 }] });
  await pass(8000);
  expect(screen.queryByText("No incoming requests")).toBeNull();
  expect(screen.getByRole("alert")).toHaveTextContent("Not today.");
  await press("Friends");
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a search that found nobody doesn't say so any more once it can't be read", async () => {
  const { controls } = await open({ startTab: "search" });
  await type("Username or name", "nobody at all");
  expect(screen.getByText("No matches for that search.")).toBeOnTheScreen();
  controls.behave({ refuses: [{ path: "/api/v1/friends/*", method: "GET", status: 503 }] });
  await pass(8000);
  expect(screen.getByRole("alert")).toHaveTextContent("Not today.");
  expect(screen.queryByText("No matches for that search.")).toBeNull();
});

test("a card that is opened while its request is accepted stays open", async () => {
  await open({ startTab: "requests" });
  const letGo = holdCalls("POST", "/accept");
  await press("Accept Meher Irani");
  await press(/@meher/);
  letGo();
  await pass();
  expect(screen.getByRole("heading", { name: "Profile" })).toBeOnTheScreen();
  expect(button("Remove Meher Irani")).toBeOnTheScreen();
});

test("a server that is down takes no friends away, and a request that failed keeps its note", async () => {
  const { controls, writes } = await open({ startTab: "search" });
  await type("Optional note on the request", "Page 28?");
  await type("Username or name", "leena");
  controls.answerNext({ path: "/api/v1/friends/requests", method: "POST", status: 503, text: "" });
  await press("Add Leena Thomas");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not send request.");
  const note = screen.getByLabelText("Optional note on the request to Leena Thomas");
  expect(note).toHaveProp("value", "Page 28?");
  expect(writes()).toHaveLength(1);
  // It would load the lists, and look as if the request had gone.
  expect(screen.queryByRole("button", { name: "Retry" })).toBeNull();

  await press("Friends");
  controls.answerNext({ path: "/api/v1/friends", text: "null" });
  await pull();
  expect(screen.getByRole("alert")).toHaveTextContent("Could not open Friends.");
  expect(screen.getByText("Diya Menon")).toBeOnTheScreen();
});

test("what was settled or asked for isn't offered again where the server's reads are behind", async () => {
  const { controls } = await open({ startTab: "requests" });
  controls.behave({ lagMs: 8000 });
  await press("Accept Meher Irani");
  for (let second = 0; second < 16; second += 1) {
    await pass(1000);
    expect(screen.queryByRole("button", { name: "Accept Meher Irani" })).toBeNull();
  }
  await press("Search");
  await type("Username or name", "leena");
  await press("Add Leena Thomas");
  for (let second = 0; second < 16; second += 1) {
    expect(screen.queryByRole("button", { name: "Add Leena Thomas" })).toBeNull();
    await pass(1000);
  }
});
