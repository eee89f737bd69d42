/** Walks through the app in a real browser. */
import type { Page } from "playwright-core";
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

// A fight for a stake alone takes 40 s, and a busy machine longer.
jest.setTimeout(120_000);

const PHONE = { width: 390, height: 844 };

export async function startWalk(path = "/app.html"): Promise<Walk> {
  const browser = await launch(findChromium());
  const { origin, controls, close } = await servePages();
  const complaints: string[] = [];
  const openPhone = async (start: string) => {
    // Each page of its own remembers its own things.
    const page = await browser.newPage({ viewport: PHONE });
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
    await page.route("https://www.youtube.com/**", (route) => route.fulfill({ body: "" }));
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
export async function lookAndGoBack(page: Page): Promise<void> {
  await page.waitForTimeout(500);
  await page.evaluate(() => window.__kiru.back());
}

/** Repeats a check until it holds: what the page shows can be some moments behind a press. */
export async function eventually(check: () => Promise<void>): Promise<void> {
  for (const end = Date.now() + 20_000; Date.now() < end; ) {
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
