import { downloadFile } from "@dr.pogodin/react-native-fs";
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
}));

test("a package is fetched to where the installer can read it", async () => {
  const installer = { versionName: "1.2.0", versionCode: 12, installPackage: jest.fn() };
  NativeModules.AppUpdate = installer;
  const result = { jobId: 1, statusCode: 200, bytesWritten: 8 };
  jest.mocked(downloadFile).mockImplementation(({ progress }) => {
    progress?.({ jobId: 1, bytesWritten: 2, contentLength: 8 });
    return { jobId: 1, promise: Promise.resolve(result) };
  });
  const onProgress = jest.fn();

  await installPackage(await downloadPackage("https://kiru.example/13.apk", onProgress));
  expect(onProgress).toHaveBeenCalledWith(25);
  expect(installer.installPackage).toHaveBeenCalledWith(
    "/cache/update.apk",
    "com.kiru.type.fileprovider",
  );

  result.statusCode = 404;
  await expect(downloadPackage("https://kiru.example/14.apk", onProgress)).rejects.toThrow("(404)");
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
