import { fetchPulse, fetchPurse } from "../account/balance-client";
import { startServer } from "../testing";
import { fetchBrandTools, postSuggest } from "./suggest-client";

test("a draft goes out with everything that the server expects", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  const asked = { draft: "i am late", mode: "rewrite", thread_id: "", locale: "en-IN" };
  const answer = await postSuggest(baseUrl, deviceKey, asked);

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
  const { baseUrl, deviceKey } = startServer("zoya@kiru.example");
  await expect(postSuggest(baseUrl, deviceKey, { mode: "rewrite" })).rejects.toMatchObject({
    status: 402,
    message: "You are out of credits. Top up to keep writing.",
  });
});

test("tools and balances are read", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  expect((await fetchBrandTools(baseUrl, deviceKey))[0]).toHaveProperty("slug");
  controls.answerNext({ path: "/api/v1/tools", body: null });
  expect(await fetchBrandTools(baseUrl, deviceKey)).toEqual([]);

  expect(await fetchPulse(baseUrl, deviceKey)).toEqual({ balance: 50 });
  expect(await fetchPurse(baseUrl, deviceKey)).toEqual({
    balance: 20,
    refilled_on: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
  });
});
