/*
 * Builds the route tree for the current user and hands it to React Router. AppRoutes reads the
 * user's capabilities, getRoutes turns them into route objects, and useRoutes renders the match
 * from the outside in: guard, layout, page. The guards decide by login state, while the
 * capabilities decide which routes are in the tree at all, so a path that was left out ends at
 * DefaultRoute.
 */
import { Navigate, type RouteObject, useRoutes } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { IS_POWER_DIALER_ENABLED } from '#core/power-dialer/constants.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { IS_TASKS_ENABLED } from '#core/tasks/constants.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { LayoutAuth } from '../layouts/LayoutAuth.tsx';
import { LayoutFullWidth } from '../layouts/LayoutFullWidth.tsx';
import { DefaultRoute } from './DefaultRoute.tsx';
import { lazyWithFallback } from './lazyWithFallback.tsx';
import { MfaSessionGuard } from './MfaSessionGuard.tsx';
import { OpenRoute } from './OpenRoute.tsx';
import { PrivateRoute } from './PrivateRoute.tsx';
import { PublicOnlyRoute } from './PublicOnlyRoute.tsx';
import {
  CallsPage,
  COMMUNICATION_ROUTES,
  GET_STARTED_ROUTES,
  getSettingsRoutes,
  LoginPage,
  MFA_ROUTES,
  OPEN_AUTH_ROUTES,
  OPEN_SOURCE_LICENSES_ROUTES,
  POWER_DIALER_ROUTES,
  PUBLIC_ONLY_ROUTES,
  PURCHASE_ROUTES,
  TASKS_ROUTES,
} from './pages.ts';

// A signed-out user sees neither of these frames.
const FRAME = { name: 'frame', whileLoading: <Loading type="viewport" /> };
/**
 * The module has a named export, so it is wrapped as `default`, the shape that lazyWithFallback
 * expects. Both frames keep their reload flag under "lazy-with-fallback-frame", apart from the
 * flag of the pages.
 */
const LayoutCommon = lazyWithFallback(
  async () => ({ default: (await import('../layouts/LayoutCommon.tsx')).LayoutCommon }),
  FRAME,
);
const LayoutSettings = lazyWithFallback(
  async () => ({ default: (await import('../layouts/LayoutSettings.tsx')).LayoutSettings }),
  FRAME,
);

/**
 * Lets the first screen be drawn in one go, without a spinner before each of its pieces. For a signed-in user this
 * completes at once, since the first render starts the requests for their data.
 */
export async function preloadFirstScreen(): Promise<void> {
  // Not awaited on purpose: both requests start, and the caller goes on. A failed preload leaves
  // no unhandled rejection, because preload catches it and the real load tries again when the
  // component is shown.
  if (isLoggedIn()) void Promise.all([LayoutCommon.preload(), CallsPage.preload()]);
  else await LoginPage.preload();
}

/**
 * The bare settings path has no page of its own. With `replace`, the Back button does not return
 * to it and get forwarded again.
 */
const SETTINGS_START: RouteObject = {
  path: AppRoute.SETTINGS,
  element: <Navigate to={AppRoute.SETTINGS_ACCOUNT} replace />,
};

/**
 * Put together once, when the module loads; a tool that is switched off adds no route. getRoutes
 * adds the list for business users only.
 */
const SALES_ROUTES = [
  ...(IS_TASKS_ENABLED ? TASKS_ROUTES : []),
  ...(IS_POWER_DIALER_ENABLED ? POWER_DIALER_ROUTES : []),
];

type UserCapabilities = ReturnType<typeof useUserCapabilities>;

/** Every page that exists for this user, in its layout and behind its guard. */
const getRoutes = (user: UserCapabilities): RouteObject[] => [
  {
    element: <PrivateRoute />,
    children: [
      { element: <LayoutCommon />, children: [...COMMUNICATION_ROUTES, ...(user.isUserB2B ? SALES_ROUTES : [])] },
      { element: <LayoutSettings isAvailableOnMobile />, children: [SETTINGS_START, ...getSettingsRoutes(user)] },
      {
        element: <LayoutFullWidth isAvailableOnMobile />,
        children: [...OPEN_SOURCE_LICENSES_ROUTES, ...(user.isUserB2B ? GET_STARTED_ROUTES : PURCHASE_ROUTES)],
      },
    ],
  },
  {
    element: <PublicOnlyRoute />,
    children: [
      {
        element: <LayoutAuth isAvailableOnMobile />,
        children: [...PUBLIC_ONLY_ROUTES, { element: <MfaSessionGuard />, children: MFA_ROUTES }],
      },
    ],
  },
  {
    element: <OpenRoute />,
    children: [{ element: <LayoutAuth isAvailableOnMobile />, children: OPEN_AUTH_ROUTES }],
  },
  { path: AppRoute.DEFAULT, element: <DefaultRoute /> },
];

/**
 * The tree is built anew on each render. Pages stay mounted all the same, because their components
 * are created once at module level and keep their identity; calling lazyWithFallback inside
 * getRoutes would remount them.
 */
export const AppRoutes = () => useRoutes(getRoutes(useUserCapabilities()));
