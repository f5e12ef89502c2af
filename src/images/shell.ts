/*
 * Collects the icons of the app's frame, such as its tabs, search and back button, into one typed
 * object.
 */
import splashVemraLogo from './shell/splash_vemra_logo.svg?icon';
import home from './shell/Home.svg?icon';
import homeSelected from './shell/HomeSelected.svg?icon';
import search from './shell/Search.svg?icon';
import searchSelected from './shell/SearchSelected.svg?icon';
import profile from './shell/Profile.svg?icon';
import profileSelected from './shell/ProfileSelected.svg?icon';
import menu from './shell/Menu.svg?icon';
import menuSelected from './shell/menuSelected.svg?icon';
import backCircle from './shell/Back-Circle.svg?icon';
import notification from './shell/notification.svg?icon';
import heartStaticBorder from './common/heartStaticBorder.svg?icon';
import bag from './shell/Bag.svg?icon';
import whatsappColor from './shell/whatsapp_color.svg?icon';
import searchGrey from './shell/SearchGrey.svg?icon';
import searchCameraIcon from './shell/search_camera_icon.svg?icon';

/**
 * Home, search, profile and menu come in pairs, the plain icon and one ending in `Selected`; a
 * change to one of a pair usually needs its partner. `heartStaticBorder` comes from the common
 * folder and is the same file that `profileImages` offers as `wishlist`.
 */
export const shellImages = {
  splashVemraLogo,
  home,
  homeSelected,
  search,
  searchSelected,
  profile,
  profileSelected,
  menu,
  menuSelected,
  backCircle,
  notification,
  heartStaticBorder,
  bag,
  whatsappColor,
  searchGrey,
  searchCameraIcon,
} as const;
