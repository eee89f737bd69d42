import {
  copyFile,
  copyFileRes,
  downloadFile,
  exists,
  mkdir,
  stat,
  unlink,
} from "@dr.pogodin/react-native-fs";
import { Image } from "react-native";

/** A shorter file holds no clip. */
const MIN_BYTES = 1000;

/** Puts a packaged clip where a page can read it, unless it is there already. */
export async function materializeClip(uri: string, moduleId: number | undefined, toFile: string) {
  if (await exists(toFile)) {
    if ((await stat(toFile)).size > MIN_BYTES) return;
    await unlink(toFile).catch(() => {});
  }
  await mkdir(toFile.slice(0, toFile.lastIndexOf("/")));
  try {
    await fetchClip(moduleId === undefined ? uri : Image.resolveAssetSource(moduleId).uri, toFile);
  } catch (failure) {
    // What has been written so far would pass for the clip the next time.
    await unlink(toFile).catch(() => {});
    throw failure;
  }
}

async function fetchClip(source: string, toFile: string) {
  if (/^https?:\/\//.test(source)) {
    const { statusCode } = await downloadFile({ fromUrl: source, toFile }).promise;
    if (statusCode >= 400) throw new Error(`intro clip download ${statusCode}`);
  } else if (/^(file:\/)?\//.test(source)) {
    await copyFile(source.replace("file://", ""), toFile);
  } else if (source) {
    const name = source.slice(source.lastIndexOf("/") + 1);
    await copyFileRes(name.endsWith(".mp4") ? name : `${name}.mp4`, toFile);
  } else {
    throw new Error("intro clip source missing");
  }
}
