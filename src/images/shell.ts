import splashVemraLogo from './splash_vemra_logo.svg';
import home from './Home.svg';
import homeSelected from './HomeSelected.svg';
import search from './Search.svg';
import searchSelected from './SearchSelected.svg';
import profile from './Profile.svg';
import profileSelected from './ProfileSelected.svg';
import menu from './Menu.svg';
import menuSelected from './menuSelected.svg';
import backCircle from './Back-Circle.svg';
import notification from './notification.svg';
import heartStaticBorder from './heartStaticBorder.svg';
import bag from './Bag.svg';
import whatsappColor from './whatsapp_color.svg';
import searchGrey from './SearchGrey.svg';
import searchCameraIcon from './search_camera_icon.svg';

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
