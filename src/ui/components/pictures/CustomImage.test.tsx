import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CustomImage } from './CustomImage';
import { ImageErrorReporter } from './ImageErrorReporter';

test('a photo that fails to load is reported, then the caller hears of it', async () => {
  const calls: string[] = [];
  const report = vi.fn(() => void calls.push('report'));
  const source = { uri: 'https://shop.example/gone.jpg' };
  const { container } = render(
    <ImageErrorReporter value={report}>
      <CustomImage source={source} displayOptimization="list" testID="photo" onError={() => calls.push('caller')} />
    </ImageErrorReporter>,
  );
  await waitFor(() => expect(container.querySelector('img')).toBeTruthy());
  fireEvent.error(container.querySelector('img')!);
  expect(calls).toEqual(['report', 'caller']);
  expect(report).toHaveBeenCalledWith(
    expect.objectContaining({ source, displayOptimization: 'list', testID: 'photo' }),
  );
});

test('a drawing counts as loaded as soon as it is there', () => {
  const onLoadEnd = vi.fn();
  render(<CustomImage source="splash_android" testID="splash" onLoadEnd={onLoadEnd} />);
  expect(screen.getByTestId('splash')).toBeTruthy();
  expect(onLoadEnd).toHaveBeenCalledOnce();
});

test('a photo that was lost without a network is asked for again once that is back', async () => {
  const { container } = render(<CustomImage source={{ uri: 'https://shop.example/late.jpg' }} />);
  const image = () => container.querySelector('img')!;
  await waitFor(() => expect(image()).toBeTruthy());
  const lost = image();
  fireEvent.error(lost);
  expect(lost.style.opacity).toBe('0');

  fireEvent(window, new Event('online'));
  expect(image()).not.toBe(lost);
  fireEvent.load(image());
  expect(image().style.opacity).not.toBe('0');
});

test('a picture that got lost on its way is asked for again after a while, and reported once', () => {
  vi.useFakeTimers();
  const report = vi.fn();
  const { container } = render(
    <ImageErrorReporter value={report}>
      <CustomImage source={{ uri: 'https://shop.example/tile.jpg' }} placeholder="icon_close" />
    </ImageErrorReporter>,
  );
  const image = () => container.querySelector('img')!;
  for (const pause of [1000, 2000]) {
    const lost = image();
    fireEvent.error(lost);
    act(() => void vi.advanceTimersByTime(pause - 1));
    expect(image()).toBe(lost);
    act(() => void vi.advanceTimersByTime(1));
    expect(image()).not.toBe(lost);
  }
  fireEvent.load(image());
  expect(image().style.opacity).not.toBe('0');
  expect(report).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
