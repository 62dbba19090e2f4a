import { configureStore, createAction, createReducer, type Middleware } from '@reduxjs/toolkit';
import { NotificationKeys } from '../config/constants';
import { ColorsDark, ColorsLight, type Palette } from '../config/palettes';
import type { UserInfo } from '../contract/account/account';
import { eventBus } from '../utils/eventBus';

export interface ThemeInfo {
  colors: Palette;
  isDark: boolean;
}

export const userInfoUpdated = createAction<UserInfo>('USER_INFO_UPDATED');
const userInfoForgotten = createAction('USER_INFO_ERROR');
const userNameUpdated = createAction<string>('USER_NAME_UPDATED');
const appThemeUpdated = createAction<ThemeInfo>('APP_THEME_UPDATED');

/** Given from outside; no screen uses it. */
export const updateUserName = (name = '用户') => userNameUpdated(`${name}尾巴`);

export const updateAppTheme = (isDark: boolean) =>
  appThemeUpdated({ colors: isDark ? ColorsDark : ColorsLight, isDark });

const userInfo = createReducer<UserInfo>({}, (builder) =>
  builder
    .addCase(userInfoUpdated, (known, { payload }) => ({ ...known, ...payload }))
    .addCase(userInfoForgotten, () => ({})),
);

const userName = createReducer<string | null>(null, (builder) =>
  builder.addCase(userNameUpdated, (_, { payload }) => payload),
);

const themeInfo = createReducer<ThemeInfo>({ colors: ColorsLight, isDark: false }, (builder) =>
  builder.addCase(appThemeUpdated, (_, { payload }) => payload),
);

/** Logs only the type of an action, since its payload may hold a name and a phone number. */
const log: Middleware = () => (next) => (action) => {
  console.log('action', (action as { type?: string }).type);
  return next(action);
};

export const store = configureStore({
  reducer: { userInfo, userName, themeInfo },
  middleware: (defaults) => defaults().concat(log),
});

export type StoreState = ReturnType<typeof store.getState>;

// The next account must not inherit this one's phone, name and rights.
eventBus.on(NotificationKeys.kLogoutNotification, () => store.dispatch(userInfoForgotten()));
