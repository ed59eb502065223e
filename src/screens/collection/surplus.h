// Surplus copies, which can't be used in any deck. They can be broken up all at once.
#pragma once
#include <array>
#include <cstdint>

#include "engine/ui/controls.h"
#include "game/decks/copy_limit.h"
#include "screens/cards/card_make.h"

namespace quivel {
struct SurplusList {
    static constexpr int RARITY_COUNT = 4;
    static constexpr int SELL_ALL_CARD_LIMIT = UsualCopyLimit;              // copies that are kept
    std::array<std::int64_t, RARITY_COUNT> _cardCount{}, _redEtherCount{};  // from bronze to legendary
    CardMake::Copies DestructDict;
    std::int64_t RedEther() const;
    static SurplusList OfPlayer();  // excludes favourites, premium cards and cards that can't be broken up
};

// The content of a dialog: the value of the surplus by rarity, and the player's ether before and after.
class SurplusView : public engine::Component {
public:
    void Show(const SurplusList&, std::int64_t before, std::string_view explanation);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> explanation, gainCaption, gain, beforeCaption, before, itemName, after;
    std::array<engine::Ref<engine::Label>, SurplusList::RARITY_COUNT> rarity, count, ether;
};

// Asks whether to break up selected cards or the whole surplus.
class SelectDestructModeView : public engine::Component {
public:
    void Init(bool isAutoDestructBtn, std::function<void()> onBtnCardSelect, std::function<void()> onBtnAutoDestruct);
    void Fields(engine::Binder& b) override {
        b("btnCardSelectMode", _btnCardSelectMode), b("btnAutoDestructMode", _btnAutoDestructMode);
    }

private:
    engine::Ref<engine::Button> _btnCardSelectMode, _btnAutoDestructMode;
};

// Opens the first question and leads on to the result. changed: called whenever cards were broken up.
void OpenSelectDestructMode(std::function<void()> changed);
}  // namespace quivel
