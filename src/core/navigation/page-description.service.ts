import { inject, Service } from '@angular/core';
import { Meta, Title } from '@angular/platform-browser';

/** What search engines and messengers read of a page. */
export interface PageDescription {
  title: string;
  /** May be HTML. */
  description: string;
  image?: string;
  url?: string;
}

/**
 * The only writer of the document's title and tags: those of the page in view, else the branch's.
 */
@Service()
export class PageDescriptionService {
  private readonly title = inject(Title);
  private readonly meta = inject(Meta);
  private readonly pages = new Map<object, PageDescription>();
  private store: PageDescription = { title: '', description: '' };

  describeStore(store: PageDescription) {
    this.store = store;
    this.write();
  }

  /** For as long as the page is in view; null when it no longer is. */
  describePage(page: object, description: PageDescription | null) {
    this.pages.delete(page);
    if (description) this.pages.set(page, description);
    this.write();
  }

  private write() {
    const page = [...this.pages.values()].at(-1);
    const { title, description, image = '', url = '' } = page ?? this.store;
    const fullTitle = page ? `${title} - ${this.store.title}` : title;
    const text = plainText(description);
    const tags = {
      title: fullTitle,
      description: text,
      'og:title': title,
      'og:description': text,
      'og:image': image,
      'og:url': url,
      'og:type': page ? 'og:product' : 'website',
    };
    this.title.setTitle(fullTitle);
    for (const [name, content] of Object.entries(tags)) this.meta.updateTag({ name, content });
  }
}

const plainText = (html: string) =>
  new DOMParser().parseFromString(html, 'text/html').body.textContent.replace(/\s+/g, ' ').trim();
