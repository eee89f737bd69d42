/*
 * Plays two friends in two pages of one walk: one removes the other, receives a new request with a
 * note, and accepts it. `at` binds the same actions to either page, so the steps read as turns.
 * The turns can't be swapped, as each needs what the other person has just changed on the server.
 */
import type { Page } from "playwright-core";
import { signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const at = (page: Page) => ({
  button: (name: string | RegExp) => page.getByRole("button", { name, exact: true }),
  back: () => page.evaluate(() => window.__kiru.back()),
  open: (link: string) => page.evaluate((to) => window.__kiru.openLink(to), link),
});

test("two friends part, and find each other again", async () => {
  walk = await startWalk("/app.html?lab=on&screen=notices");
  const zoyasPage = await walk.another();
  const [asha, zoya] = [at(walk.page), at(zoyasPage)];
  await signInAs(walk.page, "asha@kiru.example");
  await signInAs(zoyasPage, "zoya@kiru.example");
  // Both have to be past signing in before a link is opened in either page.
  await asha.button("Go back").waitFor();
  await zoya.button("Go back").waitFor();

  await zoya.open("kiru://friends");
  await zoya.button("Remove Asha Menon").click();
  // The removal has to be through before Asha searches, or Zoya could still be listed as her
  // friend.
  await zoya.button("Remove Asha Menon").waitFor({ state: "detached" });

  await asha.open("kiru://friends");
  await asha.button("Search").click();
  await walk.page.getByPlaceholder("Username or name").fill("zoya");
  await walk.page.getByPlaceholder("Optional note on the request").fill("Was it the teapot?");
  await asha.button("Add Zoya Khan").click();
  // A hidden copy of the word would count as a second match, and waitFor doesn't choose between
  // two.
  await walk.page.getByText("Requested").filter({ visible: true }).waitFor();

  await zoya.back();
  await zoyasPage.evaluate(() => window.__kiru.showLabScreen("notices"));
  await zoya.button(/^Asha Menon\. .*sent a friend request$/).click();
  await zoyasPage.getByText("Was it the teapot?").waitFor();
  await zoya.button("Accept Asha Menon").click();
  await zoya.button("Friends").click();
  await zoya.button("Remove Asha Menon").waitFor();

  // Asha leaves and opens the list again, because what she has on screen dates from before the
  // acceptance.
  await asha.back();
  await asha.open("kiru://friends");
  await asha.button("Remove Zoya Khan").waitFor();
});
