/// <reference types="vite/client" />

/**
 * True in builds for the sandbox, whose pages can then watch and control the app. It is replaced by
 * its value when the app is built, so that code for the sandbox is removed from a release.
 */
declare const __SANDBOX__: boolean;

/** The lines of a small picture, read from its file when the app is built. */
interface IconShapes {
  viewBox: string;
  /** SVG elements. */
  shapes: string;
}

declare module '*.svg?icon' {
  const icon: IconShapes;
  export default icon;
}
