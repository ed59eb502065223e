#include "battle/view/manager/single_battle_mgr.h"

#include <algorithm>

#include "battle/flow/battle_flow.h"
#include "battle/model/card/card_creator.h"
#include "battle/moves/turn_flow.h"
#include "battle/rule_types.h"
#include "battle/skill/keywords/attach_skill.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/opponent/enemy_ai.h"
#include "game/game_mgr.h"
#include "game/player/data_mgr.h"

namespace battle {
using quivel::DataMgr;
static DataMgr& GameData() { return quivel::GameMgr::GetIns()->GetDataMgr(); }

void SingleBattleMgr::SetupEvent() {
    ShownBattle::SetupEvent();
    // The computer's turn has been shown to its beginning: now it plays.
    events.player.OnTurnStartFinish.On(*GetBattle().BattleEnemy, [this](auto&) {
        return InstantVfx::Create([this] { EnemyAI->ExecuteEnemyAI(true); });
    });
}
Vfx SingleBattleMgr::HandOverTurn(BattlePlayerBase& ended) { return ControlTurnStart(ended); }
// Quests may give leaders other voices; else each has his own.
void SingleBattleMgr::FirstRecoverySetting() {
    auto& data = GameData();
    if (data.m_BattleType == DataMgr::BattleType::Story) return;
    int player = 0, enemy = 0;
    auto const take = [&](auto const& quest) {
        if (quest) player = quest->PlayerEmotionOverride, enemy = quest->EnemyEmotionOverride;
    };
    if (data.m_BattleType == DataMgr::BattleType::BossRushQuest) take(data.BossRushBattleData);
    if (data.m_BattleType == DataMgr::BattleType::Quest) take(data.QuestBattleData);
    data.SetPlayerEmotionId(player ? std::to_string(player) : "");
    data.SetEnemyEmotionId(enemy ? std::to_string(enemy) : "");
}
void SingleBattleMgr::SetupEnemyAI() {
    auto const& data = GameData();
    EnemyAI = MakeThinkingOpponent(*this, data);
    if (!EnemyAI) EnemyAI = MakeSimpleOpponent(*this);
    EnemyAI->InitOnGame(*GetBattle().BattleEnemy, *GetBattle().BattlePlayer);
    Emotion(false).OnReceive.Set([this](EmotionType said) { return EnemyAI->ReceiveEmote(int(said)); });
}
void SingleBattleMgr::FinishBattle() {
    GameData().ClearSpecialBattleSettingInfo();
    EnemyAI->StopEnemyAI();
}
void SingleBattleMgr::PlayRetire() {
    if (!GameData().BossRushBattleData) GameData().CacheSingleRecovryData();
    ShownBattle::PlayRetire();
    OnBattleRetire();
}
void SingleBattleMgr::SingleBattleFirstRecoverySetting() { Contents.RecoveryRecordManager->SetupRecording(*this); }

int SingleBattleMgr::GetFirstAttack(int FirstAttack) {
    if (auto const known = Contents.RecoveryManager->DidPlayerGoFirst()) return *known ? 0 : 1;
    if (_isPlayerFirstTurn) return *_isPlayerFirstTurn ? 0 : 1;
    return ShownBattle::GetFirstAttack(FirstAttack);
}
// A story or quest may fix play points, life and skills of the leaders; what that changes is not shown.
static const DataMgr::SpecialBattleSetting* SpecialSetting() {
    auto const& data = GameData();
    bool const isSpecial =
        data.m_BattleType == DataMgr::BattleType::Story || DataMgr::IsQuestBattleType(data.m_BattleType);
    return isSpecial && data.SpecialBattleSettingInfo ? &*data.SpecialBattleSettingInfo : nullptr;
}
void SingleBattleMgr::SetupInitialGameState(bool doesPlayerGoFirst, bool areCardsRandomlyDrawn, int playerMaxLife,
                                            int enemyMaxLife) {
    auto& data = GameData();
    if (int const ofDeck = std::exchange(data.m_EnemyAIMaxLife, 0); ofDeck > 0) enemyMaxLife = ofDeck;
    auto const* special = SpecialSetting();
    bool const isBossRush = data.m_BattleType == DataMgr::BattleType::BossRushQuest;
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
    if (isBossRush && special->PlayerStartMaxLife > playerMaxLife) {
        GiveCombatValueModifier(leader, nullptr, &battle.Make<MaxLifeSetModifier>(special->PlayerStartMaxLife),
                                nullptr);
        leader.ApplyHealing(HealParam::Of(special->PlayerStartMaxLife - leader.Life(), leader, leader), nullptr);
    }
    if (special->PlayerStartLife < special->PlayerStartMaxLife)
        leader.ApplyDamage({special->PlayerStartMaxLife - special->PlayerStartLife, &leader}, {});
}
// The skills of a boss rush by their pieces: one that is written as several counts as often.
static std::vector<const BossRushSpecialSkill*> SpecialSkillPieces(const quivel::BossRushBattleData& quest) {
    std::vector<const BossRushSpecialSkill*> pieces;
    auto const add = [&](const BossRushSpecialSkill& skill) {
        pieces.insert(pieces.end(), std::size_t(1 + std::ranges::count(skill.SkillText, ',')), &skill);
    };
    for (auto const& skill : quest.PlayerSkillList) add(skill);
    if (quest.EnemySkill) add(*quest.EnemySkill);
    return pieces;
}
// The leader shows what it has been given, and by whom.
static void ShowSpecialSkill(BattleCardBase& leader, SkillBase& given, const BossRushSpecialSkill& special) {
    auto& battle = leader.GetBattle();
    if (leader.IsPlayer())
        if (auto* card = CreateSpecialSkillCard(leader.Self(), special.OriginalCardId, special))
            given.OwnerCard = *card;
    auto& line = battle.Make<BuffInfo>();
    line.BaseCardIDFrom = line.CardIDFrom = given.OwnerCard->BaseCardId();
    line.SkillFrom = given;
    line.TargetCard = leader;
    line.SpecialSkillInfo = &special;
    leader.BuffInfoList.Add(line);
}
// What is fixed before the first turn: who begins, play points, skills of the leaders.
void SingleBattleMgr::DelayLoadCompleteOpponentResources() {
    auto const* special = SpecialSetting();
    if (!special) return;
    _isPlayerFirstTurn = special->IsPlayerFirstTurn;
    std::vector<AttachInfo> gifts;
    for (bool isPlayer : {true, false}) {
        auto& side = GetBattle().GetBattlePlayer(isPlayer);
        for (auto const& text : isPlayer ? special->PlayerAttachSkills : special->EnemyAttachSkills)
            if (auto const gift = AddAttachSkillToClass(side, text)) gifts.push_back(*gift);
        SetPpTotal(side, isPlayer ? special->PlayerStartPp : special->EnemyStartPp, {.isUpdatePp = true});
    }
    auto const& quest = GameData().BossRushBattleData;
    bool const isBossRush = GameData().m_BattleType == DataMgr::BattleType::BossRushQuest && quest;
    auto const pieces = isBossRush ? SpecialSkillPieces(*quest) : std::vector<const BossRushSpecialSkill*>{};
    for (std::size_t i = 0; i < gifts.size(); ++i) {
        auto* given = CreateAndAttachSkill(gifts[i].Leader, gifts[i].Skill, gifts[i].BuildInfo);
        if (given && i < pieces.size()) ShowSpecialSkill(gifts[i].Leader, *given, *pieces[i]);
    }
}
}  // namespace battle
