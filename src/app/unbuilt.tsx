/**
 * The screens that aren't built yet. A feature that arrives takes its line away and has its screen
 * imported in place of it: this list only ever gets shorter.
 */
import { PlainPage } from "./PlainPage";

/** Everything that the shell hands to the screen; the page uses only its way out. */
type ScreenProperties = Record<string, unknown>;

/** Stands in for a screen; `way` names the callback by which the user gets on. */
const unbuilt =
  (name: string, way = "onBack", label = "Back") =>
  (properties: ScreenProperties) => {
    const leave = properties[way];
    return (
      <PlainPage
        title={name}
        text="This part of the app isn't built yet."
        label={label}
        onPress={typeof leave === "function" ? () => leave() : null}
      />
    );
  };

export const BattleZoneScreen = unbuilt("Vazuva Vive", "onClose");
