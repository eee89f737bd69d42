import type { ReactNode } from "react";
import { Circle, Path, Rect, Svg } from "react-native-svg";

/** Volts are raised on fighters, pulse is played for in rooms, and credits pay for suggestions. */
export type CurrencyId = "volt" | "pulse" | "credit";

/** What a coin shows in white on its disc, in a square of 32. */
const COINS: Record<CurrencyId, { disc: string; sign: ReactNode }> = {
  volt: {
    disc: "#2EBF6A",
    sign: <Path d="M18.6 5.2 8.8 17.9h6.3l-1.7 8.9 9.8-12.9h-6.4z" fill="white" />,
  },
  pulse: {
    disc: "#FF5C6A",
    sign: (
      <Path
        d="M4.6 16h5.2l1.9 2.4 3.6-11 3.8 17 2.4-8.4h5.9"
        fill="none"
        stroke="white"
        strokeWidth={2.3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    ),
  },
  credit: {
    disc: "#E6A100",
    sign: (
      <>
        <Rect
          x={8}
          y={8}
          width={16}
          height={16}
          rx={4}
          fill="none"
          stroke="white"
          strokeWidth={2.6}
        />
        <Circle cx={16} cy={16} r={2.7} fill="white" />
      </>
    ),
  },
};

/** The coin beside an amount, whose words tell the currency to those who don't see it. */
export function CurrencyMark({ id, size = 16 }: { id: CurrencyId; size?: number }) {
  const { disc, sign } = COINS[id];
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 32 32">
      <Circle cx={16} cy={16} r={16} fill={disc} />
      {sign}
    </Svg>
  );
}
