// The page shows the logo by itself. It is painted first, because loading the app's code keeps a
// slow phone busy for most of a second.
requestAnimationFrame(() => setTimeout(() => void import('./start')));
