#include "battle/view/recovery/operation_recorder.h"

#include "battle/rule_types.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/manager/single_battle_mgr.h"
#include "battle/view/online/online_screen.h"
#include "battle/view/operate/operate_mgr.h"
#include "battle/view/recorder/json_read.h"
#include "battle/view/recorder/record_files.h"
#include "net/requests/story/selected_story.h"

namespace battle {
using engine::Json;

static std::int64_t Ticks(std::int64_t seconds) {  // units of 100 ns since the year 1
    constexpr std::int64_t perSecond = 10'000'000, until1970 = 62'135'596'800;
    return (seconds + until1970) * perSecond;
}

static bool IsCounted(EmotionType type) {  // automatic emotes don't count towards the limit
    return type != EmotionType::LOSE && type != EmotionType::SURRENDER_LOSE &&
           !quivel::ClassCharaPrm::IsEvolutionEmotionType(type);
}

void SingleBattleOperationRecorder::SetupRecording(ShownBattle& battle) {
    // without its story the battle couldn't be resumed
    if (battle.SetUp().Kind == BattleType::Story && !quivel::Data::SelectedStoryInfo) return;
    _battleMgr = &battle;
    if (auto const& resumed = battle.Contents.Resumed) {
        _setupJsonData = resumed->Document["setup"];
        if (auto const* const operations = resumed->Document.Find("operations"))
            _operationJsonDataList.assign(operations->Items().begin(), operations->Items().end());
    } else {
        _setupJsonData = RecoveryOperationInfo::WriteSetup(battle);
    }
    FollowOpening();
    FollowOperations();
    if (IsOnline()) FollowMatch(battle);
}
void SingleBattleOperationRecorder::FollowMatch(ShownBattle& battle) {
    FollowSkillTargets();
    if (auto const& resumed = battle.Contents.Resumed) {
        if (auto const* const targets = resumed->Document.Find("skill_targets"))
            _skillTargetList.assign(targets->Items().begin(), targets->Items().end());
        _turnStartTime = JsonReadExtention::OrDefault<std::int64_t>(resumed->Document, "turn_start_time", 0);
        emotes_ = JsonReadExtention::OrDefault(resumed->Document, "emote_count", 0);
    }
    battle.events.player.OnMulliganStart.On([this](auto& side, auto&) {
        if (!side.IsPlayer || !IsRecording() || _setupJsonData.Has("start_mulligan_time")) return;
        _setupJsonData.Set("start_mulligan_time", LocalSeconds());
        WriteJsonData();
    });
    battle.events.player.OnTurnStartFinish.On([this](auto&) {
        if (!IsRecording()) return Vfx();
        _turnStartTime = LocalSeconds();
        WriteJsonData();
        return Vfx();
    });
    battle.events.player.OnTurnStartStart.On([this](auto& side) {
        if (side.IsPlayer && !_battleMgr->IsUnseen) emotes_ = 0;
    });
    battle.Emotion(true).OnPlay.Add([this](EmotionType type) {
        auto const& rules = _battleMgr->GetBattle();  // nothing may be written after the battle's end
        if (!IsRecording() || !rules.IsMulliganEnd || rules.IsBattleEnd() || !IsCounted(type)) return Vfx();
        ++emotes_;
        WriteJsonData();
        return Vfx();
    });
}
bool SingleBattleOperationRecorder::IsRecording() const {
    return !_battleMgr->IsUnseen && !_battleMgr->GetBattle().IsPlayerRetire;
}

void SingleBattleOperationRecorder::FollowOpening() {
    _battleMgr->OnStartOpening.Add([this](bool isFirst) {
        if (_battleMgr->Contents.Resumed) return;
        _setupJsonData.Set("player_start_turn", isFirst);
        _setupJsonData.Set("opening_start_time", LocalSeconds());  // together with the seed, it identifies the battle
        WriteJsonData();
    });
    _battleMgr->events.player.OnMulliganEnd.On([this](auto& side, auto& abandoned, auto& complete) {
        if (IsRecording()) RecordMulligan(side, abandoned, complete);
    });
}
void SingleBattleOperationRecorder::RecordMulligan(const BattlePlayerBase& side, const CardList& abandoned,
                                                   const std::vector<int>& complete) {
    std::string const name = side.IsPlayer ? "player" : "enemy";
    Json::Array given, hand;
    for (auto& card : abandoned) given.push_back(NameOf(card).ToString());
    for (int const index : complete) hand.push_back(NamedCard{side.IsPlayer, index}.ToString());
    _setupJsonData.Set(name + "_mulligan_abandon", std::move(given));
    _setupJsonData.Set(name + "_mulligan_complete", std::move(hand));
    if (_setupJsonData.Has("player_mulligan_abandon") && _setupJsonData.Has("enemy_mulligan_abandon")) WriteJsonData();
}

void SingleBattleOperationRecorder::FollowOperations() {
    _battleMgr->OperateMgr->OnOperate.Add([this](const Operation& operation) {
        if (IsRecording()) Record(operation);
    });
    auto& actions = _battleMgr->events.action;
    actions.OnBeforePlayCard.On([this](auto&...) { Accept(); });
    actions.OnBeforeEvolution.On([this](auto&...) { Accept(); });
    actions.OnBeforeFusion.On([this](auto&...) { Accept(); });
    _battleMgr->OperateMgr->OnOperated.Add([this](bool) {
        _begun = {};
        if (IsRecording()) WriteJsonData();
    });
    _battleMgr->OperateMgr->OnWeakLogic.Add([this](int planned) {
        if (!IsRecording()) return;
        auto& change = _operationJsonDataList.emplace_back();
        change.Set("ope", "change_ai");
        change.Set("logic", "weak");
        change.Set("queue_count", planned);
    });
    auto* const single = dynamic_cast<SingleBattleMgr*>(_battleMgr);
    if (single && single->SetUp().BossRush)
        single->OnBattleRetire.Add([this] {
            _operationJsonDataList.emplace_back().Set("ope", "retire");
            WriteJsonData();
        });
}
void SingleBattleOperationRecorder::FollowSkillTargets() {
    _battleMgr->events.skill.OnSkillStart.On([this](SkillBase& skill, const CardList& targets, Happened&) {
        auto const& select = skill.Declaration().ApplyFilterCollection.ApplySelectFilter;
        if (!select || !select->IsRandom() || !IsRecording()) return;
        for (auto& card : targets) _skillTargetList.push_back(NameOf(card).ToString());
    });
}
// The rules may still refuse plays, evolutions and fusions. Then Accept isn't called.
void SingleBattleOperationRecorder::Record(const Operation& operation) {
    _begun = operation.ToJson(_battleMgr->GetBattle());
    if (operation.Type == OperationType::ATTACK || operation.Type == OperationType::TURNEND) Accept();
}
void SingleBattleOperationRecorder::Accept() {
    if (!_begun.IsNull()) _operationJsonDataList.push_back(std::exchange(_begun, {}));
}

// ---- the file's content
static Json WrittenNames(const CardList& cards) {
    Json::Array names;
    for (auto& card : cards) names.push_back(NameOf(card).ToString());
    return names;
}
void SingleBattleOperationRecorder::WriteJsonData() {
    auto const& battle = _battleMgr->GetBattle();
    auto check = Json::EmptyObject();
    for (auto const* side : {battle.BattlePlayer.Get(), battle.BattleEnemy.Get()}) {
        auto cards = Json::EmptyObject();
        cards.Set("hand", WrittenNames(side->HandCardList));
        cards.Set("inplay", WrittenNames(side->InPlayCards()));
        check.Set(side->IsPlayer ? "player" : "enemy", std::move(cards));
    }
    auto document = Json::EmptyObject();
    document.Set("version", 0);
    document.Set("battle_type", int(_battleMgr->SetUp().Kind));
    document.Set("record_time", Ticks(LocalSeconds()));
    if (IsOnline()) {
        document.Set("turn_start_time", _turnStartTime);
        document.Set("emote_count", emotes_);
        auto const& time = dynamic_cast<OnlineScreen&>(*_battleMgr).turnTime;
        document.Set("is_turn_short", time.IsShort);
        document.Set("is_next_turn_short", time.IsNextShort);
    }
    document.Set("setup", _setupJsonData);
    document.Set("operations", _operationJsonDataList);
    if (!_skillTargetList.empty()) document.Set("skill_targets", _skillTargetList);
    document.Set("check", std::move(check));
    RecordFiles::Write(RecoveryFiles::Path(name_), std::move(document));
    _battleMgr->TraceState("recorded after " + std::to_string(_operationJsonDataList.size()) + " operations:");
}
}  // namespace battle
