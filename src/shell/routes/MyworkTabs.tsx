import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ScreenNavigation } from '../../base/screenBase';
import { colors, fonts, Icon, type IconName, layout, ScreenHeader, Text } from '../../core/ui';
import { NotYetNotice } from './NotYetScreen';

const tabs: { name: string; icon: IconName; size: number }[] = [
  { name: 'Task', icon: 'checklist', size: 18 },
  { name: 'Alerts', icon: 'notifications', size: 18 },
  { name: 'Mentions', icon: 'alternate-email', size: 20 },
];

const selectedColor = '#496fb7';

export function MyworkTabs({ navigation }: { navigation: ScreenNavigation }) {
  const [shown, setShown] = useState(tabs[0].name);
  return (
    <View style={styles.page}>
      <ScreenHeader left="drawer" onLeft={navigation.openDrawer} title="My Work" />
      <View role="tablist" style={styles.bar}>
        {tabs.map(({ name, icon, size }) => {
          const color = name === shown ? selectedColor : colors.textFaint;
          return (
            <Pressable
              key={name}
              role="tab"
              aria-selected={name === shown}
              onPress={() => setShown(name)}
              style={[styles.tab, name === shown && styles.selected]}
            >
              <Icon name={icon} size={size} color={color} />
              <Text style={[styles.label, { color }]}>{name}</Text>
            </Pressable>
          );
        })}
      </View>
      <NotYetNotice feature={shown} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: layout.screen,
  bar: { flexDirection: 'row', backgroundColor: '#f4f8fd' },
  tab: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: selectedColor },
  label: { fontFamily: fonts.bold, fontSize: 14 },
});
