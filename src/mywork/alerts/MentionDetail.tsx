/*
 * Loads one mention with the same request as an alert's detail and shows it as a card. The
 * server's subject holds several things at once, so mentionParts splits it into the title, the
 * subject and the comment. Until the detail is there, the screen shows a loader, or a retry that
 * runs the same load again.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import { Card, Fact, layout, Loader, LoadFailed, ScreenHeader, spacing } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { mentionParts } from './mentionText';

/** A comment in which the signed-in person was named. */
export default class MentionDetail extends Links<ScreenProps<{ notiId?: Id }>> {
  override componentDidMount() {
    this.open();
  }
  open() {
    void this.notificationDetailApi(this.params.notiId ?? '');
  }

  override render() {
    const { notificationDetailDataSource: detail, notificationDetailLost } = this.state;
    // This also runs before the detail has arrived, so mentionParts has to accept undefined. The
    // header says "Mention" during that time.
    const { title, subject, comment } = mentionParts(detail?.subject);
    return (
      <View style={styles.screen}>
        <ScreenHeader title={detail ? title : 'Mention'} align="left" onClose={this.prevScreen} style={styles.header} />
        {detail ? (
          <ScrollView contentContainerStyle={styles.page}>
            <Card>
              <Fact title="Subject">{subject}</Fact>
              <Fact title="Comment">{comment}</Fact>
            </Card>
          </ScrollView>
        ) : notificationDetailLost ? (
          <LoadFailed text="The mention could not be loaded." onRetry={this.open} />
        ) : (
          <Loader />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  header: { paddingLeft: spacing.lg },
  page: { ...layout.column, padding: spacing.lg },
});
