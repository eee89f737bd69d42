/*
 * Tries the avatar screen and the picture behind it against a fake server, with the gallery
 * mocked. open() renders the screen and returns helpers that plan the answer to a POST and list
 * what was posted. An answer has to be planned before the press that asks for it. Two of the tests
 * render usePicture alone, to follow the picture without the screen.
 */
import { render, renderHook, screen } from "@testing-library/react-native";
import { pickPhoto } from "../platform/gallery";
import { fakeKeyboardSide } from "../platform/testing";
import { startServer } from "../services/testing";
import { pass, press } from "../ui/testing";
import { AvatarScreen } from "./AvatarScreen";
import { saveAvatar } from "./assistant-client";
import { pictureMade, usePicture } from "./picture";

// A bare mock yields undefined, so a test that presses the gallery button first sets what
// pickPhoto gives or throws that one time.
jest.mock("../platform/gallery", () => ({ pickPhoto: jest.fn() }));

const AVATAR = "/api/v1/assistant/avatar";
const PHOTO = "data:image/png;base64,AAAA";

function open(portraitUri = "") {
  fakeKeyboardSide();
  const { session, controls } = startServer();
  const onPortrait = jest.fn();
  const shown = render(
    <AvatarScreen
      {...session}
      portraitUri={portraitUri}
      onPortrait={onPortrait}
      onBack={jest.fn()}
    />,
  );
  const plan = (answer: object) => controls.answerNext({ path: AVATAR, method: "POST", ...answer });
  // Reads the requests anew at each call and leaves out all but the POSTs, so reads of the picture
  // don't disturb the comparison.
  const sent = () =>
    controls
      .requests()
      .filter(({ method }) => method === "POST")
      .map(({ body }) => body);
  return { ...shown, onPortrait, plan, sent };
}

// The first press has neither a photo nor an earlier picture to work from, so nothing may be
// posted. After the pick both posts must carry the same photo, and the server's own words must
// show when the second one fails.
test("a picked photo serves for one style after the other", async () => {
  const { onPortrait, plan, sent } = open();
  await press("Flat");
  expect(screen.getByRole("alert")).toHaveTextContent("Choose a photo first.");
  expect(sent()).toEqual([]);

  jest.mocked(pickPhoto).mockResolvedValueOnce(PHOTO);
  await press("Choose from gallery");
  plan({ body: { image: "https://kiru.example/flat" } });
  await press("Flat");
  expect(onPortrait).toHaveBeenCalledWith("https://kiru.example/flat");
  plan({ status: 500, body: { detail: "No face in it." } });
  await press("Use this photo");
  expect(screen.getByRole("alert")).toHaveTextContent("No face in it.");
  expect(sent()).toEqual([
    { image: PHOTO, style: "flat" },
    { image: PHOTO, style: "photo" },
  ]);
});

// With an earlier picture and no picked photo, the image goes out as "" and the style is still
// allowed. The screen is gone before the answer comes at 1000 ms, and the wait of 2000 ms runs
// past it.
test("a picture that is made after the user has left still arrives", async () => {
  const { onPortrait, plan, sent, unmount } = open("https://kiru.example/old");
  expect(screen.queryByRole("button", { name: "Use this photo" })).toBeNull();
  plan({ body: { image: "https://kiru.example/new" }, delayMs: 1000 });
  await press("Anime");
  expect(screen.getByText("Making…")).toBeTruthy();
  unmount();
  await pass(2000);
  expect(sent()).toEqual([{ image: "", style: "anime" }]);
  expect(onPortrait).toHaveBeenCalledWith("https://kiru.example/new");
});

// The hook is unmounted and rendered afresh, so the second result can't come from the state of the
// first component. It has to come from what is kept outside it.
test("a new picture stays where the server's reads still tell the old one", async () => {
  const { session, controls } = startServer();
  const show = async () => {
    const shown = renderHook(() => usePicture(session));
    await pass();
    return shown;
  };
  const { unmount } = await show();
  controls.behave({ lagMs: 3000 });
  const image = await saveAvatar(session, PHOTO, "photo");
  pictureMade(session, image);
  unmount();
  expect((await show()).result.current).toBe(image);
});

// 61 seconds run just past the delay of 60 and stay under the 90 that the client allows for a
// picture. The answer is planned 20 times over, so a repeated request would be served as well and
// show up in the count.
test("a picture that takes a minute to come shows, and is asked for once", async () => {
  const { session, controls } = startServer();
  const slow = { path: AVATAR, method: "GET", delayMs: 60_000, times: 20 };
  controls.answerNext({ ...slow, body: { image: PHOTO } });
  const shown = renderHook(() => usePicture(session));
  await pass(61_000);
  expect(shown.result.current).toBe(PHOTO);
  expect(controls.requests().filter(({ path }) => path === AVATAR)).toHaveLength(1);
});

test("a gallery that doesn't open says so", async () => {
  open();
  jest.mocked(pickPhoto).mockRejectedValueOnce(new Error("E_PICKER"));
  await press("Choose from gallery");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not open the gallery.");
});
