import { answerOrAgain, answerOrLook } from "./answer-or-look";
import { ApiError } from "./http/api-error";

const fails = (status: number) => () => Promise.reject(new ApiError(status, `No (${status})`));

test.each([
  ["an answer counts", async () => "answer", async () => "seen", "answer"],
  ["a lost answer is looked up", fails(504), async () => "seen", "seen"],
  ["nothing has come of it", fails(504), async () => null, "No (504)"],
  ["nobody can tell", fails(0), fails(503), "No (0)"],
  ["what is done already is refused", fails(409), async () => "seen", "seen"],
  ["a refusal stands", fails(409), async () => null, "No (409)"],
])("%s", async (_, ask, look, outcome) => {
  const said = answerOrLook<string, string>(ask, look).catch(({ message }: Error) => message);
  expect(await said).toBe(outcome);
});

test("what can be asked for again is, once, unless it was refused", async () => {
  const ask = jest.fn().mockResolvedValue("liked");
  ask.mockImplementationOnce(fails(0));
  expect(await answerOrAgain(ask)).toBe("liked");
  ask.mockImplementation(fails(403));
  await expect(answerOrAgain(ask)).rejects.toThrow("No (403)");
  expect(ask).toHaveBeenCalledTimes(3);
});
