import { startServer } from "../services/testing";
import { listFriends } from "./friends-client";

const HTML = "<html>Bad gateway</html>";

test.each([
  ["the server's own words", 403, '{"detail":"Not yours"}', "Not yours"],
  ["the status, where a proxy answers", 502, HTML, "Bad Gateway"],
  ["something, whatever the answer", 500, '{"detail":7}', "Request failed"],
])("a failure says %s", async (_, status, body, message) => {
  const { session } = startServer();
  const statusText = status === 502 ? "Bad Gateway" : "";
  jest.mocked(fetch).mockResolvedValueOnce(new Response(body, { status, statusText }));
  await expect(listFriends(session)).rejects.toThrow(message);
});
