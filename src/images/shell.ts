import splashVemraLogo from './shell/splash_vemra_logo.svg';
import home from './shell/Home.svg';
import homeSelected from './shell/HomeSelected.svg';
import search from './shell/Search.svg';
import searchSelected from './shell/SearchSelected.svg';
import profile from './shell/Profile.svg';
import profileSelected from './shell/ProfileSelected.svg';
import menu from './shell/Menu.svg';
import menuSelected from './shell/menuSelected.svg';
import backCircle from './shell/Back-Circle.svg';
import notification from './shell/notification.svg';
import heartStaticBorder from './common/heartStaticBorder.svg';
import bag from './shell/Bag.svg';
import whatsappColor from './shell/whatsapp_color.svg';
import searchGrey from './shell/SearchGrey.svg';
import searchCameraIcon from './shell/search_camera_icon.svg';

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
