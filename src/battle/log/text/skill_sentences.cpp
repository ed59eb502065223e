// One sentence per keyword of a given skill.
#include "battle/log/text/skill_sentences.h"

#include <array>

#include "battle/log/text/attach_skill_clauses.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
namespace {
using enum ContentKeyword;
using B = BattleLogTextBuilderAttachSkill;
using Counts = std::vector<std::pair<std::string, int>>;  // in the order of their first appearance

// ---- tokens
struct SummonTokenLogInfo {
    std::string CardName, Piece;
    int Count = 1;
};
std::vector<SummonTokenLogInfo> TokensOf(const B& b, ContentKeyword option) {
    std::vector<SummonTokenLogInfo> tokens;
    if (b.Aim().TargetFilter.Is(self)) return {{b.Get("BattleLog_0095"), b.Get("BattleLog_0211"), 1}};
    for (int const id : SkillOptionValue::ParseOptionTokenID(b.skill.GetOption(option))) {
        auto const* card = b.skill.GetBattle().Master->GetCardParameterFromId(id);
        if (!card) continue;
        std::string const name(card->CardName());
        auto const same = std::ranges::find(tokens, name, &SummonTokenLogInfo::CardName);
        if (same != tokens.end())
            ++same->Count;
        else
            tokens.push_back(
                {name, b.Get(card->CharType == quivel::CharaType::NORMAL ? "BattleLog_0211" : "BattleLog_0212"), 1});
    }
    return tokens;
}
bool IsOpenEnded(const B& b) { return b.Number(random_count, -1) != -1 || b.Number(repeat_count, -1) != -1; }

std::string AttachSummonToken(const B& b) {
    b.skill.Call().SetupOptionValue();
    if (IsOpenEnded(b)) return {};
    auto const timing = b.GetSkillTiming(), condition = b.GetSkillCondition();
    auto const* cost = FindFilter(b.Aim(), ContentKeyword::cost);
    if (cost && cost->Op == CompareOp::NearestUpTo && b.Aim().TargetFilter.Is(destroyed_card_list))
        return b.Get("BattleLog_0184", {timing, cost->ValueStr});
    auto const repeats = b.skill.GetOption(repeat_count);
    bool const isVariable = repeats.find('{') != repeats.npos && repeats.find('}') != repeats.npos;
    std::string tail, all;
    if (b.isBuffText && isVariable)
        tail = b.Get("BattleLog_0170", {repeats.find("base_cost") != repeats.npos ? b.Get("BattleLog_0139") : ""});
    for (auto const& token : TokensOf(b, summon_token))
        all += b.Get("BattleLog_0058",
                     {timing, token.CardName, isVariable ? b.Get("BattleLog_0152") : std::to_string(token.Count), tail,
                      condition, token.Piece});
    return all;
}
std::string AttachTokenDraw(const B& b) {
    if (IsOpenEnded(b)) return {};
    auto const timing = b.GetSkillTiming(), condition = b.GetSkillCondition();
    std::string all;
    for (auto const& token : TokensOf(b, token_draw))
        all += b.Get("BattleLog_0107", {timing, token.CardName, token.Count, condition});
    return all;
}
std::string AttachUpdateDeck(const B& b) {  // known as _GetSkillUpdateIdCounts
    std::string count = b.Select() ? b.GetSkillTargetCount() : "0";
    if (b.skill.Declaration().Options.HasInfoByName(token_draw)) {
        auto const ids = b.skill.GetOption(token_draw);
        int const repeats = SkillOptionValue::ParseTokenOption(ids);
        count = std::to_string(repeats != -1 ? repeats : int(SkillOptionValue::ParseOptionTokenID(ids).size()));
    }
    return b.Get("BattleLog_0132", {b.GetSkillTiming(), count});
}

// ---- damage
std::string AttachDamage(const B& b) {
    auto const text = b.skill.GetOption(damage);
    if (text.find("{both.return_card.count}") != text.npos) return b.Get("BattleLog_0263");
    auto const amount = text == "{op.be_attacked.offense}"      ? b.Get("BattleLog_0255")
                        : text == "{me.destroyed_card.offense}" ? b.Get("BattleLog_0256")
                                                                : std::to_string(b.AtLeast0(damage));
    return b.Get("BattleLog_0089", {b.GetSkillCondition(), b.GetSkillTiming(), b.RandomMark(), b.GetSkillTarget(),
                                    amount, b.GetSkillCallCount(), b.isBuffText ? b.GetSkillPreProcessText() : ""});
}
std::string AttachDamageCut(const B& b) {
    constexpr int unclipped = std::numeric_limits<int>::max();
    if (int const lowest = b.Number(life_lower_limit); lowest > 0)
        return b.Get("BattleLog_0146", {b.GetSkillTarget(), lowest - 1, lowest});
    int const most = b.Number(cut_clipping, unclipped);
    if (most == unclipped) return b.Get("BattleLog_0109", {b.AtLeast0(cut_amount)});
    return b.Get("BattleLog_0045", {most + 1, most, b.GetSkillCondition()});
}

// ---- other keywords
std::string AttachDraw(const B& b) {
    auto const timing = b.GetSkillTiming();
    if (b.IsRandom() && b.Select()->Context.find('{') != std::string::npos) {
        constexpr std::string_view byHand = "-{me.hand.count}";
        auto count = b.Select()->Context;
        if (count.find(byHand) == std::string::npos) return b.Get("BattleLog_0136", {timing});
        for (auto at = count.find(byHand); at != std::string::npos; at = count.find(byHand))
            count.erase(at, byHand.size());
        return b.Get("BattleLog_0185", {timing, b.GetSkillCondition(), count});
    }
    bool const isNarrowed =
        std::ranges::any_of(b.Aim().CardFilterList, [](auto& filter) { return !filter.Is(none) && !filter.Is(all); });
    if (isNarrowed) return b.Get("BattleLog_0061", {timing, b.GetSpecificCard(true)});
    return b.Get("BattleLog_0110", {b.GetSkillCondition(), timing, b.GetSkillTargetCount()});
}
std::string AttachPowerUp(const B& b) {
    int const attack = b.Number(add_offense), toLife = b.Number(add_life);
    auto const period = b.GetSkillPeriod(b.isNow), timing = b.GetSkillTiming(), target = b.GetSkillTarget();
    if (!attack && !toLife)
        return b.Get("BattleLog_0090",
                     {period, timing, target, b.Number(multiply_offense, 1), b.Number(multiply_life, 1)});
    auto const [attackText, lifeText] = BattleLogUtility::GetBuffValueStringFormatted(attack, toLife, false, false);
    auto cost = b.GetSpecificCardCostInformation(true);
    if (!cost.empty() && !b.isBuffText) cost = b.Get("BattleLog_0225");
    return b.Get("BattleLog_0119", {timing, target, attackText, lifeText, b.GetSkillCondition(), b.RandomMark(), cost});
}
std::string AttachGuard(const B& b) {
    if (b.Aim().TargetFilter.Is(self)) return b.Get("BattleLog_0007");
    bool const isOwn = b.Aim().BattlePlayerFilter == BattlePlayerFilter::Self;
    return b.Get("BattleLog_0233", {b.GetSkillTiming(), b.RandomMark(), b.PlayerWord(b.Aim().BattlePlayerFilter),
                                    b.GetSpecificCard(true), b.Get(isOwn ? "BattleLog_0240" : "BattleLog_0243")});
}
std::string AttachCostChange(const B& b) {
    auto const cost = b.GetSkillOptionSetCost();
    if (b.skill.Declaration().Options.HasInfoByName(set))
        return b.Get("BattleLog_0062", {b.GetSkillCondition(), b.GetSkillTarget(), cost});
    return b.Get("BattleLog_0261",
                 {b.GetSkillTiming(), b.GetSkillCondition(), b.RandomMark(), b.GetSkillTarget(), cost});
}
std::string AttachSummonCard(const B& b) {
    if (b.Select() && b.Select()->Is(cost_no_duplication_random_count))
        return b.Get("BattleLog_0148_Costs", {b.GetSkillTiming()});
    return b.Get("BattleLog_0099", {b.GetSkillTiming(), b.GetSkillTarget(), b.GetSkillTargetCount()});
}
std::string AttachShield(const B& b) {
    auto const kind = b.skill.OptionValue().GetShieldSkillGainType(type);
    return kind == SkillGainType::ShieldSkill ? b.Get("BattleLog_0016")
           : kind == SkillGainType::ShieldAll ? b.Get("BattleLog_0015")
                                              : "";
}
std::string AttachAttackCount(const B& b) {
    bool const isRecovery = b.skill.OptionValue().GetString(attack_count) == "recovery";
    return b.Get("BattleLog_0018", {isRecovery ? -1 : b.Number(attack_count, -1)});
}

struct Row {
    SkillKeyword word;
    std::string (*build)(const B&);
};
#define SAYS(text, ...) [](const B& b) { return b.Get(text, {__VA_ARGS__}); }
constexpr Row rows[] = {
    {SkillKeyword::damage_modifier, SAYS("BattleLog_0122", "+" + std::to_string(b.AtLeast0(add_damage)))},
    {SkillKeyword::attach_skill, SAYS("BattleLog_0100", b.GetSkillTiming(), "")},  // that skill has its own sentence
    {SkillKeyword::attack_by_life, SAYS("BattleLog_0135")},
    {SkillKeyword::attack_count, AttachAttackCount},
    {SkillKeyword::banish, SAYS("BattleLog_0081", b.GetSkillTiming(), b.GetSkillTarget())},
    {SkillKeyword::cant_play, SAYS("BattleLog_0104", b.GetSkillPeriod(false))},
    {SkillKeyword::cost_change, AttachCostChange},
    {SkillKeyword::damage, AttachDamage},
    {SkillKeyword::damage_cut, AttachDamageCut},
    {SkillKeyword::destroy, SAYS("BattleLog_0059", b.GetSkillTiming(), b.GetSkillTarget())},
    {SkillKeyword::discard, SAYS("BattleLog_0094", b.GetSkillCondition(), b.GetSkillTiming(), b.GetSpecificCard(true),
                                 b.RandomMark("BattleLog_0224"))},
    {SkillKeyword::drain, SAYS("BattleLog_0006")},
    {SkillKeyword::draw, AttachDraw},
    {SkillKeyword::evolve, SAYS("BattleLog_0258")},
    {SkillKeyword::guard, AttachGuard},
    {SkillKeyword::heal,
     SAYS("BattleLog_0116", b.GetSkillCondition(), b.GetSkillTiming(), b.GetSkillTarget(), b.AtLeast0(healing))},
    {SkillKeyword::ignore_guard, SAYS("BattleLog_0008")},
    {SkillKeyword::killer, SAYS("BattleLog_0009")},
    {SkillKeyword::lose, [](const B&) { return std::string("効果を全て失う"); }},
    {SkillKeyword::metamorphose, [](const B&) { return std::string(); }},
    {SkillKeyword::not_be_attacked, SAYS("BattleLog_0010")},
    {SkillKeyword::possess_ep_modifier,
     SAYS("BattleLog_0153", b.GetSkillTiming(), b.GetSkillCondition(), b.GetSkillTarget(), b.AtLeast0(add_ep))},
    {SkillKeyword::powerup, AttachPowerUp},
    {SkillKeyword::pp_modifier,
     SAYS("BattleLog_0125", b.GetSkillPeriod(b.isNow), b.GetSkillTiming(), b.AtLeast0(add_pp))},
    {SkillKeyword::quick,
     [](const B& b) {
         return b.Aim().TargetFilter.Is(self) ? b.Get("BattleLog_0011") : b.Get("BattleLog_0195", {b.GetSkillTiming()});
     }},
    {SkillKeyword::return_card, SAYS("BattleLog_0060", b.GetSkillTiming(), b.GetSkillTarget())},
    {SkillKeyword::rush, SAYS("BattleLog_0012")},
    {SkillKeyword::shield, AttachShield},
    {SkillKeyword::sneak, SAYS("BattleLog_0013")},
    {SkillKeyword::spell_charge, SAYS("BattleLog_0186", b.GetSkillTiming(), b.GetSkillCondition())},
    {SkillKeyword::summon_card, AttachSummonCard},
    {SkillKeyword::summon_token, AttachSummonToken},
    {SkillKeyword::token_draw, AttachTokenDraw},
    {SkillKeyword::update_deck, AttachUpdateDeck},
};
#undef SAYS
const Row* FindBuilder(SkillKeyword word) {
    auto const row = std::ranges::find(rows, word, &Row::word);
    return row == std::end(rows) ? nullptr : row;
}
// Removes the spaces that empty parts leave.
std::string Tidy(std::string_view sentence) {
    std::string tidy;
    for (char const c : sentence) {
        if ((c == ':' || c == '.') && tidy.ends_with(' ')) tidy.pop_back();
        if (c != ' ' || (!tidy.empty() && tidy.back() != ' ')) tidy += c;
    }
    while (tidy.ends_with(' ')) tidy.pop_back();
    return tidy;
}
}  // namespace

bool SkillSentences::HasBuilder(SkillKeyword word) { return FindBuilder(word) != nullptr; }
std::string SkillSentences::BuildTextAttachSkill(const SkillBase& skill, bool isBuffText, bool isNow) const {
    auto const* row = FindBuilder(skill.Declaration().Keyword);
    return row ? Tidy(row->build({copy_, skill, texts_, isBuffText, isNow})) : "";
}

// ---- hidden cards
std::string SkillSentences::GetSkillTargetPlayerText(const SkillBase& skill) const {
    bool const isOwn = B(copy_, skill, texts_, true, false).Aim().BattlePlayerFilter == BattlePlayerFilter::Self;
    return Get(isOwn ? "BattleLog_0218" : "BattleLog_0219");
}
std::string SkillSentences::GetPlayerAndPlace(const SkillBase& skill, ContentKeyword place) const {
    bool const isOwn = B(copy_, skill, texts_, true, false).Aim().BattlePlayerFilter == BattlePlayerFilter::Self;
    switch (place) {
        case inplay:
            return Get(isOwn ? "BattleLog_0240" : "BattleLog_0243");
        case hand:
            return Get(isOwn ? "BattleLog_0241" : "BattleLog_0244");
        case deck:
            return Get(isOwn ? "BattleLog_0242" : "BattleLog_0245");
        default:
            return {};
    }
}
std::string SkillSentences::HiddenHand(std::string_view id, const SkillBase& skill, std::string effect) const {
    return Tidy(Get(id, {GetSkillTargetPlayerText(skill), Get("BattleLog_0206"),
                         B(copy_, skill, texts_, true, false).GetSpecificCard(true), std::move(effect),
                         GetPlayerAndPlace(skill, hand)}));
}
std::string SkillSentences::BuildTextBuffInHandAdd(int addAttack, int addLife, const SkillBase& skill,
                                                   bool isTargetInOpponentHand) const {
    auto const [attack, life] = BattleLogUtility::GetBuffValueStringFormatted(addAttack, addLife, false, false);
    return isTargetInOpponentHand ? HiddenHand("BattleLog_0223", skill, Get("BattleLog_0040", {attack, life}))
                                  : Get("BattleLog_0086", {attack, life});
}
std::string SkillSentences::BuildTextBuffInDeckAdd(const SkillBase& skill, int addAttack, int addLife) const {
    auto const [attack, life] = BattleLogUtility::GetBuffValueStringFormatted(addAttack, addLife, false, false);
    B const b(copy_, skill, texts_, true, false);
    return Tidy(
        Get("BattleLog_0223", {b.PlayerWord(b.Aim().BattlePlayerFilter), Get("BattleLog_0207"), b.GetSpecificCard(true),
                               Get("BattleLog_0040", {attack, life}), GetPlayerAndPlace(skill, deck)}));
}
std::string SkillSentences::BuildTextMetamorphose(const BattleCardBase* newCard, const BattleCardBase* oldCard,
                                                  const SkillBase& skill, bool isTargetInOpponentHand,
                                                  int metamorphoseCardID) const {
    if (isTargetInOpponentHand) {
        auto const name = B(copy_, skill, texts_, true, false).CardNameOf(metamorphoseCardID);
        return HiddenHand("BattleLog_0228", skill, Get("BattleLog_0231", {name}));
    }
    BattleLogUtility const names(texts_.Text);
    return Get("BattleLog_0050", {names.GetCardName(*oldCard), names.GetCardName(*newCard)});
}
std::string SkillSentences::BuildTextChangeClan(int newClan, const SkillBase& skill,
                                                bool isTargetInOpponentHand) const {
    auto told = Get("BattleLog_0087", {texts_.ClanName(newClan)});
    return isTargetInOpponentHand ? HiddenHand("BattleLog_0227", skill, std::move(told)) : told;
}
std::string SkillSentences::BuildTextChangeTribe(int newTribe, const SkillBase& skill,
                                                 bool isTargetInOpponentHand) const {
    auto told = Get("BattleLog_0088", {texts_.TribeName(newTribe)});
    return isTargetInOpponentHand ? HiddenHand("BattleLog_0227", skill, std::move(told)) : told;
}
std::string SkillSentences::BuildTextAttachSkill(const SkillBase& skill, bool isTargetInOpponentHand) const {
    auto told = Get("BattleLog_0005", {""});
    if (!isTargetInOpponentHand) return told;
    B const b(copy_, skill, texts_, true, false);
    return Tidy(Get("BattleLog_0229", {GetSkillTargetPlayerText(skill), Get("BattleLog_0206"), b.RandomMark(),
                                       b.GetSpecificCard(true), std::move(told), GetPlayerAndPlace(skill, hand)}));
}
}  // namespace battle
