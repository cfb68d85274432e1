import type { WorldView } from '../../world-view';
import { getSeenDirection } from '../devices/camera-relative-direction';
import type { ControllerCamera } from './controller-camera';
import { type ControllerActionSnapshot, readStick, type StickPosition } from './controller-snapshot';
import { AXIS_DEAD_ZONE } from './gamepad-bindings';
import type { StepHighlight } from './step-highlight';
import { getStickStep, isDeflected } from './stick-directions';

type DirectionParts = Pick<WorldView, 'core' | 'cameras' | 'numberPad' | 'directionQuestion'>;

/** A stick that points this much to the side, as a share of up or down, means no stairs. */
const MAX_SLANT = 0.6;

/** How a pad answers the game's question for a direction: the answer is shown first. */
export class ControllerDirectionQuestion {
  private controllerDirectionPromptPreviewInput: string | null = null;
  private isPreviewFromDpad = false;
  /** What was shown when the button went down. A stick on its way back doesn't change it. */
  private confirmedAnswer: string | null = null;

  constructor(
    private readonly view: DirectionParts,
    private readonly camera: ControllerCamera,
    private readonly highlight: StepHighlight,
  ) {}

  handleControllerDirectionQuestionInput(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    const { pressed, released } = snapshot;
    if (this.isDpadLetGo(snapshot)) {
      this.answer(this.controllerDirectionPromptPreviewInput);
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
    this.confirmedAnswer = null;
  }

  private isDpadLetGo(snapshot: ControllerActionSnapshot): boolean {
    const { released } = snapshot;
    const isReleased = released.dpad_up || released.dpad_down || released.dpad_left || released.dpad_right;
    return isReleased && this.isPreviewFromDpad && !getStickStep(readStick(snapshot, 'dpad'));
  }

  private preview(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    if (this.view.core.isFpsMode()) this.previewFirstPerson(snapshot, stepSeconds);
    else this.previewOverhead(snapshot);
  }

  /** The player looks where he aims, so only up and down are left for the d-pad. */
  private previewFirstPerson(snapshot: ControllerActionSnapshot, stepSeconds: number): void {
    const stick = readStick(snapshot, 'right_stick');
    if (isDeflected(stick)) this.camera.look(stick, stepSeconds);
    const stairs = getStairs(readStick(snapshot, 'dpad'));
    this.isPreviewFromDpad = stairs !== null;
    this.show(stairs);
  }

  private previewOverhead(snapshot: ControllerActionSnapshot): void {
    const pointed = getSeenDirection(this.view, getStickStep(readStick(snapshot, 'left_stick')));
    const held = getSeenDirection(this.view, getStickStep(readStick(snapshot, 'dpad')));
    this.isPreviewFromDpad = !pointed && held !== null;
    this.show(pointed ?? held ?? getStairs(readStick(snapshot, 'right_stick')));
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
