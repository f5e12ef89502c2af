import { useState, type ReactNode } from 'react';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { SizeGuideView, type SizeGuideResult } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { isSizeSoldOut, sizeNamed } from '@/core/utils/sizes';
import { ProfileButton } from '@/core/widgets/buttons';
import { VemradialogHeader } from '@/core/widgets/popups/custom_bottom_sheet';
import { usePdp } from '../pdp/presentation/pdp_models';
import { inCentimetres } from './data/sf_analytics';
import type { SizeFinderProvider } from './data/size_finder_provider';
import type { SizeFinderModel } from './data/size_recommendation';
import styles from './size_finder_response_widget.module.css';

interface Recommended {
  finder: SizeFinderProvider;
  recommendation: SizeFinderModel;
}

export function SizeFinderResponseWidget({ finder, recommendation }: Recommended) {
  const isTailored = recommendation.size.includes('Custom Size');
  return (
    <>
      <VemradialogHeader title="SIZE RECOMMENDATION:" />
      <div className={styles.result}>
        <b>{'Your recommended measurement\nbased on your input is:'}</b>
        <Measures bustLabel={finder.form.bustLabel} recommendation={recommendation} />
        {isTailored ? (
          <p className={styles.framed}>
            We recommend that you contact our customer care to place an order with customized
            measurements
          </p>
        ) : (
          <RecommendedSize finder={finder} recommendation={recommendation} />
        )}
      </div>
    </>
  );
}

const units = ['inch', 'cm'] as const;

interface MeasuresProps {
  bustLabel: string;
  recommendation: SizeFinderModel;
}

function Measures({ bustLabel, recommendation }: MeasuresProps) {
  const [unit, setUnit] = useState<(typeof units)[number]>('inch');
  const { chestSize, waistSize, hipsSize } = recommendation;
  const written = (value: number) =>
    unit === 'cm' ? inCentimetres(value) : (value / 2.54).toFixed(1);
  return (
    <>
      <div className={styles.units} role="radiogroup" aria-label="Unit">
        {units.map((name) => (
          <button
            key={name}
            type="button"
            role="radio"
            aria-checked={name === unit}
            onClick={() => setUnit(name)}
          >
            {name}
          </button>
        ))}
      </div>
      <table className={styles.measures}>
        <thead>
          <tr>
            <th>{bustLabel.toUpperCase()}</th>
            <th>WAIST</th>
            <th>HIPS</th>
          </tr>
        </thead>
        <tbody>
          <tr>
            <td>{written(chestSize)}</td>
            <td>{written(waistSize)}</td>
            <td>{written(hipsSize)}</td>
          </tr>
        </tbody>
      </table>
    </>
  );
}

/** Asks whether she takes the size; if not, the size guide and a new start are left. */
function RecommendedSize({ finder, recommendation }: Recommended) {
  const sheet = usePageContext();
  const { sizeSelection } = usePdp();
  const [isDeclined, decline] = useState(false);
  const { analytics } = finder;
  const { size } = recommendation;
  const close = () => sheet.close();

  const openSizeGuide = async () => {
    const guide = SizeGuideView({ ...sizeSelection.sizeGuide, sizeId: undefined });
    const result = (await routePushTo(sheet, guide)) as SizeGuideResult | undefined;
    if (!result?.sizeId) return;
    sizeSelection.selectById(result.sizeId);
    close();
  };
  const compare = () => {
    analytics.fire('Size Guide 1 Clicked');
    void openSizeGuide();
  };
  const viewAll = () => {
    void openSizeGuide();
    analytics.fire('Size Guide 2 Clicked');
  };
  const accept = () => {
    close();
    sizeSelection.selectSizeViaSizeFinder(size);
    analytics.fireAnswer('Yes', recommendation);
  };
  const refuse = () => {
    decline(true);
    analytics.fireAnswer('No', recommendation);
  };
  const startOver = () => {
    analytics.fire('Reset Clicked');
    finder.startOver();
  };

  const offered = sizeSelection.quickPrices?.data?.sizes;
  const found = offered && sizeNamed(offered, size);
  const isAvailable = !offered || (found !== undefined && !isSizeSoldOut(found));
  return (
    <>
      <p className={styles.framed}>
        {'Based on above data we recommend\nSize '}
        <b>&quot;{size}&quot;</b> from our <Link onTap={compare}>Size Guide</Link>
      </p>
      {!isAvailable && (
        <>
          <p>Recommended size is not available, Please select another size or another product</p>
          <div className={styles.wide}>
            <ProfileButton label="Continue" holo border="var(--accent)" onTap={close} />
          </div>
        </>
      )}
      {isAvailable && !isDeclined && (
        <>
          <p>Do you want to proceed with size &quot;{size}&quot;</p>
          <div className={styles.answers}>
            <ProfileButton label="No" holo onTap={refuse} />
            <ProfileButton label="Yes" onTap={accept} />
          </div>
        </>
      )}
      {isAvailable && isDeclined && (
        <>
          <div className={styles.reset}>
            <ProfileButton label="Reset" holo onTap={startOver} />
          </div>
          <p>
            {'You can view all available sizes along\nwith the size guide '}
            <Link onTap={viewAll}>here</Link>
          </p>
          <div className={styles.wide}>
            <ProfileButton label="Close" onTap={close} />
          </div>
        </>
      )}
    </>
  );
}

const Link = ({ onTap, children }: { onTap: () => void; children: ReactNode }) => (
  <button type="button" className={styles.link} onClick={onTap}>
    {children}
  </button>
);
