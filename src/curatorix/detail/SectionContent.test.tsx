import { render, screen } from "@testing-library/react-native";
import { SectionContent } from "./SectionContent";

test("an address that can be copied from a line stays as it is, to the sign", () => {
  const rows = [{ title: "priyanka.raghunathan@kiru.example", body: "answers on Mondays" }];
  render(<SectionContent section={{ heading: "Takeaways", content: { kind: "rows", rows } }} />);
  screen.getByText("priyanka.raghunathan@kiru.example: answers on Mondays");
});
