import { Path, Svg } from "react-native-svg";

/** The sign of the assistant. Its control carries the name. */
export function Sparkles({ size = 22 }: { size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="#F7F2EA" aria-hidden>
      <Path d="M9.5 2c.5 4.6 2 6.4 6 7-4 .6-5.5 2.4-6 7-.5-4.6-2-6.4-6-7 4-.6 5.5-2.4 6-7z" />
      <Path d="M18 15.5c.2 1.7.8 2.3 2.5 2.5-1.7.2-2.3.8-2.5 2.5-.2-1.7-.8-2.3-2.5-2.5 1.7-.2 2.3-.8 2.5-2.5z" />
    </Svg>
  );
}
