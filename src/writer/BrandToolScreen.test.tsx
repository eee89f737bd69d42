import { render, screen } from "@testing-library/react-native";
import { BrandToolScreen } from "./BrandToolScreen";

test.each([
  ["paper-kite", "", "Paper-kite"],
  ["tandem", "eBikes by tandem", "eBikes by tandem"],
  ["tandem", " tandem rides ", "Tandem rides"],
  ["tandem", "  ", "Brand"],
])("the playbook %j with the label %j is titled %s", (slug, label, title) => {
  render(<BrandToolScreen tool={{ slug, label }} apiBaseUrl="" deviceKey="" onBack={() => {}} />);
  expect(screen.getByRole("heading", { name: title })).toBeOnTheScreen();
});
