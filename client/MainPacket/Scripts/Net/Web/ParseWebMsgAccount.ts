import { loginAnswers } from './Account/login.ts';
import { orderAnswers } from './Account/orders.ts';
import { profileAnswers } from './Account/profile.ts';
import { safetyAnswers } from './Account/safety.ts';
import { signupAnswers } from './Account/signup.ts';

/** Takes the answers about logins, accounts and orders: writes the models, then raises events in order. */
export const ParseWebMsgAccount = { ...loginAnswers, ...signupAnswers, ...orderAnswers, ...profileAnswers, ...safetyAnswers };
