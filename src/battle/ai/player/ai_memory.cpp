/*
 * Keeps the AI's field in step with the battle between its thoughts. AIMemory gathers from the
 * battle's events what a move chose, hit at random and granted, and passes this to
 * EnemyAI::Remember when the move is complete. Remember repeats the move on a copy of the last
 * field, looks at the battle anew, and carries over what the repeated field tracks beyond that,
 * such as attached tags, barriers and play bans. The record is emptied whenever it is passed on,
 * so it describes one move. While the AI is thinking, nothing is remembered.
 */
#include "battle/ai/player/ai_memory.h"

#include "battle/ai/ai_console.h"
#include "battle/ai/effects/effects.h"
#include "battle/ai/effects/skills/grant_arguments.h"
#include "battle/ai/effects/skills/skill_effects.h"
#include "battle/ai/field/card_skill_hash.h"
#include "battle/ai/player/ai_mind.h"
#include "battle/ai/tags/ai_evaluate_tags.h"
#include "battle/ai/tags/ai_tag_rows.h"
#include "battle/moves/card_movements.h"

namespace battle::ai {
// ---- following the battle
AIMemory::AIMemory(EnemyAI& ai, const BattleState& battle)
    : ai_(ai), battle_(battle), isPlayerSide_(ai.IsPlayerSide()) {
    auto& events = battle->context->events;
    FollowMoves(events);
    FollowSkills(events);
}
// Names a card so that it can be found again on the AI's own field. The side is relative to the
// AI: if the AI isn't the player, a card with IsPlayer false is an ally.
AICardName AIMemory::NameOf(const BattleCardBase& card) const {
    return {card.Index, card.BaseCardId(), card.IsPlayer() == isPlayerSide_};
}
// Starts a fresh record, which also drops random targets and grants noted before the move. The
// actor's id stays 0 unless another card acts in place of the original, for example when a card is
// played in another form.
void AIMemory::Begin(AIOperationType type, const BattleCardBase& original, const BattleCardBase& actor,
                     const CardList& targets) {
    latest_ = {type, NameOf(original), &actor == &original ? 0 : actor.CardId()};
    for (auto const& target : targets) latest_.SelectedTargets.push_back(NameOf(target));
}
// The record is swapped for an empty one before it is passed on. A start of turn has no Begin, so
// it arrives here with the unknown type and whatever was gathered since the last move.
void AIMemory::Settle() {
    if (battle_->IsBattleEnd()) return;
    auto const action = std::exchange(latest_, {});
    ai_.Remember(battle_, &action);
}
void AIMemory::FollowMoves(BattleEvents& events) {
    using enum OperationType;
    auto const settle = [this](BattlePlayerBase&) { Settle(); };
    Follow(events.action.OnBeforePlayCard, [this](BattleCardBase& hand, BattleCardBase& played,
                                                  const CardList& chosen) { Begin(PLAY, hand, played, chosen); });
    Follow(events.action.OnBeforeEvolution, [this](BattleCardBase& card, BattleCardBase&, const CardList& chosen) {
        Begin(EVOLVE, card, card, chosen);
    });
    // The attacked card is stored as the first selected target, where Repeat looks for it.
    Follow(events.action.OnAttackStart,
           [this](BattleCardBase& attacker, BattleCardBase& target) { Begin(ATTACK, attacker, attacker, {&target}); });
    Follow(events.player.OnTurnEndStart,
           [this](BattlePlayerBase& side) { Begin(TURNEND, side.Class(), side.Class(), {}); });
    Follow(events.action.OnPlayComplete, settle);
    Follow(events.action.OnEvolutionComplete, settle);
    Follow(events.action.OnAttackComplete, settle);
    Follow(events.player.OnTurnEndFinish, [this](BattlePlayerBase&) {
        Settle();
        return Vfx();
    });
    Follow(events.player.OnTurnStartComplete, [this](BattlePlayerBase& side) {
        // The flag therefore holds from the destruction until the opponent's next turn starts.
        if (side.IsPlayer != isPlayerSide_) ai_.IsOpponentZuridoziveDestroyed = false;
        ai_.BeginTurn(side.IsPlayer == isPlayerSide_);
        Settle();
    });
    Follow(events.action.OnAfterFusion, [this](BattleCardBase&) {
        Settle();
        return Vfx();
    });
}
void AIMemory::FollowSkills(BattleEvents& events) {
    constexpr int Zuridozive = 106241020;
    Follow(events.player.OnAddCemeteryEvent,
           [this](BattlePlayerBase& side, BattleCardBase& card, CEMETERY_TYPE type, bool, SkillBase*) {
               // Cards that reach the cemetery from the hand or deck don't count as destroyed.
               // This relies on the event being raised while the card is still listed in play.
               bool const isDestroyed = type == CEMETERY_TYPE::NORMAL && side.ClassAndInPlayCardList.Has(card);
               if (isDestroyed && side.IsPlayer != isPlayerSide_ && card.BaseCardId() == Zuridozive)
                   ai_.IsOpponentZuridoziveDestroyed = true;
               if (isDestroyed) ai_.CountRemoved(card, false);
           });
    Follow(events.player.OnAddBanishEvent,
           [this](BattlePlayerBase&, BattleCardBase& card, SkillBase*, bool) { ai_.CountRemoved(card, true); });
    // Notes what random skills really hit, so that the repeated move can use the same targets.
    // Skills of one owner share an entry: if its first skill hits A and its second hits B, the
    // entry holds A, B in that order.
    Follow(events.skill.OnSkillStart, [this](SkillBase& skill, const CardList& targets, Happened&) {
        auto const& select = skill.Declaration().ApplyFilterCollection.ApplySelectFilter;
        if (!select || !select->IsRandom() || targets.Empty()) return;
        auto const owner = NameOf(*skill.OwnerCard);
        auto known = std::ranges::find(latest_.RandomTargets, owner, [](auto const& record) { return record.first; });
        if (known == latest_.RandomTargets.end()) known = latest_.RandomTargets.insert(known, {owner, {}});
        for (auto const& target : targets) known->second.push_back(NameOf(target));
    });
    Follow(events.operate.OnAttachSkill, [this](BattleCardBase& owner, const CardList& targets, const SkillBuildInfo&) {
        for (auto const& target : targets) {
            // The skill just given is taken to be the last in the target's list, so this must run
            // before the target gains another one.
            auto const hashes = GetSingleSkillHashStringList(target.Skills());
            if (!hashes.empty()) latest_.Grants.push_back({NameOf(owner), NameOf(target), hashes.back()});
        }
    });
}

// ---- repeating the last move on the field from before it
static AIVirtualCard* FindNamed(AIVirtualField& field, const AICardName& name) {
    // Compares index and side but not the base id, so a card that has changed into another is
    // still found.
    for (auto const* list : {&field.CardListSet.AllReferableCards, &field.EnemyHandCards})
        for (auto& card : *list)
            if (card.CardIndex == name.CardIndex && card.IsAlly == name.IsAlly) return &card;
    return nullptr;
}
// Tries the cards on the field first, then the deck, then the destroyed cards of that side.
static AIVirtualCard* FindDrawn(AIVirtualField& field, const AICardName& name) {  // random targets may be anywhere
    if (auto* const card = FindNamed(field, name)) return card;
    for (auto& card : field.PastOrSelf().DeckCards[name.IsAlly])
        if (card.CardIndex == name.CardIndex) return &card;
    auto const& lists = field.CardListSet;
    for (auto& card : name.IsAlly ? lists.AllyDestroyedCards() : lists.EnemyDestroyedCards())
        if (card.CardIndex == name.CardIndex) return &card;
    return nullptr;
}
// Tells the simulation what the battle drew, so that it needn't estimate random effects. Targets
// that can't be found are left out, and so is an owner that is missing or has no targets left.
static void TakeDrawnTargets(const AIRealAction& action, AISituationInfo& move, AIVirtualField& field) {
    for (auto const& [owner, targets] : action.RandomTargets) {
        RealSkillTargetAIVirtualInformation real{FindNamed(field, owner), {}};
        for (auto const& name : targets)
            if (auto* const target = FindDrawn(field, name)) real.TargetList.Add(*target);
        if (real.Owner && !real.TargetList.Empty()) move.RealTargetInformationList.push_back(std::move(real));
    }
}
// Splits the targets between the choices, in order.
static void TakeTargets(const AIRealAction& action, AISituationInfo& move, AIVirtualField& field) {
    // The questions are asked with a copy that holds just the action, while the loop fills the
    // targets into the move itself.
    AISituationInfo asked(static_cast<const AIVirtualActionInfo&>(move));
    std::size_t next = 0;
    int slot = 0;
    for (auto const& select : CreateAIVirtualSelectInfo(*move.Actor, field, asked)) {
        AISelectedTargetInfo info({}, select.Type, select.RemovalType);
        // The battle can't have chosen more cards than there were candidates. With the names A, B,
        // a first question for 2 cards with 1 candidate takes A alone, and B is left for the next
        // question.
        for (int i = std::min(select.Count, select.Candidates.Count()); i > 0; --i) {
            // Targets already stored stay in the move, which is still repeated with them; those of
            // the current question are dropped.
            if (next == action.SelectedTargets.size())
                return LogError("AIRealActionInformation.CreateSituationInfo error!! Targets are not enough!!!!!");
            auto const& name = action.SelectedTargets[next++];
            auto* target = FindNamed(field, name);
            // The options of a choice needn't be on the field, so they are recognised by base id
            // among the candidates.
            if (select.Type == TargetSelectType::Choice)
                for (auto& option : select.Candidates)
                    if (option.BaseId() == name.BaseId) target = &option;
            if (target) info.AddTarget(target);
        }
        // Choices and burial rites have places of their own and use up no slot. After a choice,
        // the first ordinary target still gets slot 0.
        if (select.Type == TargetSelectType::Choice)
            move.SetChoicedMultipleTargetInInfo(info.Targets);
        else if (select.Type == TargetSelectType::BurialRite)
            move.SelectedTargets.PreprocessTarget = std::move(info);
        else
            move.SelectedTargets.Set(std::move(info), slot++);
    }
}
// Runs the end of the turn and also the start of the other side's turn with its draw, because the
// start of a turn isn't repeated from a record of its own.
static void RepeatTurnEnd(AISituationInfo& end, AIVirtualField& field) {
    TurnEnd(end, field);
    AISituationInfo start(AIVirtualActionInfo::Of(AIOperationType::TURNSTART, field.Leader(!end.Actor->IsAlly)));
    // The start is a separate situation. Without the same collections, the tags and counts it
    // changes would not be recorded along with those of the end.
    start.OptionalAttachedTagCollection = end.OptionalAttachedTagCollection;
    start.OptionalRemoveTagCollection = end.OptionalRemoveTagCollection;
    start.OptionalSkillActivateCountRecorder = end.OptionalSkillActivateCountRecorder;
    TurnStart(start, field);
    field.DrawCard(start.Actor->IsAlly, 1, EmptyPlayPtn, &start);
    start.ExecuteAllSkillProcess();
}
// Carries out a recorded move on the given field with the targets that the battle had. A missing
// original is logged and nothing happens.
void EnemyAI::Mind::Repeat(const AIRealAction& action, AIFieldState& state) {
    auto& now = *state;
    auto* const original = FindNamed(now, action.OriginalActor);
    auto* actor = original;
    if (!original) return LogError("AIRealActionInformation.CreateSituationInfo() error!! virtualActor is not found");
    // If the card acted in another form, that form is built from its id and linked to the
    // original. If there is no model for the id, the original acts itself.
    if (action.ActorId)
        if (auto* const model = ai.tokenManager->GetTokenFromId(action.ActorId, original->IsAlly)) {
            actor = &ai.ParamQuery.processToken(*model, now);
            actor->BeforeTransformedCardForSimulation = original;
        }
    AISituationInfo move(AIVirtualActionInfo::Of(action.OperationType, *actor, original));
    if (action.OperationType == AIOperationType::ATTACK) {
        // An attack without a target that can be found is skipped without a message. An end of
        // turn has no targets to split.
        if (action.SelectedTargets.empty() || !(move.AttackTarget = FindNamed(now, action.SelectedTargets[0]))) return;
    } else if (action.OperationType != AIOperationType::TURNEND)
        TakeTargets(action, move, now);
    TakeDrawnTargets(action, move, now);
    // These are the AI's own collections, not copies, so what the repeated move records there
    // outlasts the repeated field.
    move.OptionalAttachedTagCollection = &ai.AttachedTagCollection;
    move.OptionalRemoveTagCollection = &ai.RemovedTagCollection;
    move.OptionalSkillActivateCountRecorder = &ai.Records().SkillActivateRecorder;
    switch (action.OperationType) {
        case AIOperationType::ATTACK:
            return battle::ai::Attack(move, now);
        case AIOperationType::EVOLVE:
            return ManualEvolve(move, now);
        case AIOperationType::PLAY:
            if (auto const info = CreatePlaySimulationInfo(*actor, &move, now)) PlayCard(move, now, info);
            return;
        case AIOperationType::TURNEND:
            return RepeatTurnEnd(move, now);
        default:
            return;
    }
}

// ---- taking over the result
// Finds the card at the same place in its row. Destroyed cards don't count.
static AIVirtualCard* CounterpartOf(const AIVirtualCard& card, const AICards& row, const AICards& repeated) {
    // Takes the first living card with the same base id, starting from the card's place. Example:
    // for place 1 and a repeated row of a dead X, then Y and Z, X is passed over, Y is place 0,
    // and Z is the first one compared.
    int living = row.IndexOf(card);
    if (living < 0 || living >= repeated.Count()) return nullptr;
    for (auto& other : repeated) {
        if (other.IsDead || living-- > 0) continue;
        if (other.BaseId() == card.BaseId()) return &other;
    }
    return nullptr;
}
static void TakeOverCard(AIVirtualCard& card, AIVirtualCard& from) {
    card.SetOtherEvolveParameterFrom(from);
    // Attaches only what the card lacks, and counts duplicates. If the card holds a tag once and
    // the repeated card holds it twice, the first is matched and struck off, and the second is
    // attached.
    std::vector<const AIPlayTag*> held;
    for (auto const& info : card.Tags.AttachedTags()) held.push_back(info.Tag);
    for (auto const& info : from.Tags.AttachedTags())
        if (auto const known = std::find(held.begin(), held.end(), info.Tag); known != held.end())
            held.erase(known);
        else
            card.Tags.AttachTag(info, card, nullptr);
    card.BarrierInfoCollection.List = from.BarrierInfoCollection.List;
    TakeOverChangeInplayTags(card, from);
    // Tags that the repeated card lost are removed here too, after the attaching, so that none
    // comes back with the tags taken over.
    if (card.Tags.AttachedTags().empty() || !from.Tags.OwnOrNone()) return;
    for (auto const* tag : from.Tags.OwnOrNone()->RemovedTagCache) RemoveTemporaryAttachedTag(card, *tag, nullptr);
}
static void TakeOverField(AIVirtualField& field, AIVirtualField& from) {
    field.HealRecorderCollection.List = from.HealRecorderCollection.List;
    // The bans are built anew, because their owners are cards of the repeated field. Each owner is
    // looked up by name, and a ban lapses if its owner is gone or dead.
    field.CannotPlayInformationList.Clear();
    for (auto const& ban : from.CannotPlayInformationList)
        if (auto* const owner = FindNamed(field, ban.Owner->Name()); owner && !owner->IsDead)
            field.CannotPlayInformationList.Add(*owner, ban.Filters);
    field.TagPreprocessContainer.List.Clear();
    field.TagPreprocessContainer.TakeOver(from.TagPreprocessContainer, from, field);
    auto const takeRow = [](const AICards& row, const AICards& repeated) {
        for (auto& card : AICardList(row))
            if (auto* const other = CounterpartOf(card, row, repeated)) TakeOverCard(card, *other);
    };
    // Both fields must still have their cards in the same order for this, since cards are matched
    // by their place in the row.
    takeRow(field.CardListSet.AllyClassAndInplayCards, from.CardListSet.AllyClassAndInplayCards);
    takeRow(field.CardListSet.EnemyClassAndInplayCards, from.CardListSet.EnemyClassAndInplayCards);
    takeRow(field.AllyHandCards, from.AllyHandCards);
    takeRow(field.EnemyHandCards, from.EnemyHandCards);
}
// If a card gave skills in the battle, attaches the tags that the giver's data names for them.
static void TakeGrants(const AIRealAction& action, AIVirtualField& field) {
    auto& ai = *field.AI;
    AISituationInfo move(AIVirtualActionInfo::Of(AIOperationType::UNKNOWN, *field.AllyClass));
    move.OptionalAttachedTagCollection = &ai.AttachedTagCollection;
    move.OptionalRemoveTagCollection = &ai.RemovedTagCollection;
    // Grants are grouped by owner and target. If O gives T two skills, the first grant collects
    // both hashes, so tags that need the pair can match, and the second is skipped because it
    // isn't the first of its group.
    for (auto const& grant : action.Grants) {
        std::vector<std::string> hashes;  // all that this owner gave to this card; handled together, once
        auto const isOfThese = [&](auto const& other) {
            return other.Owner == grant.Owner && other.Target == grant.Target;
        };
        for (auto const& other : action.Grants)
            if (isOfThese(other)) hashes.push_back(other.SkillHash);
        if (&*std::ranges::find_if(action.Grants, isOfThese) != &grant) continue;
        // The giver's data is found by its id, so tags are attached even if the giver has already
        // left the field.
        auto const* data = ai.ParamQuery.deck.SearchCardData(grant.Owner.BaseId, grant.Owner.IsAlly);
        auto* const target = FindNamed(field, grant.Target);
        if (!data || !target) continue;
        auto* const owner = FindNamed(field, grant.Owner);
        for (auto const* tag : data->TagList) {
            if (tag->Type != AIPlayTagType::GenerateTag) continue;
            auto const& argument = static_cast<const AIGenerateTag&>(*tag->ArgumentExpressions);
            if (argument.IsMatching(hashes))
                SimulateAttachTagToSingle(*target, grant.Owner, *argument.Tag, argument.RemoveTiming, &move);
        }
        if (owner) ExecuteRemoveTag(*owner, AIScriptTokenArgType::WHEN_ATTACH, *owner, move);
    }
    // Only the start of a turn is UNKNOWN. It isn't repeated, so tags with random targets are attached here.
    if (action.OperationType != AIOperationType::UNKNOWN) return;
    // The targets drawn by the battle go into the move before the tags run, so that the tags meet
    // the same cards.
    TakeDrawnTargets(action, move, field);
    for (auto const& [owner, targets] : move.RealTargetInformationList)
        owner->Tags.EachTag(AIPlayTagType::TurnStartAttachTag, [&, owner = owner](const AIPlayTag& tag) {
            auto const* argument = EffectArgumentOf(tag);
            if (argument && argument->SelectType == AIScriptTokenArgType::RANDOM_SELECT &&
                tag.CheckCondition(owner, EmptyPlayPtn, field, &move))
                argument->Run(*owner, nullptr, EmptyPlayPtn, &move);
        });
}

// Counts a card that left the battle towards tags that depend on such counts. Nothing is counted
// during a thought, before the AI has its first field, or if the recorder is empty.
void EnemyAI::CountRemoved(const BattleCardBase& real, bool isBanished) {
    auto& recorder = Records().SkillActivateRecorder;
    if (mind_->isThinking || !mind_->field || recorder.List.Empty()) return;
    auto& field = **mind_->field;
    auto const type = isBanished ? AIPlayTagType::BanishActivateCount : AIPlayTagType::BreakActivateCount;
    // A card that the AI's field doesn't have is no error here, so the search is told not to
    // report it.
    recorder.Increment(type, field.SearchVirtualCard(real, {.IsOutputCannotFindError = false}), field.BestPlayPtn,
                       nullptr);
}
// The call is noted even during a thought, but the counts are reset only outside of one.
void EnemyAI::BeginTurn(bool isAllyTurn) {
    mind_->isBeginTurnCalled = true;
    if (!mind_->isThinking) Records().SkillActivateRecorder.ResetOnTurnStart(isAllyTurn);
}
// This runs inside event handlers of the battle, so a fault is logged rather than thrown into the
// move that is still being carried out.
void EnemyAI::Remember(const BattleState& battle, const AIRealAction* latest) try {
    auto& mind = *mind_;
    if (mind.isThinking) return;
    std::unique_ptr<AIFieldState> repeated;
    // The first look has no earlier field to repeat a move on, and a start of turn has no move;
    // both go on with the battle alone.
    if (latest && latest->OperationType != AIOperationType::UNKNOWN && mind.field) {
        repeated = std::make_unique<AIFieldState>(*mind.field);
        repeated->Assign(*mind.field, true);
        CurrentVirtualField = &**repeated;
        mind.Repeat(*latest, *repeated);
    }
    std::swap(mind.seen, mind.seenBefore);  // keep the old copy, because the repeated cards still refer to it
    mind.Look(battle);
    // Both steps write into the field that Look has just made, so they must follow it. Grants come
    // last and add to the tags taken over from the repeated field.
    if (repeated) TakeOverField(**mind.field, **repeated);
    if (latest) TakeGrants(*latest, **mind.field);
} catch (const std::exception& fault) { LogError(std::string("a move was not remembered: ") + fault.what()); }
}  // namespace battle::ai
