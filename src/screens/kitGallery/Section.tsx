/*
 * Provides the layout that the gallery's sections share: padded sections hold captioned examples,
 * whose content can stand in wrapping rows or in a bordered box of fixed height. The box's side
 * margin of -20 cancels the section's padding of 20, so it reaches both edges only when it stands
 * directly in that padding.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CaptionNormal, H2 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ gap: 16, paddingHorizontal: 20, paddingVertical: 24 }}>
    <H2 role="heading">{title}</H2>
    {children}
  </View>
);

/** One state with its name above it. */
export const Example = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={{ gap: 8 }}>
    <CaptionNormal style={{ color: useTheme().color.gray[400] }}>{name}</CaptionNormal>
    {children}
  </View>
);

/**
 * Children that don't fit go on to a further line, with the same gap of 16 between lines as
 * between neighbours.
 */
export const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 }}>{children}</View>
);

/** Stands for a screen, since full-screen displays fill what they are in. */
export const Screen = ({ name, height = 520, children }: { name: string; height?: number; children: ReactNode }) => (
  <Example name={name}>
    <View
      style={{
        height,
        marginHorizontal: -20,
        overflow: 'hidden',
        borderWidth: 1,
        borderColor: useTheme().color.gray[200],
      }}
    >
      {children}
    </View>
  </Example>
);
