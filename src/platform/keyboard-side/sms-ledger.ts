import { NativeModules } from "react-native";
import { longJob } from "../native-answer";
import type { SmsLedger } from "./sms-ledger.types";

export function smsLedger(): SmsLedger {
  const { readCandidates, readChunk }: SmsLedger = NativeModules.SmsLedger ?? {};
  return { readCandidates: longJob(readCandidates), readChunk: longJob(readChunk) };
}
