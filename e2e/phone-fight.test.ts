import { createServer } from "../server/app";
import { SMALL } from "./phone/drawn";
import { faultsIn } from "./phone/faults";
import { startLivePhone, until } from "./phone/live-video";

/** What the live kit writes down when its line is lost, and when it opens its tracks anew. */
const OF_THE_KIT = /\(re\)connect|An event listener wasn't added/;

const RESULT = /^(\w+ \w+ wins|Draw)$/;

test("a fight is seen and counted on two phones to its end, through a rest and a lost line", async () => {
  const server = createServer();
  const { arrangeBattle, setLiveVideoAway } = server.controls;
  const id = arrangeBattle("asha@kiru.example", { startsIn: 5, lasts: 20 });
  const link = `kiru://zone/fights/${id}`;
  const fighter = startLivePhone("asha@kiru.example", { server, link, ...SMALL });
  const watcher = startLivePhone("zoya@kiru.example", { server, link, isRtl: true });
  const phones = [fighter, watcher];
  const bothShow = (label: string | RegExp) =>
    until(() => phones.every(({ shows }) => shows(label)));
  const noFaults = () => expect(phones.flatMap(faultsIn)).toEqual([]);
  const bothSee = (pictures: number) =>
    until(() => phones.every((phone) => phone.pictures() === pictures));

  await bothShow("Continue");
  for (const { press } of phones) press("Continue");
  await bothSee(2);
  expect(watcher.open()).not.toContain("camera");
  await bothShow(/^(You|Asha Menon) [1-9]/);
  noFaults();
  // The coach's word lies over no count.
  const [, word, , height] = fighter.placeNamed(/^Pose accuracy/);
  expect(word + height).toBeLessThanOrEqual(fighter.placeNamed(/^You \d/)[1]);

  fighter.press("Switch to the back camera");
  await until(() => fighter.shows("Switch to the front camera"));
  // A picture that stands still shows for a moment as if it moved.
  const turned = Date.now();
  await until(() => Date.now() > turned + 1500);
  await bothSee(2);

  watcher.showHomeScreen(true);
  await until(() => watcher.heard() === 0);
  watcher.showHomeScreen(false);
  await until(() => watcher.heard() === 1);
  fighter.showHomeScreen(true);
  await until(() => watcher.pictures() === 1);
  expect(fighter.open()).not.toContain("detector");
  fighter.showHomeScreen(false);
  await bothSee(2);

  setLiveVideoAway(true);
  await until(() => watcher.pictures() === 0);
  fighter.showHomeScreen(true);
  await until(() => !fighter.open().includes("camera"));
  fighter.showHomeScreen(false);
  await until(() => fighter.pictures() === 1);
  setLiveVideoAway(false);
  await bothSee(2);

  const resultOn = ({ texts }: typeof fighter) => texts().find((text) => RESULT.test(text));
  await until(() => phones.every(resultOn));
  expect(resultOn(watcher)).toBe(resultOn(fighter));
  noFaults();
  fighter.press("Leave this battle");
  watcher.back();
  await until(() => phones.every(({ open }) => open().length === 0));
  for (const { complaints, hasEnded } of phones) {
    expect(complaints.filter((line) => !OF_THE_KIT.test(line))).toEqual([]);
    expect(hasEnded()).toBe(false);
  }
});
