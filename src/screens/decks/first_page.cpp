/*
 * Splits deck groups into pages and chooses the page to show first. A page holds decks of one
 * group, with its format and attribute. Get looks for the primary deck, then leaves the choice to
 * DerivedGet; the default one tries the remembered deck, then the first page with a usable deck,
 * kind by kind. Find and PageOf give -1 for no match, which moves the choice on to the next step.
 */
#include "screens/decks/first_page.h"

#include <algorithm>

#include "framework/util/player_prefs_wrapper.h"
#include "game/decks/last_deck.h"

namespace quivel::DeckSelect {
using Pages = std::vector<PageData>;
using Prefs = PlayerPrefsWrapper;

Pages PageData::CreatePageList(const DeckGroups& groups, bool isVisibleCreateNew) {
    using View = DeckUI::eViewType;
    Pages pages;
    for (auto const& group : groups) {
        auto const views = DeckUI::DeckViewData::CreateDeckViewList(group.DeckDataList, isVisibleCreateNew);
        // Headers count within the group. With 4 pages from earlier groups, the first page here
        // gets 4 - 4 + 1 = 1 and the next one 2.
        int const before = int(pages.size());
        for (std::size_t i = 0; i < views.size(); ++i) {
            if (i % MAXNUM_DECK_PER_TABLE == 0) {
                auto const isEmpty = [](auto& view) { return view.ViewType == View::Empty; };
                // Checked at the start of each page. With nine a page, 27 views and the new-deck
                // button at 9 as the last that isn't empty, pages are made for 0 to 8 and 9 to 17,
                // and the loop stops at 18. A wholly empty group gets no page.
                if (std::all_of(views.begin() + std::ptrdiff_t(i), views.end(), isEmpty)) break;
                pages.push_back({group.DeckFormat,
                                 group.AttributeType,
                                 DeckListHeader(group.AttributeType, int(pages.size()) - before + 1),
                                 {}});
            }
            pages.back().DeckViewList.push_back(views[i]);
        }
    }
    return pages;
}

namespace FirstDisplayPageIndexGetter {
template <class Matches>
static int Find(const Pages& pages, Matches matches) {
    auto const page = std::ranges::find_if(pages, matches);
    return page == pages.end() ? -1 : int(page - pages.begin());
}
// A deck without cards doesn't count, even if its id matches.
int FirstDisplayPageIndexGetterBase::PageOf(const Pages& pages, Format format, int deckId) {
    return Find(pages, [&](auto& page) {
        return page.Format == format && std::ranges::any_of(page.DeckViewList, [&](auto& view) {
                   return !view.Deck->IsNoCard() && view.Deck->GetDeckID() == deckId;
               });
    });
}
int FirstDisplayPageIndexGetterBase::Get(const Pages& pages, Format viewFormat, const DeckPtr& primary,
                                         bool canUseNonPossessionCard) const {
    int const page = !primary ? -1 : Find(pages, [&](auto& p) {
        return std::ranges::any_of(p.DeckViewList, [&](auto& view) { return view.Deck == primary; });
    });
    return page >= 0 ? page : DerivedGet(pages, viewFormat, canUseNonPossessionCard);
}
int DefaultFirstDisplayPageIndexGetter::DerivedGet(const Pages& pages, Format format,
                                                   bool canUseNonPossessionCard) const {
    if (format == Format::All || format == Format::None)
        format = Format(Prefs::GetValue(Prefs::LAST_SELECT_DECK_FORMAT));
    // Asked before format may become None below. If IsKeptFor is false, the id is still the one
    // for the given format, but it is looked for on pages of format None.
    int id = LastDeck::IdFor(format);
    if (format == Format::None)
        id = Prefs::GetValue(Prefs::LAST_BATTLE_DECK_ID);
    else if (!LastDeck::IsKeptFor(format))
        format = Format::None;
    if (int const page = PageOf(pages, format, id); page >= 0) return page;
    for (auto const type : {DeckAttributeType::CustomDeck, DeckAttributeType::TrialDeck, DeckAttributeType::DefaultDeck,
                            DeckAttributeType::SampleDeck}) {
        int const page = Find(pages, [&](auto& p) {
            return p.AttributeType == type && std::ranges::any_of(p.DeckViewList, [&](auto& view) {
                       return !view.Deck->IsNoCard() && view.Deck->IsUsable(canUseNonPossessionCard);
                   });
        });
        if (page >= 0) return page;
    }
    // Also the result for an empty list, where 0 is no valid page.
    return 0;
}
}  // namespace FirstDisplayPageIndexGetter
}  // namespace quivel::DeckSelect
