import { type ComponentRef, createContext, type RefObject, use } from "react";
import { Text } from "../../ui/text";
import { writerLook } from "../writer-look";

/** Where a tool's page finds the words that it leads to. */
export const ResultPlace = createContext<RefObject<ComponentRef<typeof Text> | null> | null>(null);

/** What a tool has made of the draft. */
export const ResultText = ({ text }: { text: string }) => (
  <Text ref={use(ResultPlace)} style={writerLook.result}>
    {text}
  </Text>
);
