import { RouterTransition } from '@core/enums';

const DURATION = 250;
const ATTRIBUTE = 'router-transition-type';

/** How a page comes on screen; going back it leaves the same way. */
const MOTION: Record<RouterTransition, [from: Keyframe, to: Keyframe]> = {
  [RouterTransition.BackInUp]: [{ transform: 'translateY(100%)' }, { transform: 'translateY(0)' }],
  [RouterTransition.BackInRight]: [
    { transform: 'translateX(100%)' },
    { transform: 'translateX(0)' },
  ],
  [RouterTransition.EaseOut]: [{ opacity: 0.2 }, { opacity: 1 }],
};

/** The browser has shown the way back already, under the finger that swiped. */
let isSwiped = false;
window.addEventListener('popstate', (event) => (isSwiped = !!event.hasUAVisualTransition));

/** Plays the change between two pages; a page may name its motion in an attribute. */
export async function playPageTransition(
  entering: HTMLElement,
  leaving: HTMLElement,
  back: boolean,
): Promise<void> {
  if (openedByTabBar() && transitionOf(entering) !== RouterTransition.BackInUp) {
    entering.setAttribute(ATTRIBUTE, RouterTransition.EaseOut);
  }
  const isSeen = isSwiped;
  isSwiped = false;
  if (isSeen || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const page = back ? leaving : entering;
  const transition = transitionOf(page);
  const [from, to] = MOTION[transition];
  const gone = transition === RouterTransition.EaseOut ? { opacity: 0 } : from;
  const motion = page.animate(back ? [to, gone] : [from, to], {
    duration: DURATION,
    easing: transition === RouterTransition.EaseOut ? 'ease-out' : 'cubic-bezier(0.2, 0, 0, 1)',
  });
  // One that is broken off has ended, too: the page stands.
  await motion.finished.catch(() => undefined);
}

const openedByTabBar = () => !!new URLSearchParams(location.search).get('bottomNavigation');

function transitionOf(page: HTMLElement): RouterTransition {
  const name = page.getAttribute(ATTRIBUTE) as RouterTransition | null;
  return name && name in MOTION ? name : RouterTransition.BackInRight;
}
