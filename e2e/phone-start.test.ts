import { startPhone } from "./phone";

test("the phone's build starts, draws the introduction and leads to the login", async () => {
  jest.useFakeTimers();
  const pass = () => jest.advanceTimersByTimeAsync(1000);
  const { complaints, texts, press } = startPhone();
  await pass();
  expect(complaints).toEqual([]);
  expect(texts()).toContain("1 of 5");

  press("Next");
  await pass();
  expect(texts()).toContain("2 of 5");

  press("Skip");
  await pass();
  expect(texts()).toContain("Continue with Google");
  expect(complaints).toEqual([]);
});
