/*
 * Draws the My Work page: a header that opens the drawer, above tabs that so far show nothing but
 * the notice for an unfinished feature.
 */
import { View } from 'react-native';
import type { ScreenNavigation } from '../../base/screenBase';
import { type IconName, layout, ScreenHeader, Tabs } from '../../core/ui';
import { NotYetNotice } from './NotYetScreen';

/**
 * The first of each pair is the tab's key, its title and the feature's name in the notice, so a
 * change shows in all three.
 */
const pages: [key: string, icon: IconName][] = [
  ['Task', 'checklist'],
  ['Alerts', 'notifications'],
  ['Mentions', 'alternate-email'],
];

export const MyworkTabs = ({ navigation }: { navigation: ScreenNavigation }) => (
  <View style={layout.screen}>
    <ScreenHeader left="drawer" onLeft={navigation.openDrawer} title="My Work" />
    <Tabs
      navigation={navigation}
      pages={pages.map(([key, icon]) => ({ key, title: key, icon, draw: () => <NotYetNotice feature={key} /> }))}
    />
  </View>
);
