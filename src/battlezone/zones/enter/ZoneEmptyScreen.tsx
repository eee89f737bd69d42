import { StageBlank } from "../../core/look/StageBlank";
import { emptySinceLabel } from "../../core/look/zone-words";
import { type DoorProps, ZoneDoor } from "./ZoneDoor";

/** A zone that everybody has left. Whoever comes back brings it to life. */
export const ZoneEmptyScreen = ({ zone, ...door }: DoorProps & { onEnter: () => void }) => (
  <ZoneDoor
    {...door}
    header={{ title: zone.name, meta: emptySinceLabel(zone.empty_since) ?? "Nobody in here" }}
    enterLabel="I'm back"
  >
    <StageBlank
      mark="empty"
      title="Nobody is in here"
      cue="Come back in and this zone is live again."
    />
  </ZoneDoor>
);
