import { briefNews } from "../platform/brief-news";
import { endSession } from "./http/ended-sessions";
import { tellDone } from "./tell-done";

test("the next user of the phone doesn't read what the last one has done", () => {
  jest.useFakeTimers();
  const session = { apiBaseUrl: "https://a.example", deviceKey: "asha" };
  const told = () => briefNews.get()?.words;
  tellDone(session, "Shared with Zoya");
  expect(told()).toBe("Shared with Zoya");
  endSession(session);
  expect(told()).toBeUndefined();
  tellDone(session, "Shared with Leo");
  expect(told()).toBeUndefined();
  jest.useRealTimers();
});
