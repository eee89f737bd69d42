export async function copyText(text: string): Promise<void> {
  await navigator.clipboard.writeText(text);
}

export const copyPlainText = (text: string): Promise<boolean> =>
  copyText(text).then(
    () => true,
    () => copyByCommand(text),
  );

/** The old way, for pages that browsers don't let at the clipboard: those of a plain address, say. */
function copyByCommand(text: string): boolean {
  const hand = (event: ClipboardEvent) => {
    event.clipboardData?.setData("text/plain", text);
    event.preventDefault();
  };
  document.addEventListener("copy", hand);
  const isCopied = document.execCommand("copy");
  document.removeEventListener("copy", hand);
  return isCopied;
}
