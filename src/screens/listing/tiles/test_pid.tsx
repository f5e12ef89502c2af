import { useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { ValueNotifier } from '@/core/state/change_notifier';
import { VemraButtons } from '@/core/widgets/buttons';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';

/** For debugging: opens any product by its number. */
export const testPID = (context: PageContext): Promise<void> =>
  vemraCommon(context, <TestPID />, 'TEST PDP WITH PRODUCT ID');

function TestPID() {
  const sheet = usePageContext();
  const [id] = useState(() => new ValueNotifier(''));
  const open = () => {
    sheet.close();
    // The shop finds a product by the number at the end, whatever stands before it.
    const url = `/products/floral-pattern-chiffon-tiered-dress/${id.value}`;
    void routePushTo(sheet, PDPPage({ url }));
  };
  return (
    <div style={{ display: 'grid', gap: 15, padding: 15 }}>
      <VemraTextFormField controller={id} keyboardType="number" title="ProductID" />
      <VemraButtons label="TEST" onTap={open} />
    </div>
  );
}
