import type { ReactNode } from 'react';
import { isSecondTap } from '../core/device/secondTaps';
import { FilterLayout } from '../core/filters/FilterLayout';
import { alertDialog } from '../core/ui/over/dialogs';
import { Links } from './links';
import type { ScreenProps } from './screenBase';

interface Params<Filter> {
  /** The list's reload. */
  returnApi: (filter: Filter) => void;
}

/**
 * A screen that narrows a list. Choices are kept on the phone only by "Apply" and "Reset"; every other way out leaves
 * the stored record as it was.
 */
export abstract class FilterScreen<Filter extends object> extends Links<
  ScreenProps<Params<Filter>>,
  { filter: Filter }
> {
  protected abstract title(): string;
  /** Nothing chosen. */
  protected abstract blank(): Filter;
  /** The stored record, field by field: other screens may have written it. */
  protected abstract restore(): Promise<Filter>;
  protected abstract keep(filter: Filter): Promise<unknown>;
  protected abstract fields(filter: Filter): ReactNode;
  /** Why these choices can't be applied, if so. */
  protected refusal(_filter: Filter): string | undefined {
    return undefined;
  }

  protected readonly refusalTitle: string = 'Warning';

  /** A choice applied before the stored record is there would be lost to it. */
  protected restored?: Promise<void>;
  private isLeaving = false;

  override startState() {
    return { filter: this.blank() };
  }
  override componentDidMount() {
    this.restored = this.restore().then((filter) => new Promise((done) => this.setState({ filter }, done)));
  }

  protected choose(change: Partial<Filter>) {
    this.setState(({ filter }) => ({ filter: { ...filter, ...change } }));
  }
  async applyFilter() {
    await this.restored;
    const refusal = this.refusal(this.state.filter);
    if (refusal) return alertDialog(this.refusalTitle, refusal);
    await this.finish(this.state.filter);
  }
  async resetFilter() {
    await this.restored;
    const filter = this.blank();
    this.setState({ filter });
    await this.finish(filter);
  }
  /** The list reads the stored record as soon as it is told, so storing comes first. A second press finds it closing. */
  private async finish(filter: Filter) {
    if (this.isLeaving) return;
    this.isLeaving = true;
    await this.keep(filter);
    this.tell(filter);
    this.prevScreen();
  }
  /** Lets the list reload. */
  protected tell(filter: Filter): void {
    this.params.returnApi(filter);
  }

  private cross() {
    if (!isSecondTap()) this.prevScreen();
  }

  override render() {
    return (
      <FilterLayout title={this.title()} onClose={this.cross} onReset={this.resetFilter} onApply={this.applyFilter}>
        {this.fields(this.state.filter)}
      </FilterLayout>
    );
  }
}
