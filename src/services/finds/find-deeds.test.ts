import { forgetKept } from "../kept";
import { startServer } from "../testing";
import { keepTyped } from "./find-deeds";
import { listFinds } from "./finds-client";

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
