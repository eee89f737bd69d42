import { copyText } from "./clipboard";
import type { SharedContent } from "./share.types";
import { askSystem } from "./system";

export async function share({ title, message }: SharedContent): Promise<void> {
  const button = await askSystem({
    title: title ?? "Share",
    message,
    buttons: ["Copy", "Cancel"],
  });
  if (button !== 0) throw new Error("Share cancelled");
  await copyText(message);
}
