/** On phones a camera's track may not say how large its picture is. */

interface Size {
  width: number;
  height: number;
}

type Constraint = number | { exact?: number; ideal?: number; max?: number; min?: number };

interface VideoConstraints {
  width?: Constraint;
  height?: Constraint;
}

interface MediaTrack {
  kind: string;
  getSettings?: () => Partial<Size> | undefined;
  getConstraints?: () => VideoConstraints;
  __bzVideoSettings?: boolean;
}

/** Makes every video track report a size. Does nothing before the live video has its classes. */
export function installVideoSettings(): void {
  const { MediaStreamTrack } = globalThis as { MediaStreamTrack?: { prototype: MediaTrack } };
  const track = MediaStreamTrack?.prototype;
  const getSettings = track?.getSettings;
  if (!track || !getSettings || track.__bzVideoSettings) return;

  track.getSettings = function () {
    const settings = getSettings.call(this) ?? {};
    if (this.kind !== "video") return settings;
    return { ...settings, ...missingVideoSize(settings, this.getConstraints?.()) };
  };
  track.__bzVideoSettings = true;
}

/** The size that a track was asked for, when it doesn't report its whole size. */
export function missingVideoSize(settings: Partial<Size>, asked?: VideoConstraints): Size | null {
  if (settings.width && settings.height) return null;
  return { width: videoEdge(asked?.width) || 1280, height: videoEdge(asked?.height) || 720 };
}

/** The pixels that a constraint asks for, 0 when it doesn't say. */
function videoEdge(asked: Constraint | undefined): number {
  const edge =
    typeof asked === "object" ? (asked.exact ?? asked.ideal ?? asked.max ?? asked.min) : asked;
  return edge && edge > 0 ? edge : 0;
}
