// Chooses the page at which a list of decks opens.
#pragma once
#include "screens/decks/deck_ui.h"

namespace quivel::DeckSelect {
struct PageData {
    static constexpr int MAXNUM_DECK_PER_TABLE = 9;
    quivel::Format Format;
    DeckAttributeType AttributeType;
    std::string GroupName;
    std::vector<DeckUI::DeckViewData> DeckViewList;
    static std::vector<PageData> CreatePageList(const DeckGroups&, bool isVisibleCreateNew);
};

namespace FirstDisplayPageIndexGetter {
class IFirstDisplayPageIndexGetter {
public:
    virtual ~IFirstDisplayPageIndexGetter() = default;
    virtual int Get(const std::vector<PageData>&, Format viewFormat, const DeckPtr& primaryDisplayDeck,
                    bool canUseNonPossessionCard) const = 0;
};
// Opens at the requested deck. Without one, the derived class decides.
class FirstDisplayPageIndexGetterBase : public IFirstDisplayPageIndexGetter {
public:
    int Get(const std::vector<PageData>&, Format, const DeckPtr&, bool) const override;

protected:
    virtual int DerivedGet(const std::vector<PageData>&, Format viewFormat, bool canUseNonPossessionCard) const = 0;
    static int PageOf(const std::vector<PageData>&, Format format, int deckId);  // -1 if no page has the deck
};
// Opens at the last used deck, or at the first usable one.
class DefaultFirstDisplayPageIndexGetter : public FirstDisplayPageIndexGetterBase {
protected:
    int DerivedGet(const std::vector<PageData>&, Format, bool) const override;
};
}  // namespace FirstDisplayPageIndexGetter
}  // namespace quivel::DeckSelect
