/*
 * Puts a header with a menu button above three tabs for tasks, alerts and mentions. Each page is
 * built by a draw function that gets its own navigation object from the tabs, while the header
 * opens the drawer through the navigation of the whole screen. The pages share one constant route.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenNavigation } from '../base/screenBase';
import { layout, MenuButton, ScreenHeader, Tabs } from '../core/ui';
import { Alerts } from './alerts/Alerts';
import { Mentions } from './alerts/Mentions';
import { MyWork } from './tasks/MyWork';

/** What waits for the signed-in person. */
export default function MyworkTabs({ navigation }: { navigation: ScreenNavigation }) {
  return (
    <View style={styles.screen}>
      <HeaderComponent onMenu={navigation.openDrawer} />
      <Tabs
        navigation={navigation}
        pages={[
          { key: 'Task', title: 'Task', icon: 'checklist', draw: (own) => <MyWork navigation={own} route={route} /> },
          {
            key: 'Alerts',
            title: 'Alerts',
            icon: 'notifications',
            draw: (own) => <Alerts navigation={own} route={route} />,
          },
          {
            key: 'Mentions',
            title: 'Mentions',
            icon: 'alternate-email',
            swipes: false,
            // Rows on this page are swiped sideways to reach Delete, a gesture that swiping
            // between tabs would compete with.
            draw: (own) => <Mentions navigation={own} route={route} />,
          },
        ]}
      />
    </View>
  );
}

/** The pages are opened without anything. */
const route = { key: 'MyworkTabs', name: 'MyworkTabs' };

/**
 * May stand below the component that uses it, because the name is read only when that component
 * draws.
 */
const HeaderComponent = ({ onMenu }: { onMenu: () => void }) => (
  <ScreenHeader left={<MenuButton label="Menu" onPress={onMenu} />} title="My Work" />
);

const styles = StyleSheet.create({ screen: layout.screen });
