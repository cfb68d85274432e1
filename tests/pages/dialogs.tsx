/*
 * Renders dialogs with different contents for keyboard tests: a long list, a set of form fields,
 * and tabs beside a panel. Each keeps its own open state and ends with a button that closes it and
 * one that does nothing, so a test can tell closing from merely pressing. No button here opens a
 * dialog again.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { AnimatedDialog } from '../../src/app/dialogs/animated-dialog';
import { installOverflowGlowTracking } from '../../src/app/dialogs/overflow-glow';

// Three dialogs to work with the keyboard; "#list", "#fields" or "#columns" in the address opens one.

function Dialog({ id, children }: { id: string; children: ReactNode }) {
  // The hash is read at the first render only: "#list" contains "list", so that dialog starts
  // open. Later changes of the hash have no effect.
  const [isOpen, setOpen] = useState(location.hash.includes(id));
  return (
    <AnimatedDialog id={id} className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions" open={isOpen}>
      {children}
      <div className="vrl-menu-actions">
        <button type="button" className="vrl-menu-action-button" onClick={() => setOpen(false)}>
          Close
        </button>
        <button type="button" className="vrl-menu-action-button">
          Stay
        </button>
      </div>
    </AnimatedDialog>
  );
}

/**
 * The text field keeps its own value, while the range and the select are driven by state. The
 * button inside the closed `details` can't take the focus until "More" is opened.
 */
function Fields() {
  // Lies between two steps on purpose of the range: with steps of 0.5 from 0, the slider settles
  // on 3.5, while the output shows 3.3 until the first change.
  const [volume, setVolume] = useState(3.3);
  const [size, setSize] = useState('small');
  return (
    <>
      <input type="text" defaultValue="kobold" aria-label="Name" />
      <input
        type="range"
        aria-label="Volume"
        min={0}
        max={10}
        step={0.5}
        value={volume}
        onChange={(event) => setVolume(Number(event.target.value))}
      />
      <output>{volume}</output>
      <select aria-label="Size" value={size} onChange={(event) => setSize(event.target.value)}>
        <option>small</option>
        <option>large</option>
      </select>
      <details>
        <summary>More</summary>
        <button type="button">Folded away</button>
      </details>
    </>
  );
}

function Page() {
  // The empty list makes this run once after the first render; what the function returns serves
  // React as its clean-up.
  useEffect(installOverflowGlowTracking, []);
  return (
    <>
      <Dialog id="list">
        <div className="vrl-choice-list" data-vrl-overflow-glow="">
          {Array.from({ length: 30 }, (_, index) => `Line ${index + 1}`).map((text) => (
            <button key={text} type="button" className="vrl-menu-button">
              {text}
            </button>
          ))}
        </div>
      </Dialog>
      <Dialog id="fields">
        <Fields />
      </Dialog>
      <Dialog id="vrl-client-options-dialog">
        <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr', alignItems: 'start' }}>
          <div className="vrl-options-nav">
            {['Display', 'Sound'].map((tab) => (
              <button
                key={tab}
                type="button"
                className={`vrl-choice-button vrl-options-tab ${tab === 'Sound' ? 'is-selected' : ''}`}
              >
                {tab}
              </button>
            ))}
          </div>
          <div className="vrl-options-panel">
            <button type="button" className="vrl-choice-button">
              Music
            </button>
            <button type="button" className="vrl-choice-button">
              Steps
            </button>
          </div>
        </div>
      </Dialog>
    </>
  );
}

// The page must hold an element with the id "root", or React throws here.
createRoot(document.getElementById('root') as HTMLElement).render(<Page />);
