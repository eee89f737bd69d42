/*
 * Checks which picture a thumbnail asks for by reading the source off the rendered image, firing
 * its error event and looking at what takes its place. With a post's address the picture goes from
 * the shared cover to the server's and then to nothing.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { AnalysisThumb } from "./AnalysisThumb";

const SESSION = { apiBaseUrl: "https://kiru.example/", deviceKey: "k" };
const REEL = "https://www.instagram.com/reel/Cx_9-a/";

const thumb = (stamp: string, pageUrl = "", session = SESSION) => (
  <AnalysisThumb session={session} id="7" stamp={stamp} pageUrl={pageUrl} style={{}} />
);
const picture = () => screen.UNSAFE_queryByType(Image)?.props.source[0];
const fail = () => fireEvent(screen.UNSAFE_getByType(Image), "error");
const serversOwn = (stamp: string) => ({
  uri: `https://kiru.example/api/v1/analyzer/7/thumbnail?v=${stamp}`,
  headers: { Authorization: "Bearer k" },
});

test("the post's own picture comes first, then the server's, asked for anew with each status", () => {
  const view = render(thumb("running", REEL));
  expect(picture()).toEqual({ uri: "https://www.instagram.com/p/Cx_9-a/media/?size=l" });
  fail();
  expect(picture()).toEqual(serversOwn("running"));
  fail();
  expect(screen.toJSON()).toBeNull();

  // The new stamp changes the server's address, v=running to v=ready, so the failed one no longer
  // counts against it; the post's own address is the same and stays skipped.
  view.rerender(thumb("ready", REEL));
  expect(picture()).toEqual(serversOwn("ready"));
});

test("nobody who isn't signed in asks the server", () => {
  const view = render(thumb(""));
  expect(picture()).toEqual(serversOwn("1"));
  view.rerender(thumb("", "", { ...SESSION, deviceKey: "" }));
  expect(screen.toJSON()).toBeNull();
});
