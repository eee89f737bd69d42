import { fetchPulse, fetchPurse } from "../account/balance-client";
import { startServer } from "../testing";
import { fetchBrandTools, postSuggest } from "./suggest-client";

test("a draft goes out with everything that the server expects", async () => {
  const { session, controls } = startServer();
  const asked = { draft: "i am late", mode: "rewrite", thread_id: "", locale: "en-IN" };
  const answer = await postSuggest(session, asked);

  expect(answer).toMatchObject({ mode: "rewrite", suggestions: [{ kind: "rewrite" }, {}, {}] });
  expect(controls.requests().at(-1)?.body).toEqual({
    draft: "i am late",
    mode: "rewrite",
    tone: "",
    tool_id: "",
    app_package: "",
    contact_name: null,
    messages: [],
    locale: "en-IN",
  });
});

test("writing without credits fails with the status that leads to the store", async () => {
  const { session } = startServer("zoya@kiru.example");
  await expect(postSuggest(session, { mode: "rewrite" })).rejects.toMatchObject({
    status: 402,
    message: "You are out of credits. Top up to keep writing.",
  });
});

test("tools and balances are read", async () => {
  const { session } = startServer();
  expect((await fetchBrandTools(session))[0]).toHaveProperty("slug");
  expect(await fetchPulse(session)).toEqual({ balance: 50 });
  expect(await fetchPurse(session)).toEqual({
    balance: 20,
    refilled_on: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
  });
});
