import {
  cloneFind,
  createFind,
  getFind,
  listFinds,
  moveFind,
} from "../../services/finds/finds-client";
import { startServer } from "../../services/testing";
import { createShelf, deleteShelf, renameShelf, setShelfFriendVisibility } from "./shelves-client";

test("a shelf takes its finds along under a new name, and when it goes", async () => {
  const { session, controls } = startServer("leo@kiru.example");
  await createShelf(session, "Tea");
  const { id } = await createFind(session, { text: "Oolong", source_app: "kiru" });
  await moveFind(session, id, "Tea");
  await expect(moveFind(session, id, "Tea")).rejects.toThrow("already on that collection");
  await cloneFind(session, id, "Gifts");

  await renameShelf(session, "Tea", "Tea & cake");
  await setShelfFriendVisibility(session, "Tea & cake", true);
  expect(await getFind(session, id)).toMatchObject({ category: "Tea & cake" });

  await deleteShelf(session, "Tea & cake");
  expect(controls.requests().at(-1)?.query).toEqual({ name: "Tea & cake" });
  const { shelves } = await listFinds(session);
  expect(shelves.map(({ category, count }) => [category, count])).toEqual([["Gifts", 1]]);
});
