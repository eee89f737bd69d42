export async function readDocument(name: string): Promise<string> {
  return localStorage.getItem(name) ?? "";
}

export async function writeDocument(name: string, text: string): Promise<void> {
  localStorage.setItem(name, text);
}
