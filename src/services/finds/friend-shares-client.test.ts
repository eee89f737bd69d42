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
  const { session } = startServer();
  const [first, second] = await listFriendShares(session);
  const shared = await listFriendShareFinds(session, first?.id ?? "");
  expect(shared.map(({ title }) => title)).toContain(first?.find_title);

  await keepFriendShare(session, first?.id ?? "");
  await declineFriendShare(session, second?.id ?? "");
  expect(await listFriendShares(session)).toEqual([]);
  expect((await listFinds(session)).items[0]?.title).toBe(first?.find_title);
});

test("a shelf goes to a friend under its name", async () => {
  const { session, controls } = startServer();
  const [find] = await listAllFinds(session);
  const share = { user_id: "kabir", shelf_name: find?.category ?? "" };
  await createFriendShare(session, share);
  expect(controls.requests().at(-1)?.body).toEqual(share);
});
