import { DocumentDirectoryPath, exists, readFile, writeFile } from "@dr.pogodin/react-native-fs";
import { answerInTime } from "./native-answer";

const inDocuments = (name: string) => `${DocumentDirectoryPath}/${name}`;

/** The text of a file in the app's documents folder, "" when there is no such file. */
export async function readDocument(name: string): Promise<string> {
  const path = inDocuments(name);
  return (await answerInTime(exists(path))) ? answerInTime(readFile(path)) : "";
}

/** Makes the text the whole content of the file. */
export async function writeDocument(name: string, text: string): Promise<void> {
  await answerInTime(writeFile(inDocuments(name), text));
}
