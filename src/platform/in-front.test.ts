import { dialogOpened, frontDialog, PHONE_DIALOG } from "./in-front";

test("of two questions that the phone asks in a row, the second keeps the word too", () => {
  jest.useFakeTimers();
  const closeFirst = dialogOpened(PHONE_DIALOG);
  closeFirst();
  jest.advanceTimersByTime(100);
  const closeSecond = dialogOpened(PHONE_DIALOG);
  jest.advanceTimersByTime(1000);
  expect(frontDialog.get()).toBe(PHONE_DIALOG);
  closeSecond();
  jest.advanceTimersByTime(1000);
  expect(frontDialog.get()).toBe(0);
  jest.useRealTimers();
});
