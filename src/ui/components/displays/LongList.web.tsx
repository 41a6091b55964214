import { type CSSProperties, memo, type ReactElement, startTransition, useEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import type { LongListProps } from './LongList';

const firstRows = 10;
const rowsAtOnce = 5;
/** In milliseconds without scrolling, after which further rows are drawn. */
const rest = 150;
/** Below the visible part, in heights of it: so far rows are drawn in time, and so near their end there is no time to rest. */
const supply = 8;
const reserve = 2;

/**
 * Each new row holds up the frame in which it appears, while the browser passes over those out of sight. So rows are
 * drawn ahead while nobody scrolls, a few at a time, and stay.
 */
export function LongList<Item>({
  data,
  keyExtractor,
  renderItem,
  gap = 0,
  empty,
  shownKey,
  onShown,
  ...props
}: LongListProps<Item>) {
  const list = useRef<ScrollView>(null);
  const shownRow = useRef<HTMLDivElement>(null);
  const [count, setCount] = useState(firstRows);
  const shown = shownKey === undefined ? -1 : data.findIndex((item, index) => keyExtractor(item, index) === shownKey);
  if (shown >= count) setCount(shown + 1);
  const scrolledAt = useRef(-rest);
  const isWhole = count >= data.length;

  useEffect(() => {
    const scroller = list.current?.getScrollableNode() as HTMLElement | undefined;
    if (!scroller || isWhole) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const draw = () => startTransition(() => setCount(count + rowsAtOnce));
    const plan = () => {
      const { scrollHeight, scrollTop, clientHeight } = scroller;
      const views = (scrollHeight - scrollTop) / clientHeight - 1;
      clearTimeout(timer);
      if (views < reserve) draw();
      else if (views < supply) timer = setTimeout(draw, scrolledAt.current + rest - performance.now());
    };
    const postpone = () => {
      scrolledAt.current = performance.now();
      plan();
    };
    plan();
    scroller.addEventListener('scroll', postpone, { passive: true });
    return () => {
      clearTimeout(timer);
      scroller.removeEventListener('scroll', postpone);
    };
  }, [count, isWhole]);

  useEffect(() => {
    const scroller = list.current?.getScrollableNode() as HTMLElement | undefined;
    const target = shownRow.current;
    if (shown < 0 || !scroller || !target) return undefined;
    const show = () => {
      // The screen above may still be going: until then there is nothing to measure.
      if (!target.offsetHeight) return;
      scroller.scrollTop += middleOf(target) - middleOf(scroller);
      onShown?.();
    };
    const observer = new ResizeObserver(show);
    observer.observe(target);
    return () => observer.disconnect();
  }, [shown, onShown]);

  return (
    <ScrollView ref={list} {...props}>
      {data.slice(0, count).map((item, index) => (
        <div
          key={keyExtractor(item, index)}
          ref={index === shown ? shownRow : undefined}
          style={index ? { ...row, paddingTop: gap } : row}
        >
          <Row item={item} index={index} renderItem={renderItem as RowProps['renderItem']} />
        </div>
      ))}
      {data.length ? null : empty}
    </ScrollView>
  );
}

function middleOf(element: HTMLElement): number {
  const { top, height } = element.getBoundingClientRect();
  return top + height / 2;
}

/** What changes in a row moves nothing inside the others. */
const row: CSSProperties = { contain: 'layout style', display: 'flex', flexDirection: 'column' };

interface RowProps extends Pick<LongListProps<unknown>, 'renderItem'> {
  item: unknown;
  index: number;
}

const Row = memo(({ item, index, renderItem }: RowProps): ReactElement => renderItem(item, index));
