import { type ComponentProps, use } from "react";
import { IsCovered } from "../../../ui/PageLayer";
import { TutorialGuide } from "../../../ui/tutorials/TutorialGuide";
import { useOnScreen } from "../on-screen";

/** A guide that plays nothing while its part of Vazuva Vive is out of sight. */
export function StoryGuide(props: ComponentProps<typeof TutorialGuide>) {
  const isOnScreen = useOnScreen();
  const isBelow = use(IsCovered);
  return (
    <IsCovered value={isBelow || !isOnScreen}>
      <TutorialGuide {...props} />
    </IsCovered>
  );
}
