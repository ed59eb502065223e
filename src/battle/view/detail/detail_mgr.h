// What a card says and what has changed it: a panel at the left edge, and beside it another one for a card that is
// named there. Without a table there are none, and nothing is shown.
//     battle.PlayerView().ShowDetailPanel(card, ShowRequest::NORMAL);  // where the player may see it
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
    const BuffInfo* Buff = nullptr;  // what of the card's text is meant
    std::string DivergenceId = {};
    int LogTextureId = 0;  // the card that a line of the log shows; 0: none
};

class DetailMgr {
public:
    explicit DetailMgr(ShownBattle& battle) : battle_(battle) {}
    ~DetailMgr();
    void SetUp(engine::GameObject& above);  // makes the panels

    void Show(const CardList&, const DetailRequest& = {});  // one below the other, two at most
    void Hide();                                            // both
    void HideSubDetailPanel();
    BattleCardBase* GetDetailCard() const;  // of the main panel
    const BattleCardBase* ShownFor(ShowRequest) const;
    bool IsShow() const { return GetDetailCard() != nullptr; }
    bool IsTouched(engine::Vec2 screenPoint) const;  // a panel is what lies there on top
    void SetSize(float percent) const;
    void UpdateBuffInfo(const BattleCardBase&);  // of the card that is shown
    void UpdateCardDescription();

    // ---- the help with words of its text: no card can be touched meanwhile
    void OnPressKeyBtn(BattleCardBase&, const engine::Label*);
    void OnPressKeyBtn(const std::string& text, const engine::Label*);
    void HideKeyWordDialog();

    // ---- the panel's buttons. Whatever the finger has begun is let go first.
    void OnTouchEvolutionButton(BattleCardBase&);  // asks first, where the player wants that
    void OnTouchFusionButton(BattleCardBase&);
    bool forceEvolutionConfirm = false;                               // of lessons
    engine::GameObject* EvolutionButton() const;                      // of the main panel
    engine::Event<void(quivel::DialogBase&)> OnOpenEvolutionConfirm;  // the question whether he is sure

private:
    bool LetGo(std::string_view what);  // false: his turn has ended meanwhile
    void StartEvolution(BattleCardBase&);
    ShownBattle& battle_;
    engine::Ref<DetailPanelControl> main_, next_, sub_;
    engine::Ref<quivel::DialogBase> _keyWordDialog;
};

// Is the player sure that a follower is to evolve? None while a blocking error is up. The turn's end closes it.
struct EvolutionConfirmation {
    static quivel::DialogBase* Show(ShownBattle&, std::function<void()> onYes, std::function<void()> onClose = {});
};
}  // namespace battle
