/*
 * Collects the icons and one picture for product pages, from video controls to contact buttons,
 * into a single object that is filled once when the module loads.
 */
import wishlistCircle from './product/Wishlist-Circle.svg?icon';
import bagCircle from './product/Bag-Circle.svg?icon';
import pdpViewSimilar from './product/pdp_view_similar.svg?icon';
import pdpShopTheLook from './product/pdp_shop_the_look.svg?icon';
import pdpShare from './product/pdp_share.svg?icon';
import icPlayButton from './product/ic_play_button.svg?icon';
import icPause from './product/ic_pause.svg?icon';
import icMute from './product/ic_mute.svg?icon';
import icUnmute from './product/ic_unmute.svg?icon';
import icExpand from './product/ic_expand.svg?icon';
import icMinimize from './product/ic_minimize.svg?icon';
import videoNotFound from './product/video_not_found.svg';
import offerInfo from './product/offer_info.svg?icon';
import fasterDelivery from './product/fasterDelivery.svg?icon';
import whiteWhatsapp from './product/whiteWhatsapp.svg?icon';
import pdpWhatsapp from './product/pdp_whatsapp.svg?icon';
import pdpPhoneCall from './product/pdp_phone_call.svg?icon';
import pdpMail from './product/pdp_mail.svg?icon';
import icArrowUp from './product/ic_arrow_up.svg?icon';
import icMessage from './product/ic_message.svg?icon';
import icCall from './product/ic_call.svg?icon';
import icNeedHelp from './product/ic_need_help.svg?icon';

/**
 * Shorthand keys tie each public name to its import, so renaming an import also renames the key
 * its users read. `videoNotFound` is the one entry imported without the `?icon` query, so it need
 * not have the same form as the others. `as const` makes the properties read-only to the type
 * checker; it does not freeze the object at run time.
 */
export const productImages = {
  wishlistCircle,
  bagCircle,
  pdpViewSimilar,
  pdpShopTheLook,
  pdpShare,
  icPlayButton,
  icPause,
  icMute,
  icUnmute,
  icExpand,
  icMinimize,
  videoNotFound,
  offerInfo,
  fasterDelivery,
  whiteWhatsapp,
  pdpWhatsapp,
  pdpPhoneCall,
  pdpMail,
  icArrowUp,
  icMessage,
  icCall,
  icNeedHelp,
} as const;
