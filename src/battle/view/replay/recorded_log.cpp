// The battle log of a replay. Its lines were recorded and are not calculated again.
#include "battle/model/card/card_creator.h"
#include "battle/rule_types.h"
#include "battle/view/replay/replay_battle.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
struct ReplayedLists final : IBattleLog {  // only passes on the lists of played and destroyed cards
    explicit ReplayedLists(BattleLogManager& log) : log_(log) {}
    void AddLogPlay(const Card& card) override { log_.AddLogPlay(card); }
    void AddLogDestFollower(const Card& card) override { log_.AddLogDestFollower(card); }
    void AddFusionIngredients(const Card& card) override { log_.AddFusionIngredients(card); }
    void UpdateFusionedCardSkillDrewCard(const Card& card) override { log_.UpdateFusionedCardSkillDrewCard(card); }

private:
    BattleLogManager& log_;
};

std::string TextOf(const BattleLogUtility& texts, const BattleLogInfo& told, const BattleCardBase& card) {
    using enum LogType;
    if (told.ItemType == BattleLogItemType::SkillTiming) return texts.BuildTextTimingCallSkill(card);
    switch (LogType(told.Type)) {
        case MulliganChanged:
            return texts.BuildTextMulliganChanged(told.MulliganChangedCount);
        case Play:
        case Crystallize:
        case Enhance:
            return texts.BuildTextPlay(card);
        case Geton:
            return texts.BuildTextGeton();
        case GetonIngredient:
            return told.ItemType == BattleLogItemType::Inner ? texts.BuildTextGetoff() : texts.GetCardName(card);
        case Evolution:
            return texts.BuildTextEvolve();
        case Fusion:
            return texts.BuildTextFusion();
        case RandomArray:
            return texts.BuildTextRandomArray(told.RandomArray.value_or(Numbers()));
        default:
            return texts.GetCardName(card);
    }
}
LogIcon LeftIconOf(const BattleLogInfo& told) {
    using enum LogType;
    using enum LogIcon;
    switch (LogType(told.Type)) {
        case Play:
        case WhenPlay:
            return play;
        case Enhance:
            return enhance;
        case Accelerate:
        case Crystallize:
            return accelerate;
        case Summon:
            return summon;
        case DrawToken:
        case DrawCard:
        case OpenDrawCard:
            return draw;
        case OverDraw:
        case OverDrawOnTurnStartDraw:
            return overdraw;
        case HealSkill:
            return buff;
        case DamageSkill:
            return debuff;
        default:
            break;
    }
    if (told.ItemType != BattleLogItemType::SkillTarget) return told.IsMinus ? debuff : none;
    return told.IsMinus ? debuff : buff;
}
LogIcon RightIconOf(const BattleLogInfo& told, const BattleCardBase& card) {
    auto const type = LogType(told.Type);
    if (told.IsNecromance) return LogIcon::necromance;
    if (!told.IsDead) return LogIcon::none;
    if (type == LogType::Banish || type == LogType::BanishHand) return LogIcon::banish;
    auto const* const now = card.Self().Find(card.Index);  // the line may show an earlier form of the card
    return now && now->DeathTypeInfo.BanishDestroy ? LogIcon::banish : LogIcon::destroy;
}
}  // namespace

IBattleLog& NewReplayBattleMgr::Log() {
    if (!lists_ && BattleLog) lists_ = std::make_unique<ReplayedLists>(*BattleLog);
    return lists_ ? *lists_ : NoLog();
}
static LogLine LineOf(const BattleLogUtility& texts, const BattleLogInfo& told, BattleCardBase* card) {
    LogLine line{.Type = LogType(told.Type), .IsPlayer = told.IsSelf};
    line.Turn = told.Turn;
    line.IsPlayerSideTurn = told.IsPlayerSideTurn;
    if (!card) {
        line.Text = texts.BuildTextTurn(told.IsSelf, told.Turn);
        return line;
    }
    bool const isDamage = told.ItemType == BattleLogItemType::Damage;
    line.Card = card;
    line.Index = card->Index;
    line.IsOwner = told.ItemType == BattleLogItemType::SkillTiming || line.Type == LogType::Geton;
    line.Picture = {told.CardId, told.TextureOption == int(CardTextureOption::ForceEvolution), card->IsClass()};
    line.Frame = FrameOf(*card);
    line.Text = TextOf(texts, told, *card);
    line.Count = std::max(told.CardWithCount, 1);
    line.RightText = told.RightValueText;
    line.LeftIcon = LeftIconOf(told);
    line.RightIcon = RightIconOf(told, *card);
    line.HasFightMark = line.Type == LogType::AttackCounter;
    line.ValueKind = isDamage                                   ? LogValueKind::Damage
                     : told.ItemType == BattleLogItemType::Heal ? LogValueKind::Heal
                                                                : LogValueKind::Plain;
    return line;
}
// The page of statistics lists cards that can act while they are in the deck. The rules remove a card from this list when
// it leaves the deck, but a replay runs no rules.
static void ForgetCardsOutsideDeck(BattlePlayerBase& side) {
    for (auto& card : CardList(side.DeckSkillCardList))
        if (!card.IsInDeck()) side.DeckSkillCardList.Remove(card);
}
// After a jump back, all lines are added again. Lines that are added together form a block, and so does each turn.
Vfx NewReplayBattleMgr::UpdateBattleLog(int battleLogIndex) {
    auto const& told = replay_->Log;
    int const end = std::clamp(battleLogIndex, 0, int(told.size()));
    if (end < _lastBattleLogIndex) {
        BattleLog->ClearBlocks();
        _lastBattleLogIndex = 0;
    }
    std::vector<LogLine> block;
    for (int i = _lastBattleLogIndex; i < end; ++i) {
        auto const& line = told[std::size_t(i)];
        bool const isTurn = line.ItemType == BattleLogItemType::Turn;
        auto* card = isTurn ? nullptr : GetOwnerCard(line.IndexName);
        if (!isTurn && !card) card = &SideOf(line.IsSelf).Class();
        // The card may have been another one at that time.
        if (card && !card->IsClass() && card->BaseParameter->NormalCardId != line.CardId)
            if (auto* then = GetTransformCard(*card, line.CardId)) card = then;
        if (isTurn && !block.empty()) BattleLog->AddBlock(std::exchange(block, {}));
        block.push_back(LineOf(BattleLog->Texts, line, card));
    }
    if (!block.empty()) BattleLog->AddBlock(std::move(block));
    _lastBattleLogIndex = end;
    ForgetCardsOutsideDeck(SideOf(true));
    return {};
}
}  // namespace battle
