import { format } from 'date-fns/format';
import { observer } from 'mobx-react-lite';
import { memo, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { type CellPlace, PhotoCell } from '@/screens/photos/PhotoCell';
import type { PhotoPress } from '@/screens/photos/usePhotoPress';
import type { Photo } from '@/stores/photo/Photo';
import { useStores } from '@/stores/useStores';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface DebugSmartPhotoItemProps extends CellPlace {
  photoId: string;
  press: PhotoPress;
}

/** One tile of the list; empty once the photo has gone. */
export const DebugSmartPhotoItem = observer(function DebugSmartPhotoItem({
  photoId,
  ...cell
}: DebugSmartPhotoItemProps) {
  const { photoStore, debugStore } = useStores();
  const { debugSmart } = debugStore;
  const photo = photoStore.sync.syncedPhotos.get(photoId);
  if (!photo) return null;

  const { analysis } = photo;
  const { showScoringOption, showSimilarityOption } = debugSmart;
  const selected = showSimilarityOption ? debugSmart.selectedSmartPhoto.get(photoId) : undefined;
  return (
    <PhotoCell photo={photo} cachePolicy="none" {...cell}>
      {showScoringOption && debugSmart.markUtilitiesOption && analysis.utility ? <UtilityCross {...cell} /> : null}
      {selected ? <View style={[styles.frame, { borderColor: selected.borderColor }]} /> : null}
      {showScoringOption ? <Box corner="topLeft">{toShort(analysis.score)}</Box> : null}
      {selected ? <Box corner="topRight">{selected.value}</Box> : null}
      {debugSmart.showClassificationOption ? <Classification {...analysis} /> : null}
      <TimeBox photo={photo} withAnalysis={debugSmart.showAnalysisDebugOption} />
      {debugSmart.isPhotoProcessing(photoId) ? <ProcessingCover /> : null}
    </PhotoCell>
  );
});

/** With up to three decimals. */
const toShort = (value = 0): string => String(Number(value.toFixed(3)));

const Box = ({ corner, children }: { corner: keyof typeof corners; children: ReactNode }) => (
  <Text allowFontScaling={false} style={[styles.box, corners[corner]]}>
    {children}
  </Text>
);

function UtilityCross({ size }: Pick<CellPlace, 'size'>) {
  // From corner to corner.
  const bar = { top: size / 2 - 2, left: size * (0.5 - Math.SQRT1_2), width: size * Math.SQRT2, height: 4 };
  return (
    <View style={styles.cross} testID="utility">
      <View style={[styles.bar, bar, { transform: 'rotate(45deg)' }]} />
      <View style={[styles.bar, bar, { transform: 'rotate(-45deg)' }]} />
    </View>
  );
}

const Classification = ({ classification, orientation }: Photo['analysis']) =>
  classification ? (
    <Box corner="bottomLeft">
      {toShort(orientation)}
      <Text style={styles.small}>
        {classification.slice(0, 9).map(({ label, confidence }) => `\n${label}: ${confidence.toFixed(2)}`)}
      </Text>
    </Box>
  ) : null;

const TimeBox = memo(function TimeBox({ photo, withAnalysis }: { photo: Photo; withAnalysis: boolean }) {
  const { debug1, debug2 } = photo.analysisDebug;
  return (
    <Box corner="bottomRight">
      {withAnalysis && debug1 ? <Text style={styles.small}>{`${debug1}\n`}</Text> : null}
      {withAnalysis && debug2 ? `${debug2}\n` : null}
      {format(photo.creationTime, "y-MM-dd'\n'H:m:s")}
    </Box>
  );
});

function ProcessingCover() {
  return (
    <View style={styles.cover}>
      <ActivityIndicator size="small" color={useTheme().color.brand[100]} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, margin: 1, borderWidth: 5 },
  cross: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  bar: { position: 'absolute', backgroundColor: 'red' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
  box: {
    position: 'absolute',
    margin: 8,
    paddingHorizontal: 4,
    color: 'white',
    fontSize: 12,
    lineHeight: 15,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  small: { fontSize: 8, lineHeight: 10 },
});

const corners = StyleSheet.create({
  topLeft: { top: 0, left: 0 },
  topRight: { top: 0, right: 0 },
  // These two may hold several lines, and stand beside each other.
  bottomLeft: { bottom: 0, left: 0, maxWidth: '44%' },
  bottomRight: { bottom: 0, right: 0, maxWidth: '44%', textAlign: 'right' },
});
