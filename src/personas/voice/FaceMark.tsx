import { Circle, G, Path, Rect, Svg } from "react-native-svg";
import { homeOnGlow } from "../../ui/glow/glow";
import { homeLook } from "../../ui/look/home-look";

/** The face of the interviewer, a pleased card on a coral disc; smaller where there is no room. */
export function FaceMark() {
  return (
    <Svg aria-hidden width={128} height="100%" viewBox="0 0 128 128">
      <Circle
        cx={64}
        cy={64}
        r={62.5}
        fill={homeLook.coral}
        stroke={homeOnGlow.ink}
        strokeWidth={3}
      />
      <G transform="rotate(-8 64 64)">
        <Rect x={32} y={34} width={64} height={60} rx={18} fill={homeOnGlow.ink} />
        <Path
          d="M50 54v9M78 54v9M50 75c7 8 21 8 28 0"
          fill="none"
          stroke={homeOnGlow.plate}
          strokeWidth={5}
          strokeLinecap="round"
        />
      </G>
    </Svg>
  );
}
