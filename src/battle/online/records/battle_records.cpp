// Records what changes during an operation: cards that move, new cards, and values of players.
#include <algorithm>
#include <array>
#include <memory>

#include "battle/model/card/card_creator.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/damage.h"
#include "battle/online/moves/card_place.h"
#include "battle/online/online_battle.h"
#include "battle/online/records/record_makers.h"
#include "battle/rule_types.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using Place = NetworkCardPlaceState;
using Record = RegisterActionBase;
using Card = BattleCardBase;
using Side = BattlePlayerBase;
using Kind = OrderListParameter;

// The handlers that these four calls subscribe keep `this`, so the object must stay at its address
// for as long as the battle can raise events.
BattleRecords::BattleRecords(OnlineBattle& online) : online_(online) {
    FollowCards();
    FollowSides();
    FollowForcedStates();
    FollowStates();
}
// Builds a record that carries a single named value instead of card indexes. With an empty key the
// record has no data at all, which is how an empty deck is recorded.
Record* BattleRecords::Add(OrderListParameter kind, bool isSelf, std::string_view key, engine::Json value) {
    Record record{.Kind = kind, .IsSelf = isSelf, .NotNeedIndex = true};
    if (!key.empty()) record.Data.Set(key, std::move(value));
    return online_.RegisterActions.Add(std::move(record));
}

// ---- cards
void BattleRecords::Move(Card& card, Place from, Place to, SkillBase* skill, const MoveDetails& how) {
    // Tells whether the card has a skill that reacts to the timing. Such skills change how the
    // move is shown below.
    auto const has = [&](Timing timing) {
        return card.Skills().Any([&](const SkillBase& one) { return one.ReactsTo(timing); });
    };
    // A card coming from one of these places leaves no ordinary move. Callers that need one anyway
    // set isNotCheck.
    bool const isNowhere =
        from == Place::Banish || from == Place::None || from == Place::FusionIngredient || from == Place::Unite;
    // A card from nowhere that no add record of its side lists yet is unknown to the receiver, so
    // it must be introduced before a move can refer to its index.
    bool const isNew = from == Place::None && !card.IsNull() && !online_.RegisterActions.Get([&](auto& record) {
        return record.Kind == Kind::add && record.IsSelf == card.IsPlayer() &&
               std::ranges::count(record.IndexList, card.Index);
    });
    // This has to come before the next check: None also counts as nowhere, so a new card would
    // otherwise be dropped without a record.
    if (isNew) return RecordToken(online_, card, {.Id = card.CardId(), .PlaceStatus = to, .Skill = skill}, {});
    if (isNowhere && !how.isNotCheck) return;
    Record record{.Kind = Kind::move,
                  .IsSelf = card.IsPlayer(),
                  .IndexList = {card.Index},
                  .Skill = skill,
                  .FromPlaceState = from,
                  .ToPlaceState = to,
                  .StateCard = card,
                  .IsWhenDraw = to == Place::Hand && has(Timing::OnWhenDraw),
                  .IsFlood = how.isFlood};
    // A card is shown if the caller asks for it, or if it is discarded from hand and has a skill
    // for that. A played spell takes the same way from hand to cemetery, so isSpell keeps it from
    // passing for a discard. The list gets 0 here, not the card's index as in the guard list.
    if (how.isOpen || (from == Place::Hand && to == Place::Cemetery && !how.isSpell && has(Timing::OnDisCardStart)))
        record.OpenCardIndexList = {0};
    // Guard is noted just for cards that really leave the field for the cemetery. A card that
    // overflowed on its way to the hand also comes from the field, hence the test of isFlood.
    if (how.hasGuard && !how.isFlood && from == Place::Field && to == Place::Cemetery)
        record.HasGuardList = {card.Index};
    online_.RegisterActions.Add(std::move(record));
}
// Leaders and cards without an index (-1) can't be named in a record, so they are skipped.
void BattleRecords::ToCemetery(Card& card, CEMETERY_TYPE type, bool isOpen, SkillBase* skill) {
    if (card.IsClass() || card.Index == -1) return;
    bool const isFlood = type != CEMETERY_TYPE::NORMAL;
    if (isFlood) {  // a new card that didn't fit
        auto* const made = online_.RegisterActions.Get([&](auto& record) {
            return record.Kind == Kind::add && record.IsSelf == card.IsPlayer() &&
                   std::ranges::count(record.IndexList, card.Index);
        });
        // The card was already announced, so its add record is redirected instead of being
        // followed by a move. RecordChoice later reads this place to find the cards that
        // overflowed.
        if (made) return void(made->ToPlaceState = Place::Cemetery);
    }
    // For the two overflow types the event itself tells where the card came from. For other types
    // its place is looked up now.
    auto const from = type == CEMETERY_TYPE::FIELD_RETURN_HAND_OVER ? Place::Field
                      : type == CEMETERY_TYPE::DECK_DRAW_HAND_OVER  ? Place::Deck
                                                                    : PlaceOf(card);
    // With isNotCheck set, a card that goes to the cemetery from a place such as Banish is still
    // recorded.
    Move(card, from, Place::Cemetery, skill,
         {.isOpen = isOpen,
          .isFlood = isFlood,
          .hasGuard = card.SkillApplyInformation.Has(Ability::Guard),
          .isNotCheck = true});
}
// Gives the place at the moment of the call, so a handler that uses it as the origin must run
// while the card still counts as being there.
Place BattleRecords::PlaceOf(const Card& card) const { return GetCardPlaceState(card.Self(), card.Index); }

void BattleRecords::FollowCards() {
    auto& events = online_.GetBattle().context->events;
    auto& side = events.player;
    // Hand events bring the origin with them, so it isn't looked up here as it is for deck, banish
    // or unite.
    side.OnAddHandCardEvent.On([this](Side&, Card& card, Place from, bool isOpen, SkillBase* skill) {
        Move(card, from, Place::Hand, skill, {.isOpen = isOpen});
    });
    side.OnAddCemeteryEvent.On([this](Side&, Card& card, CEMETERY_TYPE type, bool isOpen, SkillBase* skill) {
        ToCemetery(card, type, isOpen, skill);
    });
    side.OnSpellPlayEvent.On(
        [this](Side&, Card& card) { Move(card, Place::Hand, Place::Cemetery, nullptr, {.isSpell = true}); });
    side.OnAddPlayCardEvent.On([this](Side&, Card& card, bool isGetoff, SkillBase* skill) {
        Move(card, isGetoff ? Place::Riding : PlaceOf(card), Place::Field, skill);
        auto& records = online_.RegisterActions.RegisterDataList;  // moves the chosen form behind the card's arrival
        // Takes the first chosen form in the list. The search runs after Move, so the arrival is
        // already at the end when the form is put behind it.
        auto const form =
            std::ranges::find_if(records, [](auto& r) { return r.Kind == Kind::metamorphose && r.IsChoice; });
        // Splicing relinks the list node without copying it, so pointers to the record stay valid.
        if (form != records.end()) records.splice(records.end(), records, form);
    });
    side.OnAddDeckEvent.On(
        [this](Side&, Card& card, SkillBase* skill) { Move(card, PlaceOf(card), Place::Deck, skill); });
    side.OnAddBanishEvent.On([this](Side&, Card& card, SkillBase* skill, bool isOpen) {
        Move(card, PlaceOf(card), Place::Banish, skill, {.isOpen = isOpen});
    });
    side.OnGeton.On([this](Side&, Card& card, SkillBase* skill) { Move(card, PlaceOf(card), Place::Riding, skill); });
    side.OnAddUniteEvent.On(
        [this](Side&, Card& card, SkillBase* skill) { Move(card, PlaceOf(card), Place::Unite, skill); });
    side.OnAddBlackHole.On([this](Side&, const CardList& cards, SkillBase* skill) {
        for (auto& card : cards)
            if (!card.IsNull()) Move(card, PlaceOf(card), Place::BlackHole, skill);
    });

    // ---- transformed cards
    events.action.OnTransform.On([this](Card& card, int intoCardId, bool isChoice) {
        if (card.IsPlayer()) TurnInto(card, intoCardId, isChoice);
    });
    // Targets and ids belong together by position. If one list is longer, its surplus is ignored.
    side.OnMetamorphose.On([this](Side&, Card&, const CardList& targets, const std::vector<int>& ids) {
        for (int i = 0; i < std::min(targets.Count(), int(ids.size())); ++i)
            TurnInto(targets[i], ids[std::size_t(i)], false);
    });
    // Evolutions of one side that directly follow each other share a record: cards 3 and 5 in a
    // row give {3, 5}. Any other record between them, or a card of the other side, starts a new
    // one.
    events.card.OnEvolveEvent.On([this](Card& card, bool) {
        auto& records = online_.RegisterActions.RegisterDataList;
        if (!records.empty() && records.back().Kind == Kind::evolution && records.back().IsSelf == card.IsPlayer())
            return records.back().IndexList.push_back(card.Index);
        online_.RegisterActions.Add({.Kind = Kind::evolution, .IsSelf = card.IsPlayer(), .IndexList = {card.Index}});
    });
}
// An id without master data records nothing, so the receiver never gets a form that couldn't be
// looked up here.
void BattleRecords::TurnInto(Card& card, int cardId, bool isChoice) {
    auto const* const parameter = card.GetBattle().Master->GetCardParameterFromId(cardId);
    if (parameter)
        online_.RegisterActions.Add({.Kind = Kind::metamorphose,
                                     .IsSelf = card.IsPlayer(),
                                     .IndexList = {card.Index},
                                     .CardId = parameter->CardId,
                                     .IsChoice = isChoice});
}

// ---- new cards
void RecordToken(OnlineBattle& online, const Card& card, const CardCreateInfo& info, const IndexInfo& index) {
    // A card counts as a copy if a skill copied it, or if it enters deck or hand with a target
    // index and doesn't refer to a card of the opponent. -1 means that there is no target.
    bool const isCopy = index.IsSkillCopy || ((info.PlaceStatus == Place::Deck || info.PlaceStatus == Place::Hand) &&
                                              index.TargetIndex != -1 && !info.IsReferenceOpponenCard);
    // A card that goes to no place leaves just a trace line. Copies are recorded even then.
    if (!isCopy && info.PlaceStatus == Place::None)
        return online.Trace("NonRegisterToken addIndex " + std::to_string(index.AddIndex));
    Record record{.Kind = Kind::add,
                  .IsSelf = card.IsPlayer(),
                  .IndexList = {card.Index},
                  .Skill = info.Skill,
                  .ToPlaceState = info.PlaceStatus,
                  .CardId = card.CardId(),
                  .IsChoice = info.IsChoice};
    if (isCopy) {
        // The two ways of copying keep the index of the original in different fields. The foil
        // flag is set for copies alone.
        record.CopyCardIndex = index.IsSkillCopy ? index.CopySkillSelectIndex : index.TargetIndex;
        record.IsPremium = card.BaseParameter->IsFoil;
    }
    online.RegisterActions.Add(std::move(record));
}
// Replaces the separate add records of chosen cards with a single record that also lists what
// could have been chosen. It must run after those cards were recorded, because it collects them
// from the list.
void RecordChoice(OnlineBattle& online, const SkillBase& skill) {
    auto const& owner = *skill.OwnerCard;
    // The options come from the owner's first choice skill, which needn't be the skill passed in.
    // Without one, the list stays as it is.
    auto const* const choice = owner.Skills().Find([](auto& one) { return IsKind(one, SkillKeyword::choice); });
    if (!choice) return;
    Record record{.Kind = Kind::add,
                  .IsSelf = owner.IsPlayer(),
                  .Skill = choice,
                  .IsChoice = true,
                  .ChoiceCandidates = SkillOptionValue::ParseOptionTokenID(choice->GetOption(ContentKeyword::card_id))};
    // Adjusts each candidate to the owner's foil flag, so that the candidates match the card that
    // offers them.
    for (int& id : record.ChoiceCandidates) id = VersionId(id, owner.BaseParameter->IsFoil);
    if (skill.Declaration().Options.HasInfoByName(ContentKeyword::repeat_count))
        record.RepeatCount = skill.GetInt(ContentKeyword::repeat_count);
    // The predicate also does the merging: it copies the indexes of each add record it removes.
    // Records that have candidates are results of earlier calls and stay.
    online.RegisterActions.RegisterDataList.remove_if([&](const Record& token) {
        if (token.Kind != Kind::add || !token.ChoiceCandidates.empty()) return false;
        record.IndexList.insert(record.IndexList.end(), token.IndexList.begin(), token.IndexList.end());
        // The first known place becomes the place of the whole record, and this must be settled
        // before the overflow test. For example, card 41 to Hand and then 42 to Cemetery give the
        // indexes {41, 42}, the place Hand and the overflow {42}.
        if (record.ToPlaceState == Place::None) record.ToPlaceState = token.ToPlaceState;
        if (token.ToPlaceState == Place::Cemetery && record.ToPlaceState != Place::Cemetery)
            record.OverFlowIndexList.insert(record.OverFlowIndexList.end(), token.IndexList.begin(),
                                            token.IndexList.end());
        return true;
    });
    online.RegisterActions.Add(std::move(record));
}

// ---- values of players
void BattleRecords::ChangeParameter(const Side& side, std::string_view name, int value) {
    // The sign matters for these names and is kept. For others the name already tells the
    // direction: a life change of -3 is sent as "damage" 3, while necromance of 4 stays "cemetery"
    // -4.
    bool const isSigned = name == "set" || name == "cemetery" || name == "maxPP";
    Add(Kind::playerParam, side.IsPlayer, name, isSigned ? value : std::abs(value));
}
// States to which hidden cards may react.
void BattleRecords::Trigger(const Side& side, std::string_view name, engine::Json value) {
    Add(Kind::trigger, side.IsPlayer, name, std::move(value));
}
void BattleRecords::CheckStacks(const Side& side) {
    int all = 0;
    for (auto& card : side.InPlayCards())
        if (card.IsField() && card.IsTribe(TribeWhiteRitual)) all += card.SkillApplyInformation.WhiteRitualCount;
    // Sends the new total, not the difference, and just when it differs from the last one for this
    // side. Several events may report the same change, and the later calls then find nothing new.
    if (std::exchange(stacks_[side.IsPlayer], all) != all) ChangeParameter(side, "stack", all);
}
// Records the crossing of the half-life line in either direction. A change that stays on one side
// of it is silent.
void BattleRecords::CheckRevenge(const Side& side, int lifeBefore) {
    if (side.Class().SkillApplyInformation.Has(Ability::ForceBerserk)) return;  // the forced state was already recorded
    bool const isNow = IsHalfLife(side.Class().Life());
    if (isNow != IsHalfLife(lifeBefore)) Trigger(side, "revenge", int(isNow));
}
void BattleRecords::FollowSides() {
    auto& events = online_.GetBattle().context->events;
    auto& player = events.player;
    auto const stacks = [this](Side& side, Card&) { CheckStacks(side); };
    player.OnSummonAfterEvent.On(stacks);
    player.OnLeaveAfterEvent.On(stacks);
    player.OnMetamorphoseAfterEvent.On([this](Side& side, Card&, Card&) { CheckStacks(side); });
    player.OnChangeWhiteRitualStack.On([this](Side& side, Card&, int) { CheckStacks(side); });
    player.OnChangePP.On([this](Side& side, int change) {
        // The event may come without a change of the maximum, which isn't worth a record.
        if (change) ChangeParameter(side, "maxPP", change);
        constexpr int awake = 7;
        // Tests for equality, so going on from 7 to 8 doesn't announce the state again.
        if (side.PpTotal == awake) Trigger(side, "awakening", 1);
    });
    player.OnNecromance.On(
        [this](Side& side, Card&, SkillProcessor&, int count) { ChangeParameter(side, "cemetery", -count); });
    // One power-up counts once, however many cards it reaches, provided that at least one of them
    // is in play.
    player.OnPowerUp.On([this](Side& side, SkillBase&, const CardList& targets, const PowerChange&) {
        if (std::ranges::any_of(targets, [](auto& card) { return card.IsInplay(); }))
            ChangeParameter(side, "buffUnit", 1);
    });
    events.card.OnPpChange.On([this](Card& leader, int addPp) { ChangeParameter(leader.Self(), "addPP", addPp); });
    events.card.OnLifeChange.On([this](Card& leader, LifeChange kind, int before, int) {
        // Uses the life that the leader has now, so this is the change that really took place.
        int const change = leader.Life() - before;
        if (kind != LifeChange::Set)
            ChangeParameter(leader.Self(), kind == LifeChange::Damage ? "damage" : "heal", change);
        else if (leader.MaxLife() < before)
            ChangeParameter(leader.Self(), "set", leader.MaxLife());
        // Runs for all kinds of change, because setting life can cross the half-life line too.
        CheckRevenge(leader.Self(), before);
    });
    player.OnUpdateDeck.On([this](Side& side, Card&, const CardList& cards, bool, bool) {
        if (!cards.Empty()) Trigger(side, "addDeck", 1);
    });
    // Sends the indexes of the hand as it is when the end of the turn begins.
    player.OnTurnEndStart.On([this](Side& side) {
        std::vector<int> hand;
        for (auto& card : side.HandCardList) hand.push_back(card.Index);
        Trigger(side, "turnEndRestore", hand);
    });
    player.OnTurnStartStart.On([this](Side& side) { Trigger(side, "turnStartRestore", 1); });
    player.OnShortageDeck.On([this](Side& side) {
        Add(Kind::deckOut, side.IsPlayer);
        return Vfx();
    });
}

// ---- states that skills force. Only the first such skill counts, and the end of the last one. Nothing is recorded if
// the leader is in that state anyway.
void BattleRecords::FollowForcedStates() {
    auto& events = online_.GetBattle().context->events;
    auto const forced = [this](const char* name, bool (*isAnyway)(const Card& leader)) {
        // Each call of forced makes a handler with its own counts for both sides, starting at 0.
        // They are behind a shared pointer because the handler may not change what it captured by
        // value, and because copies of the handler must go on with the same counts.
        return [=, this, before = std::make_shared<std::array<int, 2>>()](Card& leader, int count) {
            // The count is stored before any test, so it stays right even when nothing is
            // recorded. Counts of 0, 1, 2, 1, 0 record the start at the first 1 and the end at the
            // last 0.
            bool const was = std::exchange((*before)[leader.IsPlayer()], count) > 0, is = count > 0;
            if (was != is && !isAnyway(leader)) Trigger(leader.Self(), name, int(is));
        };
    };
    events.card.OnForceBerserkChange.On(forced("revenge", [](auto& leader) { return IsHalfLife(leader.Life()); }));
    // Uses the same test as the natural state in FollowStates, so the two agree on when the leader
    // is in it anyway.
    events.card.OnForceAvariceChange.On(
        forced("avarice", [](auto& leader) { return IsAvarice(leader.Self().TurnDrawCards.Count()); }));
    events.card.OnForceWrathChange.On(
        forced("wrath", [](auto& leader) { return IsWrath(leader.DamagedCounter.SelfTurnDamage); }));
}

// ---- states that start and end on their own. They aren't recorded while a skill forces them.
void BattleRecords::FollowStates() {
    auto& events = online_.GetBattle().context->events;
    auto& player = events.player;
    auto const isForced = [](const Side& side, Ability state) { return side.Class().SkillApplyInformation.Has(state); };
    player.OnChangeDeckAfterEvent.On([this](Side& side, int before, SkillProcessor&, const CardList&) {
        bool const isEven = side.DeckCardList.Count() % 2 == 0;
        // Compares parity before and after: 30 to 29 cards records 0, 29 to 28 records 1, and 30
        // to 28 nothing.
        if (isEven != (before % 2 == 0)) Trigger(side, "resonance", int(isEven));
    });
    player.OnDrawCards.On([this, isForced](Side& side, int before, int after, const CardList&, bool) {
        // Records the draw that reaches the state. Further draws in that turn find it already true
        // for the count before them.
        if (!IsAvarice(before) && IsAvarice(after) && !isForced(side, Ability::ForceAvarice))
            Trigger(side, "avarice", 1);
    });
    player.OnTurnEnd.On([this, isForced](Side& side, SkillProcessor&) {
        // Both sides are checked, since the opponent may also have drawn enough cards during this
        // turn. A forced state goes on, so its end isn't recorded here.
        for (auto* one : {&side, &side.Opponent()})
            if (IsAvarice(one->TurnDrawCards.Count()) && !isForced(*one, Ability::ForceAvarice))
                Trigger(*one, "avarice", 0);
        return Vfx();
    });
    events.card.OnDamageAfter.On([this, isForced](Card& card, SkillProcessor*) {
        int const damages = card.IsClass() ? card.DamagedCounter.SelfTurnDamage : 0;
        // True just at the count where the state begins, so more damage in the same turn doesn't
        // record it again. Cards other than leaders come with 0.
        if (IsWrath(damages) && !IsWrath(damages - 1) && !isForced(card.Self(), Ability::ForceWrath))
            Trigger(card.Self(), "wrath", 1);
        return Vfx();
    });
    player.OnTurnStartBeforeDraw.On([this](Side& side, SkillProcessor&) {
        int damage = 0;
        constexpr TurnPlayerInfo lastTurn{.TargetPlayer = TurnPlayerInfo::Player::Me, .TurnOffset = 0};
        auto& before = side.Opponent();
        for (auto& caused : GetSpecificTurnCausedDamageValueList(before.Class(), lastTurn)) damage += caused.Value;
        // Belongs to the opponent of the side whose turn starts, and is sent even if the sum is 0.
        Trigger(before, "turnDamageFromUnit", damage);
        return Vfx();
    });
}
}  // namespace battle
