/*
 * Ties the price page's inputs, slider and buttons to one PriceFields object, which works on the
 * provider's chosen price. Typing and dragging go into that object and come back as texts and
 * range. Applying checks the texts first, then asks for the products, and closes the page only if
 * some were found.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { hideKeyBoard } from '@/platform/keyboard';
import { PriceFields } from './price_fields';
import { PriceSlider } from './values/price_slider';
import { RefineAppbarWidget } from './refine_appbar_widget';
import { RefineButton } from './refine_button';
import { closeRefine, type RefineGroupProps } from './refine_group_page';
import frame from './refine_group_page.module.css';
import styles from './refine_price_range.module.css';

/** The price filter, with two fields and a slider. */
export default function RefinePriceRange({ refine, name, screen }: RefineGroupProps) {
  const context = usePageContext();
  const fields = useModel(useOwnModel(() => new PriceFields(refine)));
  const { bounds, range } = fields;
  // Puts the last applied range back before closing, so that a range merely tried out doesn't stay
  // chosen.
  const back = () => {
    refine.restore('price');
    context.close();
  };
  const apply = async () => {
    // Has to come before the request: once it returns true, the provider's choice holds the typed
    // range, which algoliaApiCall then reads.
    if (!fields.checkPriceConditions()) return;
    hideKeyBoard();
    // False stands for a failed request as well as for an empty answer. After an empty answer the
    // provider has already dropped the price, so the fields have to be brought in line with it.
    if (await refine.algoliaApiCall()) context.close();
    else fields.showChosen();
  };
  return (
    <div className={`${frame.page} ${styles.page}`}>
      <RefineAppbarWidget
        title={name}
        refine={refine}
        onBack={back}
        onClose={() => closeRefine(refine, screen, context)}
      />
      <main className={styles.body}>
        <div className={styles.fields}>
          <PriceField fields={fields} end="min" label="Min Value" />
          <span>-</span>
          <PriceField fields={fields} end="max" label="Max Value" />
        </div>
        {bounds.min < bounds.max && (
          <PriceSlider
            bounds={bounds}
            range={range}
            onChange={(chosen) => fields.setPriceRangeValue(chosen)}
            onCommit={() => fields.setPriceValue()}
          />
        )}
      </main>
      <RefineButton
        clearLabel="CLEAR"
        onClear={() => fields.clearAllPrice()}
        onApply={() => void apply()}
      />
    </div>
  );
}

interface PriceFieldProps {
  fields: PriceFields;
  end: 'min' | 'max';
  label: string;
}

function PriceField({ fields, end, label }: PriceFieldProps) {
  const bound = fields.bounds[end];
  return (
    <label className={styles.field}>
      <span>
        {label}: {bound}
      </span>
      <span>₹</span>
      <input
        inputMode="numeric"
        enterKeyHint="done"
        autoComplete="off"
        placeholder={String(bound)}
        value={fields.texts[end]}
        onChange={({ target }) => fields.type(end, target.value)}
        onKeyDown={({ key, currentTarget }) => {
          // Enter confirms this end only, which may also reset its text, and then leaves the
          // field.
          if (key !== 'Enter') return;
          fields.submit(end);
          currentTarget.blur();
        }}
      />
    </label>
  );
}
