/*
 * Draws the backgrounds and components of one slide, clipped to its printed area. The view first
 * measures its own width; from that and the page's print width come the size shared through
 * `SlideArea` and the scale for text and calendars. `drawComponent` then picks the view for each
 * component by its type. Nothing inside is drawn before the width is known. A change of width
 * reaches the shapes through the context and the text through the scale.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useMemo, useRef } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { SlideBackground } from '@/editor/presentation/SlideBackground';
import type { GlobalComponent, SlideComponent } from '@/editor/presentation/SlideComponent';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { UnitsUtil } from '@/editor/util/UnitsUtil';
import { SlideUtil } from '@/screens/editor/geometry/SlideUtil';
import { useStores } from '@/stores/useStores';
import { BarcodeUI } from './BarcodeUI';
import { CalendarUI } from './CalendarUI';
import { ClipartUI } from './ClipartUI';
import { EllipseUI } from './EllipseUI';
import { ImageSlotUI } from './ImageSlotUI';
import { LogoUI } from './LogoUI';
import { RoundedRectangleUI } from './RoundedRectangleUI';
import { SlideArea } from './SlideArea';
import { SlideBackgroundUI } from './SlideBackgroundUI';
import { TextUI } from './TextUI';
import { useViewWidth } from './useViewWidth';

/**
 * The `type` field tells the members apart, and the switch in `drawComponent` relies on it to
 * narrow them.
 */
export type DrawnComponent = SlideComponent | GlobalComponent;

interface SlideUIProps extends Omit<ViewProps, 'style' | 'children'> {
  components: readonly DrawnComponent[];
  background: SlideBackground;
  workspacePage: WorkspacePage;
  /** Width to height on the screen, where it isn't that of the page. */
  aspectRatio?: number;
  editable?: boolean;
  disabledDrag?: boolean;
  activateFocusedOptionsOnImageSlotPress?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The printed part of a slide. Whatever sticks out of it is cut off, as the lab does. */
export const SlideUI = observer(function SlideUI({
  components,
  background,
  workspacePage,
  aspectRatio = workspacePage.aspectRatio,
  editable = true,
  disabledDrag = false,
  activateFocusedOptionsOnImageSlotPress = false,
  style,
  ...props
}: SlideUIProps) {
  const view = useRef<View>(null);
  // `width` is undefined until the view has been measured, which is different from a measured
  // width of 0.
  const { width, onLayout } = useViewWidth(view, `${aspectRatio}`);
  const { productFamily } = useStores().editorStore;
  // Memoised because a context compares by identity: a new object on each render would draw all
  // its readers again though neither number had changed.
  const area = useMemo(() => ({ width: width ?? 0, aspectRatio }), [width, aspectRatio]);
  const printWidth = UnitsUtil.mm2px(workspacePage.widthInMM, productFamily?.dpi ?? 0);
  // A page 3000 pixels wide in print and 300 points wide on the screen gives 0.1, so letters of
  // 120 print pixels take 12 points. With no print width, as when the resolution is unknown, the
  // scale is 0 instead of the result of a division by zero.
  const scale = printWidth > 0 ? area.width / printWidth : 0;
  // The primary background is drawn first, so the secondary lies over it where they overlap. When
  // the primary is meant for the full page, the secondary is left out.
  const { primary, secondary, applyPrimaryBackgroundToFullPage } = background;
  return (
    <View
      ref={view}
      onLayout={onLayout}
      testID="SlideUI"
      {...props}
      // The depths inside are the slide's own affair.
      style={[{ width: '100%', height: '100%', overflow: 'hidden', zIndex: 0 }, style]}
    >
      {/* The measurement comes before the first frame; without it everything would be built twice. */}
      {width === undefined ? null : (
        <SlideArea value={area}>
          {primary ? <SlideBackgroundUI background={primary} /> : null}
          {secondary && !applyPrimaryBackgroundToFullPage ? <SlideBackgroundUI background={secondary} /> : null}
          {components.map((component, index) =>
            drawComponent({
              component,
              zIndex: SlideUtil.getComponentZIndex(component, components.length, index),
              scale,
              editable,
              disabledDrag,
              shouldActivateFocusedOptionsOnPress: activateFocusedOptionsOnImageSlotPress,
            }),
          )}
        </SlideArea>
      )}
    </View>
  );
});

interface DrawnAs {
  component: DrawnComponent;
  zIndex: number;
  /** Points on the screen for a pixel of the print; what is sized in print units waits until it is known. */
  scale: number;
  editable: boolean;
  disabledDrag: boolean;
  shouldActivateFocusedOptionsOnPress: boolean;
}

/**
 * A plain function and not a component, so the keyed elements are direct children of the list and
 * no hooks may be used here. `slot` gathers what only photo slots need: `disabledDrag` and
 * `shouldActivateFocusedOptionsOnPress`. The ids serve as keys, so they must be unique among all
 * components of the slide, its own and the global ones; a view then keeps its state when the order
 * changes.
 */
function drawComponent({ component, scale, editable, zIndex, ...slot }: DrawnAs): ReactNode {
  switch (component.type) {
    case SlideComponentType.IMAGE_SLOT:
      return <ImageSlotUI key={component.id} imageSlot={component} zIndex={zIndex} editable={editable} {...slot} />;
    case SlideComponentType.BARCODE:
      return <BarcodeUI key={component.id} barcode={component} zIndex={zIndex} />;
    case SlideComponentType.ELLIPSE:
      return <EllipseUI key={component.id} ellipse={component} zIndex={zIndex} />;
    // Shapes need no scale: they take their frame from the page and their measures from
    // `SlideArea`.
    case SlideComponentType.ROUNDED_RECT:
      return <RoundedRectangleUI key={component.id} roundedRectangle={component} zIndex={zIndex} />;
    case SlideComponentType.LOGO:
      return <LogoUI key={component.id} logo={component} zIndex={zIndex} />;
    case SlideComponentType.CLIPART:
      return <ClipartUI key={component.id} clipart={component} zIndex={zIndex} />;
    case SlideComponentType.TEXT:
      // A scale of 0 would give letters without size, so the text is left out. `SlideUI` observes
      // the product family and draws again once its resolution makes the scale positive.
      return scale > 0 ? (
        <TextUI key={component.id} text={component} zIndex={zIndex} scale={scale} editable={editable} />
      ) : null;
    case SlideComponentType.CALENDAR:
      return scale > 0 ? <CalendarUI key={component.id} calendar={component} zIndex={zIndex} scale={scale} /> : null;
    default:
      // The type check fails here as soon as a component type has no case of its own. At run time
      // an unknown type draws nothing.
      (component) satisfies never;
      return null;
  }
}
