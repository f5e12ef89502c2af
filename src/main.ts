// The page shows the logo by itself. It is painted before the app's code takes over the processor,
// which keeps a slow phone busy for most of a second.
requestAnimationFrame(() => setTimeout(() => void import('./start')));
