import type { PageContext } from '@/core/navigation/page_context';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import type { AddressFormProv } from './address_form_prov';
import { AddEditAddress } from './add_edit_address';

/** Resolves when the form is closed, whether it was saved or not. */
export function openAddressForm(context: PageContext, form: AddressFormProv): Promise<void> {
  const title = `${form.isEdit ? 'EDIT' : 'ADD'} ${form.purpose.toUpperCase()} ADDRESS`;
  return vemraCommon(context, <AddEditAddress form={form} />, title, {
    limit: 'screen',
    close: () => form.cancel(),
  });
}
