/// <reference types="vite/client" />

/**
 * True in builds that talk to the sandbox; its pages may then watch and steer the app. The build
 * writes the value in, so that a release holds nothing of what it guards.
 */
declare const __SANDBOX__: boolean;
