import type { Designer, DesignerModel } from '@/shop/designers/designer_model';
import type { Filters } from '@/shop/designers/filters';
import type { PageContext } from '@/core/navigation/page_context';
import { DesignerProvider } from '@/shop/designers/designer_provider';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { DataState } from '@/core/state/data_state';
import { ScreenLoad } from '@/core/state/screen_load';

/** One list of the directory, with its filter. */
export class DesignerList extends ScreenLoad<DesignerModel> {
  /** The latest answer. Its search and filters stay usable while the list loads again. */
  latest: DesignerModel = {};
  private filterId: string | undefined;

  constructor(fetch: (filterId?: string) => Promise<DesignerModel>) {
    super(() => fetch(this.filterId));
  }

  /** The filters on offer, with the active one marked. */
  get filters(): readonly Filters[] {
    const { filters = [] } = this.latest;
    const chosen = this.filterId?.split(',');
    return chosen ? filters.map(ticked(chosen)) : filters;
  }

  /** Shows only designers of this kind; without an id, all of them. */
  narrow(id?: string): Promise<void> {
    this.filterId = id;
    this.answer = undefined;
    return this.load();
  }

  /** Loads the unfiltered list; if that fails, the current list and its filter stay. */
  readonly refresh = async (): Promise<void> => {
    const { filterId } = this;
    this.filterId = undefined;
    await this.load();
    if (this.state !== DataState.error) return;
    this.filterId = filterId;
    this.notifyListeners();
  };

  protected override adopt(answer: DesignerModel): void {
    // An empty answer may come without filters; the old ones are kept, so that the filter can be
    // removed.
    const filters = answer.filters?.length ? answer.filters : this.latest.filters;
    this.latest = { ...answer, filters };
    super.adopt(answer);
  }
}

const ticked =
  (chosen: readonly string[]) =>
  (group: Filters): Filters => ({
    ...group,
    items: group.items.map((item) => ({ ...item, selected: chosen.includes(item.value) })),
  });

export type ListName = 'all' | 'featured' | 'mine';

/** The lists of the directory, and which designers the shopper follows. */
export class DesignerDirectory extends ChangeNotifier implements Record<ListName, DesignerList> {
  readonly all = new DesignerList((id) =>
    this.heard(DesignerProvider.getDesigners('designers', id)),
  );
  readonly featured = new DesignerList((id) =>
    this.heard(DesignerProvider.getDesigners('featured-designers', id)),
  );
  readonly mine = new DesignerList((id) =>
    this.heard(DesignerProvider.getFollowingDesigners(this.context, id)),
  );

  /** Whom the shopper follows, as the newest list or her last tap says. */
  readonly followed = new Map<number | undefined, boolean>();
  private readonly sending = new Set<number | undefined>();

  constructor(private readonly context: PageContext) {
    super();
  }

  isFollowed({ id, following }: Designer): boolean {
    return this.followed.get(id) ?? following;
  }

  /**
   * The star changes at once, and back if the shop refuses. Returns whether the shop has agreed.
   */
  async follow({ id }: Designer, isFollow: boolean): Promise<boolean> {
    if (id === undefined || this.sending.has(id)) return false;
    const before = this.followed.get(id);
    this.sending.add(id);
    this.show(id, isFollow);
    const isDone = await DesignerProvider.followUnfollowDesigner(this.context, isFollow, id);
    this.sending.delete(id);
    if (!isDone) this.show(id, before);
    else if (this.mine.state !== DataState.uninitialized) void this.mine.load();
    return isDone;
  }

  private show(id: number, isFollowed: boolean | undefined): void {
    if (isFollowed === undefined) this.followed.delete(id);
    else this.followed.set(id, isFollowed);
    this.notifyListeners();
  }

  /**
   * Learns from a list whom the shopper follows. The list may not know yet of stars that were tapped
   * after it was asked for, or just before.
   */
  private async heard(list: Promise<DesignerModel>): Promise<DesignerModel> {
    const before = new Map([...this.followed].filter(([id]) => !this.sending.has(id)));
    const answer = await list;
    for (const { id, following } of [...(answer.designers?.values() ?? [])].flat()) {
      if (this.followed.get(id) === before.get(id)) this.followed.set(id, following);
    }
    this.notifyListeners();
    return answer;
  }
}
