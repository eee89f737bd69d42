import { readDir, unlink } from "@dr.pogodin/react-native-fs";
import { launchImageLibrary } from "react-native-image-picker";
import { pickFromGallery, pickPhoto } from "./gallery";
import { comeBack } from "./testing";

jest.mock("react-native-image-picker", () => ({ launchImageLibrary: jest.fn() }));
jest.mock("@dr.pogodin/react-native-fs", () => ({
  CachesDirectoryPath: "/cache",
  readDir: jest.fn(async () => []),
  unlink: jest.fn(async () => {}),
}));

afterEach(comeBack);

const pick = (asset: object) =>
  jest.mocked(launchImageLibrary).mockResolvedValueOnce({ assets: [asset] });

test.each([
  ["image/heic", "image/jpeg"],
  ["image/webp", "image/jpeg"],
  ["image/png", "image/png"],
  [undefined, "image/jpeg"],
])("a photo that the picker calls %s is sent as %s", async (type, sent) => {
  pick({ type, base64: "AAAA" });
  expect(await pickPhoto()).toBe(`data:${sent};base64,AAAA`);
});

test("a double tap opens one gallery", async () => {
  pick({ type: "image/png", base64: "AAAA" });
  const opened = jest.mocked(launchImageLibrary).mock.calls.length;
  const photo = "data:image/png;base64,AAAA";
  expect(await Promise.all([pickPhoto(), pickPhoto()])).toEqual([photo, photo]);
  expect(launchImageLibrary).toHaveBeenCalledTimes(opened + 1);
});

test("a photo in HEIC goes by the name of the JPEG that it has become", async () => {
  pick({ uri: "file:///cache/1.jpg", type: "image/jpeg", fileName: "Fern.HEIC" });
  expect((await pickFromGallery()).item).toMatchObject({ fileName: "Fern.jpg" });
});

test("what the picker has copied goes a day later, as it may wait to be sent until then", async () => {
  const file = (name: string, hours: number) => {
    const mtime = new Date(Date.now() - hours * 3_600_000);
    return { name, path: `/cache/${name}`, mtime };
  };
  const files = [
    file("rn_image_picker_lib_temp_1.mp4", 25),
    file("rn_image_picker_lib_temp_2.mp4", 1),
    file("update.apk", 25),
  ];
  jest.mocked(readDir).mockResolvedValueOnce(files as Awaited<ReturnType<typeof readDir>>);
  pick({ uri: "file:///cache/rn_image_picker_lib_temp_3.mp4", type: "video/mp4" });
  expect((await pickFromGallery()).item?.uri).toMatch(/_3.mp4$/);
  await new Promise(setImmediate);
  expect(jest.mocked(unlink).mock.calls).toEqual([["/cache/rn_image_picker_lib_temp_1.mp4"]]);
});
