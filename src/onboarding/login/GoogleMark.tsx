import { Path, Svg } from "react-native-svg";

/** The quarters of a ring, the first with a bar to its centre. */
const STROKES = {
  "#4285F4": "M12 12h8.2A8.2 8.2 0 0 1 17.8 17.8",
  "#34A853": "M17.8 17.8A8.2 8.2 0 0 1 4.9 16.1",
  "#FBBC05": "M4.9 16.1A8.2 8.2 0 0 1 4.9 7.9",
  "#EA4335": "M4.9 7.9A8.2 8.2 0 0 1 17.8 6.2",
};

export function GoogleMark() {
  return (
    <Svg aria-hidden width={20} height={20} viewBox="0 0 24 24" fill="none" strokeWidth={3.8}>
      {Object.entries(STROKES).map(([color, path]) => (
        <Path key={color} d={path} stroke={color} />
      ))}
    </Svg>
  );
}
