import type { Page } from "playwright-core";
import { startWalk, type Walk } from "./walk";

declare global {
  interface Window {
    /** What the page has opened of its camera and microphone. */
    opened: MediaStreamTrack[];
    /** How many pictures each video had shown when the walk began to look. */
    shown: Map<HTMLVideoElement, number>;
    /** Whether the user's own picture has ever gone since the walk began to look. */
    hasGone: boolean;
  }
}

let walk: Walk;
afterEach(() => walk.end());

const pageOf = (who: string) => `/bench.html?part=Live%20room&who=${who}`;

/** Comes in with camera and microphone, and keeps both to tell later whether they are off. */
async function join(page: Page) {
  await page.evaluate(() => {
    window.__kiru.setPermissions({ camera: "granted", microphone: "granted" });
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    window.opened = [];
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      window.opened.push(...stream.getTracks());
      return stream;
    };
  });
  await page.getByRole("button", { name: "Join" }).click();
}

/** Waits until a page shows exactly these people, all of them moving, and plays the others' voices. */
async function meets(page: Page, ...names: string[]) {
  await page.evaluate(() => {
    const videos = [...document.querySelectorAll("video")];
    window.shown = new Map(
      videos.map((video) => [video, video.getVideoPlaybackQuality().totalVideoFrames]),
    );
  });
  await page.getByText(`Open microphones: ${names.join(", ")}`, { exact: true }).waitFor();
  await page.waitForFunction((expected) => {
    const moving = [...document.querySelectorAll("video")].filter(
      (video) => video.getVideoPlaybackQuality().totalVideoFrames > (window.shown.get(video) ?? 0),
    );
    const people = moving.map((video) => video.closest("[aria-label]")?.ariaLabel).sort();
    const me = new URLSearchParams(window.location.search).get("who");
    const voices = document.querySelectorAll("audio").length;
    return `${people}` === `${expected}` && voices === expected.filter((who) => who !== me).length;
  }, names);
}

/** From now on `hasGone` tells whether a page has stopped showing its own user. */
const watchOwn = (page: Page, who: string) =>
  page.evaluate((name) => {
    window.hasGone = false;
    new MutationObserver(() => {
      window.hasGone ||= !document.querySelector(`[aria-label="${name}"] video`);
    }).observe(document.body, { childList: true, subtree: true });
  }, who);

test("people see and hear each other, through a lost server, a mute and a lost right, until they leave", async () => {
  walk = await startWalk(pageOf("Ana"));
  const { page: ana, server, another } = walk;
  const ben = await another(pageOf("Ben"));
  const cara = await another(pageOf("Cara"));
  const allMeet = (...names: string[]) =>
    Promise.all([ana, ben, cara].map((page) => meets(page, ...names)));
  await join(ana);
  await join(ben);
  await meets(ana, "Ana", "Ben");

  // Who fights meanwhile is judged by it.
  await watchOwn(ana, "Ana");
  server.setLiveVideoAway(true);
  await join(cara);
  await cara.getByRole("alert").waitFor();
  server.setLiveVideoAway(false);
  await allMeet("Ana", "Ben", "Cara");
  expect(await ana.evaluate(() => window.hasGone)).toBe(false);

  server.muteInLiveRoom("bench", "Ben");
  await ben.getByRole("button", { name: "Turn your mic on" }).click();
  await allMeet("Ana", "Ben", "Cara");

  server.openLiveRoom(ana.url(), "bench", { identity: "Ben", canPublish: false });
  await allMeet("Ana", "Cara");

  await cara.getByRole("button", { name: "Leave" }).click();
  const left = await cara.evaluate(() => window.opened.map(({ readyState }) => readyState));
  expect(new Set(left)).toEqual(new Set(["ended"]));
  await meets(ben, "Ana");
});
