import type { Rationale } from "./permissions.types";
import { askSystem } from "./system";

export function showAlert(title: string, message: string): void {
  void askSystem({ title, message, buttons: ["OK"] });
}

export function showAlertWithWay(title: string, message: string, way: string, go: () => void) {
  void askSystem({ title, message, buttons: ["Not now", way] }).then((at) => at === 1 && go());
}

export async function askByAlert(question: Rationale): Promise<boolean> {
  const { title, message, buttonNegative, buttonPositive } = question;
  return (await askSystem({ title, message, buttons: [buttonNegative, buttonPositive] })) === 1;
}
