/*
 * Handles the two taps on a designer: on the name, which opens the products, and on the star. Both
 * take along the place of the tap, which affects only what is tracked. The following itself goes
 * through the directory, which holds the state of the stars.
 */
import type { Designer } from '@/shop/designers/designer_model';
import { BRAND } from '@/shop/config/brand';
import type { PageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { track } from '@/shop/tracking/track';
import { askToSignIn } from '@/screens/prompts/ask_to_sign_in';
import type { DesignerDirectory, ListName } from './designer_directory';

/** Where a designer was tapped: the list, and whether the shopper looked for names in it. */
export interface Place {
  list: ListName;
  isSearching: boolean;
}

export const askToFollow = (context: PageContext) =>
  askToSignIn(context, 'Follow Designer', '/designers');

/** Opens the designer's products. */
export function openDesigner(context: PageContext, { name, url }: Designer, place: Place): void {
  if (place.list === 'featured') {
    const category = place.isSearching ? 'Designer Catalog' : 'Designer Clicked';
    track('Featured Designer', category, name ?? '');
  } else track('Designer Clicked', 'Designer Catalog', name ?? '');
  // A designer without a url is tracked but opens nothing. An empty name falls back to the brand
  // just as a missing one does.
  if (url) void routePushTo(context, PLPDesignView({ name: name || BRAND, url }));
}

export async function tapStar(
  context: PageContext,
  directory: DesignerDirectory,
  designer: Designer,
  place: Place,
): Promise<void> {
  if (currentShopper.isGuest) {
    void askToFollow(context);
    return;
  }
  // Has to be read before `follow`, which flips the star at once.
  const isFollow = !directory.isFollowed(designer);
  // False means that the shop refused, or that an earlier call for the same designer is still
  // under way; neither is tracked.
  if (!(await directory.follow(designer, isFollow))) return;
  const category = followCategory(place);
  const event = isFollow ? 'Designer Followed' : 'Designer UnFollowed';
  if (category) track(event, category, designer.name ?? '');
}

/** The category for the "follow" event; undefined where following isn't reported. */
function followCategory({ list, isSearching }: Place): string | undefined {
  // A star in 'mine', for example, matches neither case, nor does one in 'all' during a search.
  if (list === 'all' && !isSearching) return 'Designer Page';
  if (list === 'featured' && isSearching) return 'Featured Designer';
  return undefined;
}
