// The two sides of a recorded battle. They work out nothing by the rules: what was drawn, paid, chosen and changed
// comes from the record; they put it into the battle and answer what shows it.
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

// Who plays the record. The steps that need nothing but the record are its own; the sides call those below.
struct IReplayBattle {
    using Side = BattlePlayerBase;
    using Card = BattleCardBase;
    virtual ~IReplayBattle() = default;
    // What the player of that time has open.
    bool IsSelecting = false, IsChoiceSelecting = false, IsFusionSelecting = false, IsEvolve = false;
    bool IsRightAfterMoveTurn = false;
    Ptr<BattleCardBase> ActCard;

    virtual void TurnStart(Side&);
    virtual VfxWithLoading DrawCard(Side&, const CardList& drawn, const std::vector<CardInfo>&);
    virtual Card& CreateTransformCard(Side&, Card& played, int transformCardId, Sequence&, bool isMutation);
    virtual Vfx SetupTransformCard(Card&, Card& /*original*/, bool /*isMutation*/, bool /*loadsResources*/) {
        return {};
    }
    virtual Vfx CreatePick(Card&, const CardInfo&) { return {}; }
    virtual CardList CreateChoiceTokenCards(Card& acting, const std::vector<CardInfo>&);
    virtual Vfx Fusion(Card& acting, const CardList& ingredients, const CardInfo&) = 0;  // changes the battle
    virtual Vfx UpdateHandEffect(const CardList&, const std::vector<CardInfo>&, bool /*forceHide*/) { return {}; }
    virtual Vfx ShowHandEffect() { return {}; }
    virtual Vfx UpdateAllSkillEffect(Card&, const CardInfo&) { return {}; }  // the marks of a card in play
    virtual void ShowSideLog(Card&, bool /*isEvolve*/, const CardInfo&) {}
};

void TakeEvolvedForm(BattleCardBase&);

class ReplayBattleSide {  // lives as long as the battle whose effects refer to it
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

protected:
    void TurnStart();
    BattleCardBase& Transform(BattleCardBase& original, const Play&, Sequence& all);
    IBattleContext& Context() const;

    BattlePlayerBase& side_;
    IReplayBattle& replay_;
    IBattlePlayerView& view_;
    bool _isSelectComplete = false;  // the card that is played next lies in the play queue already

private:
    std::optional<TouchLock> _canNotTouchCardVfx;  // from the turn's start until the side is active
};

// The recording player's side: his choices are shown step by step too (replay_selection.cpp).
class ReplayBattlePlayer : public ReplayBattleSide {
public:
    using ReplayBattleSide::ReplayBattleSide;
    using Card = BattleCardBase;

    Vfx StartSelect(Card& acting, const CardList& selectable, bool isEvolve, const CardInfo&);
    Vfx Select(Card& acting, Card& selected, const CardList& selectable, bool isEvolve, const CardInfo&);
    Vfx CompleteSelect(Card& acting, Card& selected, bool isEvolve);
    Vfx CancelSelect(Card& acting, bool isEvolve, bool isTurnJump);

    Vfx StartChoice(Card& acting, const std::vector<CardInfo>& choices, bool isEvolve);
    Vfx SelectChoice(const std::vector<int>& indexes, bool hasSelectionSkill);
    Vfx CompleteChoice(Card& acting, bool hasSelectionSkill, bool isEvolve);
    Vfx CancelChoice(Card& acting, bool isEvolve, bool isTurnJump);

    Vfx StartFusion(Card& acting, const CardList& selectable, const CardInfo&);
    Vfx SelectFusion(int index, bool isActive);
    Vfx CompleteFusion(Card& acting, const CardList& ingredients, const CardInfo&);
    Vfx CancelFusion(Card& acting, bool isTurnJump);

private:
    Vfx Show(std::function<void(IBattlePlayerView&)>) const;  // when its turn comes
    Vfx StartShowSelect(Card& acting, const CardList& selectable, bool isEvolve, bool isFusion, const CardInfo&);
    Vfx StartShowChoice(Card& acting, bool isEvolve);
    Vfx CancelSelectVfx(Card& acting, bool isEvolve, bool isTurnJump);
    void HideDetailOf(const Card&, Sequence&) const;

    std::vector<Ptr<BattleCardBase>> _choiceCards, _chosenCards;
    Ptr<BattleCardBase> _transformChoiceCard;  // the form that is played
    bool _isTransformSelect = false;           // it asks for targets of its own
};
}  // namespace battle
