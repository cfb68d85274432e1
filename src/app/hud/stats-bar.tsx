/*
 * Draws the hero's name, meters, characteristics, conditions and place from the player stats in
 * the game store. The stats of each render also go through the highlighter, whose result is kept
 * in component state and marks values that changed lately. After rendering, layout effects shrink
 * the text to fit on upright phones and then publish the bar's height as a variable on the root
 * element.
 */
import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import type { PlayerStats } from '../../view/hero/player-stats';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore, getActiveRuntimeVersion } from '../app-state';
import { useScreenFlags } from '../screen-flags';
import { fitMobileStatsBar } from './core-stats-fit';
import { type CoreStatId, followStats, isStatHighlighted, type StatHighlight } from './stat-highlight';
import { buildStatusBadges, type StatusBadge } from './status-badges';
import './stats-bar.css';

/** The hero at a glance, as long as a game is played. */
export function StatsBar() {
  const { touchHudActive, desktopHudActive, tombstoneVisible } = useScreenFlags();
  const isShown = (touchHudActive || desktopHudActive) && !tombstoneVisible;
  // The inner component exists only while the bar is shown. Hiding it drops the remembered
  // highlights and runs the cleanup of the measured height; showing it again starts both afresh.
  return isShown && <ShownStatsBar />;
}

function ShownStatsBar() {
  const stats = useStore(gameUiStore, (state) => state.playerStats);
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  // The build matters because the status bits are numbered differently in each.
  const badges = buildStatusBadges(stats, runtimeVersion);

  const [highlight, setHighlight] = useState<StatHighlight | null>(null);
  const nextHighlight = followStats(highlight, stats);
  // Setting state while rendering makes React render again at once. It ends there, because for
  // stats already seen followStats returns the same highlight object, or null again for a status
  // still at its defaults.
  if (nextHighlight !== highlight) setHighlight(nextHighlight);
  // Uses the new highlight and not the one in state, which is still a step behind in this pass.
  const core = (id: CoreStatId) => ({ value: stats[id], isChanged: isStatHighlighted(nextHighlight, id) });

  const bar = useRef<HTMLDivElement>(null);
  // The effects in here find the element because the div below is rendered without conditions.
  useMeasuredBar(bar);

  return (
    <div id="stats-bar" ref={bar}>
      <div className="vrl-stats-name">
        <span className="vrl-stats-name-text">{stats.name}</span>
        <span className="vrl-stats-name-level">
          {stats.hitDice > 0 ? ` (HD ${stats.hitDice})` : ` (Lvl ${stats.level})`}
        </span>
      </div>
      <Meter label="HP" className="hp" value={stats.hp} max={stats.maxHp} />
      {stats.maxPower > 0 && <Meter label="Pw" className="pw" value={stats.power} max={stats.maxPower} />}
      <div className="vrl-stats-group vrl-stats-group-core">
        <div className="vrl-stats-core-row vrl-stats-core-row-primary">
          <Stat label="St" {...core('strength')} />
          <Stat label="Dx" {...core('dexterity')} />
          <Stat label="Co" {...core('constitution')} />
          <Stat label="In" {...core('intelligence')} />
          <Stat label="Wi" {...core('wisdom')} />
        </div>
        <div className="vrl-stats-core-row vrl-stats-core-row-secondary">
          <Stat label="Ch" {...core('charisma')} />
          <Stat label="AC" {...core('armor')} className={`${PHONE_CELL} vrl-stats-secondary-ac`} />
          <Stat label="Exp" value={stats.experience} className={`${PHONE_CELL} vrl-stats-secondary-exp`} />
          <Stat label="T" value={stats.time} className={`${PHONE_CELL} vrl-stats-secondary-time`} />
          <Stat label="$" value={stats.gold} className={`${PHONE_CELL} vrl-stats-secondary-gold`} />
        </div>
      </div>
      <div className="vrl-stats-group vrl-stats-group-secondary">
        <Stat label="AC" {...core('armor')} className={`${DESKTOP_CELL} vrl-stats-secondary-ac`} />
        <Stat label="Exp" value={stats.experience} className={`${DESKTOP_CELL} vrl-stats-secondary-exp`} />
        <Stat label="$" value={stats.gold} className={`${DESKTOP_CELL} vrl-stats-secondary-gold`} />
        <Stat label="T" value={stats.time} className={`${DESKTOP_CELL} vrl-stats-secondary-time`} />
        <div className="vrl-stats-hunger">
          <StatusList badges={badges} />
        </div>
      </div>
      <div className="vrl-stats-location">
        <span className="vrl-stats-dungeon">{formatLocation(stats)}</span>
        {badges.length > 0 && (
          <span className="vrl-stats-mobile-location-status">
            <StatusList badges={badges} />
          </span>
        )}
      </div>
    </div>
  );
}

// The two layouts put these values into different places, so the page has them twice.
const PHONE_CELL = 'vrl-stats-mobile-inline-secondary';
const DESKTOP_CELL = 'vrl-stats-desktop-secondary';

interface StatProps {
  label: string;
  value: number;
  /** The value has changed a short while ago. */
  isChanged?: boolean;
  /**
   * Replaces the default class and isn't added to it, so cells with a class of their own lack
   * vrl-stats-core.
   */
  className?: string;
}

function Stat({ label, value, isChanged = false, className = 'vrl-stats-core' }: StatProps) {
  return (
    <span className={`vrl-stats-cell ${className} ${isChanged ? 'is-changed' : ''}`}>
      <span className="vrl-stats-label">{label}:</span>
      {value}
    </span>
  );
}

interface MeterProps {
  label: string;
  className: string;
  value: number;
  max: number;
}

/**
 * The numbers are printed as they come; only the width of the fill is limited.
 */
function Meter({ label, className, value, max }: MeterProps) {
  // A maximum of 0 gives an empty meter instead of a division by zero. 45 of 60 gives 75 percent,
  // negative values give 0, and values above the maximum stop at 100.
  const percent = max > 0 ? Math.min(100, Math.max(0, (value / max) * 100)) : 0;
  return (
    <div className={`vrl-stats-meter vrl-stats-meter-${className} ${getFillState(percent)}`}>
      <div className={`vrl-stats-meter-label vrl-stats-meter-label-${className}`}>
        <span className="vrl-stats-label">{label}: </span>
        <strong>{value}</strong>
        <span className="vrl-stats-meter-max">/{max}</span>
      </div>
      <div className="vrl-stats-meter-track">
        <div
          className={`vrl-stats-meter-fill vrl-stats-meter-fill-${className}`}
          style={{ width: `${percent}%` }}
        />
      </div>
    </div>
  );
}

/**
 * The limits belong to the lower state: exactly 60 is still is-middle, and exactly 30 is is-low.
 */
function getFillState(percent: number): string {
  if (percent > 60) return 'is-high';
  return percent > 30 ? 'is-middle' : 'is-low';
}

/**
 * The label serves as React's key, so the labels within one list have to differ.
 */
function StatusList({ badges }: { badges: readonly StatusBadge[] }) {
  return (
    <span className="vrl-stats-status-list">
      {badges.map(({ label, severity }) => (
        <span key={label} className={`vrl-stats-status-badge is-${severity}`}>
          {label}
        </span>
      ))}
    </span>
  );
}

/**
 * A label of nothing but spaces counts as missing. The outer trim removes the space left over when
 * the dungeon has no name.
 */
function formatLocation({ locationLabel, dungeon, dlevel }: PlayerStats): string {
  return locationLabel.trim() || `${dungeon} ${dlevel}`.trim();
}

/** Tells the rest of the page how high the bar is, and keeps its numbers within the screen. */
function useMeasuredBar(bar: RefObject<HTMLElement | null>): void {
  // Has no dependency list on purpose of the numbers: a longer value can overflow its row without
  // changing the bar's own size, which the observer below wouldn't notice. As a layout effect it
  // runs before the browser paints.
  useLayoutEffect(() => {
    if (bar.current) fitMobileStatsBar(bar.current);
  });

  useLayoutEffect(() => {
    const element = bar.current;
    if (!element) return;
    const { style } = document.documentElement;
    // Fits first and measures after, because the scale and the wrap class can change the height.
    const measure = () => {
      fitMobileStatsBar(element);
      style.setProperty('--vrl-stats-bar-height', `${element.getBoundingClientRect().height}px`);
    };
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    // Sets the height before the first paint, without waiting for the observer to report.
    measure();
    // The variable sits on the root element and would outlive the bar, leaving the page with the
    // height of something no longer there.
    return () => {
      observer.disconnect();
      style.removeProperty('--vrl-stats-bar-height');
    };
  }, [bar]);
}
