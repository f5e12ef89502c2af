import type { ChangeNotifier } from './change_notifier';

type ModelClass<M extends ChangeNotifier> = new () => M;

let models = new Map<ModelClass<ChangeNotifier>, ChangeNotifier>();

/** The app-wide model of a class: made at its first use, kept until the app's root is rebuilt. */
export function appModel<M extends ChangeNotifier>(kind: ModelClass<M>): M {
  const known = models.get(kind);
  if (known) return known as M;
  const created = new kind();
  models.set(kind, created);
  return created;
}

/** A rebuilt root starts with new models; the old ones lose their listeners. */
export function renewAppModels(): void {
  const old = models;
  models = new Map();
  for (const model of old.values()) model.dispose();
}
