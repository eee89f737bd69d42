import { showHomeScreen } from "./home-screen";
import { useBackPress } from "./use-back-press";

/** The phone's home screen, with the one app that it has. */
export function HomeScreen() {
  // There is nothing behind it.
  useBackPress(() => {});
  return (
    <section className="home-screen" aria-label="Home screen">
      <button type="button" onClick={() => showHomeScreen(false)}>
        KIRU ZOLT
      </button>
    </section>
  );
}
