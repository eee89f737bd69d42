/**
 * Lets a page in a web view rest behind other apps. The app can't tell it to: a phone hands over what the app says
 * only with the return, and then the app says when to go on.
 */
export function onUnseen(rest: () => void): void {
  document.addEventListener("visibilitychange", () => {
    if (document.hidden) rest();
  });
}
