/** What every list of trainings offers on its cards: the materials and the quizzes, each in a sheet. */
import { Linking } from 'react-native';
import type { Id } from '../core/userInfo';
import { API } from './API';
import { openableAddress } from './links';
import { MaterialModal } from './MaterialModal';
import { QuizSelectionModal } from './QuizSelectionModal';
import type { MaterialLink, QuizEntry, StaffTrainingRecord } from './types';

/**
 * All fields are optional, so a screen's startState need not name them; sheets() takes a missing
 * flag as closed.
 */
export interface SheetState {
  materialModal?: boolean;
  /** Whose materials the sheet shows. */
  materialIds?: Id;
  showQuizModal?: boolean;
  quizInfo?: QuizEntry[] | null;
  quizDocId?: number | null;
}

/**
 * A subclass supplies reload() and puts sheets() into its render(); its cards then call
 * openMaterials() and openQuizzes().
 */
export abstract class TrainingSheets<P = object, S = object> extends API<P, S & SheetState> {
  /** Loads the trainings on the cards. */
  abstract reload(): void;

  /**
   * The compiler can't match a plain SheetState with the generic S, so the cast is made once here,
   * and the parameter still limits callers to the fields of the sheets.
   */
  private show(change: SheetState) {
    this.setState(change as Parameters<typeof this.setState>[0]);
  }

  openMaterials(materialIds: Id): void {
    // The id is kept in the state too, because retryMaterials() has to ask for the same materials
    // again.
    this.show({ materialModal: true, materialIds });
    void this.getTrainingsMaterialApi(materialIds);
  }
  retryMaterials(): void {
    void this.getTrainingsMaterialApi(this.state.materialIds ?? 0);
  }
  closeMaterials(): void {
    this.show({ materialModal: false });
  }
  async openLink({ videoUrl }: MaterialLink): Promise<void> {
    this.closeMaterials();
    try {
      const address = openableAddress(videoUrl);
      // Thrown so that a refused address ends in the same message as an openURL that fails.
      if (!address) throw new Error('The address is not one to open');
      await Linking.openURL(address);
    } catch (error) {
      this.handleException(error);
      this.showFailure('The material could not be opened.');
    }
  }

  openQuizzes({ examStatus }: StaffTrainingRecord, quizDocId?: number | null): void {
    // quizDocId is written even when undefined, which clears the one left by a card opened before.
    this.show({ showQuizModal: true, quizInfo: examStatus?.staffTrainingExamStatus, quizDocId });
  }
  closeQuizzes(): void {
    this.show({ showQuizModal: false });
  }
  startQuiz(quiz: QuizEntry, quizId: number): void {
    this.closeQuizzes();
    // The subclass's reload goes along, so its own list is the one loaded again.
    this.goToQuizScreen(quiz, quizId, this.reload);
  }

  /**
   * Both sheets stay mounted while closed. QuizSelectionModal relies on that to remember its count
   * of openings from one opening to the next.
   */
  protected sheets() {
    const { materialModal = false, traningMaterialList, materialLoader, showQuizModal = false } = this.state;
    return (
      <>
        <MaterialModal
          showModal={materialModal}
          listFTOfItem={traningMaterialList}
          loader={materialLoader}
          onRetry={this.retryMaterials}
          onClose={this.closeMaterials}
          onSuccess={this.openLink}
        />
        <QuizSelectionModal
          showModal={showQuizModal}
          listFTOfItem={this.state.quizInfo}
          docId={this.state.quizDocId}
          onClose={this.closeQuizzes}
          onSuccess={this.startQuiz}
        />
      </>
    );
  }
}
