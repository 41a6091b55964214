import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';
import { Button, type ButtonProps } from './Button';

const pressed = (props: Partial<ButtonProps>) => {
  const onPress = vi.fn();
  render(<Button title="Save" onPress={onPress} {...(props as ButtonProps)} />);
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  return onPress.mock.calls.length;
};

test('a press counts only while the button is enabled and not loading', () => {
  expect(pressed({})).toBe(1);
});
test.each<Partial<ButtonProps>>([{ disabled: true }, { loadingState: 'loading' }])('%o takes no press', (props) => {
  expect(pressed(props)).toBe(0);
});

test.each<[string, ButtonProps['style'], boolean]>([
  ['no style', undefined, true],
  ['a list with an empty entry', [undefined, { margin: 4 }], true],
  ['a ground of its own', { backgroundColor: 'blue' }, false],
  ['a ground inside a list', [undefined, { backgroundColor: 'blue' }], false],
])('%s: the gradient of the theme gives way to a ground of its own', (_name, style, hasGradient) => {
  render(
    <ThemeProvider brand="ruskwell">
      <Button title="Save" style={style} />
    </ThemeProvider>,
  );
  expect(Boolean(screen.queryByTestId('LinearGradient'))).toBe(hasGradient);
});
