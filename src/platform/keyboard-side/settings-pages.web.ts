import { showSystemPage } from "../system";

export const openInputMethodSettings = async () => showSystemPage("input-methods");

export const openAppDetails = async () => showSystemPage("app-details");
