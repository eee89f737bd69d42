import { startServer } from "../testing";
import { cloneFind, createFind, getFind, listFinds, moveFind } from "./finds-client";
import { createShelf, deleteShelf, renameShelf, setShelfFriendVisibility } from "./shelves-client";

test("a shelf takes its finds along under a new name, and when it goes", async () => {
  const { baseUrl, deviceKey, controls } = startServer("leo@kiru.example");
  await createShelf(baseUrl, deviceKey, "Tea");
  const { id } = await createFind(baseUrl, deviceKey, { text: "Oolong", source_app: "kiru" });
  await moveFind(baseUrl, deviceKey, id, "Tea");
  await expect(moveFind(baseUrl, deviceKey, id, "Tea")).rejects.toThrow(
    "already on that collection",
  );
  await cloneFind(baseUrl, deviceKey, id, "Gifts");

  await renameShelf(baseUrl, deviceKey, "Tea", "Tea & cake");
  await setShelfFriendVisibility(baseUrl, deviceKey, "Tea & cake", true);
  expect(await getFind(baseUrl, deviceKey, id)).toMatchObject({ category: "Tea & cake" });

  await deleteShelf(baseUrl, deviceKey, "Tea & cake");
  expect(controls.requests().at(-1)?.query).toEqual({ name: "Tea & cake" });
  const { shelves } = await listFinds(baseUrl, deviceKey);
  expect(shelves.map(({ category, count }) => [category, count])).toEqual([["Gifts", 1]]);
});
