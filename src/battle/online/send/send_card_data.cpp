// The card data in a message. Related records are merged first, and some change places, because the server reads them
// in order.
#include <algorithm>

#include "battle/online/online_battle.h"
#include "battle/rule_types.h"
#include "battle/skill/text/skill_description.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Json;
namespace {
using enum OrderListParameter;
using Place = NetworkCardPlaceState;
using Record = RegisterActionBase;
using Records = std::list<Record>;

template <class T>
void Append(std::vector<T>& list, const std::vector<T>& more) {
    list.insert(list.end(), more.begin(), more.end());
}

// ---- targets
Json TargetList(OnlineBattle& online, const SentOperation& operation) {
    // If the card does one of two things, any valid skill shows whether the burial rite was performed.
    auto const* const acting = online.GetBattle().BattlePlayer->Find(operation.PlayIndex);
    bool const isOfRite = acting && IsHaveBurialRiteJudgeBothFlag(*acting);
    Json::Array targets;
    for (auto const& target : operation.SelectedCards) {
        Json entry;
        entry.Set("targetIdx", target.Index);
        entry.Set("isSelf", int(target.IsPlayer));
        if (!online.SelectTypeSkills.empty()) entry.Set("selectSkillIndex", online.SelectTypeSkills);
        std::vector<int> valid;
        // A skill is matched by card number and side together, because both players' cards can
        // have the same number.
        for (auto const& skill : online.ValidateSkills)
            if (skill.CardIndex == target.Index && skill.isPlayer == target.IsPlayer) valid.push_back(skill.SkillIndex);
        // A target without a match of its own gets the numbers of all valid skills here, but only
        // for a card with a burial rite. Otherwise "skillIndex" is left out.
        if (valid.empty() && isOfRite)
            for (auto const& skill : online.ValidateSkills) valid.push_back(skill.SkillIndex);
        if (!valid.empty()) entry.Set("skillIndex", valid);
        targets.push_back(std::move(entry));
    }
    return targets;
}

// ---- cards that skills moved
// If a player discards their own card, it is reported once, as a revealed card.
void CheckDiscards(OnlineBattle& online) {
    // This has to run before the records are merged: it marks position 0 of a single record, and
    // merging then turns that into the position in the joined list.
    auto& moved = online.Unapproved;
    for (auto& record : online.RegisterActions.RegisterDataList) {
        if (record.Kind != move || record.FromPlaceState != Place::Hand || record.ToPlaceState != Place::Cemetery)
            continue;
        for (auto& card : moved) {
            if (card.FromPlaceState != Place::Hand || card.ToPlaceState != Place::Cemetery || !card._targetCard ||
                !card._targetCard->Self().SelfDiscardList.Has(*card._targetCard))
                continue;
            // The record already names these cards, so they leave the entry here. Otherwise the
            // same discard would be in both "orderList" and "uList".
            auto const erased = std::erase_if(
                card.IndexList, [&](int index) { return std::ranges::count(record.IndexList, index) > 0; });
            // The 0 is a position in IndexList, not a card number. The search keeps it from being
            // listed twice if several entries match the same record.
            if (erased && !std::ranges::count(record.OpenCardIndexList, 0)) record.OpenCardIndexList.push_back(0);
        }
    }
    // An entry can lose all its cards above. It must not reach the message with an empty
    // "idxList", and the caller checks again whether any entry is left.
    std::erase_if(moved, [](auto& card) { return card.IndexList.empty(); });
}
// Entries are only merged if they are equal in everything else, because the receiver matches cards by position.
bool BelongsTo(const RegisterUnapproved& a, const RegisterUnapproved& b) {
    // The tuple holds references to the members, so comparing two entries copies no lists. It's
    // valid only as long as both entries are.
    auto const all = [](const RegisterUnapproved& r) {
        return std::tie(r.FromPlaceState, r.ToPlaceState, r.IsPlayer, r.SkillCardIdx, r.PublishedActiveSkillCount,
                        r.Movement, r.CardId, r.AttachedSkillsPublishCount, r.Cost, r.Clan, r.IsInvoked,
                        r.IsShortageDeck, r.SkillKeyCardIdxList);
    };
    // Random targets are matched to cards by position, so the first entry needs one per card and
    // the second brings exactly one. Cards {4, 5} with targets {1, 2} and card {6} with target {3}
    // become {4, 5, 6} and {1, 2, 3}. Without random targets on either side there is nothing to
    // keep in step.
    bool const isPaired = (a.RandomTargetIdx.size() == a.IndexList.size() && b.RandomTargetIdx.size() == 1) ||
                          (a.RandomTargetIdx.empty() && b.RandomTargetIdx.empty());
    return all(a) == all(b) && isPaired;
}
// Merges neighbours in place, then writes one object per remaining entry. The caller's list is
// changed by both steps. Entries that match but have a different one between them stay separate,
// so the order of the moves is kept.
Json UList(std::vector<RegisterUnapproved>& moved) {
    // After a merge the position stays the same, so the grown entry is compared with the one that
    // follows it now. Three matching entries in a row thus become one.
    for (std::size_t i = 0; i + 1 < moved.size();) {
        if (!BelongsTo(moved[i], moved[i + 1])) {
            ++i;
            continue;
        }
        Append(moved[i].IndexList, moved[i + 1].IndexList);
        Append(moved[i].RandomTargetIdx, moved[i + 1].RandomTargetIdx);
        moved.erase(moved.begin() + std::ptrdiff_t(i) + 1);
    }
    Json::Array entries;
    for (auto& card : moved) {
        Json entry;
        if (card.CardId) entry.Set("cardId", card.CardId);
        if (card.Clan != -1) entry.Set("clan", card.Clan);
        if (card.Cost != -1) entry.Set("cost", card.Cost);
        // The marker is added after merging. Earlier, it would make IndexList longer than
        // RandomTargetIdx and would end up between the card numbers.
        if (card.IsShortageDeck) card.IndexList.push_back(DECK_RAN_SHORT);
        entry.Set("idxList", card.IndexList);
        entry.Set("from", int(card.FromPlaceState));
        entry.Set("to", int(card.ToPlaceState));
        entry.Set("isSelf", int(card.IsPlayer));
        // Three numbers in one text: card 12 with a publish count of 0 and movement 3 gives
        // "12|0|3".
        entry.Set("skill", std::to_string(card.SkillCardIdx) + "|" + std::to_string(card.PublishedActiveSkillCount) +
                               "|" + std::to_string(card.Movement));
        if (!card.SkillKeyCardIdxList.empty()) entry.Set("skillKeyCardIdx", card.SkillKeyCardIdxList);
        if (!card.SkillKeyCardIdList.empty()) entry.Set("skillKeyCardId", card.SkillKeyCardIdList);
        if (!card.RandomTargetIdx.empty()) entry.Set("randomTargetIdx", card.RandomTargetIdx);
        if (card.IsInvoked) entry.Set("isInvoke", 1);
        std::string givers;
        // The numbers are joined with commas, so {3, 5} gives "3,5". An empty list leaves the
        // member out.
        for (int const giver : card.AttachedSkillsPublishCount)
            givers += (givers.empty() ? "" : ",") + std::to_string(giver);
        if (!givers.empty()) entry.Set("attachTarget", givers);
        entries.push_back(std::move(entry));
    }
    return entries;
}

// ---- records
// Marks drawn cards that reveal themselves.
void SetOpenIfWhenDraw(Record& record) {
    // A record that already has an open position is left alone, so the 0 below can't be added
    // twice.
    if (!record.IsWhenDraw || !record.OpenCardIndexList.empty() || !record.StateCard) return;
    auto const& card = record.StateCard->FinalCard();
    // One skill is enough: it must react to being drawn, and its condition must hold now, checked
    // without any event.
    bool const isShown = card.Skills().Any([&](SkillBase& skill) {
        return skill.ReactsTo(Timing::OnWhenDraw) &&
               card.GetBattle().context->Execution().CheckScanCondition(skill, NothingHappened, false);
    });
    if (isShown) record.OpenCardIndexList.push_back(0);
}
// Decides whether the second record can be absorbed by the first. What is compared here is what
// the joined record can state only once, such as the zones or the id of the new card.
bool Joins(const Record& a, const Record& b) {
    if (a.Kind != b.Kind || a.IsSelf != b.IsSelf) return false;
    if (a.Kind == move)
        return a.StateCard && b.StateCard && a.FromPlaceState == b.FromPlaceState && a.ToPlaceState == b.ToPlaceState &&
               a.SkillTargetList == b.SkillTargetList && a.PrivateGroupIndexMsg == b.PrivateGroupIndexMsg &&
               a.IsFlood == b.IsFlood;
    if (a.Kind == add)
        return a.CardId == b.CardId && a.ToPlaceState == b.ToPlaceState && a.CopyCardIndex == b.CopyCardIndex &&
               a.IsPremium == b.IsPremium && a.ChoiceCandidates == b.ChoiceCandidates;
    // Records of the remaining kinds are never joined, even if they are equal.
    return a.Kind == metamorphose && a.CardId == b.CardId;
}
// Joins runs of neighbouring records. Only neighbours are compared, so a record of another kind
// between two moves keeps them apart and the order of events survives.
void GatheredRegisterCard(Records& records) {
    if (records.size() < 2) return;
    for (auto at = records.begin(); at != records.end(); ++at) {
        if (at->Kind == move) SetOpenIfWhenDraw(*at);
        for (auto next = std::next(at); next != records.end() && Joins(*at, *next); next = records.erase(next)) {
            // This is read before the numbers are appended, so it's the position that the first
            // card of the absorbed record gets. If {7, 8} absorbs {9} and that card is open,
            // position 2 is added.
            int const place = int(at->IndexList.size());
            Append(at->IndexList, next->IndexList);
            if (at->Kind != move) continue;
            // The absorbed record is checked on its own first, while its card is still at position
            // 0. After the erase it's gone.
            SetOpenIfWhenDraw(*next);
            if (!next->OpenCardIndexList.empty()) at->OpenCardIndexList.push_back(place);
            Append(at->HasGuardList, next->HasGuardList);
        }
    }
}
// If the server must check a condition on certain cards, the moves of these cards name that check.
void SettingStateChangeCardToSkillTarget(Records& records) {
    // An id of 0 gives an empty list, so records without a check are passed over. A move can
    // collect several ids, in the order of the records that ask.
    for (auto const& asked : records)
        for (int const index : asked.SkillTargetId ? asked.TargetCardIndexs : std::vector<int>())
            for (auto& moved : records)
                if (moved.Kind == move && moved.StateCard && moved.StateCard->Index == index &&
                    moved.IsSelf == asked.IsSelf &&
                    !(moved.FromPlaceState == Place::Hand && moved.ToPlaceState == Place::Banish))
                    moved.SkillTargetList.push_back(std::to_string(asked.SkillTargetId));
}
// New cards are added first and then moved to their zone. Those that don't fit are moved to the cemetery.
void InsertionTokenAfterStateChange(Records& records) {
    for (auto at = records.begin(); at != records.end(); ++at) {
        if (at->Kind != add) continue;
        // FromPlaceState stays None, because a new card comes from no zone. A card that is created
        // straight into the cemetery counts as flooded.
        Record moved{.Kind = move,
                     .IsSelf = at->IsSelf,
                     .IndexList = at->IndexList,
                     .Skill = at->Skill,
                     .ToPlaceState = at->ToPlaceState,
                     .IsFlood = at->ToPlaceState == Place::Cemetery};
        auto const& overflow = at->OverFlowIndexList;
        std::erase_if(moved.IndexList, [&](int index) { return std::ranges::count(overflow, index) > 0; });
        // Both insertions go in front of this position, which keeps them in order. An add of {10,
        // 11, 12} with 12 as overflow is followed by a move of {10, 11} to the zone and then a
        // move of {12} to the cemetery.
        auto const after = std::next(at);
        // The loop continues from the inserted move, which isn't an add. The reference to the
        // overflow list stays valid, because inserting into a list moves no elements.
        at = records.insert(after, moved);
        if (overflow.empty()) continue;
        moved.IndexList = std::prev(at)->OverFlowIndexList;
        moved.ToPlaceState = Place::Cemetery;
        moved.IsFlood = true;
        at = records.insert(after, moved);
    }
}
// Moves the first `extract` behind the last `validate`. If it was before that one, it also goes behind the next record:
// its new place is counted while it's still in the list.
void InsertionExtractAfterValidate(Records& records) {
    auto const isValidate = [](const Record& record) { return record.Kind == validate; };
    auto const value = std::ranges::find(records, extract, &Record::Kind);
    auto const last = std::find_if(records.rbegin(), records.rend(), isValidate);
    if (value == records.end() || last == records.rend()) return;
    // The base of a reverse iterator is the element behind it, so this is the place right after
    // the last check. From extract, validate, A, B the result is validate, A, extract, B. From
    // validate, A, extract it is validate, extract, A.
    auto place = last.base();
    bool const wasEarlier = std::any_of(value, records.end(), isValidate);
    if (wasEarlier && place != records.end()) ++place;
    records.splice(place, records, value);
}
// Each record becomes an object whose single member is named after its kind. At the start of a
// turn the condition checks go to the front, and both groups keep their own order.
Json OrderListCreate(Records& records, bool isTurnStart) {
    Json::Array entries;
    for (auto const& record : records) entries.push_back(Member(ToText(record.Kind), record.MakeSendData()));
    if (isTurnStart)
        std::stable_partition(entries.begin(), entries.end(),
                              [](auto& entry) { return entry.Has(ToText(skillConditionCheck)); });
    return entries;
}

// Adds the form in which the opponent's card was played, for the reply to their message.
void InsertionTransformData(OnlineBattle& online, int playIndex) {
    auto const& received = online.Received();
    auto const* const card = online.GetBattle().BattleEnemy->Find(playIndex);
    bool const isOnlyRite = received.keyActionType.size() == 1 && received.IsBurialRate();
    // Nothing is added if the card is unknown, if the key action didn't change its form (a fusion,
    // only a burial rite, or a plain choice), or if it already had this id before.
    if (!card || received.keyActionType.empty() || received.IsFusion() || isOnlyRite ||
        (received.IsChoice() && !received.IsTransformChoice && !received.IsAcceleratedOrCrystallize()) ||
        received.transformBeforeCardId == card->CardId())
        return;
    auto const* const before = online.GetBattle().Master->GetCardParameterFromId(received.transformBeforeCardId);
    if (!before) return;
    // The card's current id is also used when the list of choices is empty, so its first element
    // is only read if there is one.
    bool const isForm = !received.IsChoice() || received.IsAcceleratedOrCrystallize() || received.choiceIdList.empty();
    auto& records = online.RegisterActions.RegisterDataList;
    // Both records are pushed to the front, the transformation first. The check therefore ends up
    // ahead of it, and both precede what the card did afterwards.
    records.push_front({.Kind = metamorphose,
                        .IsSelf = false,
                        .IndexList = {playIndex},
                        .CardId = isForm ? card->CardId() : received.choiceIdList[0],
                        .IsChoice = received.IsChoice()});
    Record valid{.Kind = validate, .IndexList = {playIndex}, .NotNeedSide = true};
    valid.Data.Set("conditions", Json::Array{Member("includeList", std::vector<int>{before->BaseCardId})});
    records.push_front(std::move(valid));
}

// The order of the steps matters. Discards are marked before merging, which shifts their
// positions. New cards are merged before their moves are inserted, since a move between two adds
// would keep them apart. At the end the records are cleared, so the next message doesn't repeat
// them.
void AddRecords(OnlineBattle& online, Json& data, bool isEcho, bool isTurnStart) {
    auto& records = online.RegisterActions.RegisterDataList;
    Json moved;
    if (!isEcho && !online.Unapproved.empty()) {
        CheckDiscards(online);
        if (!online.Unapproved.empty()) moved = UList(online.Unapproved);
    }
    GatheredRegisterCard(records);
    SettingStateChangeCardToSkillTarget(records);
    InsertionTokenAfterStateChange(records);
    InsertionExtractAfterValidate(records);
    if (!records.empty()) data.Set("orderList", OrderListCreate(records, isTurnStart));
    if (moved.Size() > 0) data.Set("uList", std::move(moved));
    online.ClearRegisterCardList();
}
}  // namespace

Json MakePlayActionsSendCardData(OnlineBattle& online, const SentOperation& operation, bool isTurnStart) {
    auto& records = online.RegisterActions.RegisterDataList;
    // The last transformation by choice goes to the front, before neighbours are merged. The
    // search runs backwards, so its result has to be turned into a forward iterator for the
    // splice.
    auto const form = std::find_if(records.rbegin(), records.rend(),
                                   [](auto& record) { return record.Kind == metamorphose && record.IsChoice; });
    if (form != records.rend()) records.splice(records.begin(), records, std::prev(form.base()));
    auto data = Json::EmptyObject();
    // An operation without a card, with a negative index, has no targets or key actions, but its
    // records are still sent.
    if (operation.PlayIndex >= 0) {
        data.Set("playIdx", operation.PlayIndex);
        if (!operation.SelectedCards.empty()) data.Set("targetList", TargetList(online, operation));
        online.KeyActions.MakeSendData(data);
    }
    AddRecords(online, data, false, isTurnStart);
    return data;
}
// The reply to an opponent's operation. The transformation must be added first, because AddRecords
// writes out the records and clears them. A reply never has a "uList".
Json MakeEchoData(OnlineBattle& online, int playIndex, PlayActionType type) {
    InsertionTransformData(online, playIndex);
    auto data = Json::EmptyObject();
    if (playIndex >= 0) {
        data.Set("playIdx", playIndex);
        online.KeyActions.MakeSendData(data);
    }
    AddRecords(online, data, true, false);
    if (type != PlayActionType::NONE) data.Set("type", int(type));
    return data;
}
}  // namespace battle
