import wishlistCircle from './product/Wishlist-Circle.svg';
import bagCircle from './product/Bag-Circle.svg';
import pdpViewSimilar from './product/pdp_view_similar.svg';
import pdpShopTheLook from './product/pdp_shop_the_look.svg';
import pdpShare from './product/pdp_share.svg';
import icPlayButton from './product/ic_play_button.svg';
import icPause from './product/ic_pause.svg';
import icMute from './product/ic_mute.svg';
import icUnmute from './product/ic_unmute.svg';
import icExpand from './product/ic_expand.svg';
import icMinimize from './product/ic_minimize.svg';
import icVideoIcon from './product/ic_video_icon.svg';
import videoNotFound from './product/video_not_found.svg';
import offerInfo from './product/offer_info.svg';
import fasterDelivery from './product/fasterDelivery.svg';
import whiteWhatsapp from './product/whiteWhatsapp.svg';
import pdpWhatsapp from './product/pdp_whatsapp.svg';
import pdpPhoneCall from './product/pdp_phone_call.svg';
import pdpMail from './product/pdp_mail.svg';
import icArrowUp from './product/ic_arrow_up.svg';
import icMessage from './product/ic_message.svg';
import icCall from './product/ic_call.svg';
import icNeedHelp from './product/ic_need_help.svg';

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
  icVideoIcon,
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
