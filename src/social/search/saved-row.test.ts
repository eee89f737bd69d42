/*
 * Checks `savedRows` against hits built by the real readers and hit makers, so the fallbacks for
 * missing fields are tested along with the rows themselves.
 */
import { readFind } from "../../services/finds/find";
import { readCollectionItem } from "../../services/rooms/room-records";
import { savedRows } from "./saved-row";
import { findHit, itemHit } from "./search-hit";

const find = (id: string, fields = {}) => findHit(readFind({ id, ...fields }));

test("the first four finds take turns in their looks", () => {
  const hits = [
    find("a", { category: "Tea", title: "Kettle" }),
    itemHit(readCollectionItem({ id: "b", find_id: "f" })),
    ...["c", "d", "e"].map((id) => find(id)),
  ];
  // The expected list has four entries for five hits, so "e" must be cut; "d", at index 3, starts
  // the looks over at "places".
  expect(savedRows(hits)).toMatchObject([
    { title: "Kettle", tag: "#tea", kind: "places", subtitle: "Tea", findId: "a" },
    { title: "Saved", tag: "#item", kind: "audio", subtitle: "Saved locally", findId: "f" },
    { id: "c", kind: "draft" },
    { id: "d", kind: "places" },
  ]);
});

test("without any there are examples, which open nothing", () => {
  expect(savedRows([]).map(({ hit }) => hit)).toEqual([undefined, undefined, undefined]);
});
