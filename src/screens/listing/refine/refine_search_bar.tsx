/*
 * Connects a search field to the text the provider keeps for one group: typing goes to
 * refine.search, whose notification brings the new text back into the field.
 */
import { useModel } from '@/core/state/use_model';
import { SearchField } from '@/core/widgets/search_field';
import { refineGroups, type GroupName } from './refine_groups';
import type { RefineProvider } from './refine_provider';

interface RefineSearchBarProps {
  refine: RefineProvider;
  name: GroupName;
}

/** Searches the values of a group by name. */
export function RefineSearchBar({ refine, name }: RefineSearchBarProps) {
  const text = useModel(refine, (model) => model.searchText(name));
  const hint = `Search ${refineGroups[name].title}`;
  return <SearchField hint={hint} text={text} onChange={(typed) => refine.search(name, typed)} />;
}
