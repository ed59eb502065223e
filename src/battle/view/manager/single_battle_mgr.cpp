#include "battle/view/manager/single_battle_mgr.h"

#include <utility>

#include "battle/flow/battle_flow.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/keywords/attach_skill.h"
#include "battle/skill/text/skill_text.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/opponent/enemy_ai.h"
#include "battle/view/recovery/operation_recorder.h"
#include "engine/core/log.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"
#include "game/player/side_leader.h"
#include "masterdata/single_player.h"
#include "net/engine/network_host.h"

namespace battle {
std::unique_ptr<ShownBattle> MakeSingleBattle(BattleContents contents) {
    contents.RecoveryRecordManager = std::make_unique<SingleBattleOperationRecorder>();
    return std::make_unique<SingleBattleMgr>(std::move(contents));
}
static quivel::DataMgr& GameData() { return quivel::GameMgr::GetIns()->GetDataMgr(); }

void SingleBattleMgr::SetupEvent() {
    ShownBattle::SetupEvent();
    // The AI starts to play when the start of its turn has been shown.
    events.player.OnTurnStartFinish.On(*GetBattle().BattleEnemy, [this](auto&) {
        return InstantVfx::Create([this] {
            if (!IsUnseen) EnemyAI->ExecuteEnemyAI(true);
        });
    });
}
Vfx SingleBattleMgr::HandOverTurn(BattlePlayerBase& ended) { return ControlTurnStart(ended); }
void SingleBattleMgr::SetupEnemyAI() {
    EnemyAI = MakeThinkingOpponent(*this, GameData().AIData());
    if (!EnemyAI) EnemyAI = MakeSimpleOpponent(*this);
    EnemyAI->InitOnGame(*GetBattle().BattleEnemy, *GetBattle().BattlePlayer);
    Emotion(false).OnReceive.Set([this](EmotionType said) { return EnemyAI->ReceiveEmote(int(said)); });
}
void SingleBattleMgr::FinishBattle() { EnemyAI->StopEnemyAI(); }
void SingleBattleMgr::PlayRetire() {
    // the file of a boss rush is kept, so that the next start can report the defeat
    bool const isForgotten = !SetUp().BossRush;
    if (isForgotten) GameData().CacheSingleRecovryData();
    ShownBattle::PlayRetire();
    OnBattleRetire();
    if (isForgotten) quivel::INetworkHost::Current().DeleteRecoveryFile();
}
void SingleBattleMgr::SingleBattleFirstRecoverySetting() {
    try {
        Contents.RecoveryRecordManager->SetupRecording(*this);
    } catch (const std::exception& fault) {  // the battle can be played without being recorded
        engine::LogError(std::string("the battle can't be recorded: ") + fault.what());
    }
}

// A story or quest may set play points, life and skills of the leaders. These changes are not shown.
const SpecialBattleSetting* SingleBattleMgr::SpecialSetting() const {
    bool const isSpecial = SetUp().Kind == BattleType::Story || SetUp().Is(BattleTraits::Quests);
    return isSpecial && SetUp().Special ? &*SetUp().Special : nullptr;
}
int SingleBattleMgr::GetFirstAttack(int FirstAttack) {
    auto known = SetUp().IsPlayerFirst;
    if (auto const* special = SpecialSetting(); special && !known) known = special->IsPlayerFirstTurn;
    if (known) return *known ? 0 : 1;
    return ShownBattle::GetFirstAttack(FirstAttack);
}
void SingleBattleMgr::SetupInitialGameState(bool doesPlayerGoFirst, bool areCardsRandomlyDrawn, int playerMaxLife,
                                            int enemyMaxLife) {
    if (SetUp().Enemy.MaxLife > 0) enemyMaxLife = SetUp().Enemy.MaxLife;
    auto const* special = SpecialSetting();
    bool const isBossRush = SetUp().Kind == BattleType::BossRushQuest;
    auto& battle = GetBattle();
    auto& leader = static_cast<ClassBattleCardBase&>(battle.BattlePlayer->Class());
    if (special) {
        enemyMaxLife = special->EnemyStartMaxLife;
        if (isBossRush)
            leader.BossRushStartLife = special->PlayerStartMaxLife;
        else
            playerMaxLife = special->PlayerStartMaxLife;
    }
    ShownBattle::SetupInitialGameState(doesPlayerGoFirst, areCardsRandomlyDrawn, playerMaxLife, enemyMaxLife);
    if (!special) return;
    if (isBossRush && special->PlayerStartMaxLife > playerMaxLife) {  // the leader began with the usual life
        // includes the player's rotation bonus
        int const most = special->PlayerStartMaxLife + leader.MaxLife() - playerMaxLife;
        GiveCombatValueModifier(leader, nullptr, &battle.Make<MaxLifeSetModifier>(most), nullptr);
        leader.ApplyHealing(HealParam::Of(most - leader.Life(), leader, leader), nullptr);
    }
    if (special->PlayerStartLife < special->PlayerStartMaxLife)
        leader.ApplyDamage({special->PlayerStartMaxLife - special->PlayerStartLife, &leader}, {});
}
// The text of a skill that a leader has from the start. In a boss rush, it belongs to a special skill, which may have
// several texts, separated by commas.
struct LeaderSkillText {
    std::string_view Text;
    const BossRushSpecialSkill* Special = nullptr;
};
static std::vector<LeaderSkillText> LeaderSkillTexts(const BattleSetup& setup, bool isPlayer) {
    std::vector<LeaderSkillText> all;
    auto const add = [&](const BossRushSpecialSkill& special) {
        for (auto const text : Split(special.SkillText, ',')) all.push_back({text, &special});
    };
    if (auto const& quest = setup.BossRush; !quest) {
        for (auto const& text : isPlayer ? setup.Special->PlayerAttachSkills : setup.Special->EnemyAttachSkills)
            all.push_back({text});
    } else if (isPlayer) {
        for (auto const& special : quest->PlayerSkillList) add(special);
    } else if (quest->EnemySkill) {
        add(*quest->EnemySkill);
    }
    return all;
}
// Lists the given skill, and its source, among the changes on the leader's panel.
static void ShowSpecialSkill(BattleCardBase& leader, SkillBase& giver, const BossRushSpecialSkill& special) {
    auto& battle = leader.GetBattle();
    if (leader.IsPlayer())
        if (auto* card = CreateSpecialSkillCard(leader.Self(), special.OriginalCardId, special))
            giver.OwnerCard = *card;
    auto& line = battle.Make<BuffInfo>();
    line.BaseCardIDFrom = line.CardIDFrom = giver.OwnerCard->BaseCardId();
    line.SkillFrom = giver;
    line.TargetCard = leader;
    line.SpecialSkillInfo = &special;
    leader.BuffInfoList.Add(line);
}
// In stories the leaders speak when turns begin: the player's before their first turn, both before the enemy's first
// three turns.
void SingleBattleMgr::SetUpStoryEmotes() {
    using enum quivel::ClassCharaPrm::EmotionType;
    auto const says = [this](EmotionType line) { return Leader(true).Emotions().Find(int(line)) != nullptr; };
    auto& turns = events.player.OnTurnStartBeforeDraw;
    if (says(PLAYER_TURN_START_1))
        turns.On(*GetBattle().BattlePlayer, [this](BattlePlayerBase& side, auto&) {
            return side.Turn > 1 ? Vfx() : Emotion(true).PlayEmotion(PLAYER_TURN_START_1, 0);
        });
    if (says(NEGOTIATION_1))
        turns.On(*GetBattle().BattleEnemy, [this, next = int(NEGOTIATION_1)](BattlePlayerBase& side, auto&) mutable {
            using Prefs = quivel::PlayerPrefsWrapper;
            if (next > int(NEGOTIATION_3) || !Prefs::GetBool(Prefs::SHOW_OTHER_PLAYER_EMOTE)) return Vfx();
            auto const line = EmotionType(std::exchange(next, int(NEGOTIATION_1) + side.Turn));
            Sequence both = Emotion(false).PlayEmotion(line, 0);
            both.Add(Emotion(true).PlayEmotion(line, 0));
            return Vfx(std::move(both));
        });
}
// Applies what the setup fixes before the first turn: play points and skills of the leaders.
void SingleBattleMgr::DelayLoadCompleteOpponentResources() {
    SetUpStoryEmotes();
    auto const* special = SpecialSetting();
    if (!special) return;
    std::vector<std::pair<AttachInfo, const BossRushSpecialSkill*>> gifts;
    for (bool isPlayer : {true, false}) {
        auto& side = GetBattle().GetBattlePlayer(isPlayer);
        for (auto const& skill : LeaderSkillTexts(SetUp(), isPlayer))
            if (auto const gift = AddAttachSkillToClass(side, skill.Text)) gifts.emplace_back(*gift, skill.Special);
        SetPpTotal(side, isPlayer ? special->PlayerStartPp : special->EnemyStartPp, {.isUpdatePp = true});
    }
    for (auto const& [gift, shown] : gifts) {
        bool const isGiven = CreateAndAttachSkill(gift.Leader, gift.Skill, gift.BuildInfo);
        if (isGiven && shown) ShowSpecialSkill(gift.Leader, gift.Skill, *shown);
    }
}
}  // namespace battle
