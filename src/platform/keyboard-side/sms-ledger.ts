import { NativeModules } from "react-native";
import type { SmsLedger } from "./sms-ledger.types";

export const smsLedger = (): SmsLedger => NativeModules.SmsLedger ?? {};
