import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/stores/useStores';
import { useTouchPause } from '@/ui/components/touch/useTouchPause';
import { ChangeLayoutButton } from './ChangeLayoutButton';
import { EditTextButton } from './EditTextButton';
import { Fading } from './Fading';
import { LayoutPickerButton } from './LayoutPickerButton';

interface SlideBottomBarProps {
  /** For the sheets of the tools. */
  onBottomSheetChange: (index: number) => void;
}

/** The tools that the page in the middle has a use for. */
export const SlideBottomBar = observer(function SlideBottomBar({ onBottomSheetChange }: SlideBottomBarProps) {
  const { bottom } = useSafeAreaInsets();
  const surface = useStores().editorStore.slideEditorState?.focusedSurface;
  const allowLayoutChange = surface?.allowLayoutChange ?? false;
  const hasTexts = (surface?.editableTexts.length ?? 0) > 0;
  return (
    <View
      style={{
        flexDirection: 'row',
        justifyContent: 'space-evenly',
        height: 86 + Math.max(bottom, 20),
        paddingBottom: Math.max(bottom, 20),
      }}
    >
      <Fading isShown={allowLayoutChange}>
        <LayoutPickerButton onBottomSheetChange={onBottomSheetChange} />
      </Fading>
      <Fading isShown={allowLayoutChange}>
        <ChangeLayoutButton />
      </Fading>
      <Fading isShown={hasTexts}>
        <EditTextButton onBottomSheetChange={onBottomSheetChange} />
      </Fading>
      <PauseOnChange key={surface?.index} subject={hasTexts} />
    </View>
  );
});

/**
 * Fingers that tap from layout to layout stay where they are, while a button for texts comes or goes with them and moves
 * the others. Each page has one of its own: leafing on brings no pause.
 */
function PauseOnChange({ subject }: { subject: unknown }) {
  useTouchPause(subject);
  return null;
}
