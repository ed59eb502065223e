// The two sides of a replay. They use no rules: draws, costs, choices and changes come from the record. They apply them
// to the battle and return the effects that show them.
#pragma once
#include <memory>
#include <optional>

#include "battle/memory/card_list.h"
#include "battle/model/battle_context.h"
#include "battle/model/battle_player_view.h"
#include "battle/record/replay_format.h"
#include "battle/show/vfx_mgr.h"

namespace battle {
enum class TransformType : std::uint8_t;

// The replay's screen. The defaults only need the record.
struct IReplayBattle {
    using Side = BattlePlayerBase;
    using Card = BattleCardBase;
    virtual ~IReplayBattle() = default;
    // True after a jump to a turn, until the player's next turn begins. Meanwhile, the player's Turn is one lower than
    // the turn that was chosen.
    bool IsRightAfterMoveTurn = false;

    virtual void TurnStart(Side&);
    virtual VfxWithLoading DrawCard(Side&, const CardList& drawn, const std::vector<CardInfo>&);
    virtual Card& CreateTransformCard(Side&, Card& played, int transformCardId, Sequence&, bool isMutation);
    virtual Vfx SetupTransformCard(Card&, Card& /*original*/, bool /*isMutation*/, bool /*loadsResources*/) {
        return {};
    }
    virtual Vfx CreatePick(Card&, const CardInfo&) { return {}; }
    virtual Vfx UpdateHandEffect(const CardList&, const std::vector<CardInfo>&, bool /*forceHide*/) { return {}; }
    virtual Vfx UpdateAllSkillEffect(Card&, const CardInfo&) { return {}; }  // the marks of a card on the board
};

void TakeEvolvedForm(BattleCardBase&);

class ReplayBattleSide {  // must live as long as the battle, because effects refer to it
public:
    ReplayBattleSide(BattlePlayerBase& side, IReplayBattle& replay, IBattlePlayerView& view)
        : side_(side), replay_(replay), view_(view) {}

    Vfx StartTurnControl();
    VfxWithLoading DrawCard(const CardList& drawn, const std::vector<CardInfo>&, bool isOpen,
                            bool isSkipShuffle = false);
    struct Play {
        int Cost = 0, TransformCardId = -1;
        TransformType Type{};
        CardInfo Info;
    };
    Vfx PlayCard(BattleCardBase&, const Play&);
    Vfx Evolve(BattleCardBase&, bool isConsumeEp, int choiceEvolutionId, const CardInfo&,
               const std::vector<CardInfo>& hand = {});
    Vfx OpenCard(BattleCardBase&, int cost, bool isLastOfDraw);
    void PlayEmotion(int emotionType) { view_.PlayEmotion(emotionType, 1.5f); }

private:
    void TurnStart();
    BattleCardBase& Transform(BattleCardBase& original, const Play&, Sequence& all);
    IBattleContext& Context() const;

    BattlePlayerBase& side_;
    IReplayBattle& replay_;
    IBattlePlayerView& view_;
    std::optional<TouchLock> _canNotTouchCardVfx;  // from the start of the turn until the player can act
};
}  // namespace battle
