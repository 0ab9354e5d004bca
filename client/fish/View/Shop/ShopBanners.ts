import { Button, Component, type PageView, type TouchEvent } from '#engine';
import { AppVersion } from '#main/Core/AppVersion';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { settings } from '#platform';
import { showAddress } from '../../Common/propLooks.ts';
import { make, type Template } from '../../Common/template.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { Banner } from '../../Net/Web/shop/types.ts';

const STAY_SECONDS = 5;
const TURN_SECONDS = 0.2;

const defaultBanner = (): string => settings.shopBanner || `${AppVersion.getServerHost()}/served/shop/banner_default.webp`;

/** The banners of the recommendations. They change automatically. */
export class ShopBanners extends Component {
  pageView!: PageView;
  page!: Template;
  private banners: Banner[] = [];
  private direction = 1;

  show(banners: Banner[] | null): void {
    this.banners = banners ?? [];
    const pictures = this.banners.length ? this.banners.map(({ url }) => url) : [defaultBanner()];
    this.pageView.removeAllPages();
    for (const [i, url] of pictures.entries()) {
      const page = make(this.page);
      page.tag = i;
      showAddress(page.get(Button), url);
      this.pageView.addPage(page);
    }
    this.pageView.scrollToPage(0);
    this.pageView.indicator.active = pictures.length > 1;
    this.rest();
  }

  /** Restarts the waiting time before the next change. This also happens after the player has changed the banner. */
  rest(): void {
    this.schedule(this.turn, STAY_SECONDS);
  }
  private turn(): void {
    const { currentPage, pages } = this.pageView;
    if (currentPage === 0) this.direction = 1;
    if (currentPage === pages.length - 1) this.direction = -1;
    this.pageView.scrollToPage(currentPage + this.direction, TURN_SECONDS);
  }

  /** Opens the target of a banner. Returns false for the default banner, which has none. */
  follow({ target }: TouchEvent): boolean {
    const link = this.banners[target.tag]?.inlink;
    if (link) dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: link.link, nFstLevel: link.value, nSndLevel: link.param });
    else prompt('下次多多关注哦，优惠礼包稍纵即逝');
    return !!link;
  }
}
