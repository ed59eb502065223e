// On which page a deck picker opens.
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
// The page of a deck that is asked for; else as the kind of getter says.
class FirstDisplayPageIndexGetterBase : public IFirstDisplayPageIndexGetter {
public:
    int Get(const std::vector<PageData>&, Format, const DeckPtr&, bool) const override;

protected:
    virtual int DerivedGet(const std::vector<PageData>&, Format viewFormat, bool canUseNonPossessionCard) const = 0;
    static int PageOf(const std::vector<PageData>&, Format format, int deckId);  // -1: on none
};
// The deck that was used last, or the first one that may be used.
class DefaultFirstDisplayPageIndexGetter : public FirstDisplayPageIndexGetterBase {
protected:
    int DerivedGet(const std::vector<PageData>&, Format, bool) const override;
};
}  // namespace FirstDisplayPageIndexGetter
}  // namespace quivel::DeckSelect
