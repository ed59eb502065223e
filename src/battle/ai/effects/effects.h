// What the tags of cards do in a simulated battle: every effect and reaction that moves, searches and the script
// language call. Each section names the file with the bodies; a line that differs names its own. The effects themselves
// are in skills/skill_effects.h.
#pragma once
#include "battle/ai/cards/ai_situation.h"
#include "battle/ai/moves/ai_moves.h"
#include "battle/ai/moves/ai_tokens.h"
#include "battle/ai/script/ai_calculator.h"
#include "battle/ai/value/ai_play_ptn_recorder.h"

namespace battle::ai {
struct LifeRecord;

// ---- playing a card (when_play.cpp)
bool AreFanfaresActing(AIVirtualCard&, const PlayPtn&);
// Queues first the card's Fanfare tags, then its play tags.
void EnqueueWhenPlayTags(AIVirtualCard& played, AISituationInfo&, AIVirtualField&);
void EnqueueOtherPlayTags(AIVirtualCard& holder, AISituationInfo&, AIVirtualField&, const PlayPtn&);
void ExecuteWhenPlayTagsForEvaluation(AIVirtualCard&, AIVirtualField&, const PlayPtn&, AISituationInfo&);
void PseudoExecuteWhenPlayTags(AIVirtualCard&, AIVirtualField&, AISinglePlayptnRecord&, PlayedCardInfo&,
                               AISituationInfo&);
void AddWhenPlaySelectInfo(AIVirtualCard& owner, AIVirtualField&, AISituationInfo&, AITargetSelects&);
// Does a tag that asks for this choice have enough targets? Also true if no tag asks. `whichTarget` is TARGET_SELECT or
// SECOND_TARGET_SELECT.
bool HasEnoughTargets(AIVirtualCard& played, AISituationInfo&, AIVirtualField&, AIScriptTokenArgType whichTarget);
bool IsDelayHeal(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
int GetWhenPlayHealCount(AIVirtualCard&, const AICardList& healTargets, const PlayPtn&, AISituationInfo*);
int GetWhenPlayRecoverPp(AIVirtualCard&, AIVirtualCard& played, const PlayPtn&, AISituationInfo*);
int GetOtherPlayRecoverPp(AIVirtualCard& holder, AIVirtualCard& played, const PlayPtn&, AISituationInfo*);
AITokenIdCollection GetWhenPlayReanimateTokenIds(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
int GetPlayDrawCount(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
// Calculates how much life a target would have left after the play. Only certain effects count.
void PredictWhenPlayTags(AIVirtualCard& played, AIVirtualCard& target, LifeRecord&, const PlayPtn&, AISituationInfo*);
void PredictOtherPlayTags(AIVirtualCard& holder, AIVirtualCard& played, AIVirtualCard& target, LifeRecord&,
                          const PlayPtn&, AISituationInfo*);
std::vector<int> GetAddedCardIdsWhenPlayout(AIVirtualCard&, const PlayPtn&);
// Adds the tags of this card that keep the AI from playing its hand for now. (play_skips.cpp)
void GetPlaySkipInformation(AIVirtualCard&, const PlayPtn&, AISituationInfo*,
                            std::vector<std::shared_ptr<PlaySkipInformation>>&);

// ---- attacks (when_attack.cpp)
// Call it for the attacker, and for the target, which only uses clash tags.
void RegisterAttackTags(AIVirtualCard& owner, AISituationInfo& attack);
void RegisterOtherAttackTags(AIVirtualCard& owner, AISituationInfo& attack);
bool HasClashTag(const AIVirtualCard&);
void PseudoExecuteAttackTags(AIVirtualCard& owner, EvalInstantAttackInformation&, const PlayPtn&);
void PseudoExecuteOtherAttackTags(AIVirtualCard& owner, EvalInstantAttackInformation&, const PlayPtn&);
bool WillDestroyByAttackTags(AIVirtualCard& owner, AISituationInfo& attack, const PlayPtn&, AIVirtualCard& target,
                             const AIPlayTagTypes& except = {});
bool WillDestroyByOtherAttackTags(AIVirtualCard& owner, AISituationInfo& attack, const PlayPtn&, AIVirtualCard& target);
bool CheckAttackDiscardTargetInPlayPtn(AIVirtualField&, const PlayPtn&, AISituationInfo& attack);
// If the attacker brings a puppet, puts it into play and lets it attack next. (play_skips.cpp)
void ExecutePuppetAttack(AISituationInfo& attack, AIVirtualField&, std::vector<AIVirtualActionInfo>& sequence, int at);
// `AIAttackTagSimulator`
int GetAttackDamageToCertainCard(AIVirtualField&, AISituationInfo& attack, AIVirtualCard&);
AISimulationBuffInfoCollection GetBuffInfoListWhenCertainAttack(AIVirtualField&, AISituationInfo& attack);
std::optional<AISimulationBuffInfo> GetBuffInfoToCertainCard(const AISimulationBuffInfoCollection&,
                                                             const AIVirtualCard&);
void ExecuteAttackByLife(AIVirtualField&, AIVirtualCard& attacker, AIVirtualCard& target, int& attack,
                         int& targetAttack);
void ApplyOtherAfterAttackOrClashTags(AIVirtualField&, AISituationInfo& attack);

// ---- evolutions (when_evolve.cpp)
void PreparateOtherToEvolve(AIVirtualCard& evolver, AIVirtualField&, AISituationInfo&);
void ExecuteEvoTags(AIVirtualCard& owner, AIVirtualCard& evolver, AIVirtualField&, AISituationInfo&);
void RegisterOtherEvolveTags(AIVirtualCard& owner, AIVirtualCard& evolver, AIVirtualField&, AISituationInfo&);
void ExecuteEvolvedResidentTags(AIVirtualCard&, AIVirtualField&, AISituationInfo&);
// Does a tag of `owner` surely remove the target? `owner` is the evolving card or another one.
bool WillDestroyByEvoTags(AIVirtualCard& owner, AISituationInfo& evolution, AIVirtualCard& target);
void AddEvoSelectInfo(AIVirtualCard& owner, AIVirtualField&, AISituationInfo&, AITargetSelects&);
int GetEvoTokenSummonCount(AIVirtualCard& owner, AIVirtualCard& evolver, const PlayPtn&, AISituationInfo&);
bool IsFirstEvo(AIVirtualCard& holder, AIVirtualCard& evolver, const PlayPtn&);
bool IsNoNormalEvo(AIVirtualCard&, const PlayPtn&);
bool IsReanimateEvo(AIVirtualCard&, const PlayPtn&);
void AutoEvolveSingle(AIVirtualCard&, AIVirtualField&, AISituationInfo&);  // (skills/card_effects.cpp)

// ---- the ends and starts of turns (turns.cpp)
void RegisterTurnEndTags(AIVirtualCard& owner, AISituationInfo& turnEnd, AISkillProcessInformation&);
// The value of what the holder's tags do at the end of the enemy's turn. They lower `attackAndLife`, which later tags
// see.
float CalculateEnemyTurnEndTagThreaten(AIVirtualCard& holder, const AICardList& cards,
                                       std::span<std::pair<int, int>> attackAndLife);
void RegisterTurnStartTags(AIVirtualCard& holder, AISituationInfo& turnStart, AIScriptTokenArgType side);

// ---- leaving play (leaving_play.cpp)
void RegisterLastwordTags(AISkillProcessInformation&, AIVirtualCard&, AISituationInfo&);
bool HasLastwordTags(const AIVirtualCard&);
void ExecuteRemoveSkillTags(AIVirtualCard&, AIScriptTokenArgType timing);  // (skills/attached_tag_effects.cpp)
int LastwordTimes(AIVirtualCard&);                                         // 2 if the leader's tags double last words
// Some cards make their side's later last words act twice once they are destroyed. For these, returns a threshold:
// cards whose last words are worth at least this much should be destroyed first.
std::optional<float> OneMoreLastwordThreshold(AIVirtualCard&);
void ExecuteLeaveTags(AIVirtualCard&, AISituationInfo*);
void RegisterOtherLeaveTags(AIVirtualCard& holder, AIVirtualCard& left, AISituationInfo*);
// Tags of other cards that react to a destroyed, banished or returned card. (reactions.cpp)
void RegisterBreakTags(AIVirtualCard& holder, AIVirtualCard& destroyed, AISituationInfo*);
void RegisterOtherBanishTags(AIVirtualCard& holder, AIVirtualCard& banished, AISituationInfo*);
void ExecuteBounceSkills(AIVirtualCard& owner, AIVirtualCard& bounced, AISituationInfo*);

// ---- questions about leaving play (leaving_play.cpp)
bool IsRemoveByDestroy(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
AITokenIdCollection GetLastwordTokenIds(AIVirtualCard&, const PlayPtn&);
std::vector<int> GetLeaveTokenIds(AIVirtualCard&, const PlayPtn&, AISituationInfo*);

// ---- tokens (skills/token_effects.cpp)
void SummonTokenOnVirtualField(const std::vector<int>& ids, AIVirtualCard& owner, AIVirtualField&, AISituationInfo&,
                               bool isTokenAlly, TokenType, bool isSkillSummon);
void ExecuteTokenDraw(AIVirtualCard& owner, AISituationInfo&, AIVirtualField&, int tokenId, bool isAlly);

// ---- summons
// Queues the reactions of all cards to a summon. (when_summoned.cpp)
void ExecuteSummonTags(AIVirtualField&, AIVirtualCard& summoned, const PlayPtn&, AISituationInfo&);
// Riders: followers that get on another card, and off again when it leaves. (riders.cpp)
void GetOnAtField(AIVirtualField&, AIVirtualCard& summoned, AISituationInfo&);
void ExecuteGetOnTriggerTags(AIVirtualCard& getOnCard, AIVirtualField&, AISituationInfo&);
void GetoffTokenOnVirtualField(const Vec<int>& ids, AIVirtualCard& owner, AIVirtualField&, AISituationInfo*);
// The ids of all tokens that a play would bring. (when_play.cpp)
std::vector<int> GetAllySideTokenIdsOfPlaySituation(AIVirtualField&, AIVirtualCard& played, const PlayPtn&,
                                                    AISituationInfo&);
AITokenIdCollection GetBothSideTokenIdsOfPlaySituation(AIVirtualField&, AIVirtualCard& played, const PlayPtn&,
                                                       AISituationInfo&);

// ---- bonuses that other cards give (other_bonuses.cpp)
float GetAllyPlayBonus(AIVirtualCard& target, const PlayPtn&, AISituationInfo*);
float GetEnemyPlayBonus(AIVirtualCard& target, const PlayPtn&, AISituationInfo*);
float GetOtherBattleBonus(AIVirtualCard& target, const PlayPtn&);
float GetOtherBattleBonusRate(AIVirtualCard& target, const PlayPtn&, bool useIgnoreInBattle, AISituationInfo*);
float GetAllOtherEvoBonus(AISituationInfo&, const PlayPtn&);
float GetOtherBreakBonus(AIVirtualCard& target, const PlayPtn&, bool useIgnoreInBattle);
float GetOtherBanishBonus(AIVirtualCard& target, const PlayPtn&, bool useIgnoreInBattle);
float GetOtherLeaveBonus(AIVirtualCard& target, const PlayPtn&, bool useIgnoreInBattle);
int GetOtherPlayoutDamageBonus(AIVirtualCard& target, const PlayPtn&);
float GetAllPlayPtnBonus(AIVirtualField&, const PlayPtn&);
int GetTotalRecoverPp(AIVirtualCard& played, const PlayPtn&, AISituationInfo*);
float GetAllMoveFirstBonus(AIVirtualField&, const AIVirtualActionInfo&);
void ExecuteAppendRallyCount(AIVirtualField&, AIVirtualCard& summoned);  // followers, and other cards that a tag counts

// ---- reactions to damage, heals, buffs, discards (reactions.cpp)
void ExecuteWhenDamageTags(AIVirtualCard& damaged, int defaultDamage, AIVirtualField&, const PlayPtn&,
                           AISituationInfo&);
// The new damage or heal. Only the first modifier that applies counts. (skills/value_effects.cpp)
int CalcDamageModifier(AIVirtualField&, AIVirtualCard& damageOwner, const PlayPtn&, AISituationInfo*, int damage);
int CalcHealModifier(AIVirtualCard& target, const PlayPtn&, AISituationInfo*, int heal);
int GetDamagedLifeBuff(AIVirtualCard& damaged, AISituationInfo*);  // the life that a damaged card gains if it survives
// (skills/value_effects.cpp)
void HealSingle(AIVirtualCard& target, AIVirtualField&, int heal, const PlayPtn&, AISituationInfo&);
void RegisterHealTags(AIVirtualCard& holder, AIVirtualCard& healed, const PlayPtn&, AISituationInfo&);
void RegisterBuffTriggerTags(AIVirtualCard& buffed, const PlayPtn&, AISituationInfo&);
void RegisterWhenNecromanceTags(AIVirtualCard& holder, const PlayPtn&, AISituationInfo&);
void RegisterResonanceTags(AIVirtualCard& holder, bool isAlly, const PlayPtn&, AISituationInfo*);
void RegisterDiscardedTags(AIVirtualCard& discarded, const PlayPtn&, AISituationInfo&);
void RegisterAfterDiscardTags(AIVirtualCard& holder, const PlayPtn&, AISituationInfo&);
float GetAllyDiscardBonus(AIVirtualCard& holder, const PlayPtn&, AISituationInfo*);
std::vector<int> GetDiscardedTokenIds(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
// What all discards of a play bring. (skills/hand_effects.cpp)
float CalcAllDiscardedBonus(AIVirtualField&, AISituationInfo& play, const PlayPtn&);
std::vector<int> GetAllDiscardedTokenIds(const AIDiscardInfo&, AIVirtualField&, const PlayPtn&, AISituationInfo*);

// ---- effects that last while cards are in play (in_play.cpp)
void ExecuteWhenChangeInplayTags(AIVirtualField&, const PlayPtn&, AISituationInfo*);
void ChangeInplayTagsAtTurnStart(AIVirtualCard& holder, AISituationInfo& turnStart);
void StartChangeInplayTag(AIVirtualCard& owner, const AIPlayTag&, AISituationInfo&);  // the tag has just been attached
void StopChangeInplayTag(AIVirtualCard& owner, const AIPlayTag&, AISituationInfo*);   // the tag is removed
void TakeOverChangeInplayTags(AIVirtualCard&, const AIVirtualCard& previous);         // which of them have started

// ---- tags that are attached and removed, or that give a keyword (skills/attached_tag_effects.cpp)
void EnqueueGiveSkill(AIVirtualCard&, AISituationInfo&, AIVirtualField&);
void ExecuteWhenAddTag(AIVirtualCard&, const AIPlayTag&, AISituationInfo*);  // for families that act at once
void ExecuteRemoveTag(AIVirtualCard& owner, AIScriptTokenArgType timing, AIVirtualCard& trigger, AISituationInfo&);
void RegisterWhenLastwordRemoveTag(AIVirtualCard& destroyed, AIVirtualField&, AISituationInfo*);
void RemoveTemporaryAttachedTag(AIVirtualCard& owner, const AIPlayTag&, AISituationInfo*);
bool HasSkill(AIVirtualCard&, AIScriptTokenArgType skill, const PlayPtn&);
int GetAttachedTagCount(const AIContext&, int providerCardId);

// ---- other ways to play a card (play_costs.cpp), choices (choices.cpp)
void CreateFixedUseCostLists(AIVirtualCard& owner);
int GetCrystalizeId(AIVirtualCard&, int usedCost);  // -1: none
int GetConditionPassedAccelerateId(AIVirtualCard&, const PlayPtn&, AISituationInfo&, int usedCost);
bool IsChoiceTransform(AIVirtualCard&, AISituationInfo&);
int GetChoiceTransformCost(AIVirtualCard&, const PlayPtn&, AISituationInfo*);
std::optional<AIVirtualTargetSelectInfo> GetChoiceSelectInfo(AIVirtualCard&, AIVirtualField&, AISituationInfo&);
AICardList GetChoiceTargets(AIVirtualCard& actor, const AIVirtualTargetSelectInfo&, AIVirtualField&, const PlayPtn&);
CardList GetCondChoiceTargets(AIVirtualCard&, AIVirtualField&, const PlayPtn&, const CardList& selectable);
// Played spells boost the cards in the hand. (skills/card_effects.cpp)
void SpellboostWhenPlaySpell(AIVirtualCard& played, AIVirtualField&);
void SpellboostWhenPlaySpellAtEvaluation(AIVirtualCard& played, AIVirtualField&);

// ---- costs that are paid before an effect; bans (preprocess.cpp)
void SimulatePreprocess(AIVirtualCard& activator, AISituationInfo&, AIVirtualField&, AIScriptTokenArgType timing,
                        bool isPseudo);
void ResetPreprocess(AISituationInfo&, AIVirtualField&);
void ExecuteRecordingToPlayedCardInfo(PlayedCardInfo&, AIVirtualCard& activator, AIVirtualField&, AISituationInfo&,
                                      bool isPseudo);
bool IsCannotPlayByTag(AIVirtualField&, AISituationInfo&, const PlayPtn&);
CardList GetBurialSelectableCards(SkillBase&, BattleCardBase&);
AITargetSlot GetBurialSelectTargets(AISituationInfo&, AIVirtualField&, const AIVirtualTargetSelectInfo&,
                                    const PlayPtn&);
// Returns null if no tag asks for a burial rite.
AIVirtualCard* GetBestBurialRiteTarget(AIVirtualCard& actor, AIVirtualField&, const PlayPtn&, AISituationInfo&,
                                       const AICardList& candidates);

// ---- rules and marks (rules.cpp)
AICardList FilteringTargetCards(AIVirtualCard& owner, const AICardList&, const PlayPtn&, AISituationInfo*);
AICardList FilteringIgnoredCards(AIVirtualCard& owner, const AICardList&, const PlayPtn&, AISituationInfo*);
// Chooses the targets of a play for which a tag names a special rule. (when_play.cpp)
AICardList GetTargetsByRule(const AIPlayTag& rule, const AICardList&, AIVirtualField&, AISituationInfo&);
// Returns the best or worst target for this damage, seen from the AI's side. (damage_values.cpp)
AIVirtualCard* SelectDamageTarget(const AICardList&, const PlayPtn&, AISituationInfo*, int damage, bool isSpell,
                                  AISelectTargetPattern);
// What the tag owner's side gains if the target becomes the token. (removal_values.cpp)
float EvaluateMetamorphose(AIVirtualCard& target, AIVirtualCard& token, AIVirtualCard& tagOwner, const PlayPtn&,
                           AISituationInfo*);
float CalcReincarnationValue(AIVirtualCard& holder, AIVirtualCard& target, const PlayPtn&, AISituationInfo*);
bool IsToBeBerserk(AIVirtualField&, const PlayPtn&, AISituationInfo*, bool isAlly);
void ApplyPlayptnBaseStatsRate(const AICardList& sources, const AICardList& targets, const PlayPtn&);

// ---- what the AI says about a card, by category; -1: nothing (emotes.cpp)
int GetEmoteCategory(AIVirtualCard&, AIPlayTagType emoteTagType);
int GetEmoteOnTurnEndCategory(AIVirtualCard&, bool isOwnerTurn);

// ---- plans that need effects (plans.cpp)
// Will the remaining plays kill it anyway?
bool WillDieBySkillPrediction(AIVirtualCard&, const PlayPtn&, AISituationInfo&, bool isHandTagValid);
// The damage that this plan for the hand could do to the enemy leader this turn.
int CalculatePlayOutDamageProspected(AIVirtualField&, AISinglePlayptnRecord&);
// Returns the best fusion in the hand, and its priority. (fusions.cpp)
std::optional<std::pair<AIVirtualActionInfo, float>> CalculateBestFusionPattern(AIVirtualField&,
                                                                                AISinglePlayptnRecord*);

// ---- functions of the script language that value or count effects (script_functions.cpp, effect_values.h)
AIScriptFunction FindScriptFunction(AIScriptTokenFuncType);  // null: it's in script/ai_functions.cpp
}  // namespace battle::ai
