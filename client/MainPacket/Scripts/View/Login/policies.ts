import { PlatformUtil } from '../../Util/PlatformUtil.ts';

/** The shell's legal pages by the data of their links: numbers on the login screen, names in the privacy dialog. */
const PAGES: Record<string, () => void> = {
  0: () => PlatformUtil.showPrivacyGuide(),
  1: () => PlatformUtil.showPrivacyAgreement(),
  2: () => PlatformUtil.showPrivacyGuideChildren(),
  privater: () => PlatformUtil.showPrivacyGuide(),
  agreement: () => PlatformUtil.showPrivacyAgreement(),
  minorprivater: () => PlatformUtil.showPrivacyGuideChildren(),
};

export const showPolicy = (data: string): void => PAGES[data]?.();
