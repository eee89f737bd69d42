import { SvgXml } from "react-native-svg";
import { writerIconXml } from "./writer-icon-xml";

interface WriterIconProps {
  name: string;
  size: number;
  color: string;
}

export function WriterIcon({ name, size, color }: WriterIconProps) {
  return <SvgXml aria-hidden xml={writerIconXml(name, color)} width={size} height={size} />;
}
