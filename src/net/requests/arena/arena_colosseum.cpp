#include "net/requests/arena/arena_colosseum.h"

#include "engine/data/json.h"
#include "framework/util/system_text.h"
#include "net/requests/load_rows.h"

namespace quivel {
using engine::Json;

Format ArenaColosseum::ApiDeckFormatParse(eRule rule) {
    switch (rule) {
        case eRule::RotationBo1:
            return Format::Rotation;
        case eRule::UnlimitedBo1:
            return Format::Unlimited;
        case eRule::Crossover:
            return Format::Crossover;
        case eRule::MyRotation:
            return Format::MyRotation;
        default:
            return Format::None;
    }
}
Format ArenaColosseum::FormatOfDeck() const {
    return IsTwoPickRule()           ? Format::TwoPick
           : Rule == eRule::HOF      ? Format::Hof
           : Rule == eRule::WindFall ? Format::Windfall
                                     : DeckFormat;
}
ArenaColosseum::eStageNo ArenaColosseum::GetStageNoFromRoundId(eRound round) {
    return round == eRound::Round2A || round == eRound::Round2B ? eStageNo::Stage2
           : round == eRound::FinalA || round == eRound::FinalB ? eStageNo::FinalStage
                                                                : eStageNo::Stage1;
}
int ArenaColosseum::GetRoundNumber(eRound round) {
    return round == eRound::Round1 ? 1 : GetStageNoFromRoundId(round) == eStageNo::Stage2 ? 2 : 0;
}
std::string ArenaColosseum::GetGroupText(eRound round) {
    auto const& texts = SystemText::Current();
    if (round == eRound::Round2B || round == eRound::FinalB) return std::string(texts.Get("Colosseum_0021"));
    if (round == eRound::Round2A || round == eRound::FinalA) return std::string(texts.Get("Colosseum_0020"));
    return "";
}

void ArenaColosseum::ReadInfo(const Json& info) {
    if (!(IsColosseumPeriod = info["is_colosseum_period"].ToBool())) return;
    constexpr auto Long = ConvertTime::FORMAT::TIME_DATE_LONG;
    Rule = eRule(info["deck_format"].ToInt());
    DeckFormat = ApiDeckFormatParse(Rule);
    Name = info["colosseum_name"].ToText();
    IsRoundPeriod = info["is_round_period"].ToBool();
    IsSpecialMode = info.Get("is_special_mode", 0) == 1;
    StageNo = eStageNo(info[IsRoundPeriod ? "now_round" : "next_round"].ToInt());
    auto const start = TimeUtil::ParseServerTime(info["start_time"].ToText());
    auto const end = IsRoundPeriod ? TimeUtil::ParseServerTime(info["end_time"].ToText()) : start;
    Remaining.emplace(end, double(PlayerStaticData::UserTime.serverTime));
    auto const from = ConvertTime::ToLocal(start, Long);
    auto const& texts = SystemText::Current();
    NowRoundTimeText = IsRoundPeriod ? texts.Get("Colosseum_0033", {from, ConvertTime::ToLocal(end, Long)})
                                     : texts.Get("Colosseum_0063", {from});
    NeedsFirstTips = info.Get("is_display_tips", 0) == 1;
    ColosseumId = info.Get("colosseum_id", 0);
    CanUseNonPossessionCard = info.Get("is_all_card_enabled", 0) == 1;
    if (auto* const sale = info.Find(ShopExpirtyInfo::JSON_KEY)) ExpirtyInfo = ShopExpirtyInfo(*sale);
}
}  // namespace quivel
