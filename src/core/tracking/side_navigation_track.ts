import { trackAreaEvent } from './area_event';

export class SideNavigationTrack {
  track = trackAreaEvent;
}
