/*
 * Pins how the last line of a room is chosen from its posts, the latest reply and a fallback, how
 * an unreadable room is shown, and how rooms are ordered for the live chat. The table feeds
 * lastMessage directly, without a server; only the unreadable room goes through startServer.
 */
import { orderForLiveChat } from "../../rooms/chats/live-chat-order";
import { startServer } from "../testing";
import { lastMessage, roomLastMessage } from "./last-message";

/**
 * Minutes count from 1970, so times are small, fixed and easy to compare: minute 5 is 00:05 UTC.
 * Without a minute a message is from minute 0.
 */
const said = (author_name: string, body: string, minute = 0, save?: { title: string }) => ({
  author_name,
  body,
  save,
  created_at: new Date(minute * 60_000).toISOString(),
});
/**
 * A body in JSON gives no words to show, so the line must come from the find's title, another post
 * or the fallback.
 */
const payload = '{"kind":"poll"}';
const newest = said("Asha", "Hello", 5);

// Where the newest post has no words, the line comes from "Bo" at minute 0 but the time stays 5,
// that of the newest post. A reply wins a tie (5 against 5), loses when older (4) and is passed
// over without words, even when newer (6).
test.each([
  ["the newest post", [newest, said("Bo", "Hi", 1)], undefined, "Asha: Hello", 5],
  ["its find", [said("Asha", payload, 5, { title: "Tea" })], undefined, "Asha: Tea", 5],
  [
    "the post before, where it has no words",
    [said("", payload, 5), said("Bo", "Hi")],
    undefined,
    "Bo: Hi",
    5,
  ],
  ["the room's own line, where both have none", [said("", payload, 5)], undefined, "Welcome", 5],
  ["a reply of the same moment", [newest], said("Bo", "Yes", 5), "Bo: Yes", 5],
  ["no older reply", [newest], said("Bo", "Yes", 4), "Asha: Hello", 5],
  ["no reply without words", [newest], said("Bo", payload, 6), "Asha: Hello", 5],
])("a room's last message is %s", (_, posts, reply, line, minute) => {
  const at = new Date(minute * 60_000).toISOString();
  expect(lastMessage(posts, reply, "Welcome")).toEqual({ line, at });
});

// The failure is caught in roomLastMessage, which leaves the trimmed fallback and an empty time.
test("a room that can't be read shows what is known of it", async () => {
  const { session } = startServer();
  expect(await roomLastMessage(session, "nowhere", " Welcome ")).toEqual({
    line: "Welcome",
    at: "",
  });
});

test("rooms with something new come first", () => {
  // Places 1 and 3 have 3 and 1 unseen, so they lead; places 0 and 2 have none and keep their
  // order.
  const rows = [0, 3, 0, 1].map((unseen_count, place) => ({ place, unseen_count }));
  expect(orderForLiveChat(rows).map(({ place }) => place)).toEqual([1, 3, 0, 2]);
});
