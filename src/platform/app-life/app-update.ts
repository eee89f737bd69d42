import { CachesDirectoryPath, downloadFile, read } from "@dr.pogodin/react-native-fs";
import { NativeModules } from "react-native";
import { constantOf, type WithConstants } from "../constant-of";
import { answerOr } from "../native-answer";

interface InstalledBuild {
  versionName: string;
  versionCode: number;
}

/** What the host app offers to builds that didn't come from the app store. */
interface NativeAppUpdate extends WithConstants<InstalledBuild> {
  /**
   * Hands a package to the system's installer, which asks the user and takes only packages with the
   * installed app's signature. The authority is that of the host app's file provider.
   */
  installPackage: (path: string, authority: string) => Promise<void>;
}

const native = (): NativeAppUpdate | undefined => NativeModules.AppUpdate;

const FILE_PROVIDER_AUTHORITY = "com.kiru.type.fileprovider";

/** "" when the host app doesn't tell. */
export const installedVersionName = () => constantOf(native(), "versionName") ?? "";

/** Rises with every build. */
export function installedVersionCode(): number {
  const code = constantOf(native(), "versionCode");
  if (code === undefined) throw new Error("This build can't update itself");
  return code;
}

/** The build whose package waits for the installer: whoever has left that doesn't load it again. */
let loaded: number | undefined;

/** Fetches the package of a build to the phone, and gives its path. */
export async function downloadPackage(
  { versionCode, apkUrl }: { versionCode: number; apkUrl: string },
  onProgress: (percent: number) => void,
): Promise<string> {
  const path = `${CachesDirectoryPath}/update.apk`;
  // Android may have cleared the cache, or a Wi-Fi have answered with its page for sign-ins.
  const start = () => read(path, 2, 0, "ascii").catch(() => "");
  if (versionCode === loaded && (await answerOr("", start())) === "PK") return path;
  loaded = undefined;
  const { promise } = downloadFile({
    fromUrl: apkUrl,
    toFile: path,
    progressInterval: 250,
    progress: ({ bytesWritten, contentLength }) => onProgress((100 * bytesWritten) / contentLength),
  });
  const { statusCode } = await promise;
  if (statusCode !== 200) throw new Error(`The new build can't be fetched (${statusCode})`);
  loaded = versionCode;
  return path;
}

/** Opens the system's installer. It ends this app when the user agrees. */
export async function installPackage(path: string): Promise<void> {
  try {
    await native()?.installPackage(path, FILE_PROVIDER_AUTHORITY);
  } catch (failure) {
    // The package may be damaged.
    loaded = undefined;
    throw failure;
  }
}
