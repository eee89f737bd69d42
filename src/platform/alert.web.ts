import { askSystem } from "./system";

export function showAlert(title: string, message: string): void {
  void askSystem({ title, message, buttons: ["OK"] });
}
