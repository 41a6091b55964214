import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { DebugSmartSortMode } from '@/stores/debug/options';
import { useStores } from '@/stores/useStores';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { BodyNormal, BodySmallNormal, CaptionNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

const { TIME, SCORE, SIMILARITY } = DebugSmartSortMode;

/** What the smart photo list holds and shows. Each change counts at once. */
export const DebugSmartOptions = observer(function DebugSmartOptions() {
  const smart = useStores().debugStore.debugSmart;
  const sortChoice = (label: string, mode: DebugSmartSortMode) => (
    <Choice label={label} isOn={smart.sortModeOption === mode} isRound onPress={() => smart.setSortModeOption(mode)} />
  );
  return (
    <View style={{ width: 240, gap: 12, padding: 12, backgroundColor: 'white' }}>
      <Group>
        <Check
          label="Show scoring"
          isOn={smart.showScoringOption}
          onChange={(isOn) => smart.setShowScoringOption(isOn)}
        />
        <Check
          label="Mark utilities"
          isOn={smart.markUtilitiesOption}
          onChange={(isOn) => smart.setMarkUtilitiesOption(isOn)}
        />
        <Check
          label="Show classification"
          isOn={smart.showClassificationOption}
          onChange={(isOn) => smart.setShowClassificationOption(isOn)}
        />
        <Check
          label="Show analyze debug"
          isOn={smart.showAnalysisDebugOption}
          onChange={(isOn) => smart.setShowAnalysisDebugOption(isOn)}
        />
      </Group>
      <Group>
        <Check
          label="Show similarity"
          isOn={smart.showSimilarityOption}
          onChange={(isOn) => smart.setShowSimilarityOption(isOn)}
        />
        <CaptionNormal>Threshold limits</CaptionNormal>
        <Threshold
          label="Duplicate"
          value={smart.duplicateThresholdOption}
          onChange={(text) => smart.setDuplicateThresholdOption(text)}
        />
        <Threshold
          label="Similarity"
          value={smart.similarityThresholdOption}
          onChange={(text) => smart.setSimilarityThresholdOption(text)}
        />
      </Group>
      <Group>
        <BodyNormal>Sort</BodyNormal>
        {sortChoice('Time', TIME)}
        {sortChoice('Score', SCORE)}
        {sortChoice('Similarity', SIMILARITY)}
      </Group>
      <Group>
        <Check
          isSmall
          label="Limit photos to first 500"
          isOn={smart.photosLimitOption}
          onChange={(isOn) => smart.setPhotosLimitOption(isOn)}
        />
        <Check
          isSmall
          label="Analyze photo while selecting"
          isOn={smart.analyzingOption}
          onChange={(isOn) => smart.setAnalyzingOption(isOn)}
        />
        <Check
          isSmall
          label="Hide utilities"
          isOn={smart.filterUtilitiesOption}
          onChange={(isOn) => smart.setFilteringUtilitiesOption(isOn)}
        />
      </Group>
    </View>
  );
});

const Group = ({ children }: { children: ReactNode }) => <View style={{ gap: 8 }}>{children}</View>;

interface ChoiceProps {
  label: string;
  isOn: boolean;
  isSmall?: boolean;
  /** One of several that exclude each other. */
  isRound?: boolean;
  onPress: () => void;
}

function Choice({ label, isOn, isSmall = false, isRound = false, onPress }: ChoiceProps) {
  const { color } = useTheme();
  const size = isSmall ? 14 : 20;
  const Label = isSmall ? CaptionNormal : BodySmallNormal;
  return (
    <Touchable
      role={isRound ? 'radio' : 'checkbox'}
      accessibilityLabel={label}
      aria-checked={isOn}
      onPress={onPress}
      style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}
    >
      <View
        style={{
          width: size,
          height: size,
          padding: 3,
          borderWidth: 1,
          borderColor: color.gray[400],
          borderRadius: isRound ? size / 2 : 0,
        }}
      >
        {isOn ? <View style={{ flex: 1, backgroundColor: 'green', borderRadius: isRound ? size / 2 : 0 }} /> : null}
      </View>
      <Label>{label}</Label>
    </Touchable>
  );
}

interface CheckProps extends Pick<ChoiceProps, 'label' | 'isOn' | 'isSmall'> {
  onChange: (isOn: boolean) => void;
}

const Check = ({ onChange, ...props }: CheckProps) => <Choice {...props} onPress={() => onChange(!props.isOn)} />;

interface ThresholdProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
}

const Threshold = ({ label, value, onChange }: ThresholdProps) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
    <TextInput
      placeholder={`${label} threshold`}
      keyboardType="decimal-pad"
      value={value}
      onChangeText={onChange}
      containerStyle={{ width: '50%' }}
    />
    <BodySmallNormal>{label}</BodySmallNormal>
  </View>
);
