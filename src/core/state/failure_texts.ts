/** What the shopper reads when a call has brought nothing and the shop gives no reason. */
export const OFFLINE_TEXT = "You don't have an active internet connection";
export const FAILURE_TEXT = 'Something Went Wrong. Please try after some time!';
export const TIMEOUT_TEXT = 'Request Timeout, Please try after some time';
