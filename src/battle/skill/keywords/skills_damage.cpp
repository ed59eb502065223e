// The keyword "damage".
#include <algorithm>

#include "battle/moves/card_movements.h"
#include "battle/moves/damage.h"
#include "battle/skill/keywords/skills.h"
#include "battle/skill/run/skill_processor.h"
#include "battle/skill/run/skill_triggers.h"

namespace battle {
namespace {
using enum ContentKeyword;

// ---- the same amount for all targets, one amount shared out, or a separate amount for each
struct Skill_damage final : SkillBase {
    // Dead cards leave a copy of the target list, so parameter.targetCards stays as it was. Deal
    // then picks the way of sharing out the damage, and the run object gathers what each hit did.
    // Both the log and the final event read from it, so they must come after Deal.
    VfxWithLoading Start(CallParameter& parameter) override {
        CardList targets = parameter.targetCards;
        targets.Keep([](const BattleCardBase& card) { return !card.IsDead(); });
        context().events.player.OnSkillDamageStart(Self(), *OwnerCard);
        Run run{*this, parameter.skillProcessor};
        auto const type = OptionValue().GetString(ContentKeyword::type);
        Vfx shown = Deal(run, targets, type);
        // Logged after dead cards have left the board, because the log says how they died.
        if (auto* log = Log())
            for (auto const& hit : run.logged) log->AddLogSkillDamage(*hit.before, *hit.hurt, hit.lost, *this);
        context().events.player.OnDamage(Self(), run.targets, run.results, type == "oldest");
        return shown;
    }

private:
    // What one Start collects. TakeDamageSingle adds one result per hit, in the order of the hits,
    // and the other methods find their results by that position. It lives only as long as Start,
    // so nothing here carries over to the next use of the skill.
    struct Run {
        Skill_damage& skill;
        SkillProcessor& queue;
        CardList targets = {};  // the damaged cards
        std::vector<DamageResult> results = {};
        struct Hit {
            const BattleCardBase *before, *hurt;
            int lost;
        };
        std::vector<Hit> logged = {};  // for the log
    };
    // Picks the first form that applies: damage per target group, then a random amount for each
    // target, then a list of amounts by position, then a single amount. An empty effect means that
    // no damage was dealt. It may shorten targets.
    Vfx Deal(Run& run, CardList& targets, const std::string& type) {
        auto const options = OptionValue();
        if (auto const each = options.GetString(per_target_damage); !each.empty()) return PerTarget(run, targets, each);
        if (type == "each_target") {
            auto const candidates = Amounts(random_damage);
            if (candidates.empty()) return {};
            std::vector<int> drawn;  // all random numbers are used before any damage is dealt
            // One draw per target, so drawn[i] belongs to targets[i]. The same candidate can be
            // drawn for several targets.
            for (int i = 0; i < targets.Count(); ++i)
                drawn.push_back(candidates[std::size_t(GetBattle().StableRandom(int(candidates.size())))]);
            return ToEachTarget(run, targets, drawn);
        }
        if (type == "oldest_each_target") {
            auto const amounts = Amounts(damage);
            if (amounts.empty()) return {};
            // ToEachTarget reads amounts[i] for each target, so there must not be more targets
            // than amounts. With "3:1" and four targets, the first takes 3, the second 1 and the
            // others leave the list.
            targets.Cut(int(amounts.size()));
            return ToEachTarget(run, targets, amounts);
        }
        // -1 stands for a missing amount. The skill still goes on if other skills add damage, and
        // Of then starts from 0 instead of -1.
        int const amount = GetInt(damage, -1);
        if (amount == -1 && AddedDamage() == 0) return {};
        return type == "oldest" ? SharedOut(run, targets, amount) : SameForAll(run, targets, amount);
    }

    IBattleContext& context() const { return *GetBattle().context; }
    // The same word goes to AddDamageByClassUseCard and to DamageParam::Of, so both judge the card
    // by the same type. It is empty if the card is none of the four.
    std::string_view GetCardType() const {
        return OwnerCard->IsUnit()    ? "unit"
               : OwnerCard->IsSpell() ? "spell"
               : OwnerCard->IsField() ? "field"
               : OwnerCard->IsClass() ? "class"
                                      : "";
    }
    int AddedDamage() const { return Self().AddDamageByClassUseCard(GetCardType()); }
    DamageParam Of(int amount) const {  // -1: only the extra damage of other skills
        return DamageParam::Of(amount == -1 ? 0 : amount, *OwnerCard, GetCardType());
    }
    // A piece that isn't a number becomes -1 instead of being dropped, because the amounts are
    // matched to targets by position. "3:x:1" gives 3, -1, 1, and the third target still takes 1.
    std::vector<int> Amounts(ContentKeyword option) const {
        std::vector<int> all;
        auto const text = OptionValue().GetStringAllParse(option, ':');
        if (!text.empty())
            for (auto const piece : Split(text, ':')) all.push_back(ParseInt32(piece).value_or(-1));
        return all;
    }

    // Returns the card that was damaged, which may be another one because of reflection.
    BattleCardBase& TakeDamageSingle(Run& run, BattleCardBase& target, const DamageParam& damage) {
        // The card that will really be hurt must be known before the damage, because its life is
        // compared before and after. ApplyDamage is still called on the original target, which is
        // also passed as reflectCard if the damage is reflected.
        auto& hurt = GetDamageReflectionTarget(target, true);
        bool const isReflected = &hurt != &target;
        // Taken before ApplyDamage, and only if there is a log. A card that goes from 5 life to 2
        // is logged with 3 lost.
        auto const* before = Log() ? &hurt.Snapshot() : nullptr;
        run.results.push_back(target.ApplyDamage(
            damage, {.skill = this, .queue = &run.queue, .reflectCard = isReflected ? &target : nullptr}));
        if (before) run.logged.push_back({before, &hurt, before->Life() - hurt.Life()});
        run.targets.Add(hurt);
        if (OwnerCard->IsUnit()) CausedDamageLife(Self().Class(), run.results.back().DamageApplied);
        return hurt;
    }
    // Queues the skills that react to this damage. The first number is the amount aimed at the
    // card, the second is what the result says was applied, so the two can differ.
    void RegisterDamageTriggerSkill(Run& run, BattleCardBase& hurt, int dealt, int applied) {
        StartSkillWhenDamageSelfAndOther(Self(), this, {&hurt}, run.queue, dealt, applied);
    }
    // Returns the effects, and destroys cards that died.
    Vfx MakeSkillVfx(Run& run, const CardList& targets, std::size_t from, bool hasEffect = true) {
        // The position from is that of the first result to show. SharedOut passes its newest
        // result, so that no hit is shown twice, and the others pass 0 to show them all. Cards are
        // destroyed here and not in TakeDamageSingle, so the caller decides how many hits land
        // before the dead leave.
        Parallel before, now, after, destroyed;
        // Without an effect the sequence still waits for the effect's time, so that the damage
        // appears at the same moment as it would with one.
        Vfx shown = hasEffect ? CreateSkillEffect(targets) : context().Wait(BuildInfo->Presentation->effectTime);
        Vfx seen = OwnerCard->SkillApplyInformation.Has(Ability::Sneak) ? AfterAddDamage(*OwnerCard) : Vfx();
        for (auto i = from; i < run.results.size(); ++i) {
            before.Add(run.results[i].PreDamageVfx);
            now.Add(run.results[i].Vfx);
            after.Add(run.results[i].PostDamageVfx);
        }
        for (auto& target : targets) {
            auto& hurt = GetDamageReflectionTarget(target, true);
            if (hurt.IsDead())
                destroyed.Add(
                    CardManagement(hurt, run.queue, CARD_MANAGEMENT::DESTROY, {.skill = this, .isRandom = UsedRandom}));
            else if (UsedRandom)
                hurt.Self().PredictionDamageRandomCards.Add(hurt);
        }
        // The order of these lines is the order on screen: what comes before the damage, the
        // skill's effect, the owner's own change, the damage, what follows it, and the destroyed
        // cards last.
        Sequence all = Vfx(std::move(before));
        all.Add(std::move(shown));
        all.Add(std::move(seen));
        all.Add(std::move(now));
        all.Add(std::move(after));
        all.Add(std::move(destroyed));
        return all;
    }

    Vfx SameForAll(Run& run, const CardList& targets, int amount) {
        auto const damage = Of(amount);
        // All targets are damaged before the first reaction is queued. hurt[i] and results[i]
        // belong to the same hit because run is still empty here and each TakeDamageSingle call
        // adds one result.
        CardList hurt;
        for (auto& target : targets) hurt.Add(TakeDamageSingle(run, target, damage));
        for (int i = 0; i < hurt.Count(); ++i)
            RegisterDamageTriggerSkill(run, hurt[i], damage.Damage, run.results[std::size_t(i)].DamageApplied);
        return MakeSkillVfx(run, targets, 0);
    }
    // Each target takes damage up to its life, and the next one takes the rest. The leader comes last.
    Vfx SharedOut(Run& run, CardList targets, int amount) {
        auto damage = Of(amount);
        // The rest starts from damage.Damage and not from amount, so whatever Of has added is
        // shared out too.
        int rest = damage.Damage;
        // Only the first place is checked for the leader. A leader who is the only target stays
        // where it is.
        if (targets.Count() > 1 && targets[0].IsClass()) {
            auto& leader = targets[0];
            targets.RemoveAt(0);
            targets.Add(leader);
        }
        bool const isOnce = BuildInfo->Presentation->effectTargetType == quivel::EffectTargetType::AREA_OPPONENT;
        Parallel all;
        // The first target is hit even if the damage is 0, so reactions and effects still happen.
        // Later targets are hit only while something is left.
        for (int i = 0; i < targets.Count() && (i == 0 || rest > 0); ++i) {
            auto& target = targets[i];
            // The last target takes all that is left, even beyond its life. With 7 damage, units
            // with 2 and 3 life and the leader, the hits are 2, 3 and 2.
            damage.Damage = i == targets.Count() - 1 ? rest : std::min(rest, target.Life());
            auto& hurt = TakeDamageSingle(run, target, damage);
            RegisterDamageTriggerSkill(run, hurt, damage.Damage, run.results.back().DamageApplied);
            // Called for each hit, so a unit that died is destroyed before the next target is
            // damaged. An area effect is shown with the first hit only.
            all.Add(MakeSkillVfx(run, {&target}, run.results.size() - 1, i == 0 || !isOnce));
            // Subtracts the amount aimed at the target, not the amount applied. Damage that a
            // target prevents is not passed on to the next one.
            rest -= damage.Damage;
        }
        return all;
    }
    Vfx ToEachTarget(Run& run, const CardList& targets, const std::vector<int>& amounts) {
        // Extra damage may be used up by the first hit but counts for all, so all amounts are calculated first.
        int const added = AddedDamage();
        std::vector<std::pair<BattleCardBase*, DamageParam>> hits;
        // A target whose amount is -1 is left out, unless extra damage gives it something to take.
        for (int i = 0; i < targets.Count(); ++i)
            if (int const amount = amounts[std::size_t(i)]; amount != -1 || added > 0)
                hits.emplace_back(&targets[i], Of(amount));
        for (auto& [target, damage] : hits) Hit(run, *target, damage);
        return run.results.empty() ? Vfx() : MakeSkillVfx(run, targets, 0);
    }
    void Hit(Run& run, BattleCardBase& target, const DamageParam& damage) {
        auto& hurt = TakeDamageSingle(run, target, damage);
        RegisterDamageTriggerSkill(run, hurt, damage.Damage, run.results.back().DamageApplied);
    }
    // For example "(damage:2)(target:op.inplay.unit):(damage:1)(target:...)". The first entry that includes the target
    // counts.
    Vfx PerTarget(Run& run, const CardList& targets, const std::string& text) {
        struct PerTargetDamageInfo {
            int Damage;
            CardList ApplyCards;
        };
        std::vector<PerTargetDamageInfo> entries;
        auto const add = [&](std::string_view entry) {
            if (entry.empty()) return;
            // Returns the text between the key and the next bracket: "damage:" in
            // "(damage:2)(target:...)" gives "2". A missing key gives an empty text. Without a
            // closing bracket the text runs to the end.
            auto const value = [&](std::string_view key) {
                auto const at = entry.find(key);
                if (at == entry.npos) return std::string_view();
                auto const from = at + key.size();
                return entry.substr(from, entry.find(')', from) - from);
            };
            // The targets of an entry are looked up while the text is read, before the first hit,
            // so damage dealt by one entry can't change which cards another one covers.
            entries.push_back({ParseInt32(value("damage:")).value_or(-1),
                               TargetOf(value("target:")).Filtering(SkillFilterVariable(*this, NothingHappened))});
        };
        std::size_t from = 0;
        // A colon separates entries only outside brackets. In
        // "(damage:2)(target:a):(damage:1)(target:b)" the colon after "damage" is at depth 1 and
        // is skipped, while the one between ")" and "(" is at depth 0 and ends the first entry.
        for (int depth = 0, i = 0; i < int(text.size()); ++i) {
            depth += (text[std::size_t(i)] == '(') - (text[std::size_t(i)] == ')');
            if (text[std::size_t(i)] != ':' || depth) continue;
            add(std::string_view(text).substr(from, std::size_t(i) - from));
            from = std::size_t(i) + 1;
        }
        // No colon follows the last entry, so it is added after the loop.
        add(std::string_view(text).substr(from));
        int const added = AddedDamage();
        for (auto& target : targets) {
            auto const entry = std::ranges::find_if(entries, [&](auto& e) { return e.ApplyCards.Has(target); });
            if (entry != entries.end() && (entry->Damage != -1 || added > 0)) Hit(run, target, Of(entry->Damage));
        }
        return run.results.empty() ? Vfx() : MakeSkillVfx(run, targets, 0);
    }
};
}  // namespace

// The rows are static, so the returned span stays valid after the call.
std::span<const SkillRow> DamageSkills() {
    static constexpr SkillRow rows[] = {
        {SkillKeyword::damage, MakeSkill<Skill_damage>, {.isTargetIndicate = false, .isForAll = true}},
    };
    return rows;
}
}  // namespace battle
