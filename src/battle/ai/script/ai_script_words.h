// The words of the AI's script language and of its play tags. Their numbers are part of the data, because texts, hashes
// and ranges depend on them. The parser is in ai_script_parser.cpp.
#pragma once
#include <cstdint>
#include <string_view>

namespace battle::ai {
// clang-format off
enum class AIScriptTokenType : std::uint8_t {
    // PLUS to MIN, and OR and AND, are the operators and punctuation. A new one needs a spelling
    // in OperatorWords and a rank in AIScriptToken::Priority(), both in the parser; without a rank
    // it falls to 0, the same as PLUS and MINUS. The static_assert below doesn't watch this list,
    // so moving a member changes numbers without stopping the build.
    NUMERIC, PLUS, MINUS, MULTI, DIV, REMAIN, LEFT_BLACKET, RIGHT_BLACKET, COMMA, MORE_THAN, LESS_THAN, MORE_EQUAL,
    // OR and AND stand behind the operand kinds: PLUS to MIN are 1 to 15, FUNC to VARIABLE 16 to
    // 19, OR is 20 and AND 21. A range test from PLUS to MIN would therefore miss these two.
    LESS_EQUAL, EQUAL, MAX, MIN, FUNC, ARG, ID, VARIABLE, OR, AND
};

// The place in this list is the number: NONE is 0 and LEGION 1. An inserted word moves all later
// ones, which the static_assert below stops, but swapping two inner words passes it. Vocabulary()
// in the parser reads up to SELECT_LOGIC_TYPE_END, so a word added behind that would have a number
// and a name but be unknown in texts. SELECT_LOGIC_TYPE_BEGIN at 159 and SELECT_LOGIC_TYPE_END at
// 169 enclose the logic words 160 to 168, and the two AI_FILTER_INITIAL markers enclose another
// range, so where a word stands decides whether it falls inside.
#define AI_ARG_WORDS(X) \
    X(NONE) X(LEGION) X(LORD) X(WHITE_RITUAL) X(ARTIFACT) X(TESSARO) X(MACHINE) X(FOOD) X(LEVIN) X(NATURE) X(LOOT) \
    X(BANQUET) X(HERO) X(ARMED) X(HELLBOUND) X(SCHOOL) X(CHESS) X(ALL) X(CLASS) X(SPELL) X(ALL_SPELLBOOST) X(FIELD) \
    X(CHANT_FIELD) X(ALLY_CLASS) X(ENEMY_CLASS) X(ACCELERATE) X(CRYSTALIZE) X(LASTWORD) X(KILLER) X(SNEAK) X(MEDUSA) \
    X(QUICK) X(RUSH) X(DRAIN) X(GUARD) X(NOT_BE_ATTACKED) X(TROUPE_FLARE) X(CRYSTALIZE_HOLDER) X(DESTRUCTIBLE) \
    X(UNTOUCHABLE) X(FORCE_TARGETING) X(UNBANISHABLE) X(NO_SKILL) X(IGNORE_GUARD) X(DAMAGE_CLIP) X(DAMAGE_CUT) \
    X(ALL_DAMAGE) X(ATTACK_DAMAGE) X(SPELL_DAMAGE) X(SKILL_DAMAGE) X(ELF) X(ROYAL) X(WITCH) X(DRAGON) X(NECROMANCER) \
    X(VAMPIRE) X(BISHOP) X(NEMESIS) X(WHEN_PLAY) X(WHEN_DESTROY) X(WHEN_ATTACK) X(WHEN_CLASH) X(WHEN_DAMAGED) \
    X(WHEN_EVO) X(WHEN_TURNEND) X(WHEN_SUMMON) X(WHEN_LASTWORD) X(WHEN_NECROMANCE) X(WHEN_HEAL) X(WHEN_ATTACH) \
    X(WHEN_LEAVE) X(WHEN_ALLY_TURNEND) X(WHEN_OPPONENT_TURNEND) X(WHEN_ALLY_TURNSTART) X(WHEN_OPPONENT_TURNSTART) \
    X(WHEN_NEXT_TURNEND) X(FIRST_TURN) X(EVOLVED) X(ATTACKABLE) X(CANT_ATTACK) X(PREVIOUS_TURN_ATTACKED) X(ATTACKED) \
    X(CONSUME_EP_ZERO) X(AI_FILTER_INITIAL_START) X(ALLY) X(OPPONENT) X(BOTH) X(SELF) X(SUMMON_FOLLOWER) \
    X(CLASH_TARGET) X(ATTACKER) X(EVOLVER) X(PLAYED_CARD) X(CHOICED_TARGET) X(SELECTED_TARGET) \
    X(SECOND_SELECTED_TARGET) X(SELECTED_TARGET_SIDE) X(TRIGGER) X(REAL_SKILL_TARGET) X(FILTER_END) \
    X(BANISHED_TARGET) X(AI_FILTER_INITIAL_END) X(OTHER_FOLLOWER) X(MIN_ATTACK) X(MAX_ATTACK) X(MIN_COST) \
    X(MAX_COST) X(ALLY_AMULET) X(FOLLOWER_AND_AMULET) X(FOLLOWER) X(FOLLOWER_CARD_TYPE) X(AMULET) \
    X(NOT_COUNTDOWN_AMULET) X(DAMAGED_FOLLOWER) X(NO_DAMAGED_FOLLOWER) X(EVOLVED_FOLLOWER) X(BUFFED_FOLLOWER) \
    X(BUFFED_FOLLOWER_CARD_TYPE) X(NEUTRAL) X(CHILDREN_TOKEN) X(SELECTED_TARGET_ID) X(RANDOM_SELECT) X(ALL_SELECT) \
    X(TARGET_SELECT) X(RANDOM_MULTI_SELECT) X(SECOND_TARGET_SELECT) X(REVERSE_TARGET) X(FIRST_SELECT) \
    X(OLDEST_SELECT) X(DESTROY) X(BANISH) X(TOKEN_DRAW) X(TEMP) X(PERM) X(COST_ADD) X(COST_SET) X(TURN) X(GAME) \
    X(TARGET_ID) X(USE_MIN) X(IGNORE_IN_BATTLE) X(IGNORE_IN_FUSION) X(IN_HAND) X(IN_PLAY) X(LAST_DRAW_CARD) X(NEWER) \
    X(OLDEST_FOLLOWER) X(PLAY_DISCARD) X(PLAYED) X(PLAYPTN) X(BEFORE_PLAYPTN) X(NOW) X(AI_TRIBE) X(CANDIDATE) \
    X(ENHANCED) X(LEAST_VALUE) X(NEXT_PLAY) X(WHEN_PLAY_DAMAGE) X(WHEN_PLAY_DESTROY) X(SELECT_LOGIC_TYPE_BEGIN) \
    X(DEFAULT_LOGIC) X(DESTROY_LOGIC) X(DAMAGE_LOGIC) X(BANISH_LOGIC) X(BOUNCE_LOGIC) X(METAMORPHOSE_LOGIC) \
    X(MAX_ATTACK_LOGIC) X(TYRANT_ORDER_LOGIC) X(REVERSE_DISCARD_LOGIC) X(SELECT_LOGIC_TYPE_END)
// Numbers run from LIFE_INF at 1001 to PLAY_COUNT_EQL at 1014. The parser loops between these two
// names and ToString() subtracts LIFE_INF, so they must stay first and last, or the new end must
// be used there. The groups don't share one order: LIFE comes before ATK in the INF and SUP words
// but after it in the EQL words. Adding 4 to LIFE_INF gives LIFE_SUP, yet adding 8 gives ATK_EQL,
// so don't reach one group from another by an offset. The static_assert checks only the first of
// these numbers.
#define AI_THRESHOLD_WORDS(X) \
    X(LIFE_INF) X(ATK_INF) X(COST_INF) X(BASE_COST_INF) X(LIFE_SUP) X(ATK_SUP) X(COST_SUP) X(BASE_COST_SUP) \
    X(ATK_EQL) X(LIFE_EQL) X(COST_EQL) X(BASE_COST_EQL) X(COUNTDOWN_EQL) X(PLAY_COUNT_EQL)
// NONE must stay at 0, because the parser starts at 1 to leave it out. EVO_COUNT_IN_SIMULATION at
// 111 is where its loop ends, so a variable added behind it is not read until that loop is changed
// as well. Texts use the member names as they are. Variables share one vocabulary with arguments
// and functions, so a new name must not appear in either of those lists, or one meaning would
// replace the other.
#define AI_VARIABLE_WORDS(X) \
    X(NONE) X(NOW_TURN) X(COUNTDOWN) X(REINCARNATION_MAX) X(SPELLBOOST) X(FIELD_SPACE) X(ALLY_UNIT_MIN) \
    X(ALLY_UNIT_MAX) X(ALLY_ATTACKABLE_ATK_MAX) X(ALLY_NON_ATTACKABLE_ATK_MAX) X(ALLY_MAX_ATTACKABLE_LIFE) \
    X(ENEMY_UNIT_MIN) X(ENEMY_UNIT_MAX) X(HAND_COUNT_E) X(DECK_COUNT_E) X(PLAYPTN_COUNT) X(MEMBER_MAX_LIFE) \
    X(MEMBER_ATK_SUM) X(MEMBER_LIFE_SUM) X(INPLAY_ATTACK_SUM_TO_LEADER) X(ATTACK_TARGET_ATK_MAX) \
    X(SUMMON_DRUNKEN_ATK_MAX) X(ENEMY_MIN_ATK) X(ENEMY_MAX_ATK) X(ENEMY_ATK_SUM) X(ALLY_INPLAY_MAX_ATK) \
    X(GRAVE_COUNT) X(ALLY_MAX_PP) X(ENEMY_MAX_PP) X(REST_PP) X(NOW_REST_PP) X(ALLY_EP) X(ENEMY_EP) X(OWN_ATK) \
    X(OWN_LIFE) X(OWN_COST) X(OWN_BASE_ATK) X(OWN_BASE_LIFE) X(KILLER_ATTACK_VALUE) X(ENHANCE_COST) \
    X(PLAY_ACTOR_ENHANCE_COST) X(ACCELERATE_COST) X(CHOICE_TRANSFORM_COST) X(BASE_SKILL_COUNT) X(LAST_LIFE) \
    X(LEADER_DEF_LIFE) X(LEADER_CURRENT_LIFE) X(MAX_ATTACKABLE_COUNT) X(HAND_MIN_COST) X(HAND_MAX_COST) \
    X(TROUPE_FLARE_COUNT) X(CONSUME_EP) X(LAST_HEAL_AMOUNT) X(JUST_BEFORE_TURN_DAMAGE) X(RALLY_COUNT) \
    X(AERO_LANCE_COUNT) X(SUPER_AERO_LANCE_COUNT) X(USED_EP_COUNT) X(USED_PP_COUNT) X(EARTH_RITE_COUNT) \
    X(NECROMANCE_COUNT) X(USED_STACK_COUNT) X(DEFAULT_DAMAGE) X(NEXT_PLAY_PRIORITY) X(IS_EVO_TURN) X(IS_ABLE_EVO) \
    X(IS_F_ADV) X(IS_F_DISADV) X(IS_AWAKE) X(IS_BERSERK) X(IS_TO_BE_BERSERK) X(IS_ON_FIELD) X(IS_IN_HAND) \
    X(IS_IN_PLAYPTN) X(IS_OWNER_TURN) X(IS_ALLY) X(IS_ENEMY) X(IS_ALLY_FIRST) X(IS_SNEAK) X(IS_MEDUSA) X(IS_KILLER) \
    X(IS_EVOLVED) X(IS_GUARD) X(IS_RUSH) X(IS_PLAYOUT_ATTACKER) X(IS_ENHANCED) X(IS_ACCELERATE) X(IS_CRYSTALIZE) \
    X(IS_ATTACK_LEADER) X(IS_FANFARE) X(IS_SKILL_REMOVED) X(IS_ZURIDOZIVE) X(IS_RESONANCE) X(IS_TO_BE_RESONANCE) \
    X(IS_LETHAL) X(IS_USED_EVO) X(IS_FIRST_TURN) X(IS_DAMAGED) X(IS_DELAY_HEAL) X(IS_NOT_ATTACK_YET) X(IS_EVOLVING) \
    X(IS_LEADER) X(IS_GET_ON) X(IS_SKILL_SUMMONED) X(IS_UNTOUCHABLE) X(IS_FORCE_TARGETING) X(IS_QUICK) \
    X(IS_NOT_BE_ATTACKED) X(IS_IN_SIMULATION) X(IS_IGNORE_GUARD) X(IS_ATTACKED) X(EVO_COUNT_IN_SIMULATION)
// NONE comes last here, at 107, and 0 is a real function, MEMBER_COUNT; a zero must not be taken
// for "no function". The parser reads everything before NONE, so a new function put directly in
// front of it keeps the existing numbers and is read at once, while the 107 in the static_assert
// has to grow with it. Texts write two members differently: EVAL_CHANT_COUNT_CHANGE as
// EVAL_COUNTDOWN and EVAL_CHANT_COUNT_CHANGE_ALL as EVAL_ALL_COUNTDOWN.
#define AI_FUNCTION_WORDS(X) \
    X(MEMBER_COUNT) X(HAND_COUNT) X(DECK_COUNT) X(INPLAY_COUNT) X(PLAYOUT_ATTACKER_COUNT) X(BEFORE_PLAYPTN_COUNT) \
    X(PLAY_TOKEN_COUNT) X(EVO_COUNT_IN_GAME) X(EVO_COUNT_IN_PREVIOUS_TURN) X(EVAL_TARGETING_DAMAGE) \
    X(EVAL_TARGETING_AND_RANDOM_MULTI_DAMAGE) X(EVAL_TARGETING_DESTROY) X(EVAL_TARGETING_OTHER_DESTROY) \
    X(EVAL_TARGETING_MULTI_DESTROY) X(EVAL_TARGETING_BOUNCE) X(EVAL_TARGETING_BANISH) X(EVAL_TARGETING_HEAL) \
    X(EVAL_TARGETING_METAMORPHOSE) X(EVAL_TARGETING_BUFF) X(EVAL_ECHO_DAMAGE) X(EVAL_ALL_DAMAGE) X(EVAL_ALL_DESTROY) \
    X(EVAL_ALL_BOUNCE) X(EVAL_ALL_METAMORPHOSE) X(EVAL_ALL_BUFF) X(EVAL_RANDOM_BUFF) X(EVAL_ALL_HEAL) \
    X(EVAL_ALL_BANISH) X(EVAL_RANDOM_DESTROY) X(EVAL_RANDOM_BANISH) X(EVAL_RANDOM_METAMORPHOSE) \
    X(EVAL_LEADER_DAMAGE) X(EVAL_RANDOM_BOUNCE) X(EVAL_LEADER_HEAL) X(EVAL_RANDOM_MULTI_DAMAGE) \
    X(EVAL_RANDOM_MULTI_SELECT_DAMAGE) X(EVAL_RANDOM_MULTI_DAMAGE_MAX) X(EVAL_INSTANT_ATTACK) X(EVAL_RUSH) \
    X(EVAL_REANIMATE) X(EVAL_OLDEST_DAMAGE) X(EVAL_ALL_MULTI_DAMAGE) X(EVAL_ATTACK_REMOVE) X(FORCED_EXCHANGE) \
    X(LIFE) X(ATTACK) X(POW) X(CEILING) X(FLOOR) X(EVAL_CHANT_COUNT_CHANGE) X(EVAL_CHANT_COUNT_CHANGE_ALL) \
    X(IS_CLASH_TARGET) X(IS_ATTACK_TARGET) X(IS_SELECTED_TARGET) X(IS_NEXT_PLAY) X(DECK_NAME_COUNT) X(BROKEN_COUNT) \
    X(BROKEN_NAME_COUNT) X(BROKEN_COST_SUM) X(LEAVE_NAME_COUNT) X(DESTROYED_COUNT) X(IS_TRIBE) \
    X(SKILL_COUNT_FROM_ID) X(TAG_COUNT_FROM_ID) X(PLAYED_COUNT) X(PLAYED_COUNT_IN_GAME) X(RANDOM) X(IS_REANIMATE) \
    X(DAMAGE_COUNT) X(HEAL_COUNT) X(TOTAL_DAMAGE) X(FUSION_COUNT) X(NOW_FUSION_COUNT) X(IS_SKILL_OCCURRED) \
    X(SKILL_ACTIVATE_COUNT) X(HAND_MAX_ATTACK) X(DECK_MAX_COST) X(INPLAY_LARGEST_LIFE) X(LEADER_MAX_LIFE) \
    X(FIXED_GENERIC_VALUE) X(IS_DISCARD_TARGET) X(DISCARD_COUNT) X(BOUNCE_COUNT) X(EMOTE_PLAY_COUNT) X(DRAW_COUNT) \
    X(MEMBER_MAX_ATK) X(IS_BURIAL_RITE) X(BURIAL_COUNT) X(RESONANCE_START_COUNT) X(SUMMON_COUNT) X(BUFF_COUNT) \
    X(IS_HOLDING_BATTLE_SKILL) X(IS_LEADER_HOLDING_BATTLE_SKILL) X(STACK_COUNT) X(LEAVE_COUNT) X(OWN_DESTROY_COUNT) \
    X(IS_SELECTABLE) X(IS_ENEMY_AI_ID) X(ADD_HAND_COUNT) X(BASE_COST) X(RECEIVED_DAMAGE_SUM) X(FUSION_COUNT_IN_GAME) \
    X(BANISH_COUNT) X(HAND_BANISH_COUNT) X(IS_PLAYER_CHARA_ID) X(IS_PLAYER_ABILITY_ID) X(IS_BOTH_CLASS) X(NONE)
// Numbers start with PlayBonus at 0 and end with None at 426. The parser turns everything before
// None into a word by making the first letter small, so a new tag put directly in front of None is
// read without further work; one that texts spell otherwise needs a row in ConvertWordToTagType.
// AttachTag_Start and AttachTag_End mark a range by place, not by name: OtherAttackAttachTag and
// SelfAndOtherEvoAttachTag stand outside it, while FanfareAttachStyle stands inside.
#define AI_PLAY_TAG_TYPES(X) \
    X(PlayBonus) X(PlayBonusRate) X(FanfareBonus) X(IgnoreFanfareBonus) X(IgnoreBreak) X(PlayptnBonus) X(Priority) \
    X(PlayoutDamageBonus) X(AllyPlayoutDamageBonus) X(PlayoutNextTurn) X(CostBonus) X(PlayLimit) X(PlayPlus) \
    X(Target) X(IgnoreTarget) X(PlayoutTarget) X(AllyPlayBonus) X(EnemyPlayBonus) X(FanfareToken) X(PlayToken) \
    X(AddCardToPlayoutPlayPtn) X(PlayDraw) X(HandBonus) X(NoInstantAttack) X(PlaySkip) X(PlaySkipWithEvo) \
    X(PlaySkipIfEvo) X(TurnStartAttack) X(BreakBeforePlay) X(PlaySkipWithAction) X(EvoBonus) X(MemberEvoBonus) \
    X(EnemyEvoBonus) X(EvoHandPlus) X(NoNormalEvo) X(EvoEvo) X(DamageEvo) X(EvoDamage) X(EvoHandBuff) X(ClashBonus) \
    X(AttackBonus) X(ClashDestroy) X(ClashHeal) X(ClashToken) X(ClashBanish) X(AfterClashHeal) X(AttackBuff) \
    X(AttackDestroy) X(AttackBanish) X(AttackHeal) X(AttackDiscard) X(AttackAttackableCount) X(AttackQuick) \
    X(AttackSetStatus) X(AfterAttackEvo) X(AfterAttackDraw) X(SummonBuff) X(BreakBuff) X(SummonEvo) X(SummonRush) \
    X(SummonDamage) X(SummonBanish) X(SummonRecoverPp) X(SummonHeal) X(SummonDestroy) X(OtherSummonDamage) \
    X(OtherSummonRush) X(OtherSummonGuard) X(OtherSummonQuick) X(OtherSummonKiller) X(OtherSummonBanish) \
    X(OtherSummonHeal) X(OtherSummonBuff) X(OtherSummonEvo) X(OtherSummonDamageCut) X(OtherSummonDamageClip) \
    X(OtherSummonSubtractCountdown) X(PlayoutAttackBonus) X(TurnEndDestroy) X(TurnEndBanish) X(TurnEndDamage) \
    X(TurnEndHeal) X(TurnEndSetMaxLife) X(TurnEndDiscard) X(TurnEndBuff) X(TurnEndSubtractCountdown) X(TurnEndToken) \
    X(TurnEndBounce) X(TurnEndAddDeck) X(TurnEndEvo) X(TurnEndDraw) X(TurnEndShield) X(TurnEndDamageClip) \
    X(ReincarnationSimulation) X(PlayDestroy) X(PlayDamage) X(PlayHeal) X(FanfareHeal) X(PlayBanish) \
    X(FanfareBanish) X(PlayBounce) X(PlaySubtractCountdown) X(FanfareSubtractCountdown) X(AllyClashDamage) \
    X(CantBeAttacked) X(AttackableClass) X(ClashBuff) X(PlayptnBaseStatsRate) X(LastwordToken) X(AttackByLife) \
    X(AttackToken) X(PuppetAttack) X(NoSkipAttack) X(EvoToken) X(HealDamage) X(HealBuff) X(HealToken) X(HealHeal) \
    X(HealEvo) X(TurnEndMetamorphose) X(LastwordBuff) X(FirstEvo) X(LeaveHeal) X(LeaveDamage) X(GiveSkill) \
    X(BreakHeal) X(BuffDamage) X(BuffDestroy) X(BuffShield) X(BounceDamage) X(FanfareDamage) X(PlayBuff) \
    X(FanfareBuff) X(FanfareDestroy) X(FanfareBounce) X(FanfareRecoverAttackableCount) X(FanfareSneak) X(PlaySneak) \
    X(FanfareQuick) X(PlayQuick) X(FanfareRush) X(PlayRush) X(FanfareGuard) X(PlayGuard) X(FanfareDrain) \
    X(PlayDrain) X(FanfareKiller) X(PlayKiller) X(FanfareHandBuff) X(PlayHandBuff) X(FanfareUntouchable) \
    X(PlayUntouchable) X(FanfareForceTargeting) X(ResonanceDamage) X(ResonanceHeal) X(BuffToken) X(PlaySelect) \
    X(FanfareSelect) X(PlayHandSelect) X(FanfareHandSelect) X(PlayRemoveSkill) X(FanfareRemoveSkill) \
    X(PlayReanimate) X(FanfareReanimate) X(PlayMetamorphose) X(FanfareMetamorphose) X(PlayHandMetamorphose) \
    X(FanfareHandMetamorphose) X(PlaySetMaxStatus) X(FanfareSetMaxStatus) X(FanfareBonusInSimulation) \
    X(PlayBonusInSimulation) X(DamagedBonus) X(DamagedBuff) X(DamagedDamage) X(DamagedToken) X(DamagedHeal) \
    X(DamagedCantUnderAttack) X(OtherDamagedDamage) X(OtherDamagedHeal) X(OtherDamagedSetMaxLife) \
    X(OtherDamagedSubtractCountdown) X(LastwordDestroy) X(BreakDamage) X(LastwordDamage) X(LastwordHeal) \
    X(LastwordMetamorphose) X(LastwordBanish) X(LastwordDraw) X(LastwordAddDeck) X(LastwordSetStatus) \
    X(AttackDamage) X(AttackEvo) X(AttackBreakDamage) X(AttackBreakEvo) X(AttackBreakRecoverPp) \
    X(AttackBreakAttackTwice) X(AfterAttackHeal) X(ClashDamage) X(AfterClashDamage) X(BreakFirst) X(BreakLast) \
    X(ClashKiller) X(AttackKiller) X(EvolvedAttackable) X(EvolvedAttackableCount) X(EvolvedSkill) X(EvoDestroy) \
    X(EvoBuff) X(EvoHeal) X(EvoBanish) X(EvoSubtractCountdown) X(EvoRecoverPp) X(EvoSetMaxLife) X(EvoDiscard) \
    X(EvoMetamorphose) X(EvoHandMetamorphose) X(EvoBounce) X(EvoRush) X(EvoQuick) X(EvoGuard) X(EvoAttackableCount) \
    X(EvoChangeCost) X(EvoHandSelect) X(EvoShield) X(EvoDamageCut) X(EvoReanimate) X(ClashRemoveSkill) \
    X(AttackRemoveSkill) X(CantAttack) X(ForceAttackUnit) X(OtherAttackBuff) X(OtherAttackDamage) X(OtherAttackHeal) \
    X(OtherAttackToken) X(OtherAttackAttachTag) X(OtherEvoBuff) X(OtherEvoDamage) X(OtherEvoBanish) \
    X(OtherEvoSubtractCountdown) X(OtherEvoEvo) X(OtherEvoToken) X(OtherEvoShield) X(SelfAndOtherEvoDamage) \
    X(SelfAndOtherEvoAttachTag) X(BattleBonus) X(BattleBonusRate) X(HandPlus) X(Break) X(OtherBreakBonus) \
    X(OtherBanishBonus) X(OtherLeaveBonus) X(MemberBattleBonus) X(MemberBattleBonusRate) X(EnemyBattleBonus) \
    X(EnemyBattleBonusRate) X(BounceBonus) X(BanishBonus) X(RemoveSkill) X(OneMoreLastword) X(BreakDestroy) \
    X(ModifyDamage) X(ModifyHeal) X(LeaveBonus) X(RemoveTag) X(ForceBerserk) X(MoveFirstBonus) X(OtherBanishToken) \
    X(OtherBanishAddCemetery) X(MulliganKeep) X(MulliganChange) X(Necromance) X(EarthRite) X(BurialRite) X(Enhance) \
    X(Accelerate) X(Crystalize) X(ChoiceTransform) X(LastwordReanimate) X(ReanimateBonus) X(ReanimateEvo) X(AddDeck) \
    X(PlayRecoverPP) X(FanfareRecoverPp) X(BuffRecoverPP) X(CondChoice) X(EvoChoice) X(PlayChoice) X(FanfareChoice) \
    X(AttachTag_Start) X(AttackAttachTag) X(LastwordAttachTag) X(EvoAttachTag) X(SummonAttachTag) \
    X(OtherSummonAttachTag) X(BreakAttachTag) X(NecromanceAttachTag) X(TurnStartAttachTag) X(ResonanceAttachTag) \
    X(TurnEndAttachTag) X(HealAttachTag) X(FusionAttachTag) X(PlayAttachTag) X(OtherPlayAttachTag) \
    X(FanfareAttachTag) X(ChangeInplayAttachTag) X(FanfareAttachStyle) X(AttachTag_End) X(TurnEndRemoveTag) \
    X(PlayCopyTag) X(FanfareCopyTag) X(MetamorphoseToken) X(LeaveToken) X(EvoTokenDraw) X(PlayTokenDraw) \
    X(FanfareTokenDraw) X(PlaySummonHandCard) X(FanfareSummonHandCard) X(PlayDiscard) X(FanfareDiscard) \
    X(DiscardedBonus) X(DiscardedToken) X(DiscardDamage) X(DiscardHeal) X(AllyDiscardBonus) X(EmoteOnPlay) \
    X(EmoteOnEvo) X(EmoteOnAtk) X(EmoteOnDestroy) X(EmoteOnTurnEnd) X(PlagueCity) X(Fusion) X(FusionBonus) \
    X(FusionDraw) X(BuffRush) X(BuffHeal) X(BuffBuff) X(BuffEvo) X(BuffDraw) X(GetOn) X(GetOnBanish) X(GetOnDamage) \
    X(GetOffMetamorphose) X(RallyCountPlus) X(PlayActivateCount) X(AttackActivateCount) X(BreakActivateCount) \
    X(BanishActivateCount) X(DamagedActivateCount) X(BuffActivateCounnt) X(TurnEndActivateCount) \
    X(HealActivateCount) X(NecromanceActivateCount) X(EvoActivateCount) X(SummonActivateCount) X(SetAITribe) \
    X(FanfareSpellboost) X(PlaySpellboost) X(FanfareAddCemetery) X(PlayAddCemetery) X(NecromanceAddCemetery) \
    X(NecromanceDamage) X(NecromanceHeal) X(PlayBanAttack) X(FanfareBanAttack) X(PlayIgnoreGuard) \
    X(FanfareIgnoreGuard) X(GenerateTag) X(PlayChangeClass) X(FanfareChangeClass) X(PlayChangeTribe) \
    X(FanfareChangeTribe) X(PlayChangeCost) X(FanfareChangeCost) X(RemoveByDestroy) X(CannotPlay) \
    X(PlayNotBeAttacked) X(FanfareNotBeAttacked) X(PlayAttackableCount) X(FanfareAttackableCount) X(Stack) \
    X(BreakAddStack) X(EvoAddStack) X(ChangeInplayImmediateRemoveByBanish) X(ChangeInplayImmediateRemoveByDestroy) \
    X(ChangeInplayCannotPlay) X(ChangeInplayImmediateShield) X(ChangeInplayImmediateDamageCut) \
    X(ChangeInplayImmediateDamageClip) X(ChangeInplayImmediateLifeLowerLimit) X(ChangePpTotalBuff) X(EvoSetStatus) \
    X(PlayModifyConsumeEp) X(FanfareModifyConsumeEp) X(PlayEvo) X(FanfareEvo) X(OtherPlayEvo) X(OtherPlayDamage) \
    X(OtherPlayRecoverPp) X(OtherPlayDestroy) X(OtherPlayBuff) X(OtherPlayQuick) X(OtherLeaveDamage) \
    X(AttackSubtractCountdown) X(EvolveToOther) X(LastwordEvo) X(LastwordRemoveSkill) X(LastwordAddCemetery) \
    X(LastwordDamageClip) X(LastwordShield) X(TurnStartSubtractCountdown) X(TurnStartDamageCut) X(TurnStartShield) \
    X(TurnStartDamage) X(PlayShield) X(FanfareShield) X(AttackShield) X(ClashShield) X(PlayDamageCut) \
    X(FanfareDamageCut) X(PlayDamageClip) X(FanfareDamageClip) X(AttackDamageClip) X(ClashDamageClip) X(BuffBonus) \
    X(FanfareRemoveGuard) X(None)

// Makes each list entry an enum member. The lists are expanded a second time in
// ai_script_words.cpp, where AI_NAME makes strings of the same entries, so a number and its name
// can't drift apart. The comma is part of the macro, which is why BeforeThresholds and Count can
// follow a list directly.
#define AI_WORD(name) name,
// Needs 16 bits because the thresholds go beyond 255. No member has a number from 170 to 999, so
// code that walks over all arguments must jump this gap, as the parser does with two loops.
enum class AIScriptTokenArgType : std::int16_t {
    AI_ARG_WORDS(AI_WORD)
    BeforeThresholds = 1000,  // later words compare with the filter that follows them
    // Counting goes on from BeforeThresholds, so LIFE_INF is 1001 however many words the list
    // above has. That leaves room for that list to grow up to 999 without moving a threshold.
    AI_THRESHOLD_WORDS(AI_WORD)
};
// One byte is enough for numbers up to 255; the last variable is 111.
enum class AIScriptTokenVariableType : std::uint8_t { AI_VARIABLE_WORDS(AI_WORD) };
// The numbers overlap with those of variables and arguments, so a word number means something only
// together with the token's AIScriptTokenType.
enum class AIScriptTokenFuncType : std::uint8_t { AI_FUNCTION_WORDS(AI_WORD) };
// Count is not in the list and so has no name and no word. It is 427, one more than None, and thus
// counts None too; loops over real tags stop before None instead.
enum class AIPlayTagType : std::int16_t { AI_PLAY_TAG_TYPES(AI_WORD) Count };
#undef AI_WORD
// clang-format on
static_assert(int(AIScriptTokenArgType::SELECT_LOGIC_TYPE_END) == 169 && int(AIScriptTokenArgType::LIFE_INF) == 1001 &&
                  int(AIScriptTokenVariableType::EVO_COUNT_IN_SIMULATION) == 111 &&
                  int(AIScriptTokenFuncType::NONE) == 107 && int(AIPlayTagType::None) == 426,
              "texts, hashes and ranges depend on these numbers");

// Return the names of the members (ai_script_words.cpp). The parser decides how texts write them.
std::string_view ToString(AIScriptTokenArgType);
// Gives "?" for a number outside the list, as the other overloads do. The names point to string
// literals, so they can be kept without a copy. The name of the variable NONE reads back as an
// argument, since the parser has no such variable.
std::string_view ToString(AIScriptTokenVariableType);
// Not always the word that texts use: EVAL_CHANT_COUNT_CHANGE is returned under that name, which
// ConvertWordToToken doesn't know.
std::string_view ToString(AIScriptTokenFuncType);
// Returns "PlayBonus" with its capital letter, whereas texts write "playBonus", so the result
// can't be passed to ConvertWordToTagType as it is. Count gives "?".
std::string_view ToString(AIPlayTagType);
}  // namespace battle::ai
