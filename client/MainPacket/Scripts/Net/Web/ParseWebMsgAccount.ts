import { loginAnswers } from './Account/login.ts';
import { orderAnswers } from './Account/orders.ts';
import { profileAnswers } from './Account/profile.ts';
import { safetyAnswers } from './Account/safety.ts';
import { signupAnswers } from './Account/signup.ts';

/** Handles responses about logins, accounts and orders: updates the models, then raises events. */
export const ParseWebMsgAccount = { ...loginAnswers, ...signupAnswers, ...orderAnswers, ...profileAnswers, ...safetyAnswers };
