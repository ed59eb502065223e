// Puts cards on the board: existing cards and tokens.
#include <algorithm>
#include <charconv>

#include "battle/model/card/card_creator.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/drawing.h"
#include "battle/moves/summoning.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
// ---- creating cards
int FoilIdOf(const Battle& battle, int cardId) {
    // An id that has no master data, or whose card has no foil id, comes back unchanged, so
    // callers can use the result without a check.
    auto const* card = battle.Master->GetCardParameterFromId(cardId);
    return card && card->FoilCardId ? card->FoilCardId : cardId;
}
// Choice evolution cards get their id from VersionId and the base card id, others from their base
// parameter. Asking for foil still gives the normal id when FoilCardId is 0.
int NormalOrFoilId(const BattleCardBase& card, bool isFoil) {
    if (card.IsChoiceEvolutionCard()) return VersionId(card.BaseCardId(), isFoil);
    int const foil = card.BaseParameter->FoilCardId;
    return isFoil && foil ? foil : card.BaseParameter->NormalCardId;
}
// Both conditions must hold: the skill takes its targets from the opponent, and from the hand.
bool IsOpponentHandCopy(const SkillBase& skill) {
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    return apply.BattlePlayerFilter == BattlePlayerFilter::Opponent && apply.TargetFilter.Is(ContentKeyword::hand);
}
// Can return null, so callers test the result before they add it to a list.
BattleCardBase* CreateTokenCard(SkillBase& skill, BattlePlayerBase& side, int cardId, NetworkCardPlaceState place,
                                const IndexInfo& index) {
    auto& battle = side.GetBattle();
    auto const& apply = skill.Declaration().ApplyFilterCollection;
    // Outside network battles, and also against the AI or in a forecast, the card takes the next
    // number of its side. The place and the index info have no effect on this path.
    if (!battle.IsNetworkBattle || battle.IsAINetwork || battle.IsForecast) return CreateNextIndexCard(side, cardId);
    // For a deck card, one filter piece that names the opponent is enough to mark a reference to
    // an opponent's card. For a hand card IsOpponentHandCopy decides, and for the field the mark
    // stays false.
    auto& card = battle.context->CreateBattleCardWithGameObject(
        battle,
        {.Id = cardId,
         .IsPlayer = side.IsPlayer,
         .PlaceStatus = place,
         .IsChoice = apply.TargetFilter.Is(ContentKeyword::chosen_cards),
         .IsReferenceOpponenCard = place == NetworkCardPlaceState::Deck
                                       ? std::ranges::any_of(apply.ApplyAndFilter,
                                                             [](auto& piece) {
                                                                 return piece.BattlePlayerFilter ==
                                                                        BattlePlayerFilter::Opponent;
                                                             })
                                       : place == NetworkCardPlaceState::Hand && IsOpponentHandCopy(skill),
         .Skill = &skill},
        index);
    // Turns the null card object into a null pointer, so that both paths report failure in the
    // same way.
    return card.IsNull() ? nullptr : &card;
}
// Copies of one id stay next to each other: {5, 7} with count 2 gives 5, 5, 7, 7. The list stops
// growing at MaxMade, and a count of 0 or less gives an empty list.
std::vector<int> Repeated(const std::vector<int>& ids, int count) {
    std::vector<int> all;
    for (int const id : ids)
        for (int i = 0; i < count && int(all.size()) < MaxMade; ++i) all.push_back(id);
    return all;
}
// Uses just the first id of the option, however many it lists. The new line hangs on the target
// without an owner card, and null means that the option held no id.
BuffInfo* AddReservedTokenLine(SkillBase& skill, BattleCardBase& target, ContentKeyword option) {
    auto const ids = SkillOptionValue::ParseOptionTokenID(skill.OptionValue().GetString(option));
    if (ids.empty()) return nullptr;
    auto& line = skill.CreateBuffInfo(ids[0], ids[0]);
    line.OwnerCard = nullptr;
    line.IsPlayer = false;
    line.TargetCard = target;
    line.IsReserveTokenDrawSkill = true;
    target.BuffInfoList.Add(line);
    return &line;
}
// Takes out the ids of cards that the owner remembers as random picks: {1, 2, 3} with card 2
// remembered becomes {1, 3}. The list can end up empty, which callers must expect.
void WithoutPickedBefore(const SkillBase& skill, std::vector<int>& ids, bool isByBaseId) {
    auto const& picked = skill.OwnerCard->SkillApplyInformation.Memory().RandomSelectedCardList;
    std::erase_if(ids, [&](int id) {
        for (auto& card : picked)
            if ((isByBaseId ? card.BaseCardId() : card.CardId()) == id) return true;
        return false;
    });
}

namespace {
using enum ContentKeyword;

// Shared by both kinds of summons: finds room and shows the cards.
struct SkillBaseSummon : SkillBase {
protected:
    // `more` counts cards that are already chosen but not yet on the board, and the test asks
    // whether one further card fits. With one place left, 0 passes and 1 fails.
    static bool HasRoom(const BattlePlayerBase& side, int more) {
        return side.ClassAndInPlayCardList.Count() + more < BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS_WITH_CLASS;
    }
    // isOwnerEffect: the skill's effect is shown with each card, not before them.
    VfxWithLoading Summon(CallParameter& parameter, const SummonInfo& info, const SummonVoice& voice,
                          bool isOwnerEffect) {
        // The cards enter the board first, and the visuals are put together afterwards from the
        // results. Callers must have filled both card lists of `info` by then.
        auto& context = *GetBattle().context;
        if (auto* log = Log()) log->AddLogSkillSummon(info.SummonedCards.summonedCards, *this);
        auto entered = SummonCardManagement(Self(), info, parameter.skillProcessor, this);
        Sequence all;
        // The effect covers the overflow cards too, since they are shown although they don't stay.
        CardList seen = info.SummonedCards.summonedCards;
        seen.AddAll(info.SummonedCards.overflowCards);
        if (isOwnerEffect)
            context.events.operate.OnCreateEffect(*this, {.addToLastOperation = true, .isTargetPosition = true});
        else
            all = CreateSkillEffect(seen, {.addToLastOperation = true});
        auto shown = context.VfxCreator(*OwnerCard).CreateSummonCardAnimation(*this, info, voice, isOwnerEffect);
        // Playback order differs from run order: the summon animation comes before the visuals
        // that the entry itself returned.
        all.Add(std::move(shown.main));
        all.Add(std::move(entered.main));
        Parallel loading = std::move(entered.loading);
        loading.Add(std::move(shown.loading));
        return {std::move(loading), std::move(all)};
    }
    SummonVoice Voice() const {
        // When the owner isn't seen, the default voice settings apply and the options aren't read.
        if (!GetBattle().context->IsSeen(*OwnerCard)) return {};
        auto const wait = GetOption(voice_wait_time);
        // Stays -1 when the option is empty or doesn't start with a number, because from_chars
        // leaves the value alone on failure. "1.5" gives 1.5.
        float seconds = -1;
        std::from_chars(wait.data(), wait.data() + wait.size(), seconds);
        return {GetOption(ignore_voice) == "true", GetOption(random_voice) == "true",
                GetOption(summon_voice) == "evo_voice", seconds};
    }
};

// ---- cards from deck, hand or cemetery
struct Skill_summon_card final : SkillBaseSummon {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto& side = Self();
        auto const& targets = parameter.targetCards;
        side.SkillSummonedCards.Clear();
        // Read before Summon runs, because CallOnChangeDeckAfterEvent needs the size from before
        // the summoning.
        int const deckCount = side.DeckCardList.Count();
        SummonInfo info;
        info.SummonType = SUMMON_TYPE::DESTROYED;
        // The first target found in the deck or hand sets the type for the whole summon: a dead
        // card, then a hand card, then a deck card give HAND.
        for (auto& card : targets) {
            bool const inDeck = side.DeckCardList.Has(card);
            if (!inDeck && !side.HandCardList.Has(card)) continue;
            info.SummonType = inDeck ? SUMMON_TYPE::DECK : SUMMON_TYPE::HAND;
            break;
        }
        // DESTROYED is also the starting value, so it counts only if at least one target is really
        // dead. Otherwise the skill ends without summoning.
        if (info.SummonType == SUMMON_TYPE::DESTROYED &&
            !targets.CountOf([](const BattleCardBase& card) { return card.IsDead(); }))
            return {};
        auto& summoned = info.SummonedCards.summonedCards;
        // Targets beyond the free places are dropped and don't become overflow cards, unlike with
        // tokens.
        for (auto& card : targets)
            if (HasRoom(side, summoned.Count())) summoned.Add(card);
        info.IsDeckSelfSummon = IsDeckSelfSkill();
        // The ban concerns skills by which a card summons itself from the deck. One CantSummon
        // entry of the class with DeckSelf is enough.
        bool const isBanned = info.IsDeckSelfSummon && side.Class().SkillApplyInformation.AnyInfo<CantSummonInfo>(
                                                           Ability::CantSummon, [](auto& ban) { return ban.DeckSelf; });
        if (summoned.Empty() || isBanned) return {};
        auto const voice = Voice();
        GetBattle().context->events.player.OnSummonCards(side, *OwnerCard, summoned, OwnerCard->IsPlayer(),
                                                         info.IsDeckSelfSummon, voice.IsIgnoreVoice, false);
        // With the SINGLE target type the effect is shown with each card.
        auto shown = Summon(parameter, info, voice,
                            BuildInfo->Presentation->effectTargetType == quivel::EffectTargetType::SINGLE);
        if (info.SummonType == SUMMON_TYPE::DECK)
            CallOnChangeDeckAfterEvent(side, deckCount, parameter.skillProcessor, summoned);
        return shown;
    }
};

// ---- new cards
struct Skill_summon_token final : SkillBaseSummon {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto& battle = GetBattle();
        Self().SkillSummonedCards.Clear();
        auto const& targets = parameter.targetCards;
        auto const options = OptionValue();
        bool const isFoil = IsMakeFoil();

        std::vector<int> ids;
        // Targets take priority over the summon_token option: new cards are made from their ids,
        // and the option isn't read.
        if (!targets.Empty()) {
            for (auto& card : targets) ids.push_back(NormalOrFoilId(card, isFoil));
        } else if (Declaration().Options.HasInfoByName(summon_token)) {
            ids = SkillOptionValue::ParseOptionTokenID(options.GetString(summon_token));
            if (isFoil)
                for (int& id : ids) id = FoilIdOf(battle, id);
        }
        // Must come before the random choice, or an excluded id could use up a pick.
        RemoveExcluded(ids, isFoil);
        bool const isRepeated = Declaration().Options.HasInfoByName(repeat_count);
        int const repeat = isRepeated ? options.GetInt(repeat_count, -1) : 1;
        // A missing repeat_count means 1, but one that is present and yields -1 ends the skill. A
        // count of 0 ends it further down through the empty list.
        if (repeat == -1) return {};
        int const picks = options.GetInt(random_count, -1);
        // A forecast makes no random choice and keeps the full list of ids.
        bool const isRandom = picks >= 0 && !battle.IsForecast;
        if (isRandom) {
            bool const isDistinct = options.GetOption(is_random_distinct) == "true";
            if (isDistinct) WithoutPickedBefore(*this, ids);
            // Leaves before ForgetPicksLater, so a skill that has nothing left to pick registers
            // no handlers.
            if (ids.empty()) return {};
            if (options.GetOption(reset_random_distinct_by) == "self_turn_end") ForgetPicksLater();
            ids = RandomSelect(std::min(picks, MaxMade), ids, isDistinct, battle);
        }
        // Repeats what was picked instead of picking again: one pick of 7 with a repeat of 3 gives
        // 7, 7, 7.
        if (isRepeated) ids = Repeated(ids, repeat);
        if (ids.empty() || ids[0] == 0) return {};

        auto const sideOption = options.GetOption(summon_side, "null");
        auto& named = sideOption == "me" || sideOption == "null" ? Self() : Opponent();
        // `named` follows the option alone, while `side` is where the cards go. Without the option
        // they go to the side of the first target. A word other than "me" or "null" means the
        // opponent.
        auto& side = sideOption == "null" && !targets.Empty() ? targets[0].Self() : named;
        SummonInfo info;
        // With two free places and five ids, two tokens are summoned, the third becomes the
        // overflow card and the last two are never created. A card that couldn't be created takes
        // no place.
        for (int const id : ids) {
            bool const fits = HasRoom(side, info.SummonedCards.summonedCards.Count());
            auto* card =
                fits ? CreateTokenCard(*this, side, id, NetworkCardPlaceState::Field) : CreateCard(side, id, 0);
            if (card) (fits ? info.SummonedCards.summonedCards : info.SummonedCards.overflowCards).Add(*card);
            if (!fits) break;  // shows one card that doesn't fit
        }
        auto const& [summoned, overflow] = info.SummonedCards;
        if (summoned.Empty() && overflow.Empty()) return {};
        bool const isOwnerEffect = options.GetOption(effect, "NONE") != "NONE";
        auto const voice = Voice();
        battle.context->events.player.OnSummonTokenCards(named, *OwnerCard, summoned, overflow, side.IsPlayer,
                                                         isOwnerEffect, voice);
        info.IsReanimate = IsReanimate();
        auto shown = Summon(parameter, info, voice, isOwnerEffect);
        CardList all = summoned;
        all.AddAll(overflow);
        AddLastTarget(parameter, all);
        // Overflow cards are remembered too, so a later distinct choice leaves them out as well.
        if (isRandom)
            for (auto& card : all) OwnerCard->SkillApplyInformation.Remember().RandomSelectedCardList.Add(card);
        return shown;
    }

    BuffInfo* AddIndividualIdSkillBuffLog(BattleCardBase& target) override {
        return AddReservedTokenLine(*this, target, summon_token);
    }

private:
    // "base_card_id!={...}": doesn't create cards that this target text finds.
    void RemoveExcluded(std::vector<int>& ids, bool isFoil) const {
        // The operator must be "!="; with another one this option excludes nothing.
        auto const* option = Declaration().Options.GetInfoByName(base_card_id);
        if (!option || option->Operator != "!=") return;
        std::string_view text = option->ValueStr;
        // Cuts one character from each end, so text that opens with a brace must also close with
        // one.
        if (text.starts_with('{')) text = text.substr(1, text.size() - 2);
        auto& self = const_cast<Skill_summon_token&>(*this);
        // The ids were already changed to foil ids by the caller, so the found cards need the same
        // change to match.
        for (auto& card : TargetOf(text).Filtering(SkillFilterVariable(self, NothingHappened)))
            std::erase(ids, isFoil ? FoilIdOf(GetBattle(), card.BaseCardId()) : card.BaseCardId());
    }
    // Removing the handler before adding it keeps a single one when the skill starts several times
    // in a turn.
    void ForgetPicksLater() {
        auto& after = Self().OnTurnEndSkillAfter;
        after.Remove<&Skill_summon_token::TurnEnds>(*this);
        after.Once<&Skill_summon_token::TurnEnds>(*this);
        OwnerCard->OnLoseSkillOneTime.Once<&Skill_summon_token::SkillsLost>(*this);
    }
    void ForgetPicks() { OwnerCard->SkillApplyInformation.Remember().RandomSelectedCardList.Clear(); }
    void TurnEnds(SkillProcessor&) { ForgetPicks(); }
    // The picks are forgotten at once, so the handler for the end of the turn has nothing left to
    // do and is taken off.
    void SkillsLost(SkillBase*, SkillProcessor*, BattleCardBase&) {
        Self().OnTurnEndSkillAfter.Remove<&Skill_summon_token::TurnEnds>(*this);
        ForgetPicks();
    }
};
}  // namespace

std::span<const SkillRow> SummonSkills() {
    // Static, because the returned span only points to the rows and must stay valid after the
    // call.
    static constexpr SkillRow rows[] = {
        {SkillKeyword::summon_card, MakeSkill<Skill_summon_card>, {.isAllowDestroyTarget = true, .isForAll = true}},
        {SkillKeyword::summon_token,
         MakeSkill<Skill_summon_token>,
         {.isTargetIndicate = false, .isAllowDestroyTarget = true, .isForAll = true}},
    };
    return rows;
}
}  // namespace battle
