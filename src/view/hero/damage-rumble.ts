import type { WorldView } from '../world-view';

export class DamageRumble {
  constructor(readonly view: Pick<WorldView, 'core'>) {}

  triggerOutgoingDamageRumble(): void {}

  triggerPlayerKillRumble(): void {}

  triggerPlayerDeathRumble(): void {}

  queueIncomingDamageRumble(_loss: number, _hitPointsBefore: number): void {}

  clearPendingIncomingDamageRumble(): void {}

  dispose(): void {}
}
