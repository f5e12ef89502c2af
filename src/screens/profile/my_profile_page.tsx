/*
 * Builds the Profile tab and decides when its content loads: when it is first drawn, when the
 * shopper comes back to it, and when the connection returns after the orders have failed. One
 * controller holds the content, and each section gets either that controller or one of its loads.
 */
import { useEffect } from 'react';
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { HomeProvider, PROFILE_TAB } from '@/shop/navigation/home_provider';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { useModel, useOwnModel, useValue } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { idle, whenIdle } from '@/core/utils/idle';
import { known } from '@/core/utils/texts';
import { useReturnOfConnection } from '@/screens/frame/screen_body';
import { Icon } from '@/core/widgets/icon';
import { KeepShoppingFor } from './keep_shopping_for';
import { MyProfileController } from './my_profile_controller';
import styles from './my_profile_page.module.css';
import { HeaderTitle } from './header_title';
import {
  loadLinkedPages,
  moreOptionList,
  openProfileLink,
  tiles,
  yourAccountList,
} from './profile_links';
import { WishListSection } from './wish_list_section';
import { YourOrders } from './your_orders';

/** The Profile tab, drawn anew for each shopper, so that none sees the profile of another. */
export default function MyProfilePage() {
  // As the key, a changed holder makes React discard the old `Profile` with its controller and
  // build a new one. Without it, the previous shopper's content would stay until the next load
  // ended.
  const holder = useModel(currentShopper, (shopper) => shopper.holder);
  return <Profile key={holder} />;
}

function Profile() {
  const profile = useOwnModel(() => new MyProfileController());
  // Shown together with what follows, which the viewed products would push down if they came later.
  const isRecentKnown = useModel(profile, (model) => model.isRecentKnown);
  useVisits(profile);
  usePageLife(() => whenIdle(loadLinkedPages));
  // Only the state of the orders is looked at, but the wishlist and the viewed products are loaded
  // again with them.
  useReturnOfConnection(() => {
    if (profile.orders.state === DataState.error) void profile.load();
  });
  return (
    <main className={styles.page}>
      <UserName />
      <ButtonSection />
      <YourOrders orders={profile.orders} />
      {isRecentKnown && (
        <>
          <KeepShoppingFor profile={profile} />
          <WishListSection wishlist={profile.wishlist} />
          <Links title="Your Account" links={yourAccountList} />
          <Links title="More" links={moreOptionList} />
        </>
      )}
    </main>
  );
}

/** Reloads the tab each time that it is opened, because its content may have changed elsewhere. */
function useVisits(profile: MyProfileController): void {
  const context = usePageContext();
  // Signing out also draws the tab anew, while it is covered by the page with the button.
  usePageLife(() => (isSeen(context) ? visit(profile) : void profile.load()));
  // The tab can be hidden by another tab or by a page on top of it, so both the home model and the
  // navigator are listened to.
  useEffect(() => {
    const home = appModel(HomeProvider);
    const { navigator } = context;
    // Starts with the present state, so the first opening, which is handled above, doesn't count
    // as a return.
    let wasSeen = isSeen(context);
    // Compares before it overwrites `wasSeen`. Hidden, seen, seen therefore gives one visit, at
    // the second step; later notices while the tab is in view do nothing.
    const look = () => {
      const hasReturned = !wasSeen && isSeen(context);
      wasSeen = isSeen(context);
      if (hasReturned) void idle(1000).then(() => visit(profile));
    };
    // Each listener is added with its own stop function, and the cleanup calls both. Otherwise
    // listeners of an old context or controller would go on loading.
    const stops = [home.addListener(look), navigator.addListener(look)];
    return () => stops.forEach((stop) => stop());
  }, [context, profile]);
}

/**
 * Both parts are needed: the index still names this tab while another page covers it, and the
 * context alone doesn't tell which tab is chosen.
 */
const isSeen = (context: PageContext) =>
  appModel(HomeProvider).currentIndex === PROFILE_TAB && context.navigator.currentPage === context;

/**
 * For a tab in view. A covered one only loads, so that no messages are asked for on a page that
 * the shopper can't see.
 */
function visit(profile: MyProfileController): void {
  void profile.load();
  showInAppMessages('profile_page', 'common_page');
}

function UserName() {
  const name = useModel(currentShopper, ({ details }) => known(details?.firstname) ?? 'User');
  return <h1 className={styles.greeting}>Hello, {name}</h1>;
}

/**
 * The count is tied to its tile by the text 'Your Wishlist', so a change of that name in the list
 * of tiles has to be made here too.
 */
function ButtonSection() {
  const context = usePageContext();
  return (
    <ul className={styles.tiles}>
      {tiles.map((tile) => (
        <li key={tile.name}>
          <button
            type="button"
            className={styles.tile}
            onClick={() => openProfileLink(context, tile)}
          >
            <Icon src={tile.icon} height={20} tint="var(--text)" />
            {tile.name}
            {tile.name === 'Your Wishlist' && <WishlistCount />}
          </button>
        </li>
      ))}
    </ul>
  );
}

/**
 * Zero shows no badge, 9 shows "9", and 10 or more shows "9+", which keeps the badge short.
 */
function WishlistCount() {
  const count = useValue(BagCount.wishlistCount);
  if (!count) return null;
  return <span className={styles.count}>{count < 10 ? count : '9+'}</span>;
}

function Links({ title, links }: { title: string; links: typeof yourAccountList }) {
  const context = usePageContext();
  return (
    <section>
      <HeaderTitle title={title} />
      <div className={styles.chips}>
        {links.map((link) => (
          <button
            key={link.name}
            type="button"
            className={styles.chip}
            onClick={() => openProfileLink(context, link)}
          >
            {link.name}
          </button>
        ))}
      </div>
    </section>
  );
}
