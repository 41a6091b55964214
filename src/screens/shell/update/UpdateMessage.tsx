import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { H1 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** What both update screens show above their buttons. */
export function UpdateMessage({ title, children }: { title: string; children: ReactNode }) {
  const { gray } = useTheme().color;
  return (
    <ScrollView
      alwaysBounceVertical={false}
      contentContainerStyle={{
        flexGrow: 1,
        alignItems: 'center',
        justifyContent: 'center',
        gap: 24,
        marginHorizontal: 16,
        padding: 16,
      }}
    >
      <View
        style={{
          width: 156,
          height: 156,
          borderRadius: 78,
          backgroundColor: gray[100],
          alignItems: 'center',
          justifyContent: 'center',
        }}
      >
        <GrayIcon source="icon_update" size={64} />
      </View>
      <H1 role="heading" style={{ textAlign: 'center' }}>
        {title}
      </H1>
      <View style={{ gap: 16 }}>{children}</View>
    </ScrollView>
  );
}
