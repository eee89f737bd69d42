import { renderHook } from "@testing-library/react-native";
import { moveFind } from "../../services/finds/finds-client";
import { holdCalls, startServer } from "../../services/testing";
import { pass } from "../../ui/testing";
import { showMoved, useShelf } from "./use-shelf";

test("a find that was moved lies on its new shelf at once, where the server has it too", async () => {
  const { session } = startServer();
  const [from, to] = ["The fern book", "Food"].map(
    (shelf) => renderHook(() => useShelf(session, shelf)).result,
  );
  await pass();
  const idsOn = (shelf: typeof from) => shelf?.current.items.map(({ id }) => id) ?? [];
  const [id = ""] = idsOn(from);
  const before = idsOn(to);
  expect(before).not.toContain(id);

  void moveFind(session, id, "Food");
  await pass();
  const letGo = holdCalls("GET", "category=Food");
  showMoved(session, id, "Food");
  await pass();
  const after = idsOn(to);
  expect(after).toHaveLength(before.length + 1);
  expect(idsOn(from)).not.toContain(id);
  letGo();
  await pass();
  expect(idsOn(to)).toEqual(after);
});
