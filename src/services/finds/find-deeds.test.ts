import { forgetKept } from "../kept";
import { startServer } from "../testing";
import { deleteOnce, keepTyped } from "./find-deeds";
import { findEdits, findTexts } from "./find-texts";
import { createFind, getFind, listFinds } from "./finds-client";
import { readFindNow } from "./show-find";

const FINDS = "/api/v1/finds";
const LINK = "https://tea.example/oolong";

afterEach(forgetKept);

test("a link whose answer was lost with the whole line is kept once, with its note", async () => {
  const { session, controls } = startServer("asha@kiru.example");
  const keep = () => keepTyped(session, "link", `${LINK} for Amma`);
  controls.answerNext({ path: FINDS, method: "POST", status: 503, acts: true });
  controls.answerNext({ path: FINDS, method: "GET", status: 503, times: 3 });
  await expect(keep()).rejects.toThrow();
  // The line is still down.
  await expect(keep()).rejects.toThrow();
  await keep();
  const kept = (await listFinds(session)).items.filter(({ url }) => url === LINK);
  expect(kept).toMatchObject([{ note: "for Amma" }]);
});

test("a save that was just noted here is deleted where the server's reads are behind", async () => {
  const { session, controls } = startServer();
  const { id } = await createFind(session, { text: "Ask Diya" });
  controls.advanceTime(10_000);
  controls.behave({ lagMs: 2000 });
  const { type, save } = findEdits(session, id);
  type("note", "", "On Friday");
  await save(findTexts(session, id));
  await readFindNow(session, id);
  controls.advanceTime(2000);
  await deleteOnce(session, id);
  controls.behave({});
  await expect(getFind(session, id)).rejects.toMatchObject({ status: 404 });
});
