import type { ReactNode } from "react";
import { View } from "react-native";
import { Circle, G, Path, Rect, Svg } from "react-native-svg";
import type { AvatarId } from "./profile-avatar";

interface FaceProps {
  /** Where the eyes begin, from the left. */
  eyes: [number, number];
  ink: string;
  mouth: ReactNode;
}

function Face({ eyes, ink, mouth }: FaceProps) {
  return (
    <>
      {eyes.map((x) => (
        <Rect key={x} x={x} y={14} width={1.5} height={2} rx={0.75} fill={ink} />
      ))}
      {mouth}
    </>
  );
}

const smile = (top: number, ink: string) => (
  <Path
    d={`M15 ${top}c2 1 4 1 6 0`}
    fill="none"
    stroke={ink}
    strokeWidth={1}
    strokeLinecap="round"
  />
);

const wideSmile = <Face eyes={[10, 24]} ink="black" mouth={smile(19, "black")} />;
const roundedSquare = (color: string) => <Rect width={36} height={36} rx={6} fill={color} />;

/** Each in a square of 36: a second shape crosses the ground, and the face is tilted over both. */
const FACES: Record<
  AvatarId,
  { ground: string; shape: ReactNode; shapeAt: string; face: ReactNode; faceAt: string }
> = {
  1: {
    ground: "#ff005b",
    shape: roundedSquare("#ffb238"),
    shapeAt: "translate(9 -5) rotate(219 18 18)",
    face: wideSmile,
    faceAt: "translate(4.5 -4) rotate(9 18 18)",
  },
  2: {
    ground: "#ff7d10",
    shape: roundedSquare("#0a0310"),
    shapeAt: "translate(5 -1) rotate(55 18 18) scale(1.1)",
    face: <Face eyes={[14, 20]} ink="white" mouth={smile(20, "white")} />,
    faceAt: "translate(7 -6) rotate(-5 18 18)",
  },
  3: {
    ground: "#0a0310",
    shape: <Circle cx={18} cy={18} r={18} fill="#ff005b" />,
    shapeAt: "translate(-3 7) rotate(227 18 18) scale(1.2)",
    face: (
      <Face
        eyes={[12, 22]}
        ink="white"
        mouth={<Path d="M13 21a5 3.75 0 0 0 10 0z" fill="white" />}
      />
    ),
    faceAt: "translate(-3 3.5) rotate(7 18 18)",
  },
  4: {
    ground: "#d8fcb3",
    shape: roundedSquare("#89fcb3"),
    shapeAt: "translate(9 -5) rotate(219 18 18)",
    face: wideSmile,
    faceAt: "translate(4.5 -4) rotate(9 18 18)",
  },
};

/** One of the four faces that a user can have. Its control carries the name. */
export function PickerAvatar({ id, size }: { id: AvatarId; size: number }) {
  const { ground, shape, shapeAt, face, faceAt } = FACES[id];
  return (
    <View
      aria-hidden
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        overflow: "hidden",
        pointerEvents: "none",
      }}
    >
      <Svg width={size} height={size} viewBox="0 0 36 36">
        <Rect width={36} height={36} fill={ground} />
        <G transform={shapeAt}>{shape}</G>
        <G transform={faceAt}>{face}</G>
      </Svg>
    </View>
  );
}
