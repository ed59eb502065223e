// Keywords and tribes: those on the screen's cards can be chosen, and each choice is shown as a chip.
#include <algorithm>

#include "engine/core/templates.h"
#include "game/player/data_mgr.h"
#include "game/ui/ui_manager.h"
#include "masterdata/master.h"
#include "screens/cards/filter/card_detail_filter_dialog.h"
#include "screens/cards/filter/card_index.h"
#include "screens/cards/filter/filter_panel.h"
#include "screens/shared/texts.h"

namespace quivel {
void FilterPanel::InitializeFilterForAllCardList(std::shared_ptr<const IFormatBehavior> rules,
                                                 std::shared_ptr<const MyRotationInfo> info) {
    _formatBehavior = std::move(rules);
    _myRotationInfo = std::move(info);
    ClassSet = {};
    // pool_ decides which cards supply the keywords and tribes on offer, apart from what the
    // player chooses in the panel. In CardIndex::Asked, a Craftable mask of 1 admits cards with a
    // crafting cost and those already owned.
    pool_ = {.Craftable = 1};
    AddKeyWordCache();
}
void FilterPanel::InitializeFilterForDeckEdit(std::shared_ptr<const IFormatBehavior> rules, quivel::ClassSet classes,
                                              Format format, std::shared_ptr<const MyRotationInfo> info,
                                              MyRotationFilterType type) {
    _formatBehavior = std::move(rules);
    // The rules must be stored first, because this call may rebuild the card set buttons, which
    // ask them for the sets. The visibility of all packs is passed back unchanged.
    SetMyRotationData(std::move(info), type, _isMyRotationAllPackVisible);
    ClassSet = classes;
    FormatState = format;
    pool_ = {.Craftable = 1, .FormatState = format, .FixedClassSet = classes};
    // Bit 0 is in for every deck, and each class adds the bit of its number. Classes 3 and 5 give
    // 1 + 8 + 32 = 41.
    pool_.Class = 1 | 1 << classes.mainClass | (classes.HasSubClass() ? 1 << classes.subClass : 0);
    if (_myRotationInfo) SetMyRotationFilterParam(pool_, type, *_myRotationInfo);
    AddKeyWordCache();
}
// Prepares searches before the player begins one. All cards at once would delay a frame.
static engine::Routine PrepareSearches(CardMaster::CardMasterId id) {
    // The index is fetched anew in each frame. If it was rebuilt in the meantime, the reading
    // starts again at its first card. With 1000 sets of texts, the fifth call returns true, after
    // four waits.
    constexpr std::size_t cardsPerFrame = 200;
    while (!CardIndex::Of(id).ReadTexts(cardsPerFrame)) co_await engine::NextFrame();
}
void FilterPanel::AddKeyWordCache() const { UiHost::Get().Run(PrepareSearches(_formatBehavior->CardMasterId())); }
std::vector<int> FilterPanel::SelectableCards() const {
    // Uses pool_ and not the current choices, so picking a cost doesn't shorten the lists of
    // keywords and tribes.
    auto ids = SelectAllCardIDInConditionMask(pool_, *_formatBehavior, {.myRotationInfo = _myRotationInfo.get()});
    auto const master = CardMaster::GetInstance(_formatBehavior->CardMasterId());
    std::erase_if(ids, [&](int id) { return master->GetCardParameterFromId(id)->IsTokenCard(); });
    return ids;
}

void FilterPanel::OpenKeywords() {
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    // The transparent std::less<> lets contains compare other string types without building a
    // std::string.
    std::set<std::string, std::less<>> existing;
    auto& index = CardIndex::Of(_formatBehavior->CardMasterId());
    for (int const id : SelectableCards())
        for (auto const& word : index.KeyWords(*index.Find(id))) existing.insert(word);
    auto const& master = *Master::Current();
    std::vector<CardDetailFilterDialog::Category> categories;
    for (auto const& key : master.CardFilterKeyWord.CategoryList) {
        // A category is added before its words are tested, so it reaches the dialog even if none
        // of them is on a card.
        auto& category = categories.emplace_back(CardDetailFilterDialog::Category{Text(key), {}});
        for (auto const& title : master.CardFilterKeyWord.GetCategory(key))
            if (auto const word = master.BattleKeyWordTitleDic.Get(title); existing.contains(word))
                category.words.emplace_back(word);
    }
    // The panel may be gone by the time the dialog answers, so the callback holds a Ref and tests
    // it before use.
    CardDetailFilterDialog::Create(Text("Card_0227"), categories, _keywordFilterList,
                                   [panel = engine::Ref(this)](auto& chosen) {
                                       if (!panel) return;
                                       panel->_keywordFilterList = chosen;
                                       panel->ShowChips();
                                       panel->OnValidate();
                                   });
}
void FilterPanel::OpenTypes() {
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    std::set<TribeType> existing;
    auto const master = CardMaster::GetInstance(_formatBehavior->CardMasterId());
    // Cards of all tribes are left out, because they say nothing about which tribes the pool
    // really has. ALL and NONE are removed below, as they aren't choices.
    for (int const id : SelectableCards())
        if (auto const& card = *master->GetCardParameterFromId(id); !card.IsTribeAll())
            existing.insert(card.Tribe.begin(), card.Tribe.end());
    existing.erase(TribeType::ALL), existing.erase(TribeType::NONE);
    std::vector<std::string> names, chosen;
    for (auto const tribe : existing) names.emplace_back(DataMgr::GetTribeNameByKey(int(tribe)));
    for (auto const tribe : _filterTypeList) chosen.emplace_back(DataMgr::GetTribeNameByKey(int(tribe)));
    // The dialog knows only names, so the callback translates them back by comparing them with the
    // names of the offered tribes. It keeps its own copy of existing, since the local set ends
    // with this method. A tribe chosen earlier but no longer offered drops out here.
    CardDetailFilterDialog::Create(Text("Card_0057"), {{"", names}}, chosen,
                                   [panel = engine::Ref(this), existing](auto& words) {
                                       if (!panel) return;
                                       panel->_filterTypeList.clear();
                                       for (auto const tribe : existing)
                                           if (std::ranges::count(words, DataMgr::GetTribeNameByKey(int(tribe))))
                                               panel->_filterTypeList.push_back(tribe);
                                       panel->ShowChips();
                                       panel->OnValidate();
                                   });
}

// Rebuilds the chips of both lists from the stored choices. It doesn't call OnValidate itself, so
// Reset can redraw the chips without telling the screen.
void FilterPanel::ShowChips() {
    auto const show = [this](FlexibleGrid& grid, auto& list, auto const& textOf) {
        for (auto* const old : grid.GetChildList()) old->Destroy();
        for (auto const& one : list) {
            auto& chip = engine::Instantiate(*_filterOffButtonOriginal, &grid.gameObject());
            chip.gameObject().SetActive(true);
            // list refers to a member of the panel and stays valid after show returns. The value
            // is copied, because erasing it from the list would otherwise destroy the very element
            // that the comparison reads.
            chip.Initialize(textOf(one), [this, &list, one = one] {
                UiHost::Get().PlaySe(SeType::SYS_TOGGLE_OFF);
                std::erase(list, one);
                ShowChips();
                OnValidate();
            });
        }
    };
    show(*_kewordListGrid, _keywordFilterList, [](const std::string& word) { return std::string_view(word); });
    show(*_typeListGrid, _filterTypeList, [](TribeType tribe) { return DataMgr::GetTribeNameByKey(int(tribe)); });
    ResetLayout();
}
}  // namespace quivel
