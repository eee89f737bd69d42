/** Walks through the app in a real browser. */
import type { Page } from "playwright-core";
import { tutorialClipUrl } from "../build-settings.json";
import { findChromium } from "../scripts/chromium.cjs";
import type { LocalServer } from "../server/controls.types";
import { launch, servePages } from "./pages";

/** A phone of its own in a real browser, with a local server of its own behind it. */
export interface Walk {
  page: Page;
  server: LocalServer["controls"];
  /** What the page has complained about so far. */
  complaints: string[];
  /** Somebody else's phone, with the same server behind it. */
  another: (path?: string) => Promise<Page>;
  end: () => Promise<void>;
}

const PHONE = { width: 390, height: 844 };
/** How long a page may take to show something: on a machine that others load, many times as long as usual. */
const LONGEST_MS = 60_000;

const isFilm = ({ href }: URL) =>
  href.startsWith("https://www.youtube.com/") || href === tutorialClipUrl;

export async function startWalk(path = "/app.html"): Promise<Walk> {
  const browser = await launch(findChromium());
  const { origin, controls, close } = await servePages();
  const complaints: string[] = [];
  const openPhone = async (start: string) => {
    // Each page of its own remembers its own things.
    const page = await browser.newPage({ viewport: PHONE });
    page.setDefaultTimeout(LONGEST_MS);
    await page.addInitScript(pressAgain);
    page.on("pageerror", (error) => complaints.push(error.message));
    page.on("console", (message) => {
      if (["error", "warning"].includes(message.type())) complaints.push(message.text());
    });
    page.on("request", (request) => {
      const isPicture = request.resourceType() === "image" && request.url().startsWith("http");
      if (isPicture && !request.url().startsWith(origin)) complaints.push(request.url());
    });
    // A walk is the same with and without a network: no film comes, and none is missed.
    await page.route(isFilm, (route) => route.fulfill({ body: "" }));
    await page.goto(origin + start);
    return page;
  };
  return {
    page: await openPhone(path),
    server: controls,
    complaints,
    another: (start = path) => openPhone(start),
    end: async () => {
      await browser.close();
      close();
    },
  };
}

/** Signs somebody in and comes back when the app has started anew as them. */
export async function signInAs(page: Page, email: string): Promise<void> {
  const restarted = page.waitForEvent("load");
  // Signing in ends in a reload: an answer that this page still owed would be lost with it.
  await page.evaluate((who) => void window.__kiru.signInAs(who), email);
  await restarted;
}

/** Brings somebody home whose phone is set up, and allows everything. */
export async function comeHome(page: Page, email: string): Promise<void> {
  await page.getByRole("heading").first().waitFor();
  await page.evaluate(() => {
    window.__kiru.setPermissions({
      camera: "granted",
      microphone: "granted",
      notifications: "granted",
    });
    window.__kiru.setGrants({ enabled: true, selected: true });
  });
  await signInAs(page, email);
  await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
}

/** Presses the phone's back as somebody does who has seen what shows: beside a fight it takes no hurried press. */
export const lookAndGoBack = (page: Page): Promise<void> =>
  page.evaluate(async () => {
    // By the page's own clock: a busy one is late to say that something has come.
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    await new Promise((seen) => setTimeout(seen, 1000));
    window.__kiru.back();
  });

/** Keeps a page's calls of an address on their way until they are let go. */
export async function holdCalls(page: Page, address: string): Promise<() => void> {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await page.route(address, async (route) => {
    await held;
    await route.continue();
  });
  return letGo;
}

/**
 * Has the next call of an address fail, and those after it wait until they are let go: the app asks again by
 * itself, and what has failed would come right before a slow machine has seen that.
 */
export async function failNextCall(page: Page, address: string, detail: string) {
  const letGo = await holdCalls(page, address);
  const failure = { status: 503, json: { detail } };
  await page.route(address, (route) => route.fulfill(failure), { times: 1 });
  return letGo;
}

/** Repeats a check until it holds: what the page shows can be some moments behind a press. */
export async function eventually(check: () => Promise<void>): Promise<void> {
  for (const end = Date.now() + LONGEST_MS; Date.now() < end; ) {
    try {
      return await check();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  }
  await check();
}

/** What has just come where the last press was takes none. Whoever sees that nothing came of theirs presses again. */
function pressAgain(): void {
  const hear = (event: MouseEvent) => {
    const { target, detail, clientX, clientY } = event;
    // The second tap of a double tap (a `clickCount` of 2, however late it is) was meant for what has gone.
    if (detail !== 1) return;
    setTimeout(() => {
      const place = { detail, clientX, clientY };
      const again = new MouseEvent("click", { bubbles: true, cancelable: true, ...place });
      if (event.defaultPrevented) target?.dispatchEvent(again);
    }, 500);
  };
  // Presses that only try whether something can be pressed end at the window.
  document.addEventListener("click", hear, { capture: true });
}
