import { downloadFile, read } from "@dr.pogodin/react-native-fs";
import { NativeModules } from "react-native";
import {
  downloadPackage,
  installedVersionCode,
  installedVersionName,
  installPackage,
} from "./app-update";

jest.mock("@dr.pogodin/react-native-fs", () => ({
  CachesDirectoryPath: "/cache",
  downloadFile: jest.fn(),
  read: jest.fn(async () => "PK"),
}));

const build = (versionCode: number) => ({ versionCode, apkUrl: "https://kiru.example/new.apk" });

test("a package is fetched to where the installer can read it", async () => {
  const installer = { versionName: "1.2.0", versionCode: 12, installPackage: jest.fn() };
  NativeModules.AppUpdate = installer;
  const result = { jobId: 1, statusCode: 200, bytesWritten: 8 };
  jest.mocked(downloadFile).mockImplementation(({ progress }) => {
    progress?.({ jobId: 1, bytesWritten: 2, contentLength: 8 });
    return { jobId: 1, promise: Promise.resolve(result) };
  });
  const onProgress = jest.fn();

  await installPackage(await downloadPackage(build(13), onProgress));
  expect(onProgress).toHaveBeenCalledWith(25);
  expect(installer.installPackage).toHaveBeenCalledWith(
    "/cache/update.apk",
    "com.kiru.type.fileprovider",
  );

  result.statusCode = 404;
  await expect(downloadPackage(build(14), onProgress)).rejects.toThrow("(404)");
});

test("a package is fetched once, however often its installation is left", async () => {
  const installer = { installPackage: jest.fn() };
  NativeModules.AppUpdate = installer;
  const fetching = jest.mocked(downloadFile).mockReset();
  const answer = (statusCode: number) =>
    fetching.mockReturnValueOnce({
      jobId: 1,
      promise: Promise.resolve({ jobId: 1, statusCode, bytesWritten: 8 }),
    });
  /** How often it has been fetched after that try. */
  const install = async (versionCode: number) => {
    await downloadPackage(build(versionCode), jest.fn())
      .then(installPackage)
      .catch(() => {});
    return fetching.mock.calls.length;
  };

  answer(200);
  expect([await install(20), await install(20)]).toEqual([1, 1]);
  // The same address has a newer build, which doesn't come through at first.
  answer(500);
  answer(200);
  expect([await install(21), await install(21), await install(21)]).toEqual([2, 3, 3]);
  // Android has cleared the cache.
  jest.mocked(read).mockRejectedValueOnce(new Error("No such file"));
  answer(200);
  expect([await install(21), await install(21)]).toEqual([4, 4]);
  // What came was a web page.
  jest.mocked(read).mockResolvedValueOnce("<!");
  answer(200);
  expect([await install(21), await install(21)]).toEqual([5, 5]);
  // The installer can't read it.
  installer.installPackage.mockRejectedValueOnce(new Error("Invalid package"));
  answer(200);
  expect([await install(21), await install(21), await install(21)]).toEqual([5, 6, 6]);
});

test.each([
  ["a classic module", { versionName: "1.2.0", versionCode: 12 }],
  ["a generated one", { getConstants: () => ({ versionName: "1.2.0", versionCode: 12 }) }],
])("%s tells the installed build", (_, module) => {
  NativeModules.AppUpdate = module;
  expect([installedVersionName(), installedVersionCode()]).toEqual(["1.2.0", 12]);
});

test("a host app without an updater has no version to tell", () => {
  NativeModules.AppUpdate = undefined;
  expect(installedVersionName()).toBe("");
  expect(installedVersionCode).toThrow("can't update itself");
});
