import {
  answerAccessibilityConsent,
  askAccessibilityConsent,
  getAccessibilityConsentSnapshot,
  subscribeAccessibilityConsent,
} from "./accessibility-consent";

test("whoever asks while the question is open gets the same answer", async () => {
  const hear = jest.fn(getAccessibilityConsentSnapshot);
  const stop = subscribeAccessibilityConsent(hear);

  const answers = Promise.all([askAccessibilityConsent(), askAccessibilityConsent()]);
  answerAccessibilityConsent(true);
  answerAccessibilityConsent(false);
  stop();

  expect(await answers).toEqual([true, true]);
  expect(hear.mock.results.map(({ value }) => value)).toEqual([true, false]);
});
