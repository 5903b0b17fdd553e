/*
 * Lists the documents and signatures of the report itself and leads to the screens that add more.
 * Mounting starts both list requests, and their answers land in inherited state, where LoadedRows
 * tells loading, failure and rows apart. The two ways out differ in what they hand over: the
 * upload screen gets documentReturn to have the list fetched again, while the signature screen
 * gets storeSignature, because the drawing is saved from here.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { setdate, writeDate } from '../../core/datetime';
import type { Id } from '../../core/userInfo';
import { BottomBar, Button, colors, Icon, IconButton, layout, ScreenHeader, spacing, Text, type } from '../../core/ui';
import { API } from '../API';
import type { Capture } from '../records';
import { DocumentRows, LoadedRows, SignatureRows } from './RecordTable';

interface Params {
  /**
   * Not copied into state: it is read from the params whenever the details open or a record is
   * built for the next screen.
   */
  irId?: Id;
  irLogId?: Id;
  residentId?: Id;
  report?: object;
  /** "home" leads one screen back, anything else to the list of reports. */
  prevScreen?: string;
}
interface State {
  irLogId: Id;
  residentId: Id;
}

/** The report itself, apart from what a supervisor adds. */
const REPORT = { documents: 1, signatures: '100' } as const;

/** The server's clock stands five hours behind UTC here, in summer as well; the phone's own time is shown. */
const shownDate = (updatedOn = ''): string => {
  const date = setdate(updatedOn);
  // A date that could not be read has NaN as its time and shows as two dashes. Otherwise the
  // afternoon of 5 March 2024 at 14:07 reads 05 Mar 24 02:07 PM.
  return Number.isNaN(date.getTime()) ? '--' : writeDate(date, 'DD MMM YY hh:mm A');
};

/** Documents and signatures of one person's report. */
export default class UploadAndSignDocument extends API<ScreenProps<Params>, State> {
  override startState() {
    const { irLogId = 0, residentId = 0 } = this.params;
    // A missing id becomes 0, so the requests and the navigation below always have a value to
    // pass.
    return { irLogId, residentId };
  }
  override componentDidMount() {
    this.signReturn();
    this.documentReturn();
  }
  /** The screens that upload and sign call these when they have. */
  documentReturn(): void {
    void this.documentListApi(this.state.irLogId, this.state.residentId);
  }
  signReturn(): void {
    // The same section is used in storeSignature; if the two differed, a new signature would not
    // turn up in this list.
    void this.signsListApi(this.state.irLogId, REPORT.signatures);
  }

  leave(): void {
    // Both the back arrow and Done end here. The param is a text that picks the way, while the
    // method of the same name does the going back; a missing param leads to the list.
    if (this.params.prevScreen === 'home') this.prevScreen();
    else this.goToIncidentReports();
  }
  showDetail(): void {
    const { irId = 0, report = {} } = this.params;
    this.goToMoreSupervisorInfo(irId, this.state.residentId, report);
  }
  openUpload(): void {
    const { irLogId, residentId } = this.state;
    const returnData = this.callback('documentReturn');
    // The section has to be named: the upload screen falls back to 2 without it, and such a
    // document would be filtered out of the list shown here.
    this.go('uploaddocument', {
      irLogId,
      residentId,
      report: this.reportRecord(),
      sectionId: REPORT.documents,
      returnData,
    });
  }
  private reportRecord() {
    const { irId = 0, report = {} } = this.params;
    // The spread comes last, so an irId inside the report wins over the param: 5 in the params and
    // 7 in the report give 7. The upload screen sends this irId as reportId.
    return { irId, ...report };
  }
  sign(): void {
    const { irLogId, residentId } = this.state;
    // What is handed over is the storing itself rather than a reload, since the drawing comes back
    // here unsaved.
    this.go('addSignatureIC', {
      irLogId,
      residentId,
      report: this.reportRecord(),
      returnData: this.callback('storeSignature'),
    });
  }
  /** The pad hands its drawing back and stores nothing itself. */
  storeSignature(capture: Capture, alfId: Id, _section: string, name: string, title: string): void {
    // The ids come from this screen's state, and the section the pad passes is ignored in favour
    // of the report's own. Only the drawing, the alfId, the name and the title are taken from the
    // pad.
    const { irLogId, residentId } = this.state;
    void this.ssaveSigntureToS3(capture, alfId, irLogId, residentId, {}, REPORT.signatures, name, title);
  }

  override render() {
    // The window stands here and not on the pad, because saving a signature starts only once the
    // drawing has been handed back.
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Upload/Sign Document"
          left="back"
          onLeft={this.leave}
          right={
            <IconButton label="Report Details" onPress={this.showDetail}>
              <Icon name="info-outline" size={26} color={colors.accent} />
            </IconButton>
          }
        />
        <ScrollView contentContainerStyle={styles.page}>
          {this.documents()}
          {this.signatures()}
        </ScrollView>
        <BottomBar main={{ title: 'Done', onPress: this.leave }} />
        {this.saveWindow({ working: 'Saving Signature', onDone: this.closeSaving })}
      </View>
    );
  }

  private documents(): ReactNode {
    // The upload button stands outside LoadedRows, so a document can be added while the list is
    // loading or after it failed.
    return (
      <View style={styles.card}>
        <Button type="outline" title="Click to Upload Document" onPress={this.openUpload} />
        <LoadedRows
          rows={this.state.documentListResponse}
          failure="The documents could not be loaded."
          onRetry={this.documentReturn}
        >
          {(rows) =>
            rows.length === 0 ? (
              <Text style={styles.none}>No Document Found.</Text>
            ) : (
              <>
                <Text accessibilityRole="header" style={type.bodyStrong}>
                  Uploaded Documents
                </Text>
                <DocumentRows
                  rows={rows.filter(({ sectionId }) => sectionId === REPORT.documents)}
                  dateOf={shownDate}
                  onDelete={this.deleteDocumentpop}
                />
              </>
            )
          }
        </LoadedRows>
      </View>
    );
  }

  private signatures(): ReactNode {
    // The sign button sits inside LoadedRows, unlike the upload button, and so appears only once
    // the signatures are known. SignatureRows may be given an empty array, for which it draws
    // nothing. Its date is taken from updatedOn instead of the row's own date.
    return (
      <View style={styles.card}>
        <LoadedRows
          rows={this.state.SignsListApiResponse}
          failure="The signatures could not be loaded."
          onRetry={this.signReturn}
        >
          {(rows) => (
            <>
              {rows.length === 0 && <Text style={styles.none}>No signature found for this document</Text>}
              <Button type="outline" title="Sign Document" onPress={this.sign} />
              {rows.length > 0 && (
                <Text accessibilityRole="header" style={type.bodyStrong}>
                  Signatures
                </Text>
              )}
              <SignatureRows
                rows={rows}
                dateOf={({ updatedOn }) => shownDate(updatedOn)}
                onDelete={this.deleteSignaturepop}
              />
            </>
          )}
        </LoadedRows>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...layout.column, gap: spacing.md, padding: spacing.md },
  card: { ...layout.card, gap: spacing.md },
  none: { ...type.body, color: colors.textSoft },
});
