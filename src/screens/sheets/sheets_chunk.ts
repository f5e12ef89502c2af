// Many pages open these sheets, so their code is loaded together.
export * from './change_number_sheet';
export * from './confirmation_sheets';
export * from './custom_bottom_sheet';
export * from './designer_filter';
export * from './lets_get_personal';
export * from './otp_sheet';
export * from './wishlist_size_sheet';
