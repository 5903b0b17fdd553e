/** How far a report has come, as the cards and the filter say it. */
const STAGES = [
  { id: 1, text: 'Open', color: '#F20606' },
  { id: 2, text: 'Classified', color: '#23B7E5' },
  { id: 3, text: 'Submitted', color: '#23B7E5' },
  { id: 4, text: 'Reopened', color: '#F1BC13' },
  { id: 5, text: 'Resubmitted', color: '#23B7E5' },
  { id: 6, text: 'Closed', color: '#FF902B' },
];

export const stageChoices = STAGES.map(({ id, text }) => ({ id, text }));

/** Some servers send the number as a text. */
export const stageOf = (reportStage: number | string): { text: string; color: string } =>
  STAGES.find(({ id }) => id === Number(reportStage)) ?? { text: '', color: '#DBD424' };
