import { Circle, Path, Rect, Svg } from "react-native-svg";
import type { Place } from "../shell-state";

const MARKS = {
  home: <Path d="M4 10.8 12 4l8 6.8V18a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2zM12 20v-8" />,
  curatorix: [3, 14].flatMap((y) =>
    [3, 14].map((x) => <Rect key={`${x} ${y}`} x={x} y={y} width={7} height={7} rx={1.75} />),
  ),
  rooms: (
    <>
      <Circle cx={9} cy={7.5} r={4} />
      <Path d="M2.5 20v-1a6.5 6.5 0 0 1 13 0v1M16 3.8a4 4 0 0 1 0 7.4M18.5 14a6.4 6.4 0 0 1 3 5.2v.8" />
    </>
  ),
  zone: (
    <Path d="M12 2.5c.6 3.4 5.8 6 5.8 11.7a5.8 5.8 0 0 1-11.6 0c0-1.9.8-3.2 1.9-4.2.2 1.6 1 2.6 2 2.9.2-3.6-.6-6.8 1.9-10.4z" />
  ),
  write: (
    <Path d="M4 20l1.2-4.4L16.6 4.2a2 2 0 0 1 2.8 0l.4.4a2 2 0 0 1 0 2.8L8.4 18.8zM14.4 6.4l3.2 3.2" />
  ),
} satisfies Record<Place, React.ReactNode>;

interface PlaceMarkProps {
  id: Place;
  size?: number;
  ink: string;
}

export function PlaceMark({ id, size = 22, ink }: PlaceMarkProps) {
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={ink}
      strokeWidth={1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden
    >
      {MARKS[id]}
    </Svg>
  );
}
