// The detail panels at the left edge: a card's texts and what has changed it, and a second panel for a card that is
// named there. Does nothing in battles without a table.
//   battle.PlayerView().ShowDetailPanel(card, ShowRequest::NORMAL);  // checks whether the player may see the card
#pragma once
#include <functional>

#include "battle/log/log_line.h"
#include "battle/memory/arena.h"
#include "battle/memory/card_list.h"
#include "engine/core/event.h"
#include "engine/core/game_object.h"

namespace engine {
class Label;
}
namespace quivel {
class DialogBase;
}

namespace battle {
struct BuffInfo;
class DetailPanelControl;
class ShownBattle;

// clang-format off
enum class ShowRequest {
    NORMAL, MULLIGAN, EVOLUTION_SELECT, BATTLELOG, DESTROYLOG, CHOICE, BUFF_DETAIL, DECK_SUMMON_CARD_LIST,
    FUSION_INFO_CARD_LIST
};
// clang-format on
inline bool IsDestroyOrDeckCardList(ShowRequest r) {
    return r == ShowRequest::DESTROYLOG || r == ShowRequest::DECK_SUMMON_CARD_LIST;
}
inline bool IsBesideLog(ShowRequest r) {
    return r == ShowRequest::BATTLELOG || r == ShowRequest::FUSION_INFO_CARD_LIST || IsDestroyOrDeckCardList(r);
}

struct DetailRequest {
    ShowRequest Request = ShowRequest::NORMAL;
    CardTextureOption TextureOption = CardTextureOption::Null;
    const BuffInfo* Buff = nullptr;  // shows only the part of the text that this change belongs to
    std::string DivergenceId = {};
    int LogTextureId = 0;  // the card that a line of the battle log shows; 0: none
};

class DetailMgr {
public:
    explicit DetailMgr(ShownBattle& battle) : battle_(battle) {}
    ~DetailMgr();
    void SetUp(engine::GameObject& above);  // makes the panels

    void Show(const CardList&, const DetailRequest& = {});  // up to two cards, one below the other
    void Hide();                                            // closes both panels
    void HideSubDetailPanel();
    BattleCardBase* GetDetailCard() const;  // the card in the main panel
    const BattleCardBase* ShownFor(ShowRequest) const;
    bool IsShow() const { return GetDetailCard() != nullptr; }
    bool IsTouched(engine::Vec2 screenPoint) const;  // true if a panel is the topmost object there
    void SetSize(float percent) const;
    void UpdateBuffInfo(const BattleCardBase&);  // only if this card is shown
    void UpdateCardDescription();

    // ---- explanations of keywords; cards can't be touched while they are open
    void OnPressKeyBtn(BattleCardBase&, const engine::Label*);
    void OnPressKeyBtn(const std::string& text, const engine::Label*);
    void HideKeyWordDialog();

    // ---- the panel's buttons; they first cancel a touch that is in progress
    void OnTouchEvolutionButton(BattleCardBase&);  // asks for confirmation if the player has set that
    void OnTouchFusionButton(BattleCardBase&);
    bool forceEvolutionConfirm = false;                               // used by lessons
    engine::GameObject* EvolutionButton() const;                      // in the main panel
    engine::Event<void(quivel::DialogBase&)> OnOpenEvolutionConfirm;  // the confirmation has opened

private:
    bool LetGo(std::string_view what);  // returns false if the player's turn has ended meanwhile
    void StartEvolution(BattleCardBase&);
    ShownBattle& battle_;
    engine::Ref<DetailPanelControl> main_, next_, sub_;
    engine::Ref<quivel::DialogBase> _keyWordDialog;
};

// Asks the player to confirm an evolution. Returns none while an error dialog blocks others. Closes when the turn ends.
struct EvolutionConfirmation {
    static quivel::DialogBase* Show(ShownBattle&, std::function<void()> onYes, std::function<void()> onClose = {});
};
}  // namespace battle
