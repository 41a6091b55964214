import { useState } from 'react';
import { Button } from '@/ui/components/controls/Button';
import { Icon } from '@/ui/components/pictures/Icon';
import type { ButtonType } from '@/ui/theme/AppTheme';
import { Example, Row, Section } from './Section';

/** Small buttons are as wide as their parent too. */
const narrow = { width: 'auto' } as const;
const types: ButtonType[] = ['primary', 'secondary', 'outline', 'link'];

export const ButtonSection = () => (
  <Section title="Button">
    {types.map((type) => (
      <Example key={type} name={type}>
        <Button type={type} title="Add to cart" rightIcon="icon_arrow_right_long" />
        <Button type={type} title="Add to cart" disabled />
        <Button type={type} title="Add to cart" loadingState="loading" />
        <Row>
          <Button type={type} size="small" title="Edit" style={narrow} />
          <Button type={type} size="small" title="Edit" leftIcon="icon_edit" style={narrow} />
          <Button type={type} size="small" title="Edit" disabled style={narrow} />
          <Button type={type} size="small" accessibilityLabel="Add to cart" leftIcon="icon_cart_add" style={narrow} />
        </Row>
      </Example>
    ))}
    <Example name="long titles, one line and two">
      <Button title="Benachrichtigungseinstellungen übernehmen und weiter" />
      <Button title="Benachrichtigungseinstellungen übernehmen und weiter" numberOfLines={2} />
    </Example>
    <Example name="own ground instead of the theme's">
      <Button
        title="Sign in"
        leftIcon={<Icon name="icon_facebook" color="white" />}
        style={[undefined, { backgroundColor: '#1565D8' }]}
        textStyle={{ color: 'white' }}
      />
      <Button type="outline" title="Sign in" leftIcon="icon_google" />
      <Button type="outline" title="Sign in" leftIcon="icon_apple" />
    </Example>
    <LoadingButton />
  </Section>
);

function LoadingButton() {
  const [loading, setLoading] = useState(false);
  const load = () => {
    setLoading(true);
    setTimeout(() => setLoading(false), 1500);
  };
  return (
    <Example name="loads for a moment when pressed">
      <Button title="Save" loadingState={loading ? 'loading' : 'done'} onPress={load} />
    </Example>
  );
}
