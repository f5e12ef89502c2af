import { accountImages } from '@/images/account';
import styles from './tier_badge.module.css';

const { tierDiamond, tierRuby, tierGold } = accountImages;

/** The tiers by the shop's names. Shoppers of any other tier are shown as gold. */
const tiers = new Map([
  ['DIAMOND', { name: 'Diamond', icon: tierDiamond }],
  ['RUBY', { name: 'Ruby', icon: tierRuby }],
]);
const gold = { name: 'Gold', icon: tierGold };

export function TierBadge({ currentTier = '' }: { currentTier?: string }) {
  const { name, icon } = tiers.get(currentTier) ?? gold;
  return (
    <span className={styles.badge} data-tier={name}>
      <img src={icon} alt="" width={16} height={16} />
      {name}
    </span>
  );
}
