// Copies that no deck has room for: they can be broken up all at once.
#pragma once
#include <array>
#include <cstdint>

#include "engine/ui/controls.h"
#include "screens/cards/card_make.h"

namespace quivel {
struct SurplusList {
    static constexpr int RARITY_COUNT = 4, SELL_ALL_CARD_LIMIT = 3;         // what is kept of each card
    std::array<std::int64_t, RARITY_COUNT> _cardCount{}, _redEtherCount{};  // from bronze to legend
    CardMake::Copies DestructDict;
    std::int64_t RedEther() const;
    static SurplusList OfPlayer();  // without favourites, premium cards and what can't be broken up
};

// What a surplus is worth, by rarity, and what he has before and after. It fills a dialog.
class SurplusView : public engine::Component {
public:
    void Show(const SurplusList&, std::int64_t before, std::string_view explanation);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> explanation, gainCaption, gain, beforeCaption, before, itemName, after;
    std::array<engine::Ref<engine::Label>, SurplusList::RARITY_COUNT> rarity, count, ether;
};

// Asks how cards are to be broken up: chosen ones, or the surplus.
class SelectDestructModeView : public engine::Component {
public:
    void Init(bool isAutoDestructBtn, std::function<void()> onBtnCardSelect, std::function<void()> onBtnAutoDestruct);
    void Fields(engine::Binder& b) override {
        b("btnCardSelectMode", _btnCardSelectMode), b("btnAutoDestructMode", _btnAutoDestructMode);
    }

private:
    engine::Ref<engine::Button> _btnCardSelectMode, _btnAutoDestructMode;
};

// The way from the first question to the result. changed: whenever something was broken up.
void OpenSelectDestructMode(std::function<void()> changed);
}  // namespace quivel
