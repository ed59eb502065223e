// The panel with a card's texts. This form shows none.
#pragma once
namespace battle {
class BattleCardBase;

enum class ShowRequest {
    NORMAL, MULLIGAN, EVOLUTION_SELECT, BATTLELOG, DESTROYLOG, CHOICE, BUFF_DETAIL, DECK_SUMMON_CARD_LIST,
    FUSION_INFO_CARD_LIST
};

class DetailMgr {
public:
    virtual ~DetailMgr() = default;
    virtual void Show(BattleCardBase&, ShowRequest = ShowRequest::NORMAL) {}
    virtual void Hide() {}
    virtual BattleCardBase* GetDetailCard() const { return nullptr; }
    bool IsShow() const { return GetDetailCard() != nullptr; }
};
}  // namespace battle
