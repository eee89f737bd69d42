import { startServer } from "../testing";
import { listAllFinds, listFinds } from "./finds-client";
import {
  createFriendShare,
  declineFriendShare,
  keepFriendShare,
  listFriendShareFinds,
  listFriendShares,
} from "./friend-shares-client";

test("a kept share brings its finds, a declined one goes", async () => {
  const { baseUrl, deviceKey } = startServer();
  const [first, second] = await listFriendShares(baseUrl, deviceKey);
  const shared = await listFriendShareFinds(baseUrl, deviceKey, first?.id ?? "");
  expect(shared.map(({ title }) => title)).toContain(first?.find_title);

  await keepFriendShare(baseUrl, deviceKey, first?.id ?? "");
  await declineFriendShare(baseUrl, deviceKey, second?.id ?? "");
  expect(await listFriendShares(baseUrl, deviceKey)).toEqual([]);
  expect((await listFinds(baseUrl, deviceKey)).items[0]?.title).toBe(first?.find_title);
});

test("a shelf goes to a friend under its name", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  const [find] = await listAllFinds(baseUrl, deviceKey);
  const share = { user_id: "kabir", shelf_name: find?.category ?? "" };
  await createFriendShare(baseUrl, deviceKey, share);
  expect(controls.requests().at(-1)?.body).toEqual(share);
});
