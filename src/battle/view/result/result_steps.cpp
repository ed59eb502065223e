// Steps that several kinds of battle show. Who builds one gives it its routine here.
#include "battle/view/manager/shown_battle.h"
#include "battle/view/result/battle_result_ui_controller.h"
#include "framework/util/system_text.h"
#include "net/requests/arena/arena_data.h"
#include "net/requests/battle/match_finish.h"

namespace battle {
static engine::Routine TellOfLottery(engine::Ref<BattleResultUIController> result) {
    bool const isWatched = result->Battle().GetBattle().IsWatchBattle;
    auto const* finish = result->ResultReporter && !isWatched ? result->ResultReporter->Data() : nullptr;
    if (finish) co_await quivel::ShowCpAppliedDialog(finish->AchievedInfo.lottery, true);
}
const ResultStep LotteryStep{ResultMoment::BeforeRewards, TellOfLottery};

static engine::Routine ShowColosseumRound(engine::Ref<BattleResultUIController> result) {
    using quivel::ColosseumResultEffect;
    auto const& texts = quivel::SystemText::Current();
    auto const reached = quivel::Data::ResultEffect;
    if (reached == ColosseumResultEffect::None) co_return;
    auto const name = [] { return engine::Label::Plain(quivel::Data::ArenaData->CompetitionData.CompetitionName); };
    std::string const title =
        result->Battle().SetUp().Kind == BattleType::Competition ? texts.Get("Competition_0033", {name()})
        : reached == ColosseumResultEffect::GroupA               ? std::string(texts.Get("Colosseum_0034"))
        : reached == ColosseumResultEffect::Final                ? std::string(texts.Get("Colosseum_0037"))
                                                  : texts.Get("Colosseum_0038", {texts.Get("Colosseum_0001")});
    co_await result->RunMatch(title);
}
const ResultStep ColosseumRoundStep{ResultMoment::AfterClassExperience, ShowColosseumRound};
}  // namespace battle
