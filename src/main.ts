// The page shows the logo by itself, which is painted while the app's code is still on its way.
void import('./start');
