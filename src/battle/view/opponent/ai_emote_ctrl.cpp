/*
 * Turns events of the battle and the AI's own moves into remarks, with at most one waiting or
 * playing. An occasion enters through GetEmote, which filters it, lets Decide pick a command and
 * wraps the effect so that the next remark is allowed once it has played. Decide also has emoteMng
 * take notes that later questions compare with, so the order of occasions matters. Before a move
 * of the AI, Expected has to be set and OnOperation called; OnBeforeTurnEnd closes the turn.
 * SetUpEmoteEvent connects the occasions that come from battle events.
 */
#include "battle/view/opponent/ai_emote_ctrl.h"

#include "battle/ai/effects/effects.h"
#include "battle/moves/card_movements.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/view/cards/battle_card_view.h"
#include "battle/view/emotes/emotion.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/sides/battle_player_view.h"

namespace battle {
static constexpr float DEFAULT_WAIT_TIME = 2;
static constexpr int ROYAL = 2, NECROMANCER = 5, FirstTurnForRemarks = 4;

// The random choice of emotes is seeded with the seed of the battle, which must therefore be set
// before this object is made. Without an emote name in the setup, no emote set is selected here.
AIEmoteCtrl::AIEmoteCtrl(ShownBattle& battle, const ai::AIDataLibrary& library, const ai::AISetUpData& setUp,
                         int playerClass)
    : battle_(battle), AI(library, setUp, false, playerClass), emoteQuery(unsigned(*battle.SetUp().Seed)) {
    emoteQuery.SetOnOffEmote(setUp.doesUseEmote, setUp.useInnerEmote);
    if (!setUp.emoteName.empty()) emoteQuery.SetEmoteSet(library.SearchEmoteSet(setUp.emoteName));
}

// ---- playing an emote
Vfx AIEmoteCtrl::PlayEmotionDefault(const AIEmoteCmd& cmd) {
    auto const& self = *battle_.GetBattle().BattleEnemy;
    int const key = cmd.Category;
    bool const isSystem = AIEmoteQuery::IsSystemEmoteKey(key);
    // System categories are held back until the AI's turn 4. Other categories only wait for their
    // own interval.
    if (emoteQuery.GetCategoryInterval(key) > 0 || (isSystem && self.Turn < FirstTurnForRemarks)) return {};
    // Remembered so that OnOpponentTurnEnd adds no second remark to the same turn. The next turn
    // start of the AI clears it.
    if (!self.IsSelfTurn) emoteMng.IsOpponentTurnEmoteOccured = true;
    // The remainder plus 1 gives an interval of 1 or 2: a random 6 gives 1, a random 7 gives 2.
    if (isSystem) emoteQuery.SetInterval(key, emoteQuery.AIStableRandom() % 2 + 1);
    ++AI.EmotePlayCounts[key];
    // Emotion(false) is the side that GetEmote uses for the AI's own words, so a command with isAI
    // false is shown on the other side.
    return battle_.Emotion(!cmd.isAI).PlayEmotion(IEmotion::MotionType(cmd.MotionID), IEmotion::FaceType(cmd.FaceID),
                                                  cmd.VoiceID, cmd.TextID);
}

// ---- choosing an emote; at most one at a time
Vfx AIEmoteCtrl::GetEmote(AIEmoteCmdType cmdType, BattleCardBase* card, int receivedEmoteType) {
    using enum AIEmoteCmdType;
    // every leader has these, without a table
    bool const isOwnWord = cmdType == ON_FIRST_TURN || cmdType == ON_RECEIVE;
    // The AI's own words need IsActive, while emotes from a table are stopped only by IsSilent.
    if (isOwnWord ? !emoteQuery.IsActive() : emoteQuery.IsSilent()) return {};
    if (battle_.GetBattle().IsBattleEnd()) return {};
    bool const isTurnStart = cmdType == ON_ALLY_TURN_START || cmdType == ON_OPPONENT_TURN_START;
    // A remark that is still waiting or playing blocks the others. Turn starts pass and clear the
    // flag, for two reasons: Decide must take the notes of the new turn, and a remark whose effect
    // never ran must not block the rest of the battle.
    if (isAIEmoteRegistered && !isTurnStart) return {};
    isAIEmoteRegistered = false;
    // For ON_FIRST_TURN and ON_RECEIVE this finds nothing, as Decide has no case for them; their
    // words are chosen below.
    auto const cmd = Decide(cmdType, card);
    Vfx said;
    float wait = 0;
    if (cmdType == ON_FIRST_TURN) {
        said = battle_.Emotion(false).PlayEmotion(EmotionType::PROVOCATION);
    } else if (cmdType == ON_RECEIVE) {
        // 0 means no answer. said then stays empty and the wait set below has no effect.
        if (int const answer = AnswerTo(receivedEmoteType))
            said = battle_.Emotion(false).PlayEmotion(EmotionType(answer));
        wait = DEFAULT_WAIT_TIME;
    } else if (cmd) {
        said = PlayEmotionDefault(*cmd);
        if (cmdType == ON_LEADER_DAMAGED || cmdType == ON_PLAYER_LEADER_DAMAGED) wait = DEFAULT_WAIT_TIME;
    }
    if (!said) return {};
    battle_.Trace("the opponent remarks: occasion " + std::to_string(int(cmdType)) +
                  (cmd ? ", category " + std::to_string(cmd->Category) + ": " + cmd->TextID : ""));
    // Set as soon as the effect is built, not when it starts, so a second request in between is
    // refused too. IsThisTurnEmotePlayed also stops answers to the player until OnBeforeTurnEnd.
    isAIEmoteRegistered = IsThisTurnEmotePlayed = true;
    Sequence all;
    if (wait > 0) all.Add(WaitVfx::Create(wait));
    all.Add(std::move(said));
    // Runs as the last step of the sequence. The caller has to play the returned effect, and this
    // object must still exist by then.
    all.Add(InstantVfx::Create([this] { isAIEmoteRegistered = false; }));
    return all;
}
void AIEmoteCtrl::OnOperation(bool isPlay) {
    emoteQuery.OnOperation();
    // Expected must already belong to this move, because its values are copied as the promise that
    // ON_ITERATION_START later checks.
    if (isPlay) emoteMng.EvalAllyOnCardPlay(Expected);
}
Vfx AIEmoteCtrl::OnBeforeTurnEnd() {
    emoteQuery.OnOperation();
    // In its first turn the AI provokes instead of using the remarks for a turn end.
    bool const isFirst = battle_.GetBattle().BattleEnemy->Turn == 1;
    Vfx said = GetEmote(isFirst ? AIEmoteCmdType::ON_FIRST_TURN : AIEmoteCmdType::ON_ALLY_TURN_END);
    // Cleared after GetEmote, which may have just set it. In the other order, a remark at the turn
    // end would stop answers during the player's turn.
    IsThisTurnEmotePlayed = false;
    return said;
}
int AIEmoteCtrl::AnswerTo(int emoteType) {  // each answer is given once a battle
    // Checked before the answer is marked as given, so a refusal here doesn't use it up.
    if (emoteMng.IsCheckmated() || IsThisTurnEmotePlayed || !emoteQuery.UseInnerEmote()) return 0;
    bool* const isDone = emoteType == int(EmotionType::THANK)   ? &emoteMng.IsAIThanked
                         : emoteType == int(EmotionType::GREET) ? &emoteMng.IsAIGreeted
                                                                : nullptr;
    // The AI answers in kind: thanks with thanks, a greeting with a greeting. exchange marks the
    // answer as given while reading the old mark; other types have no mark and give 0.
    return isDone && !std::exchange(*isDone, true) ? emoteType : 0;
}

// ---- occasions
AIEmoteCtrl::Cmd AIEmoteCtrl::Decide(AIEmoteCmdType cmdType, BattleCardBase* card) {
    // Takes the choice as a function, so that nothing is searched when the AI is about to lose and
    // should stay silent.
    auto const unlessCheckmated = [&](auto&& decide) { return emoteMng.IsCheckmated() ? Cmd() : decide(); };
    auto const ofMove = [&](ai::AIPlayTagType tag) {
        // A winning move is announced even if the AI itself is checkmated, and goes before the
        // card's own remark.
        if (Expected.IsFatal) return Search(AIEmoteQuery::FatalAttack);
        return unlessCheckmated([&] { return Search(CategoryOf(*card, tag)); });
    };
    switch (cmdType) {
        using enum AIEmoteCmdType;
        case ON_ITERATION_START:
            // The displacement is calculated before the checkmate test because reading it also
            // uses up the note of the last play. If the position was 3, the card promised 2 and
            // the position is now 10, the result is 5 and counts as good.
            return emoteMng.EvalDisplacement_PlayedValue(Expected.Advantage) > 4
                       ? unlessCheckmated([&] { return Search(AIEmoteQuery::UnexpectedPlayResult_Good); })
                       : Cmd();
        case ON_ALLY_TURN_START:
            return OnAllyTurnStart();
        case ON_OPPONENT_TURN_START:
            return OnOpponentTurnStart();
        case ON_ALLY_TURN_END:
            return OnAllyTurnEnd();
        case ON_OPPONENT_TURN_END:
            return OnOpponentTurnEnd();
        case ON_ALLY_ATTACK:
            // Comes before the choice, so that the position at the first attack is noted even if
            // the attack is fatal or gets no remark.
            emoteMng.EvalFieldOnAttack();
            return ofMove(ai::AIPlayTagType::EmoteOnAtk);
        case ON_ALLY_EVOLUTION: {
            auto cmd = ofMove(ai::AIPlayTagType::EmoteOnEvo);
            if (cmd) emoteQuery.OnCardPlayEmotion();
            return cmd;
        }
        case ON_CARD_PLAY_ALLY:
            return OnCardPlay(*card);
        case ON_CARD_PLAY_OPPONENT:
            return unlessCheckmated([&] { return OnOpponentPlayCardExecuted(*card); });
        case ON_OPPONENT_ATTACK:
            return emoteMng.IsOpponentHealClassLifeLargeOnAttack()
                       ? unlessCheckmated([&] { return Search(AIEmoteQuery::OpponentWellHealing); })
                       : Cmd();
        case ON_CARD_DESTROY:
            return unlessCheckmated([&] { return OnCardDestroy(*card); });
        case ON_LEADER_DAMAGED:
            // The two cases for damage have no checkmate test: a leader can comment on a hit even
            // when defeat is near.
            return AI.StyleQuery.HasPolicy(ai::AIPolicyType::EmoOnLeaderDamaged)
                       ? Search(AI.StyleQuery.GetEmoteOnLeaderDamaged(emoteMng.Look()))
                       : Cmd();
        case ON_PLAYER_LEADER_DAMAGED:
            return AI.StyleQuery.HasPolicy(ai::AIPolicyType::PlayerEmoOnLeaderDamaged)
                       ? Search(AI.StyleQuery.GetPlayerEmoteOnLeaderDamaged(emoteMng.Look()), false)
                       : Cmd();
        default:
            return {};
    }
}
AIEmoteCtrl::Cmd AIEmoteCtrl::OnAllyTurnStart() {
    emoteMng.IsOpponentTurnEmoteOccured = _isEmoOnDestroyPlayed = false;
    emoteQuery.UpdateCategoryInterval();
    emoteMng.EvalFieldOnTurnStart();
    // Called for its side effect: the AI has to see the current battle before its style is asked.
    // The note above counts real cards and doesn't do this.
    emoteMng.Look();
    return Search(AI.StyleQuery.GetEmoteOnTurnStart(true));
}
AIEmoteCtrl::Cmd AIEmoteCtrl::OnOpponentTurnStart() {
    _isEmoOnDestroyPlayed = false;
    // Calculates the advantage through Look, so the AI's view is already current for the style
    // queries below.
    emoteMng.EvalFieldOnOpponentTurnStart();
    int const own = AI.StyleQuery.GetEmoteOnTurnStart(false);
    // The AI's own remark comes first. If both keys are negative, Search returns nothing.
    return own >= 0 ? Search(own) : Search(AI.StyleQuery.GetPlayerEmoteOnTurnStart(), false);
}
AIEmoteCtrl::Cmd AIEmoteCtrl::OnAllyTurnEnd() {
    using enum AIEmoteQuery::Category;
    // The order is the priority, and the first key found ends the search even if Search has no
    // emote for it. Cards and style come before the general situation. Here checkmate has a remark
    // of its own instead of silence.
    if (Expected.IsFatal) return Search(FatalAttack);
    emoteMng.Look();
    if (int const key = TurnEndCategory(true); key >= 0) return Search(key);
    if (int const key = AI.StyleQuery.GetEmoteOnTurnEnd(true); key >= 0) return Search(key);
    if (int const key = AI.StyleQuery.GetPlayerEmoteOnTurnEnd(false); key >= 0) return Search(key, false);
    if (emoteMng.IsCheckmated()) return Search(CheckMated);
    if (emoteMng.IsHuntDown()) return Search(HuntDown);
    if (AI.ParamQuery.classID == ROYAL && emoteMng.IsEnoughUnit()) return Search(EnoughUnit);
    if (AI.ParamQuery.classID == NECROMANCER && emoteMng.IsEnoughGrave()) return Search(EnoughGrave);
    if (emoteMng.IsAwaking(1)) return Search(Awake);
    if (emoteMng.IsUnexpectedBattle()) return Search(UnexpectedBattleResult);
    return emoteMng.IsRemainTooPP() ? Search(RemainTooPP) : Cmd();
}
AIEmoteCtrl::Cmd AIEmoteCtrl::OnOpponentTurnEnd() {
    if (emoteMng.IsOpponentTurnEmoteOccured) return {};
    emoteMng.Look();
    if (int const key = TurnEndCategory(false); key >= 0) return Search(key);
    if (int const key = AI.StyleQuery.GetEmoteOnTurnEnd(false); key >= 0) return Search(key);
    if (int const key = AI.StyleQuery.GetPlayerEmoteOnTurnEnd(true); key >= 0) return Search(key, false);
    // Silences only the general remarks below; those of cards and style have already had their
    // turn.
    if (emoteMng.IsCheckmated()) return {};
    if (emoteMng.IsOpponentEarnGreatMerit()) return Search(AIEmoteQuery::OpponentGetGreatMerit);
    return emoteMng.IsOpponentRemainTooPP() ? Search(AIEmoteQuery::OpponentRemainTooPP) : Cmd();
}
AIEmoteCtrl::Cmd AIEmoteCtrl::OnCardPlay(BattleCardBase& card) {
    if (Expected.IsFatal) return Search(AIEmoteQuery::FatalAttack);
    if (emoteMng.IsCheckmated()) return {};
    if (int const key = CategoryOf(card, ai::AIPlayTagType::EmoteOnPlay); key >= 0) {
        auto cmd = Search(key);
        emoteQuery.OnCardPlayEmotion();
        return cmd;
    }
    // A spell that costs 3 must gain at least 10. BanishGain stays 0 unless the spell removes
    // cards, which is below the threshold even at cost 0.
    return card.IsSpell() && Expected.BanishGain >= float(2 * card.Cost() + 4)
               ? Search(AIEmoteQuery::SpellBanishOverExpected)
               : Cmd();
}
AIEmoteCtrl::Cmd AIEmoteCtrl::OnOpponentPlayCardExecuted(BattleCardBase& card) {
    using enum AIEmoteQuery::Category;
    // For a player's card of cost 3, a loss of 10 or more for the AI is splendid and one below 3
    // is bad. A loss from 3 up to 10 goes on to the other questions.
    if (emoteMng.IsOpponentBanishSplendid(card)) return Search(OpponentBanishSpell_Good);
    if (emoteMng.IsOpponentBanishBad(card)) return Search(OpponentBanishSpell_Bad);
    if (card.IsPlayer() && emoteMng.IsGiantPlayed()) return Search(OpponentPlayGiant);
    return emoteMng.IsOpponentHealClassLifeLargeOnCardPlay() ? Search(OpponentWellHealing) : Cmd();
}
AIEmoteCtrl::Cmd AIEmoteCtrl::OnCardDestroy(BattleCardBase& card) {
    // Covers only the AI's own cards, and no more after one such remark until the next turn
    // starts.
    if (_isEmoOnDestroyPlayed || card.IsPlayer()) return {};
    if (int const key = CategoryOf(card, ai::AIPlayTagType::EmoteOnDestroy); key >= 0) return Search(key);
    return !card.IsSelfTurn() && emoteMng.IsEliminatedAllyLegion(card) ? Search(AIEmoteQuery::EliminatedAllyLegion)
                                                                       : Cmd();
}
int AIEmoteCtrl::CategoryOf(const BattleCardBase& card, ai::AIPlayTagType type) {
    // The AI may not know the card, for instance when it is no longer in the field it sees. That
    // is expected here, so the error is switched off and -1 means no category.
    auto* const known = emoteMng.Look().SearchVirtualCard(card, {.IsOutputCannotFindError = false});
    return known ? ai::GetEmoteCategory(*known, type) : -1;
}
int AIEmoteCtrl::TurnEndCategory(bool isAllyTurn) {
    // Reads the virtual field as it is; callers use Look first. The bool tells whether the ending
    // turn belongs to the card's owner: a player's card at the end of the player's turn gives
    // true. The first card with a category wins.
    for (auto& card : AI.CurrentVirtualField->CardListSet.BothClassAndInplayCards)
        if (int const key = ai::GetEmoteOnTurnEndCategory(card, card.IsAlly == isAllyTurn); key >= 0) return key;
    return -1;
}

// ---- events of the battle
void AIEmoteCtrl::SetUpEmoteEvent(BattlePlayerBase& self, BattlePlayerBase& opponent) {
    // A silent AI gets no handlers at all. If it is silenced later, GetEmote still refuses.
    if (emoteQuery.IsSilent()) return;
    using enum AIEmoteCmdType;
    auto& turns = battle_.events.player;
    turns.OnTurnStartBeforeDraw.On(self, [this](auto&, auto&) { return GetEmote(ON_ALLY_TURN_START); });
    turns.OnTurnStartBeforeDraw.On(opponent, [this](auto&, auto&) { return GetEmote(ON_OPPONENT_TURN_START); });
    turns.OnTurnEnd.On(opponent, [this](auto&, auto&) -> Vfx {
        // Registered directly and not returned, so the remark doesn't become part of the effects
        // of the turn end.
        battle_.VfxMgr->RegisterImmediateVfx(GetEmote(ON_OPPONENT_TURN_END));
        return {};
    });
    FollowCards(self, opponent);
}
void AIEmoteCtrl::FollowCards(BattlePlayerBase& self, BattlePlayerBase& opponent) {
    using enum AIEmoteCmdType;
    auto& events = battle_.events;
    // The handlers outlive the loop, so each one copies its occasion instead of referring to the
    // loop variable.
    for (auto const& [side, occasion] : {std::pair(&self, ON_LEADER_DAMAGED), {&opponent, ON_PLAYER_LEADER_DAMAGED}})
        events.card.OnDamageAfter.On(side->Class(), [this, occasion = occasion](BattleCardBase& leader, auto*) -> Vfx {
            // A defeated leader makes no remark.
            return leader.Life() < 1 ? Vfx() : GetEmote(occasion);
        });
    // These notes must be taken before the card or attack changes the battle; the handlers for
    // after the play and after the attack compare with them.
    events.action.OnBeforePlayCard.On([this](auto&, auto&, auto&) { emoteMng.EvalFieldOnBeforeSetCard(); });
    events.action.OnAfterPlayCard.On([this](BattleCardBase& card) { return GetEmote(ON_CARD_PLAY_OPPONENT, &card); });
    events.action.OnBeforeAttack.On([this](auto&, auto&) -> Vfx {
        emoteMng.EvalFieldOnBeforeAttack();
        return {};
    });
    events.action.OnAfterAttack.On([this](auto&, auto&, bool) { return GetEmote(ON_OPPONENT_ATTACK); });
    events.player.OnAddCemeteryEvent.On(
        self, [this](BattlePlayerBase&, BattleCardBase& card, CEMETERY_TYPE type, bool, SkillBase*) {
            if (type != CEMETERY_TYPE::NORMAL || !card.IsInplay()) return;
            auto said = GetEmote(ON_CARD_DESTROY, &card);
            if (!said) return;
            // Set only if there is a remark, so a card destroyed in silence doesn't use up the one
            // for this turn.
            _isEmoOnDestroyPlayed = true;
            // The remark is chosen now but handed out with the card's own destruction event, once.
            battle_.events.card.OnDestroy.Once(card, [said](auto&, auto&) { return said; });
        });
}
}  // namespace battle
