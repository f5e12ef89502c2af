import { trackAreaEvent } from './area_event';

export class DesignerTracking {
  track = trackAreaEvent;
}
