// Counters of cards and sides, WHITE_RITUAL stacks, random arrays, stored values.
#include <algorithm>

#include "battle/moves/card_actions.h"
#include "battle/moves/card_movements.h"
#include "battle/moves/turn_flow.h"
#include "battle/skill/keywords/attach_skill.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle {
namespace {
using enum ContentKeyword;

// Implements the battle skills that change numbers: random count arrays, stored values, card
// counters, WHITE_RITUAL stacks and counters of a side. CounterSkills maps keywords to these
// classes, whose Start reads its options, changes the state and returns the effects to show. The
// random array skills share SlotPicker, which remembers the picked slots per card, while the
// counts themselves lie in the card's own memory, where several skills can work on one array.
// Skills that bring a count below one destroy the card through CardManagement, using the queue
// they were given. Order matters in Start: old values are read before a change, and events,
// reactions and logs are placed around it.
Vfx DestroyBySkill(SkillBase& skill, BattleCardBase& card, SkillProcessor& queue, bool isRandom) {
    // The flag is set before the move, so the card already carries it while CardManagement runs.
    card.FlagCardAsDestroyedBySkill();
    return CardManagement(card, queue, CARD_MANAGEMENT::DESTROY, {.skill = &skill, .isRandom = isRandom});
}

// ---- random arrays: raise random slots of a card, which its other skills read
constexpr int MostSlots = 1000;  // also limits the increments, because texts come from outside
// The picks of one skill for one card. An entry with an empty list means that the skill has run
// for the card but recorded no pick, which differs from having no entry.
struct PickedSlots {
    Link<BattleCardBase> Card;
    Vec<int> Slots;  // in the order in which they were picked, over all runs
    // Picks influence later draws, so they belong to the hashed state, and their order counts too.
    void Fields(StateHash& h) const { h(Card, Slots); }
};
// Copies the battle's own list type into a std::vector, which the log call and the standard
// algorithms here take.
std::vector<int> Numbers(const Vec<int>& list) {
    std::vector<int> numbers;
    for (int const number : list) numbers.push_back(number);
    return numbers;
}
// Base of the random array skills. Picks outlive a single Start, so a second run still knows the
// slots of the first. They go away when the skill stops or when the card loses its skills.
struct SlotPicker : SkillBase {
    VfxWithLoading Stop(SkillProcessor* queue) override {
        picked_.Clear();
        return SkillBase::Stop(queue);
    }
    // Returns null if the card has no entry. The pointer leads into picked_, so it must not be
    // kept across changes to that list.
    const Vec<int>* SelectedIndex(const BattleCardBase& card) const override {
        for (auto& one : picked_)
            if (one.Card.Get() == &card) return &one.Slots;
        return nullptr;
    }
    void Fields(StateHash& h) const override {
        SkillBase::Fields(h);
        h(picked_);
    }

    // Finds the card's entry or adds an empty one, so there is at most one per card. The
    // const_cast is valid because the list belongs to this object, which is not const here.
    Vec<int>& PickedFor(BattleCardBase& card) {
        if (auto const* known = SelectedIndex(card)) return const_cast<Vec<int>&>(*known);
        auto& one = picked_.Add();
        one.Card = card;
        return one.Slots;
    }

protected:
    // During the opponent's turn, their client can't see this card and gets its random numbers too late. So this
    // calculates numbers from values that the owner's client and the referee know, instead of using the shared
    // generator.
    int Draw(int below, int step) const {
        // The calculated number is used only in a network battle, outside forecasts, during the
        // opponent's turn and while the card is in hand or deck. In other cases the shared
        // generator is used. The argument below must be positive, since it is the divisor at the
        // end; callers check for free slots first.
        auto const& owner = *OwnerCard;
        auto& battle = GetBattle();
        if (!battle.IsNetworkBattle || battle.IsForecast || owner.IsSelfTurn() ||
            !(owner.IsInHand() || owner.IsInDeck()))
            return battle.StableRandom(below);
        std::uint64_t number = 0;
        // All inputs must be equal on both ends, and their order is part of the result. The step
        // is the loop index of the caller, which makes the draws within one run differ although
        // the other values stay the same.
        for (int const known : {owner.Index, owner.Self().Turn, owner.Opponent().Turn,
                                owner.Opponent().GetCurrentTurnPlayCount(), step}) {
            // Adding 1 keeps a zero input from leaving a zero state unchanged. Unsigned arithmetic
            // wraps around by definition, so every machine gets the same number.
            number = (number + std::uint64_t(known) + 1) * 0x9E3779B97F4A7C15;
            number ^= number >> 29;
        }
        // Takes the upper half of the number and reduces it to 0 up to below - 1. For example, an
        // upper half of 10 with below 4 gives 2.
        return int((number >> 32) % std::uint64_t(below));
    }
    // Looks at this skill's own picks only, including those of earlier runs, and not at the card's
    // counts.
    bool HasPicked(const BattleCardBase& card, int slot) const {
        if (auto const* slots = SelectedIndex(card))
            for (int const picked : *slots)
                if (picked == slot) return true;
        return false;
    }
    // Picks a random free slot and raises its count. Returns false if none is free.
    bool PickOne(BattleCardBase& card, Vec<int>& counts, int step, auto&& isFree) {
        // Candidates are collected in ascending order, so equal counts and an equal draw give the
        // same slot everywhere. With counts {1, 0, 0} and only zero slots free, the candidates are
        // {1, 2}, and a draw of 1 picks slot 2.
        std::vector<int> candidates;
        for (int slot = 0; slot < counts.Count(); ++slot)
            if (isFree(slot)) candidates.push_back(slot);
        if (candidates.empty()) return false;
        int const slot = candidates[std::size_t(Draw(int(candidates.size()), step))];
        // The pick and the count are changed together. The pick serves the checks for distinct
        // slots, the count is what is stored on the card.
        PickedFor(card).Add(slot);
        ++counts[slot];
        return true;
    }
    void WriteLog(BattleCardBase& card, const Vec<int>& counts) {
        // Writes only if there is a log and the skill's text asks for it with the exact value
        // "true".
        if (auto* log = Log(); log && OptionValue().GetString(show_battle_log) == "true")
            log->AddLogSkillRandomArray({&card}, Numbers(counts), *this);
    }
    // Connects Lost to the card's event, so the picks for this card are dropped along with its
    // skills.
    void ForgetWithSkills(BattleCardBase& card) { card.OnLoseSkillOneTime.Once<&SlotPicker::Lost>(*this, card); }
    // Resets the list to the given number of zeros rather than leaving it empty.
    static void Clear(Vec<int>& counts, int slots) {
        counts.Clear();
        for (int i = 0; i < slots; ++i) counts.Add(0);
    }

private:
    Vfx Lost(BattleCardBase& target, SkillBase*, SkillProcessor*, BattleCardBase&) {
        for (int i = 0; i < picked_.Count(); ++i)
            if (picked_[i].Card.Get() == &target) {
                // Removing shifts the later entries, so the loop ends here. That is enough,
                // because PickedFor keeps one entry per card.
                picked_.RemoveAt(i);
                break;
            }
        return {};
    }
    Vec<PickedSlots> picked_;
};
// Rolls a new array on each run. Without a maximum, slots are drawn freely; with one, each pick
// goes to a slot that still has room and, if distinct, has not been picked before.
struct Skill_random_array final : SlotPicker {
    void Created() override {  // "true:group"
        // Without a colon, the whole text is compared and the group stays empty. "true:a" gives
        // distinct picks within group "a", and a missing option gives "NONE", which means not
        // distinct.
        std::string_view const text = Declaration().Options.GetOption(is_random_distinct, "NONE");
        auto const colon = text.find(':');
        isDistinct_ = text.substr(0, colon) == "true";
        if (colon != text.npos) group_ = text.substr(colon + 1);
    }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        // A missing range becomes 0 slots, and then nothing is drawn.
        int const slots = std::clamp(options.GetInt(random_range, -1), 0, MostSlots);
        // A maximum of -1 means no limit per slot. A missing sum stays -1, so the loop below
        // doesn't run.
        int const most = options.GetInt(max, -1), total = std::min(options.GetInt(sum, -1), MostSlots);
        for (auto& card : parameter.targetCards) {
            // Creates the entry even if no pick follows, so SelectedIndex returns an empty list
            // for this card instead of null.
            PickedFor(card);
            auto& memory = card.SkillApplyInformation.Remember();
            auto& counts = memory.SkillRandomArray;
            // Only the counts start again from zero. The picks of earlier runs stay and still
            // block slots if the skill is distinct.
            Clear(counts, slots);
            memory.HasSkillRandomArray = true;
            for (int i = 0; i < total && slots > 0; ++i) {
                // Unlimited draws go straight into the counts and are not recorded as picks, so
                // other skills of the group don't see them as taken.
                if (most == -1) {
                    ++counts[Draw(slots, i)];
                    continue;
                }
                // Read anew for each step, because the previous step may have added a pick. With 3
                // slots, maximum 2 and sum 2, a distinct skill that picked slot 1 first can then
                // pick only 0 or 2; otherwise slot 1 could reach 2. If no slot is free, the rest
                // of the sum is dropped.
                auto const taken = isDistinct_ ? GetAllSkillSelectedIndex(card) : std::vector<int>();
                if (!PickOne(card, counts, i, [&](int slot) {
                        return counts[slot] < most && std::ranges::find(taken, slot) == taken.end();
                    }))
                    break;
            }
            ForgetWithSkills(card);
            WriteLog(card, counts);
        }
        return {};
    }
    // Collects the slots that a distinct pick must avoid: this skill's own, or those of all random
    // arrays in its group.
    std::vector<int> GetAllSkillSelectedIndex(const BattleCardBase& target) const override {
        std::vector<int> all;
        auto const add = [&](const SkillBase& skill) {
            if (auto const* slots = skill.SelectedIndex(target))
                for (int const slot : *slots) all.push_back(slot);
        };
        // An empty group means no group, not a group shared by all skills without a name.
        if (group_.empty()) {
            add(*this);
            return all;
        }
        // Searches the skills of the owner, not of the target, and in both forms, so picks made
        // before evolving still count after it. This skill is among them if it is in one of these
        // lists.
        for (auto const* form : {&OwnerCard->NormalSkills, &OwnerCard->EvolveSkills})
            for (auto& skill : *form)
                if (auto const* other = dynamic_cast<const Skill_random_array*>(&skill);
                    other && other->group_ == group_)
                    add(skill);
        return all;
    }

private:
    std::string_view group_;  // part of the declaration, which outlives the battle
    bool isDistinct_ = false;
};
// Adds to an existing array instead of rolling a new one, and raises only slots that are still
// zero. Several of these skills can thus fill one array without meeting in a slot.
struct Skill_no_duplication_random_array final : SlotPicker {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        int const slots = std::clamp(options.GetInt(random_range, -1), 0, MostSlots);
        int const total = std::min(options.GetInt(sum, -1), MostSlots);
        for (auto& card : parameter.targetCards) {
            PickedFor(card);
            auto& memory = card.SkillApplyInformation.Remember();
            auto& counts = memory.SkillRandomArray;
            // An array from an earlier skill or run keeps its size and counts. The range then only
            // limits which of its slots may be picked.
            if (!memory.HasSkillRandomArray) Clear(counts, slots);
            memory.HasSkillRandomArray = true;
            // Stops early when no slot is free. With counts {1, 0, 0}, range 3 and sum 3, slots 1
            // and 2 are raised and the third step finds nothing. The check with HasPicked also
            // blocks own earlier picks whose counts were reset by another skill in the meantime.
            for (int i = 0; i < total; ++i)
                if (!PickOne(card, counts, i,
                             [&](int slot) { return slot < slots && counts[slot] == 0 && !HasPicked(card, slot); }))
                    break;
            ForgetWithSkills(card);
            WriteLog(card, counts);
        }
        return {};
    }
};
// Stores numbers for later skills of the card.
struct Skill_generic_value_modifier final : SkillBase {
    bool ShowSideLog() const override { return false; }
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        // OPTION_NULL marks a missing option. Then nothing is stored, but the skill effect is
        // still created.
        auto const text = options.GetOption(set, SkillOptionValue::OPTION_NULL);
        if (text != SkillOptionValue::OPTION_NULL) Write(options, text, parameter.targetCards);
        return CreateSkillEffect(parameter.targetCards);
    }

private:
    // The text chooses between three sources: the ids of the last targets, whether a target is on
    // the owner's side, or numbers separated by colons.
    void Write(const SkillOptionValue& options, std::string_view text, const CardList& targets) {
        std::vector<int> values;
        // The values are card ids. Without last targets, an empty array is stored.
        if (text.find("last_target_id") != text.npos) {
            for (auto& card : Self().GetLastTargetCardsList(0)) values.push_back(card.CardId());
        } else if (text.find("IsPlayer") != text.npos) {
            // Starts as true, so 1 is stored if there are no targets. With several targets, the
            // last one decides.
            bool isMine = true;
            for (auto& card : targets) isMine = card.IsPlayer() == OwnerCard->IsPlayer();
            // This form writes to the owner of the skill, unlike the others, which write to the
            // targets.
            return SetSkillGenericArray(*OwnerCard, std::array{int(isMine)});
        } else {
            // "3:5:7" becomes 3, 5 and 7. The exit must come before the step of the loop, because
            // after the last number there is no colon left to skip. At least one value is added,
            // which the use of values[0] below relies on.
            for (std::string_view rest = text;; rest.remove_prefix(rest.find(':') + 1)) {
                values.push_back(options.ParseInt(rest.substr(0, rest.find(':'))));
                if (rest.find(':') == rest.npos) break;
            }
            // With an id, only the first number is stored, under that key: "4:9" stores 4.
            if (options.HasInfoByName(id)) {
                for (auto& card : targets) SetSkillGenericKeyAndValue(card, options.GetOption(id), values[0]);
                return;
            }
        }
        for (auto& card : targets) SetSkillGenericArray(card, values);
    }
};

// ---- counters of cards
struct Skill_chant_count_change final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        // A fixed count of -1 means that none is set. A set count goes before a reduction, and a
        // reduction before an increase.
        int const fixed = options.GetInt(set_chant, -1), less = options.GetInt(gain_chant, 0),
                  more = options.GetInt(add_chant, 0);
        auto& context = *GetBattle().context;
        Sequence all = CreateSkillEffect(parameter.targetCards, {.addToLastOperation = true});
        auto const tell = [&](const CardList& cards, int change) {
            context.events.player.OnChantCountChange(Self(), *OwnerCard, cards, change);
        };
        if (fixed == -1) tell(parameter.targetCards, less >= 1 ? -less : more);
        // Collected apart and added after the loop, so cards are shown as destroyed only after all
        // the new counts.
        Parallel destroyed;
        for (auto& card : parameter.targetCards) {
            // Must be read before the modifier is given, since the event for a set count and the
            // log need the difference. Setting 3 on a card with 5 reports -2.
            int const before = card.ChantCount();
            bool const isSet = fixed != -1;
            if (isSet) tell({&card}, fixed - before);  // one event per card, because the difference varies
            int const change = isSet ? fixed : less >= 1 ? -less : std::max(more, 0);
            // A set count is applied even if it equals the old one; a relative change of 0 adds no
            // modifier.
            if (isSet || change) {
                GiveChantCount(card, GetBattle().Make<ICardChantCountModifier>(change, isSet));
                all.Add(context.VfxCreator(card).CreateChantCount(card, card.ChantCount()));
            }
            // Only a reduction of a card on the owner's own side triggers the card's reaction, and
            // not if this skill itself reacts to the start of its own turn.
            if (!isSet && less >= 1 && !ReactsTo(Timing::OnSelfTurnStartStart) &&
                card.IsPlayer() == OwnerCard->IsPlayer() &&
                card.Skills().ReactsTo({Timing::OnWhenChantCountChangeStart}))
                parameter.skillProcessor.Register(CreateProcessInfo(card, {Timing::OnWhenChantCountChangeStart}));
            // Read again from the card, because its count is the result of its modifiers and not
            // of this change alone.
            int const now = card.ChantCount();
            if (now < 1) {
                context.events.player.OnSkillDestroyOrBanish(Self(), *OwnerCard, false, false);
                destroyed.Add(DestroyBySkill(*this, card, parameter.skillProcessor, UsedRandom));
            }
            if (auto* log = Log()) {
                // Logs the difference that really came about, and only for cards that had a count
                // before.
                if (before > 0) log->AddLogSkillChangeChantCount(now - before, card, *this);
                if (now < 1) log->AddLogDeath(card);
            }
        }
        all.Add(std::move(destroyed));
        return all;
    }
};
struct Skill_spell_charge final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto const options = OptionValue();
        // One option adds a fixed amount, the other raises the count up to a value and takes
        // precedence if it is at least 1.
        int const add = options.GetInt(add_charge, 0), upTo = options.GetInt(diff_charge, 0);
        CardList cards = parameter.targetCards, charged;
        // Charge goes only to cards in hand or deck; other targets are dropped.
        cards.Keep([](const BattleCardBase& card) { return card.IsInHand() || card.IsInDeck(); });
        if (cards.Empty() || (!add && !upTo)) return {};
        // Runs parallel to the charged cards: the same position in both lists belongs together
        // when the event is sent.
        std::vector<int> added;
        added.reserve(std::size_t(cards.Count()));
        Parallel together;
        for (auto& card : cards) {
            // Raising up to 5 gives a card with 3 a count of 2. A card with 7 would get -2 and is
            // skipped by the next line. A single run adds at most 10000.
            int const count = std::min(upTo >= 1 ? upTo - card.SpellChargeCount : add, 10000);
            if (upTo >= 1 && count < 1) continue;
            charged.Add(card);
            added.push_back(count);
            bool const hasCharge = card.HasSpellCharge();
            // Registered with the count of this card, before the count itself goes up.
            if (hasCharge) parameter.skillProcessor.Register(CreateWhenSpellChargeInfo(card, count));
            if (count < 1) continue;
            Vfx shown = AddSpellChargeCount(card, count);
            // The charge is already added at this point. Only the display is limited: cards in the
            // deck are not shown, and cards of the other side only to an admin watcher.
            if (hasCharge && !card.IsInDeck() && (card.IsPlayer() || GetBattle().context->IsAdminWatch()))
                together.Add(std::move(shown));
        }
        Sequence all = CreateSkillEffect(cards);
        all.Add(std::move(together));
        GetBattle().context->events.player.OnSpellCharge(Self(), *OwnerCard, charged, added);
        return all;
    }
};
// Counters that unlock a card's special skills. By default they go up by one. The three differ on purpose: only
// troupe flare counts in trials, and aero lance isn't shown.
template <ContentKeyword Option, auto List, bool (BattleCardBase::*Shows)() const>
struct ArtCountChange final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        // The option tells how much the counter falls. A missing one gives -1, which the minus
        // sign below turns into an increase by 1.
        int const less = OptionValue().GetInt(Option, -1);
        CardList changed;
        Parallel shown;
        for (auto& card : parameter.targetCards) {
            if (Option == gain_troupe_flare_count || !GetBattle().IsVirtualBattle)
                (card.SkillApplyInformation.Remember().*List).Add(GetBattle().template Make<CountModifier>(-less));
            // Concerns the display only. The modifier above is given even to cards without the
            // special skill or hidden from this client.
            if (Option != gain_aero_lance_count && (card.*Shows)() &&
                (card.IsPlayer() || GetBattle().context->IsAdminWatch())) {
                changed.Add(card);
                shown.Add(GetBattle().context->VfxCreator(card).CreateBuffStartInHand(card, false, false));
            }
        }
        if (Option != gain_aero_lance_count)
            GetBattle().context->events.operate.OnChangeTroupeFlareAndAeroLance(*OwnerCard, changed);
        return Vfx(std::move(shown));
    }
};
using Skill_change_aero_lance_count =
    ArtCountChange<gain_aero_lance_count, &SkillMemory::AeroLanceCountModifierList, &BattleCardBase::HasAeroLance>;
using Skill_change_super_aero_lance_count =
    ArtCountChange<gain_super_aero_lance_count, &SkillMemory::SuperAeroLanceCountModifierList,
                   &BattleCardBase::HasSuperAeroLance>;
using Skill_change_troupe_flare_count =
    ArtCountChange<gain_troupe_flare_count, &SkillMemory::TroupeFlareCountModifierList,
                   &BattleCardBase::HasTroupeFlare>;

// ---- WHITE_RITUAL amulets: one of them collects the stacks of the others
bool IsWhiteRitual(const BattleCardBase& card) { return card.IsTribe(int(quivel::TribeType::WHITE_RITUAL)); }
// Banishes the other WHITE_RITUAL cards on the owner's side of the board and adds their stacks to
// the owner.
struct Skill_stack_white_ritual final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        auto& context = *GetBattle().context;
        CardList others = Self().InPlayCards(), gathered;
        others.Keep([&](const BattleCardBase& card) { return &card != OwnerCard.Get() && IsWhiteRitual(card); });
        // Sent before the list is narrowed to fields and before anything is banished.
        if (!others.Empty()) context.events.player.OnSkillDestroyOrBanish(Self(), *OwnerCard, false, false);
        others.Keep([](const BattleCardBase& card) { return card.IsField() || card.IsChantField(); });
        int stacks = 0;
        Parallel banished;
        for (auto& card : others) {
            // Read before the banish, so the number doesn't depend on what leaving play does to
            // the card.
            int const its = card.SkillApplyInformation.WhiteRitualCount;
            banished.Add(
                CardManagement(card, parameter.skillProcessor, CARD_MANAGEMENT::BANISH, {.isRandom = UsedRandom}));
            // Only cards that really reached the banish list hand over their stacks. If cards with
            // 2 and 3 stacks are chosen and the second isn't banished, the owner gains 2.
            if (!card.Self().BanishList.Has(card)) continue;
            stacks += its;
            gathered.Add(card);
        }
        OwnerCard->SkillApplyInformation.WhiteRitualCount += stacks;
        Sequence all;
        all.Add(std::move(banished));
        all.Add(context.VfxCreator(*OwnerCard).CreateWhiteRitualCount(*OwnerCard, stacks));
        if (OwnerCard->HasStackWhiteRitualAndOtherIconSkill())
            all.Add(context.View(*OwnerCard).InitializeBattleCardIcon(*OwnerCard));
        if (auto* log = Log()) {
            if (!gathered.Empty()) log->AddLogSkillDeath(gathered, *this);
            if (stacks) log->AddLogGiveWhiteRitualStack(stacks, *OwnerCard, *this);
        }
        // Sent even if no stacks were gathered, with a change of 0.
        context.events.player.OnChangeWhiteRitualStack(Self(), *OwnerCard, stacks);
        return all;
    }
};
// Ignores the targets it is given and changes the stacks of one WHITE_RITUAL card on its side.
struct Skill_change_white_ritual_stack final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        // A missing option takes one stack away.
        int const change = OptionValue().GetInt(add, -1);
        BattleCardBase* newest = nullptr;
        // The loop doesn't stop at a match, so the last suitable card in the list is used.
        for (auto& card : Self().InPlayCards())
            if (IsWhiteRitual(card) && card.HasSkillStackWhiteRitual()) newest = &card;
        if (!newest) return {};
        auto& card = *newest;
        auto& context = *GetBattle().context;
        // A reference into the card, so the change below takes effect at once and the check
        // afterwards sees the new value. With a change of -1, 2 stacks leave 1 and the card stays,
        // while 1 leaves 0 and it is destroyed.
        int& stacks = card.SkillApplyInformation.WhiteRitualCount;
        stacks += change;
        Sequence all = context.VfxCreator(card).CreateWhiteRitualCount(card, change);
        context.events.player.OnChangeWhiteRitualStack(Self(), card, change);
        if (stacks < 1) {
            context.events.player.OnSkillDestroyOrBanish(Self(), *OwnerCard, false, false);
            all.Add(DestroyBySkill(*this, card, parameter.skillProcessor, false));
        }
        if (auto* log = Log()) {
            // The log comes after the destruction and goes by where the card ended up, so a card
            // that reached the cemetery is logged as a death and not as a loss of stacks.
            if (card.IsInCemetery())
                log->AddLogSkillDeath(CardList{&card}, *this);
            else if (change < 0)
                log->AddLogDepriveWhiteRitualStack(change, card, *this);
            else
                log->AddLogGiveWhiteRitualStack(change, card, *this);
        }
        return all;
    }
};

// ---- counters of sides. Each target stands for its side.
struct Skill_play_count_change final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        int const count = OptionValue().GetInt(add_count, 0);
        // If the skill was attached by a skill whose owner is a special skill, the class display
        // is told so through its second argument.
        auto const* giver = GetAttachSkill();
        bool const isQuiet = giver && giver->OwnerCard->IsSpecialSkill();
        // Two targets on the same side add the count twice.
        for (auto& card : parameter.targetCards) {
            AddCurrentTrunPlayCount(card.Self(), count);
            GetBattle().context->VfxCreator(card.Self()).UpdateClassInfomation(card.Self(), !isQuiet);
        }
        // One entry for the skill's own side, whatever the targets were.
        if (auto* log = Log()) log->AddLogSkillChangePlayCount(Self().Class(), count, *this);
        return {};
    }
};
struct Skill_change_rally_count final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        int const count = OptionValue().GetInt(add_rally_count, 0);
        // Also counts per target, so a side with two targets gets the change twice. A negative
        // option lowers the count.
        for (auto& card : parameter.targetCards) card.Self().RallyCount += count;
        return {};
    }
};
// Works on the skill's own side and doesn't look at targets.
struct Skill_change_cemetery final : SkillBase {
    VfxWithLoading Start(CallParameter&) override {
        auto const options = OptionValue();
        int const more = options.GetInt(add_count, 0), less = options.GetInt(gain_count, 0);
        Parallel all;
        // Adds one dummy card per count, so the limit keeps a huge option from running a huge
        // loop. Additions come before the reduction.
        for (int i = 0; i < std::min(more, MostSlots); ++i)
            all.Add(DummyCardToCemetery(Self(), GetBattle().GetDummyInstance(), this));
        if (less > 0) all.Add(GainCemetery(Self(), less));
        // If both options are given, the log shows only the addition.
        if (auto* log = Log(); log && (more || less)) log->AddLogSkillChangeCemetery(more ? more : -less, *this);
        return Vfx(std::move(all));
    }
};
struct Skill_clear_destroyed_card_list final : SkillBase {
    VfxWithLoading Start(CallParameter& parameter) override {
        Parallel all;
        for (auto& card : parameter.targetCards) {
            // Clears the list of the side the target is on, not one of the target itself.
            all.Add(ClearDestroyedCardList(card.Self(), this));
            if (auto* log = Log()) log->AddLogSkillClearDestroyedCardList(*this, card.Self());
        }
        return Vfx(std::move(all));
    }
};
}  // namespace

// Marks slots as already picked in every random array skill of the card, without touching its
// counts. Later distinct picks then avoid them.
void TakeAsPicked(BattleCardBase& card, const std::vector<int>& slots) {
    for (auto const* form : {&card.NormalSkills, &card.EvolveSkills})
        for (auto& skill : *form)
            if (auto* const picker = dynamic_cast<SlotPicker*>(&skill))
                for (int const slot : slots) {
                    // Adds the entry if this skill has none yet. Without any slots to take over,
                    // no entry is made.
                    auto& picked = picker->PickedFor(card);
                    // Skips known slots, so calling this again with the same slots changes
                    // nothing.
                    if (!std::ranges::count(Numbers(picked), slot)) picked.Add(slot);
                }
}

// Connects each keyword with the function that makes its skill, plus flags that differ from the
// defaults.
std::span<const SkillRow> CounterSkills() {
    static constexpr SkillRow rows[] = {
        {SkillKeyword::random_array, MakeSkill<Skill_random_array>, {.isAllowDestroyTarget = true}},
        {SkillKeyword::no_duplication_random_array,
         MakeSkill<Skill_no_duplication_random_array>,
         {.isAllowDestroyTarget = true}},
        {SkillKeyword::generic_value_modifier, MakeSkill<Skill_generic_value_modifier>},
        {SkillKeyword::chant_count_change, MakeSkill<Skill_chant_count_change>},
        {SkillKeyword::spell_charge,
         MakeSkill<Skill_spell_charge>,
         {.isTargetIndicate = false, .isReportedLater = true}},
        {SkillKeyword::change_aero_lance_count, MakeSkill<Skill_change_aero_lance_count>},
        {SkillKeyword::change_super_aero_lance_count, MakeSkill<Skill_change_super_aero_lance_count>},
        {SkillKeyword::change_troupe_flare_count, MakeSkill<Skill_change_troupe_flare_count>},
        {SkillKeyword::stack_white_ritual, MakeSkill<Skill_stack_white_ritual>},
        {SkillKeyword::change_white_ritual_stack, MakeSkill<Skill_change_white_ritual_stack>},
        {SkillKeyword::play_count_change, MakeSkill<Skill_play_count_change>},
        {SkillKeyword::change_rally_count, MakeSkill<Skill_change_rally_count>},
        {SkillKeyword::change_cemetery, MakeSkill<Skill_change_cemetery>, {.isTargetIndicate = false}},
        {SkillKeyword::clear_destroyed_card_list, MakeSkill<Skill_clear_destroyed_card_list>},
    };
    // The table is static, so the returned span stays valid after the call.
    return rows;
}
}  // namespace battle
