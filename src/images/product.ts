import wishlistCircle from './Wishlist-Circle.svg';
import bagCircle from './Bag-Circle.svg';
import pdpViewSimilar from './pdp_view_similar.svg';
import pdpShopTheLook from './pdp_shop_the_look.svg';
import pdpShare from './pdp_share.svg';
import icPlayButton from './ic_play_button.svg';
import icPause from './ic_pause.svg';
import icMute from './ic_mute.svg';
import icUnmute from './ic_unmute.svg';
import icExpand from './ic_expand.svg';
import icMinimize from './ic_minimize.svg';
import icVideoIcon from './ic_video_icon.svg';
import videoNotFound from './video_not_found.svg';
import offerInfo from './offer_info.svg';
import fasterDelivery from './fasterDelivery.svg';
import whiteWhatsapp from './whiteWhatsapp.svg';
import pdpWhatsapp from './pdp_whatsapp.svg';
import pdpPhoneCall from './pdp_phone_call.svg';
import pdpMail from './pdp_mail.svg';
import icArrowUp from './ic_arrow_up.svg';
import icMessage from './ic_message.svg';
import icCall from './ic_call.svg';
import icNeedHelp from './ic_need_help.svg';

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
