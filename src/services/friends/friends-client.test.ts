import type { Session } from "../http/session";
import { startServer } from "../testing";
import * as friends from "./friends-client";

const HTML = "<html>Bad gateway</html>";

test.each([
  ["the server's own words", 403, '{"detail":"Not yours"}', "Not yours"],
  ["nothing, where a proxy answers", 502, HTML, ""],
  ["nothing, where the server has no JSON", 500, "Out of workers", ""],
  ["nothing, where the server has no words", 500, '{"detail":7}', ""],
])("a failure says %s", async (_, status, body, words) => {
  const { session } = startServer();
  jest.mocked(fetch).mockResolvedValueOnce(new Response(body, { status, statusText: "Oops" }));
  await expect(friends.listFriends(session)).rejects.toMatchObject({ status, words });
});

test.each<[string, (session: Session) => Promise<unknown>]>([
  ["GET /search?q=zo%C3%AB+k", (who) => friends.searchFriends(who, " zoë k ")],
  ["GET /settings", friends.readFriendSettings],
  ["GET /users/a%2Fb%3Fc", (who) => friends.readFriendProfile(who, "a/b?c")],
  ["DELETE /a%2Fb", (who) => friends.removeFriend(who, "a/b")],
  ["POST /requests/a%2Fb/accept", (who) => friends.acceptFriendRequest(who, "a/b")],
  ["POST /requests/a%2Fb/decline", (who) => friends.declineFriendRequest(who, "a/b")],
  [
    'POST /requests {"user_id":"u","note":""}',
    (who) => friends.sendFriendRequest(who, { user_id: "u", note: "" }),
  ],
  ['POST /notices/read {"id":"n"}', (who) => friends.readFriendNotices(who, "n")],
  ["POST /notices/read {}", (who) => friends.readFriendNotices(who, "")],
])("%s is what the server hears", async (heard, call) => {
  const { session } = startServer();
  const answer = JSON.stringify({ user_id: "u", items: [] });
  jest.mocked(fetch).mockResolvedValueOnce(new Response(answer));
  await call(session);
  const [url, { method, body = "" } = {}] = jest.mocked(fetch).mock.lastCall ?? [];
  const path = String(url).replace(`${session.apiBaseUrl}/api/v1/friends`, "");
  expect(`${method} ${path} ${body}`.trim()).toBe(heard);
});
