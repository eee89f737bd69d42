import type { Rationale } from "./permissions.types";
import { askSystem } from "./system";

export function showAlert(title: string, message: string): void {
  void askSystem({ title, message, buttons: ["OK"] });
}

export function showAlertWithWay(title: string, message: string, way: string, go: () => void) {
  void askSystem({ title, message, buttons: [way, "Not now"] }).then((at) => at === 0 && go());
}

export async function askByAlert(question: Rationale): Promise<boolean> {
  const { title, message, buttonNegative, buttonPositive } = question;
  return (await askSystem({ title, message, buttons: [buttonPositive, buttonNegative] })) === 0;
}
