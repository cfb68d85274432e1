import type { WorldView } from '../../world-view';
import type { MapStep } from '../commands/movement-keys';
import { getSeenDirection } from '../devices/camera-relative-direction';
import type { ControllerCamera } from './controller-camera';
import { type ControllerActionSnapshot, readStick, type StickPosition } from './controller-snapshot';
import { DpadSteps } from './dpad-steps';
import { AXIS_DEAD_ZONE } from './gamepad-bindings';
import type { StepHighlight } from './step-highlight';
import { getStickStep, isDeflected } from './stick-directions';

export type DirectionParts = Pick<WorldView, 'core' | 'cameras' | 'numberPad' | 'directionQuestion'>;

/** A stick that points this much to the side, as a share of up or down, means no stairs. */
const MAX_SLANT = 0.6;

/** How a pad answers the game's question for a direction: the answer is shown first. */
export class ControllerDirectionQuestion {
  private controllerDirectionPromptPreviewInput: string | null = null;
  /** Seen from above, letting go of the d-pad answers. */
  private isPreviewFromDpad = false;
  private readonly dpadSteps = new DpadSteps();
  /** What was shown when the button went down. A stick on its way back doesn't change it. */
  private confirmedAnswer: string | null = null;

  constructor(
    private readonly view: DirectionParts,
    private readonly camera: ControllerCamera,
    private readonly highlight: StepHighlight,
  ) {}

  handleControllerDirectionQuestionInput(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    const { pressed, released } = snapshot;
    const releasedStep = this.dpadSteps.update(getStickStep(readStick(snapshot, 'dpad')), Date.now());
    if (releasedStep && this.isPreviewFromDpad) {
      this.answer(this.getDpadAnswer(releasedStep));
      return;
    }
    if (!this.confirmedAnswer) this.preview(snapshot, stepSeconds);
    if (pressed.confirm) this.confirmedAnswer = this.findAnswer();
    if (pressed.search) this.answer('s');
    else if (released.confirm) this.answer(this.confirmedAnswer ?? this.findAnswer());
  }

  clearControllerDirectionPromptPreview(): void {
    this.controllerDirectionPromptPreviewInput = null;
    this.isPreviewFromDpad = false;
    this.dpadSteps.clear();
    this.confirmedAnswer = null;
  }

  private preview(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    if (this.view.core.isFpsMode()) this.previewFirstPerson(snapshot, stepSeconds);
    else this.previewOverhead(snapshot);
  }

  private previewFirstPerson(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    const stick = readStick(snapshot, 'right_stick');
    if (isDeflected(stick)) this.camera.look(stick, stepSeconds);
    this.show(this.getDpadAnswer(this.dpadSteps.preview));
  }

  private previewOverhead(snapshot: ControllerActionSnapshot): void {
    const pointed = getSeenDirection(this.view, getStickStep(readStick(snapshot, 'left_stick')));
    const held = this.getDpadAnswer(this.dpadSteps.preview);
    this.isPreviewFromDpad = !pointed && held !== null;
    this.show(pointed ?? held ?? getStairs(readStick(snapshot, 'right_stick')));
  }

  /** In first person the player looks where he aims, so only up and down are left for the d-pad. */
  private getDpadAnswer(step: MapStep | null): string | null {
    if (this.view.core.isFpsMode()) return step && getStairs({ x: step.dx, y: step.dy });
    return getSeenDirection(this.view, step);
  }

  private show(answer: string | null): void {
    this.controllerDirectionPromptPreviewInput = answer;
    this.view.directionQuestion.previewAnswer(answer);
    this.highlight.show(answer);
  }

  /** In first person, whatever else isn't chosen, the player means what he looks at. */
  private findAnswer(): string | null {
    const { core, directionQuestion } = this.view;
    const aimed = core.isFpsMode() ? directionQuestion.getAimedAnswer() : null;
    return this.controllerDirectionPromptPreviewInput ?? aimed;
  }

  private answer(input: string | null): void {
    if (!input) return;
    this.clearControllerDirectionPromptPreview();
    this.highlight.show(null);
    this.view.directionQuestion.submitDirectionAnswer(input);
  }
}

function getStairs({ x, y }: StickPosition): string | null {
  const height = Math.abs(y);
  if (height < AXIS_DEAD_ZONE || Math.abs(x) > MAX_SLANT * height) return null;
  return y < 0 ? '<' : '>';
}
