import {
  isCuratorixStale,
  isHomeStale,
  isLiveChatStale,
  isNoticesStale,
  markHomeStale,
  markLibraryChanged,
  markRoomsChanged,
  peekHome,
  putCuratorix,
  putHome,
  putLiveChat,
  putNotices,
} from "./list-caches";

test("a copy shows to the account that loaded it, and to no other", () => {
  putHome("", "nobody's");
  expect([peekHome(""), isHomeStale("")]).toEqual([null, true]);

  putHome("asha", { voice: "Warm" });
  putHome("", "nobody's");
  expect([peekHome("asha"), isHomeStale("asha")]).toEqual([{ voice: "Warm" }, false]);
  expect([peekHome("leo"), isHomeStale("leo")]).toEqual([null, true]);
  expect([peekHome(""), isHomeStale("")]).toEqual([null, true]);
});

test("a stale copy can be read until a new one comes", () => {
  putHome("asha", 1);
  markHomeStale("leo");
  expect(isHomeStale("asha")).toBe(false);
  markHomeStale("asha");
  expect([peekHome("asha"), isHomeStale("asha")]).toEqual([1, true]);

  putHome("asha", 2);
  expect([peekHome("asha"), isHomeStale("asha")]).toEqual([2, false]);
  markHomeStale();
  expect(isHomeStale("asha")).toBe(true);
});

test.each([
  ["library", markLibraryChanged, { curatorix: true, home: true, liveChat: false, notices: false }],
  ["rooms", markRoomsChanged, { curatorix: true, home: true, liveChat: true, notices: true }],
])("a change of the %s makes the lists that show it stale", (_, markChanged, stale) => {
  for (const put of [putCuratorix, putHome, putLiveChat, putNotices]) put("asha", []);
  markChanged("asha");
  expect({
    curatorix: isCuratorixStale("asha"),
    home: isHomeStale("asha"),
    liveChat: isLiveChatStale("asha"),
    notices: isNoticesStale("asha"),
  }).toEqual(stale);
});
