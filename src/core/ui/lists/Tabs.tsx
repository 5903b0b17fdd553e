import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageNavigation, type PageNavigation } from '../../navigation/pageNavigation';
import { SwipeArea } from './SwipeArea';
import { type Tab, TabBar } from './TabBar';

interface TabPage<Key extends string, Navigation> extends Tab<Key> {
  /** Gets the screen's navigation as this page sees it, so a whole screen can be a page. */
  draw: (navigation: Navigation) => ReactNode;
  /** Stands still between the bar and the page: what scrolls sideways itself belongs here. */
  above?: ReactNode;
  /** Off for pages whose rows are swiped themselves. */
  swipes?: boolean;
}

interface Props<Key extends string, Navigation extends PageNavigation> {
  pages: readonly TabPage<Key, Navigation>[];
  navigation: Navigation;
  /** Builds every page at once; else each when it is first shown. */
  eager?: boolean;
  color?: string;
}

/** Pages under a tab bar, turned by a tap or a sideways swipe. A page once shown keeps what was done in it. */
export function Tabs<Key extends string, Navigation extends PageNavigation>(props: Props<Key, Navigation>) {
  const { pages, navigation, eager = false } = props;
  const [shown, setShown] = useState(pages[0].key);
  const [opened, setOpened] = useState<readonly Key[]>([shown]);
  const place = pages.findIndex(({ key }) => key === shown);

  const show = (key: Key) => {
    if (key === shown) return;
    setShown(key);
    setOpened((before) => (before.includes(key) ? before : [...before, key]));
  };
  const turn = (step: number) => {
    const next = pages[place + step];
    if (next) show(next.key);
    return next !== undefined;
  };

  return (
    <>
      <TabBar tabs={pages} shown={shown} onPick={show} color={props.color} />
      <Fragment key={shown}>{pages[place]?.above}</Fragment>
      <SwipeArea enabled={pages[place]?.swipes !== false} onTurn={turn}>
        {pages
          .filter(({ key }) => eager || opened.includes(key))
          .map((page) => (
            <View key={page.key} style={page.key === shown ? styles.page : styles.away}>
              <Page page={page} navigation={navigation} isShown={page.key === shown} />
            </View>
          ))}
      </SwipeArea>
    </>
  );
}

interface PageProps<Key extends string, Navigation> {
  page: TabPage<Key, Navigation>;
  navigation: Navigation;
  isShown: boolean;
}

function Page<Key extends string, Navigation extends PageNavigation>(props: PageProps<Key, Navigation>) {
  const { page, navigation, isShown } = props;
  const [own] = useState(() => pageNavigation(navigation, isShown));
  useEffect(() => own.show(isShown), [isShown, own]);
  return page.draw(own.navigation);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  away: { display: 'none' },
});
