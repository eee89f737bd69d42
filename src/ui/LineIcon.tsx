import { Path, Svg } from "react-native-svg";

interface LineIconProps {
  /** In a square of 24. */
  path: string;
  size: number;
  color: string;
}

/** Beside a long text it would be squeezed. */
const whole = [{ flexShrink: 0 }];

/** A small drawing in lines of one colour, for whoever sees it; its control carries the label. */
export function LineIcon({ path, size, color }: LineIconProps) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" style={whole}>
      <Path
        d={path}
        fill="none"
        stroke={color}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
