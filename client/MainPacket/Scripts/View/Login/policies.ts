import { PlatformUtil } from '../../Util/PlatformUtil.ts';

/** Legal pages by the data of their links, which are numbers on the login screen and names in the privacy dialog. */
const PAGES: Record<string, () => void> = {
  0: () => PlatformUtil.showPrivacyGuide(),
  1: () => PlatformUtil.showPrivacyAgreement(),
  2: () => PlatformUtil.showPrivacyGuideChildren(),
  privater: () => PlatformUtil.showPrivacyGuide(),
  agreement: () => PlatformUtil.showPrivacyAgreement(),
  minorprivater: () => PlatformUtil.showPrivacyGuideChildren(),
};

export const showPolicy = (data: string): void => PAGES[data]?.();
