/** How far a fetched or paged screen has come. */
export enum DataState {
  uninitialized = 'DataState.uninitialized',
  /** A full reload is under way. */
  refreshing = 'DataState.refreshing',
  initialFetching = 'DataState.initialFetching',
  /** A later load is under way: a further page, or a retry. */
  moreFetching = 'DataState.moreFetching',
  fetched = 'DataState.fetched',
  noMoreData = 'DataState.noMoreData',
  error = 'DataState.error',
}
