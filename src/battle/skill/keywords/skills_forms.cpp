// Cards that change form: evolve, transform, ride, get off, unite. Fusions, Accelerate, Crystallize and choice
// evolutions aren't here, because they are part of the player's action.
#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/moves/card_actions.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/leaving_play.h"
#include "battle/moves/summoning.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Stands in the table for keywords whose work is done by the player's action. Starting such a
// skill changes nothing and shows nothing.
struct AskedByAction final : SkillBase {
    VfxWithLoading Start(CallParameter&) override { return {}; }
};

struct Skill_evolve final : SkillBase {
    // Also skips a skill that can only evolve its own card when that card is already evolved.
    // Every further filter must point to the card itself too, because otherwise there could be
    // another target.
    bool IsSkipInduction(ProcessCallType type) const override {
        auto const& apply = Declaration().ApplyFilterCollection;
        return SkillBase::IsSkipInduction(type) ||
               (apply.TargetFilter.Is(self) && OwnerCard->IsEvolution &&
                std::ranges::all_of(apply.ApplyAndFilter, [](auto& piece) { return piece.TargetFilter.Is(self); }));
    }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const& targets = parameter.targetCards;
        // If all targets are evolved already, the skill ends before any event, log entry or
        // reaction.
        if (!targets.CountOf([](const BattleCardBase& card) { return !card.IsEvolution; })) return {};
        auto& events = GetBattle().context->events.player;
        auto const canEvolve = [](const BattleCardBase& card) { return card.CanEvolution(true) && card.IsInplay(); };
        CardList evolved = targets;
        evolved.Keep(canEvolve);
        if (auto* log = Log()) log->AddLogSkillEvolution(evolved, *this);
        events.OnBeforeSkillEvolve(Self(), *OwnerCard, evolved);
        Parallel together;
        int count = 0;
        std::vector<Event<bool(BattleCardBase&)>::Token> untouched;  // can't be selected while their evolution is shown
        for (auto& card : evolved) {
            // The check is repeated because the list was filtered before the first evolution, and
            // each one in this loop can change the answer for a later entry.
            if (!canEvolve(card)) continue;  // it was listed twice
            GetBattle().context->View(card).HideFrameEffect();
            if (GetBattle().context->IsSeen(card)) untouched.push_back(ForceAttackOff(card));
            // The evolutions run side by side, each starting 0.05 later than the one before: the
            // third card waits 0.1. Skipped cards don't raise the count, so they leave no gap.
            Sequence one = count ? GetBattle().context->Wait(0.05f * float(count)) : Vfx();
            one.Add(CreateSkillEffect({&card}, {.addToLastOperation = true, .skipCallOnEffect = count > 0}));
            ++count;
            if (IsBeforAttackSkill() && &card == OwnerCard.Get()) events.OnEvolveMeWhenAttack(Self(), card);
            one.Add(card.Evolution(true, parameter.skillProcessor, NothingHappened));
            together.Add(std::move(one));
        }
        // Reactions are queued after all cards have evolved. They get the full target list, while
        // the event below gets only the cards that passed the check.
        RegisterEvolveTriggerSkill(targets, parameter.skillProcessor);
        events.OnAfterSkillEvolve(Self(), evolved);
        Sequence all = Vfx(std::move(together));
        // The tokens move into the lambda, so they outlive this method. They are released as the
        // last step of the sequence, when the evolutions have been shown.
        if (!untouched.empty())
            all.Add(InstantVfx::Create(
                [kept = std::make_shared<decltype(untouched)>(std::move(untouched))] { kept->clear(); }));
        return all;
    }

private:
    // Asks both hands and both boards. One timing is for cards that react to the evolution of
    // another card, the other for those that react to any evolution, including their own.
    void RegisterEvolveTriggerSkill(const CardList& targets, SkillProcessor& queue) {
        constexpr TimingMask other{Timing::OnWhenEvolveOtherStart}, any{Timing::OnWhenEvolveSelfAndOtherStart};
        CardList listeners = Self().HandCardList;
        listeners.AddAll(Opponent().HandCardList);
        for (auto* side : {&Self(), &Opponent()})  // leaders only react in offline battles
            listeners.AddAll(GetBattle().IsSingleBattle ? CardList(side->ClassAndInPlayCardList) : side->InPlayCards());
        for (auto& card : listeners) {
            // At least one target must be a different card. A card that evolves alone doesn't hear
            // itself through this timing, but can through the other one.
            bool const hearsOthers =
                card.Skills().ReactsTo(other) && targets.CountOf([&](auto& one) { return &one != &card; });
            if (!hearsOthers && !card.Skills().ReactsTo(any)) continue;
            Happened event;
            event.EvolutionCards = targets;
            if (hearsOthers) queue.Register(CreateProcessInfo(card, other, event));
            queue.Register(CreateProcessInfo(card, any, event));
        }
    }
};

// ---- transforming into another card
struct Skill_metamorphose final : SkillBase {
    bool IsTargetIndicate() const override { return !GetBattle().IsNetworkBattle; }  // online, it runs without targets
    // Works out the possible ids, then creates a new card for each target, links it with the old
    // one and swaps it in at the old place. The battle changes at once, and the returned effects
    // only show it.
    VfxWithLoading Start(CallParameter& parameter) override {
        CardList targets = parameter.targetCards;
        targets.Keep([](const BattleCardBase& card) { return card.IsInHand() || card.IsInplay(); });
        auto const options = OptionValue();
        auto const known =
            GetBattle().context->Execution().MetamorphoseIdList(*this);  // if the opponent's client decides
        auto const candidates = known ? *known : Candidates(options);
        // -1 in first place means that the skill names no usable card.
        if (candidates.empty() || candidates[0] == -1) return {};
        int const draws = std::min(options.GetInt(random_count, -1), MaxMade);
        bool const isForEach = options.GetString(type, "NONE") == "each_target";
        // Even if the ids are known, the same number of random numbers is used up, so that later
        // draws stay in step with the other client. A position beyond the known ids gives -1.
        auto const draw = [&](std::size_t at) {
            if (!known) return Draw(candidates, draws);
            for (int i = 0; i < draws; ++i) GetBattle().StableRandomDouble();
            return at < known->size() ? (*known)[at] : -1;
        };
        if (targets.Empty()) {  // uses no random number, because the opponent's client wouldn't either
            if (auto* log = Log(); log && IsTargetInOpponentHand()) log->AddLogSkillMetamorphose({}, *this);
            return {};
        }
        // Without "each_target" there is one draw, and all targets become the same card. With it,
        // each target gets its own draw in the loop.
        int id = IsFromFilters() && !isForEach ? draw(0) : candidates[0];
        auto& context = *GetBattle().context;
        std::vector<std::pair<BattleCardBase*, BattleCardBase*>> pairs;
        std::vector<int> ids;
        Parallel loading, all;
        ShownSoFar shown;
        for (auto& target : targets) {
            auto& old = target.FinalCard();
            if (isForEach) id = draw(ids.size());
            // Stored even if no card can be created, because the length of this list is the
            // position of the next target among the known ids.
            ids.push_back(id);
            auto* made = Create(old, id);
            if (!made) continue;
            // The cards point to each other from here on, and this is done before the old one is
            // told about its change and replaced.
            old.MetamorphoseCard = *made;
            made->TransformInfo.Type = TransformType::Metamorphose;
            made->TransformInfo.OriginalCard = old;
            made->IsOnDraw = false;
            pairs.push_back({&old, made});
            loading.Add(context.View(*made).LoadResource());  // otherwise it appears without its picture
            all.Add(battle::Metamorphose(old, parameter.skillProcessor));
            Sequence one = old.IsInHand() ? TransformInHand(old, *made, parameter.skillProcessor, shown)
                                          : TransformInPlay(old, *made, parameter.skillProcessor, shown);
            one.Add(context.VfxCreator(old).CreateMetamorphose(*this, old, *made));
            all.Add(std::move(one));
        }
        // Counted once per use of the skill, however many cards on the board were transformed.
        // Transforming cards in the hand alone does not count.
        if (shown.isAnyInPlay) AddToTurn(Self().GameSkillMetamorphoseCountList, GetBattle().Stamp(1));
        if (auto* log = Log()) log->AddLogSkillMetamorphose(pairs, *this);
        context.events.player.OnMetamorphose(Self(), *OwnerCard, targets, ids);
        return {std::move(loading), std::move(all)};
    }

private:
    // Passed from one target to the next, so that effects are spaced out in the hand and the
    // shared effect call is made once for the board.
    struct ShownSoFar {
        bool isAnyInPlay = false;
        int inHand = 0;
    };
    Sequence TransformInHand(BattleCardBase& old, BattleCardBase& made, SkillProcessor& queue, ShownSoFar& shown) {
        auto& context = *GetBattle().context;
        bool const isSeen = old.IsPlayer() || context.IsAdminWatch();
        Sequence all;
        // The first visible card doesn't wait, the second waits 0.1 and the third 0.2, because the
        // count has already gone up when the time is calculated. Hidden cards are replaced too,
        // but take no time.
        if (isSeen && shown.inHand++) all.Add(context.Wait(0.1f * float(shown.inHand - 1)));  // one after another
        all.Add(ReplaceInHand(old, made, queue));
        if (isSeen) all.Add(CreateSkillEffect({&made}));
        return all;
    }
    Sequence TransformInPlay(BattleCardBase& old, BattleCardBase& made, SkillProcessor& queue, ShownSoFar& shown) {
        Sequence all;
        // exchange returns the old value, so the first card on the board makes the call and all
        // later ones skip it.
        all.Add(CreateSkillEffect({&made}, {.skipCallOnEffect = std::exchange(shown.isAnyInPlay, true)}));
        all.Add(AllSkillEffectStop(old));
        // The new card takes the place before the old one is flagged and removed. The flag has to
        // be set before RemoveFromInPlay runs.
        all.Add(ReplaceInPlay(old, made, queue, {.isMetamorphose = true}));
        all.Add(made.SetUpInplay());
        made.Self().GameInplayMetamorphoseCards.Add(made);
        old.FlagCardAsDestroyedBySkill();
        all.Add(old.RemoveFromInPlay());
        return all;
    }
    bool IsFromFilters() const { return !MetamorphoseOptionFilters(*this).empty(); }
    // One card id, or the cards found by "({...}&{...})", sorted by number.
    std::vector<int> Candidates(const SkillOptionValue& options) {
        // A plain option uses only its first id, even if several are given. An option without ids
        // gives -1, which makes Start stop.
        if (!IsFromFilters()) {
            auto ids = SkillOptionValue::ParseOptionTokenID(options.GetString(metamorphose));
            if (ids.empty()) return {-1};
            return {IsMakeFoil() ? FoilIdOf(GetBattle(), ids[0]) : ids[0]};
        }
        CardList found;
        for (auto const* filters : MetamorphoseOptionFilters(*this))
            found.AddAll(filters->Filtering(SkillFilterVariable(*this, NothingHappened)));
        // The order of the filters must not influence the draw. With a fixed order, the same
        // random number picks the same card on both clients.
        found.Sort([](const BattleCardBase& a, const BattleCardBase& b) { return a.Index < b.Index; });
        std::vector<int> ids;
        // Each card found adds its id, so ids can repeat, and a card with several copies is drawn
        // more often.
        for (auto& card : found) ids.push_back(card.CardId());
        return ids;
    }
    // Makes all the draws but uses only the first. Start uses up the same number of random numbers
    // when the ids are known.
    int Draw(const std::vector<int>& from, int draws) {
        auto const drawn = RandomSelect(draws, from, false, GetBattle());
        return drawn.empty() ? 0 : drawn[0];
    }
    // The new card keeps the index of the old one. In a battle against another player the card
    // comes from the context, and an empty card becomes nullptr, so that Start skips the target.
    BattleCardBase* Create(BattleCardBase& old, int id) {
        auto& battle = GetBattle();
        if (!battle.IsNetworkBattle || battle.IsAINetwork || battle.IsForecast || battle.IsNewReplayBattle)
            return CreateCard(old.Self(), id, old.Index);
        auto& card = battle.context->MetamorphoseCard(battle, id, old.IsPlayer(), old.Index, this);
        return card.IsNull() ? nullptr : &card;
    }
};

// ---- riding
struct Skill_geton final : SkillBase {
    // Moves the living targets into this card and notes each of them in its list of effects.
    // Skill_getoff later uses these notes to tell who is still aboard.
    VfxWithLoading Start(CallParameter& parameter) override {
        CardList riders = parameter.targetCards;
        riders.Keep([](const BattleCardBase& card) { return !card.IsDead(); });
        Parallel moves;
        for (auto& card : riders) {
            card.FlagCardAsDestroyedBySkill();
            moves.Add(GetOnCardManagement(card, *OwnerCard, parameter.skillProcessor, this));
            // The note has no owner and carries the rider in TargetCard. IsGetonSkill sets it
            // apart from ordinary effects, and Skill_getoff relies on both fields.
            auto& line = CreateBuffInfo(card.CardId(), card.BaseParameter->NormalCardId);
            line.OwnerCard = nullptr;
            line.IsPlayer = false;
            line.TargetCard = card;
            line.IsGetonSkill = true;
            OwnerCard->BuffInfoList.Add(line);
        }
        if (auto* log = Log()) {
            // No rider was dead at the start, so the log takes those that count as dead after the
            // move.
            CardList taken = riders;
            taken.Keep([](const BattleCardBase& card) { return card.IsDead(); });
            log->AddLogSkillGetOn(*OwnerCard, taken);
        }
        // The moves have already happened in the battle. Here they are only put behind the skill's
        // effect for showing.
        Sequence all = CreateSkillEffect(riders, {.addToLastOperation = true});
        all.Add(std::move(moves));
        return all;
    }
};
// Creates the cards that fit on the board, and one that doesn't.
SummonedCardsList MakeCards(SkillBase& skill, BattlePlayerBase& side, const std::vector<int>& ids,
                            NetworkCardPlaceState place) {
    SummonedCardsList cards;
    for (int const id : ids) {
        // The new cards are not on the board yet, so those already made are counted as well. With
        // room for one and three ids, the first fits, the second becomes the overflow card and the
        // third is never made.
        bool const fits = side.ClassAndInPlayCardList.Count() + cards.summonedCards.Count() <
                          BattlePlayerBase::MAX_NUM_IN_PLAY_CARDS_WITH_CLASS;
        auto* card = fits ? CreateTokenCard(skill, side, id, place) : CreateCard(side, id, 0);
        // If no card could be created, nothing is added and the place stays free for the next id.
        if (card) (fits ? cards.summonedCards : cards.overflowCards).Add(*card);
        if (!fits) break;
    }
    return cards;
}
SummonVoice VoiceOf(const SkillBase& skill) {
    return {skill.GetOption(ignore_voice) == "true", skill.GetOption(random_voice) == "true"};
}
struct Skill_getoff final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        // A copy, because the remembered list is shortened below while the riders are still
        // needed.
        CardList const riders = OwnerCard->SkillApplyInformation.Memory().GetOnCards;
        if (riders.Empty()) return {};
        std::vector<int> ids;
        for (auto& card : riders) ids.push_back(NormalOrFoilId(card, IsMakeFoil()));
        SummonInfo info{.SummonedCards = MakeCards(*this, riders[0].Self(), ids, NetworkCardPlaceState::Riding),
                        .IsGetOff = true};
        if (auto* log = Log(); log && !info.SummonedCards.summonedCards.Empty())
            log->AddLogSkillGetOff(*this, info.SummonedCards.summonedCards);
        auto entered = GetOffCardManagement(Self(), info, *OwnerCard, parameter.skillProcessor, this);
        auto& aboard = OwnerCard->SkillApplyInformation.Remember().GetOnCards;
        // Riders leave from the front, in the order in which their cards were made. If three are
        // aboard and two fit on the board, the first two are removed and the third stays.
        for (int off = info.SummonedCards.summonedCards.Count(); off > 0; --off) aboard.RemoveAt(0);
        // Keeps the notes of riders who are still aboard and all other effects. TargetCard is only
        // read for notes made by Skill_geton, which always sets it.
        OwnerCard->BuffInfoList.RemoveAll([&](const BuffInfo& line) {  // its Last Words may run a second time
            return line.IsGetonSkill && !aboard.Has(*line.TargetCard);
        });
        // Cards that found no room count as last targets too, so later skills can refer to them.
        CardList all = info.SummonedCards.summonedCards;
        all.AddAll(info.SummonedCards.overflowCards);
        parameter.calledSkillResultInfo.AddLastTargetCards.AddAll(all);
        UpdateHandCardsPlayability(Self());
        auto& context = *GetBattle().context;
        context.events.operate.OnCreateEffect(*this, {.addToLastOperation = true, .isTargetPosition = true});
        auto shown = context.VfxCreator(*OwnerCard).CreateSummonCardAnimation(*this, info, VoiceOf(*this), true);
        Sequence main = std::move(shown.main);
        main.Add(std::move(entered.main));
        Parallel loading = std::move(entered.loading);
        loading.Add(std::move(shown.loading));
        return {std::move(loading), std::move(main)};
    }
};

// ---- uniting several cards into one
struct Skill_unite final : SkillBase {
    // Checks the whole recipe before anything changes. Then the materials leave, the new cards are
    // created and enter, and the reports follow.
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        auto const word = options.GetString(type, "combine");
        auto const entries = SkillOptionValue::ParseOptionTokenID(options.GetOption(base_card_id));
        auto ids = SkillOptionValue::ParseOptionTokenID(options.GetOption(summon_token));
        bool const isCombined = word == "combine";  // includes the card itself
        CardList materials;
        for (auto& card : parameter.targetCards) {
            auto const same = [&](const BattleCardBase& one) { return one.BaseCardId() == card.BaseCardId(); };
            // Takes each id only as often as the recipe lists it. For A, A, B and targets A, A, A,
            // B, the third A is left out. In a combination the card itself is skipped here,
            // because it is added below and is not part of the list.
            if (!card.IsDead() && !(isCombined && &card == OwnerCard.Get()) &&
                std::ranges::count(entries, card.BaseCardId()) > materials.CountOf(same))
                materials.Add(card);
        }
        if (isCombined && !OwnerCard->IsDead()) materials.Add(*OwnerCard);
        // The number must match exactly. Two entries need two materials for "mix" and three for
        // "combine", where the card itself is the extra one. If it is dead or an entry is missing,
        // nothing happens.
        if (entries.empty() || ids.empty() || (!isCombined && word != "mix") ||
            materials.Count() != int(entries.size()) + isCombined)
            return {};
        Parallel united;
        // The materials go before the new cards are created, because MakeCards counts the cards on
        // the board to see what fits.
        for (auto& card : materials) united.Add(UniteInPlay(card, parameter.skillProcessor, this));
        if (IsMakeFoil())
            for (int& id : ids) id = FoilIdOf(GetBattle(), id);
        Sequence all = CreateSkillEffect(parameter.targetCards);
        all.Add(std::move(united));
        SummonInfo const info{.SummonedCards = MakeCards(*this, Self(), ids, NetworkCardPlaceState::Field)};
        CardList made = info.SummonedCards.summonedCards;
        made.AddAll(info.SummonedCards.overflowCards);
        // The materials are gone even if no new card could be created, so their effects are still
        // returned. The event below needs at least one card.
        if (made.Empty()) return all;
        GetBattle().context->events.player.OnUnite(Self(), *OwnerCard, materials, made[0]);
        auto entered = SummonCardManagement(Self(), info, parameter.skillProcessor, this);
        UpdateHandCardsPlayability(Self());
        auto shown =
            GetBattle().context->VfxCreator(*OwnerCard).CreateSummonCardAnimation(*this, info, VoiceOf(*this), false);
        if (auto* log = Log()) log->AddLogSkillUnite(materials, made, *this);
        all.Add(std::move(shown.main));
        all.Add(std::move(entered.main));
        Parallel loading = std::move(entered.loading);
        loading.Add(std::move(shown.loading));
        return {std::move(loading), std::move(all)};
    }
};
}  // namespace

// "({a}&{b})" loses its outer brackets, is split at "&", and gives the filters for a and b. A
// plain card id gives an empty list, which is how Skill_metamorphose tells the two forms apart.
// The pointers lead to what TargetOf returns, so the caller must not delete them.
std::vector<const ApplySkillTargetFilterCollection*> MetamorphoseOptionFilters(const SkillBase& skill) {
    std::vector<const ApplySkillTargetFilterCollection*> all;
    std::string_view text = skill.GetOption(metamorphose);
    if (!text.starts_with("({")) return all;  // "({...}&{...})"
    text.remove_prefix(1);
    if (text.ends_with(')')) text.remove_suffix(1);
    for (auto piece : Split(text, '&')) {
        if (piece.starts_with('{')) piece.remove_prefix(1);
        if (piece.ends_with('}')) piece.remove_suffix(1);
        all.push_back(&TargetOf(piece));
    }
    return all;
}

// Three keywords share the class that does nothing, so they have a row although their work is done
// elsewhere. The rows are static and outlive the call.
std::span<const SkillRow> FormSkills() {
    static constexpr SkillRow rows[] = {
        {SkillKeyword::evolve, MakeSkill<Skill_evolve>},
        {SkillKeyword::evolve_to_other, MakeSkill<AskedByAction>},
        {SkillKeyword::fusion, MakeSkill<AskedByAction>},
        {SkillKeyword::transform, MakeSkill<AskedByAction>},
        {SkillKeyword::metamorphose,
         MakeSkill<Skill_metamorphose>,
         {.isAllowDestroyTarget = true, .isReportedLater = true}},
        {SkillKeyword::geton, MakeSkill<Skill_geton>},
        {SkillKeyword::getoff, MakeSkill<Skill_getoff>, {.isTargetIndicate = false, .isAllowDestroyTarget = true}},
        {SkillKeyword::unite, MakeSkill<Skill_unite>, {.isAllowDestroyTarget = true}},
    };
    return rows;
}
}  // namespace battle
