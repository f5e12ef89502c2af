/// <reference types="vite/client" />

/**
 * True in builds for the sandbox, whose pages can then watch and control the app. It is replaced by
 * its value when the app is built, so that code for the sandbox is removed from a release.
 */
declare const __SANDBOX__: boolean;
