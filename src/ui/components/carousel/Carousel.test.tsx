import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { expect, test, vi } from 'vitest';
import { Carousel, type CarouselHandle } from './Carousel';

test.each([
  ['a loop', true],
  ['a row', false],
])('the only item that is left of %s comes into sight', async (_case, loop) => {
  const carousel = createRef<CarouselHandle>();
  const settle = vi.fn();
  const Pictures = ({ names }: { names: readonly string[] }) => (
    <Carousel
      ref={carousel}
      items={names}
      renderItem={(name) => <Text>{name}</Text>}
      loop={loop}
      width={300}
      height={200}
      duration={1}
      progress={useSharedValue(0)}
      onSettle={settle}
    />
  );
  const { rerender } = render(<Pictures names={['sea', 'sky', 'sun']} />);
  act(() => carousel.current!.show(2));
  await vi.waitFor(() => expect(settle).toHaveBeenLastCalledWith(2));
  rerender(<Pictures names={['sea']} />);
  await vi.waitFor(() => expect(screen.getByText('sea').parentElement!.style.transform).toContain('translateX(0px)'));
  expect(settle).toHaveBeenLastCalledWith(0);
});
