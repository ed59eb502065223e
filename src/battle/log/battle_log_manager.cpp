/*
 * Collects log lines for what happens in a battle and groups them into numbered blocks. Event
 * handlers and the Add methods put lines into pending_, and CloseBlock moves them to blocks_ and
 * announces the change. Within pending_, a line with IsOwner set is the heading of a skill's
 * effects: the lookups that merge repeated effects search backwards and stop there. A fight also
 * needs the snapshot in warBefore_, taken before the blows and read by AddLogWar. The lists of
 * played, destroyed and fused cards are kept apart from the blocks.
 */
#include "battle/log/battle_log_manager.h"

#include <algorithm>

#include "battle/model/card/card_creator.h"
#include "battle/rule_types.h"
#include "battle/skill/run/skill_base.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
constexpr int ZEUS_SUPREME_ID = 113041020;  // its own abilities aren't logged

// The handlers capture `this`, so the manager must neither move nor be destroyed while the context
// can still raise these events.
void BattleLogManager::Follow(IBattleContext& context) {
    auto& action = context.events.action;
    action.OnBeforePlayCard.On([this](BattleCardBase& hand, BattleCardBase& played, const CardList&) {
        // Asks the card in hand, not the played one: on an accelerated or crystallized play they
        // are two different cards.
        auto const has = [&](Timing timing) { return hand.Skills().ReactsTo({timing}); };
        if (&hand == &played || (!has(Timing::OnWhenAccelerate) && !has(Timing::OnWhenCrystallize))) {
            // A card with a choice of forms is logged as the chosen form. If the choice comes first, the chosen card
            // logs its own line.
            if (&hand != &played && HaveBeforeChoiceSkill(hand.Skills())) return;
            LogLine line = LineOn(&played);
            line.Type = LogType::Play, line.LeftIcon = LogIcon::play, line.Text = Texts.BuildTextPlay(played);
            Append(std::move(line));
            return;
        }
        // A card may react to both timings, so the form that was really played decides: a spell
        // means Accelerate, anything else Crystallize.
        bool const isAccelerate = has(Timing::OnWhenAccelerate) && played.IsSpell();
        LogLine line = LineOn(&played);
        line.UpdateLogType(isAccelerate ? LogType::Accelerate : LogType::Crystallize);
        line.Text = isAccelerate ? Texts.BuildTextTimingCallSkill(played) : Texts.BuildTextPlay(played);
        // The Accelerate line is itself a heading, so AddLogSkillTiming won't add another for the
        // same card. A Crystallize line is not; the skill's heading follows it and takes over its
        // type.
        Append(std::move(line), isAccelerate);
    });
    action.OnBeforeEvolution.On([this](BattleCardBase& card, BattleCardBase&, const CardList&) {
        LogLine line = LineOn(&card, CardTextureOption::ForceEvolution);
        line.Type = LogType::Evolution, line.Text = Texts.BuildTextEvolve();
        Append(std::move(line));
    });
    action.OnBeforeFusion.On([this](BattleCardBase& card, const CardList& ingredients) {
        LogLine line = LineOn(&card);  // a fusion reveals the card, but not the opponent's ingredients
        line.Type = LogType::Fusion, line.Text = Texts.BuildTextFusion();
        // The count covers hidden ingredients too. If the opponent fuses two cards from the hand,
        // Value is 2 but no ingredient is listed below.
        line.Value = ingredients.Count(), line.RightText = Signed(line.Value);
        Append(std::move(line));
        for (auto& each : Known(ingredients)) Add(each, LogType::FusionIngredient, nullptr, {});
    });
    // Lines still pending at this point are dropped rather than put in a block, so the attack
    // starts with an empty one and no snapshot from an earlier fight.
    action.OnBeforeAttack.On([this](BattleCardBase&, BattleCardBase&) {
        pending_.clear();
        warBefore_.reset();
        return Vfx();
    });
    // Life is read at this event and not at OnBeforeAttack, so that changes between the two aren't
    // counted as damage from the fight.
    action.OnBeforeAttackSkillComplete.On([this](BattleCardBase& attacker, BattleCardBase& target) {
        warBefore_.emplace(FighterOf(attacker), FighterOf(target));
        return Vfx();
    });
    auto const close = [this](BattleCardBase&) {
        CloseBlock();
        return Vfx();
    };
    action.OnAfterPlayCard.On(close);
    action.OnAfterEvolution.On(close);
    action.OnAfterFusion.On(close);
    action.OnAfterAttack.On([this](BattleCardBase&, BattleCardBase&, bool) {
        CloseBlock();
        return Vfx();
    });
    context.events.player.OnMulliganEnd.On(
        [this](BattlePlayerBase& side, const CardList& abandoned, const std::vector<int>&) {
            AddLogMulliganChanged(side, abandoned.Count());
        });
}
// Replaces whatever was pending. An empty vector makes no block.
void BattleLogManager::AddBlock(std::vector<LogLine> lines) {
    pending_ = std::move(lines);
    CloseBlock();
}
// nextNumber_ isn't reset here, so later blocks don't reuse the numbers of the removed ones.
void BattleLogManager::ClearBlocks() {
    pending_.clear(), blocks_.clear(), warBefore_.reset();
    if (OnChange) OnChange();
}
void BattleLogManager::Clear() {
    for (auto& list : lists_)
        for (auto& cards : list) cards.Clear();
    for (auto& cards : fusions_) cards.Clear();
    ClearBlocks();
}
void BattleLogManager::ClearDestroyedCardList(bool isPlayer) {
    List(BattleLogList::Destruction, isPlayer).Clear();
    if (OnChange) OnChange();
}
void BattleLogManager::ClearPlayedCardList(bool isPlayer) {
    List(BattleLogList::PlayCardLog, isPlayer).Clear();
    if (OnChange) OnChange();
}

// ---- lines
bool BattleLogManager::IsHidden(const Card& card) const {
    // An opponent's card is secret only while it is in the hand or deck; a spectator with
    // isAdminWatch_ sees it there too.
    return !isAdminWatch_ && !card.IsPlayer() && (card.IsInHand() || card.IsInDeck());
}
CardList BattleLogManager::Known(const CardList& cards, bool isShown) const {
    CardList known = cards;
    if (!isShown) known.Keep([&](const Card& card) { return !IsHidden(card); });
    return known;
}
LogLine BattleLogManager::LineOn(const Card* card, CardTextureOption option) const {
    LogLine line;
    if (!card) return line;
    line.Card = card;
    line.IsPlayer = card->IsPlayer();
    line.Picture = PictureOf(*card, option);
    line.Frame = FrameOf(*card);
    line.Index = card->Index;
    auto const& battle = card->GetBattle();
    line.IsPlayerSideTurn = battle.BattlePlayer->IsSelfTurn;
    // The number comes from the side whose turn it is, not from the card's owner. In the player's
    // turn 5, a line on an opponent's card also gets 5.
    line.Turn = (card->IsSelfTurn() ? card->Self() : card->Opponent()).Turn;
    return line;
}
// For spectators who see both hands: a card that they can't identify is shown as its leader, as the players see it.
void BattleLogManager::ShowFace(LogLine& line) const {
    auto const& card = *line.Card;
    auto const* const face = FaceOf(card);
    // FaceOf has three outcomes: the card's own parameters leave the line as it is, other
    // parameters show it as that card, and null shows the leader instead.
    if (face == card.BaseParameter) return;
    auto const* const leader = face ? nullptr : &card.Self().Class();
    // Only a text that is the card's name gives the card away, so other texts stay.
    if (line.Text == Texts.GetCardName(card)) line.Text = face ? face->CardName() : Texts.GetCardName(*leader);
    line.Picture = face ? LogPicture{face->NormalCardId} : PictureOf(*leader, CardTextureOption::Null);
    line.Frame = !face                                                 ? LogFrame::Class
                 : quivel::CardBasePrm::IsFollowerCard(face->CharType) ? LogFrame::Unit
                 : quivel::CardBasePrm::IsSpellCard(face->CharType)    ? LogFrame::Spell
                                                                       : LogFrame::Field;
    // From here on the line belongs to the leader: lookups that compare Card no longer find it
    // under the hidden card.
    if (leader) line.Card = leader, line.RightText.clear();
}
// Returns null if the line was left out. Otherwise the pointer leads into pending_ and holds only
// until the next line is added or the block is closed.
LogLine* BattleLogManager::Append(LogLine line, bool isOwner) {
    line.IsOwner = isOwner;
    // Done before the check for repeats, so that lines are compared as the spectator will see
    // them.
    if (isAdminWatch_ && FaceOf && line.Card && !line.Card->IsClass()) ShowFace(line);
    auto const isZeus = [](const Card* card) { return card && card->BaseCardId() == ZEUS_SUPREME_ID; };
    if (line.Type == LogType::Gain && isZeus(line.Card) && line.Skill && isZeus(line.Skill->OwnerCard.Get()))
        return nullptr;
    // Only the line directly before is compared. Headings and lines with a right text are exempt,
    // so equal amounts that follow each other each keep their line.
    if (!isOwner && !line.IsUseRightText() && !pending_.empty() && !pending_.back().IsUseRightText() &&
        line.IsSameLog(pending_.back()))
        return nullptr;
    pending_.push_back(std::move(line));
    return &pending_.back();
}
static LogIcon HowItWent(const BattleCardBase& dead) {
    return dead.DeathTypeInfo.BanishDestroy ? LogIcon::banish : LogIcon::destroy;
}
LogLine* BattleLogManager::Add(const Card& card, LogType type, const Skill* skill, const Target& how) {
    using enum LogType;
    LogLine line = LineOn(&card, how.picture);
    line.Type = type;
    line.Skill = skill;
    line.Text = how.text.empty() ? Texts.GetCardName(card) : how.text;
    line.Count = how.count;
    line.RightText = how.value;
    line.Value = how.number;
    // The order matters: the type decides first, and isMinus only counts for types without an icon
    // of their own.
    line.LeftIcon = type == Summon                              ? LogIcon::summon
                    : type == DrawToken || type == OpenDrawCard ? LogIcon::draw
                    : type == OverDraw                          ? LogIcon::overdraw
                    : how.isMinus                               ? LogIcon::debuff
                                                                : LogIcon::buff;
    bool const isDead = card.IsDead() && type != Summon;  // a revived card is logged before its state is reset
    // A dead card shows how it went. A card being banished may not count as dead yet, so the
    // second branch gives it the same icon by type.
    if (isDead && type != ChantCount && type != GetonIngredient)
        line.RightIcon = HowItWent(card);
    else if (!card.IsDead() && (type == Banish || type == BanishHand))
        line.RightIcon = LogIcon::banish;
    return Append(std::move(line));
}
// The heading is written only if there is a card to list, so no heading stands without effects.
void BattleLogManager::AddOnAll(const CardList& cards, LogType type, const Skill& skill, const Target& how) {
    if (cards.Empty()) return;
    AddLogSkillTiming(skill);
    for (auto& card : cards) Add(card, type, skill, how);
}
// True means that the case is dealt with, even if nothing was logged because the skill's owner is
// hidden or the hand is empty. The line goes on the opponent's leader, so it doesn't tell which
// cards in hand were hit.
bool BattleLogManager::AddForOpponentHand(LogType type, const Skill& skill, const Target& how) {
    if (isAdminWatch_ || !skill.IsTargetInOpponentHand()) return false;
    auto& opponent = *skill.GetBattle().BattleEnemy;
    if (IsHidden(*skill.OwnerCard) || opponent.HandCardList.Empty()) return true;
    AddLogSkillTiming(skill);
    Add(opponent.Class(), type, skill, how);
    return true;
}
void BattleLogManager::CloseBlock() {
    // Nothing pending means no block and no number used, so closing twice in a row does no harm.
    if (pending_.empty()) return;
    // Makes room before adding, which keeps the number of blocks within BATTLELOG_BLOCK_MAX.
    if (int(blocks_.size()) >= BATTLELOG_BLOCK_MAX) blocks_.pop_front();
    blocks_.push_back({nextNumber_++, std::move(pending_)});
    // A moved-from vector has no guaranteed content, hence the explicit clear. It comes before the
    // callbacks, so a line added by one of them starts the next block.
    pending_.clear();
    OnBlock(blocks_.back());
    if (OnChange) OnChange();
}

// ---- the event that triggered a skill
LogType BattleLogManager::GetTimingLogType(const Skill& skill) {
    // Accelerate and Crystallize are tested before Enhance, so a skill that is both gets the type
    // of the form played.
    if (skill.IsWhenPlaySkill() || skill.ReactsTo(Timing::OnWhenChoicePlayStart)) {
        if (skill.ReactsTo(Timing::OnWhenAccelerate)) return LogType::Accelerate;
        if (skill.ReactsTo(Timing::OnWhenCrystallize)) return LogType::Crystallize;
        return skill.IsEnhance() ? LogType::Enhance : LogType::WhenPlay;
    }
    if (skill.IsWhenDestroySkill()) return LogType::WhenDestroy;
    return skill.ReactsTo(Timing::OnWhenLeave) ? LogType::WhenLeave : LogType::OtherEffect;
}
// The four kinds of play effects count as one timing. Play matches them only for a spell, whose
// play line also serves as the heading: Play and Enhance are the same for a spell, but not for a
// follower.
bool BattleLogManager::IsSameSkillTiming(LogType a, LogType b, bool isSpell) {
    using enum LogType;
    auto const isPlayed = [](LogType type) {
        return type == WhenPlay || type == Enhance || type == Accelerate || type == Crystallize;
    };
    if (a == Play) return b == Play || (isSpell && isPlayed(b));
    if (isPlayed(a)) return isPlayed(b) || (isSpell && b == Play);
    return a == b;
}
// Tells whether new effects of this card would still fall under its latest heading. The newest
// heading decides; for a spell, so does the newest line of matching timing, which lets its plain
// Play line count. Without either the answer is false.
bool BattleLogManager::CheckLastAddedSkillOwner(const Card& card, LogType timing) const {
    for (auto line = pending_.rbegin(); line != pending_.rend(); ++line) {
        bool const isSame = IsSameSkillTiming(line->Type, timing, card.IsSpell());
        if (line->IsOwner || (card.IsSpell() && isSame)) return line->Card == &card && isSame;
    }
    return false;
}
// Makes sure that the skill's effects have a heading. Call it before adding them, or they end up
// under the previous skill.
void BattleLogManager::AddLogSkillTiming(const Skill& skill, CardTextureOption option) {
    auto const& owner = *skill.OwnerCard;
    auto type = GetTimingLogType(skill);
    if (CheckLastAddedSkillOwner(owner, type)) {
        // The heading is already there, but it may have been written before an enhanced skill ran,
        // so its type and that of the play line are raised to Enhance.
        if (!skill.IsEnhance()) return;
        UpdateSkillTiming(owner, LogType::Play, LogType::Enhance);
        UpdateSkillTiming(owner, LogType::WhenPlay, LogType::Enhance);
        return;
    }
    if (type == LogType::Enhance) UpdateSkillTiming(owner, LogType::Play, LogType::Enhance);
    if (type == LogType::Enhance || type == LogType::WhenPlay || type == LogType::Crystallize) {
        // Crystallize is kept only right behind a Crystallize line. There even a WhenPlay skill
        // gets that type; anywhere else a Crystallize skill is shown as WhenPlay.
        bool const isRightBehind = !pending_.empty() && pending_.back().Type == LogType::Crystallize;
        if (isRightBehind)
            type = LogType::Crystallize;
        else if (type == LogType::Crystallize)
            type = LogType::WhenPlay;
    }
    LogLine line = LineOn(&owner, option);
    line.UpdateLogType(type);
    line.Text = Texts.BuildTextTimingCallSkill(owner);
    if (skill.Declaration().FindPreprocess(ContentKeyword::necromance)) line.RightIcon = LogIcon::necromance;
    Append(std::move(line), true);
}
// Changes the newest match only, and does nothing if there is none. Unlike the merging lookups it
// doesn't stop at headings, since the play line stands before the skill's heading.
void BattleLogManager::UpdateSkillTiming(const Card& card, LogType oldType, LogType newType) {
    for (auto line = pending_.rbegin(); line != pending_.rend(); ++line)
        if (line->Card == &card && IsSameSkillTiming(line->Type, oldType, card.IsSpell()))
            return line->UpdateLogType(newType);
}
void BattleLogManager::AddNecromanceIcon(const Skill& skill) {
    auto const& card = *skill.OwnerCard;
    // For a spell, WhenPlay also matches its Play line, so the icon appears there as well.
    auto const timing = card.IsSpell() ? LogType::WhenPlay : GetTimingLogType(skill);
    for (auto& line : pending_)
        if (line.Card == &card && IsSameSkillTiming(line.Type, timing, card.IsSpell()))
            line.RightIcon = LogIcon::necromance;
}

// ---- earlier lines of the same group
LogLine* BattleLogManager::GetSameTypeLogItem(const Card& card, LogType type) {
    // Stopping at the heading keeps the effects of an earlier skill from being changed.
    for (auto line = pending_.rbegin(); line != pending_.rend() && !line->IsOwner; ++line)
        if (line->Type == type && line->Card == &card) return &*line;
    return nullptr;
}
bool BattleLogManager::UpdateSummonCount(const Card& card, int count, const Skill* skill, bool isPlayerSide) {
    // Premium and normal copies are counted together: a line with Count 1 that gets two more shows
    // 3. On false nothing was changed, and the caller has to add a line.
    int const id = ConvertPremiumIdToNormalId(card.CardId());
    for (auto line = pending_.rbegin(); line != pending_.rend() && !line->IsOwner; ++line) {
        if (line->Type != LogType::Summon || line->IsPlayer != isPlayerSide ||
            ConvertPremiumIdToNormalId(line->Card->CardId()) != id || !LogLine::IsSameSkillOwner(line->Skill, skill))
            continue;
        line->Count += count;
        return true;
    }
    return false;
}
bool BattleLogManager::UpdateDamageAmount(const Card& card, int amount, const Skill* skill, LogType type) {
    for (auto line = pending_.rbegin(); line != pending_.rend() && !line->IsOwner; ++line) {
        // Compared by index and side rather than by address, so the line is still found if the
        // card is now another object.
        if (line->Type != type || line->Index != card.Index || line->IsPlayer != card.IsPlayer() ||
            !LogLine::IsSameSkillOwner(line->Skill, skill))
            continue;
        // Once the card is dead, the icon replaces the amount and no further damage is added up.
        if (card.IsDead())
            line->RightIcon = HowItWent(card), line->RightText.clear();
        else
            line->AddDamageAmount(amount, type == LogType::DamageSkill);
        return true;
    }
    return false;
}

// ---- turns and plays
void BattleLogManager::AddLogTurn(const BattlePlayerBase& side) {
    LogLine line;
    line.Type = LogType::Turn;
    line.IsPlayer = line.IsPlayerSideTurn = side.IsPlayer;
    line.Turn = side.Turn;
    line.Text = Texts.BuildTextTurn(side.IsPlayer, side.Turn);
    Append(std::move(line));
    // Lines that were still pending end up in the same block as the turn line.
    CloseBlock();
}
void BattleLogManager::AddLogMulliganChanged(const BattlePlayerBase& side, int changedNum) {
    LogLine line = LineOn(&side.Class());
    line.Type = LogType::MulliganChanged;
    line.Text = Texts.BuildTextMulliganChanged(changedNum);
    line.Value = changedNum;
    Append(std::move(line));
    CloseBlock();
}
void BattleLogManager::AddLogOverDraw(const CardList& cards) {
    for (auto& card : cards) {
        if (!card.IsPlayer() && !isAdminWatch_) continue;  // only the player's own cards are listed
        LogLine line = LineOn(&card);
        line.Type = LogType::OverDrawOnTurnStartDraw, line.LeftIcon = LogIcon::overdraw;
        line.Text = Texts.GetCardName(card);
        // The block stays open here; the lines wait for a later call that closes it.
        Append(std::move(line));
    }
}
void BattleLogManager::AddLogPlay(const Card& card) {
    List(BattleLogList::PlayCardLog, card.IsPlayer()).Add(card, BattleLogList::PlayCardLog);
    if (OnChange) OnChange();
}
void BattleLogManager::AddLogDestFollower(const Card& card) {
    List(BattleLogList::Destruction, card.IsPlayer()).Add(card, BattleLogList::Destruction);
    if (OnChange) OnChange();
}
void BattleLogManager::AddLogEnhance(const Card& card) { UpdateSkillTiming(card, LogType::Play, LogType::Enhance); }
// Indexed by side: 0 for the opponent, 1 for the player.
void BattleLogManager::AddFusionIngredients(const Card& card) { fusions_[card.IsPlayer()].Add(card); }
void BattleLogManager::UpdateFusionedCardSkillDrewCard(const Card& card) {
    // The index stays the same when the card is drawn as a new object, so the entry is pointed at
    // that object.
    for (auto& fused : fusions_[card.IsPlayer()].Cards)
        if (fused->Index == card.Index) fused = &card;
}

// ---- fights
BattleLogManager::Fighter BattleLogManager::FighterOf(const Card& card) const {
    Fighter fighter{LineOn(&card), card.Life(), card.IsDead()};
    fighter.Line.Text = Texts.GetCardName(card);
    return fighter;
}
LogLine BattleLogManager::FightLine(const Fighter& before, const Card& after, bool isCounter, bool showsDamage) const {
    // Starts from the snapshot, so picture and frame are those from before the fight.
    LogLine line = before.Line;
    line.Type = isCounter ? LogType::AttackCounter : LogType::Attack;
    line.HasFightMark = isCounter;
    if (after.IsDead()) {
        // Looks the card up by index, because the entry in the cemetery or banish list may be
        // another object than `after`, and its death info picks the icon. If it is in neither
        // list, the line gets no icon.
        auto const isThere = [&](const CardZone& zone) {
            for (auto& card : zone)
                if (card.Index == after.Index) return &card;
            // Both returns need the same type for the lambda to compile, hence the cast.
            return static_cast<BattleCardBase*>(nullptr);
        };
        auto const* gone = isThere(after.Self().CemeteryList);
        if (!gone) gone = isThere(after.Self().BanishList);
        if (gone) line.RightIcon = HowItWent(*gone);
    } else if (showsDamage) {
        // Life going from 5 to 2 gives Value -3 and the text "-3".
        line.Value = after.Life() - before.Life;
        line.RightText = "-" + std::to_string(before.Life - after.Life());
        line.ValueKind = LogValueKind::Damage;
    }
    return line;
}
void BattleLogManager::AddLogWar(const Card& attacker, const Card& target) {
    // If one of them was dead before the blows, no fight took place and nothing is logged.
    if (!warBefore_ || warBefore_->first.IsDead || warBefore_->second.IsDead) return;
    std::optional<LogLine> drained;  // moves healing by Drain behind the fight
    auto const heal = std::ranges::find(pending_, LogType::Heal, &LogLine::Type);
    if (heal != pending_.end()) {
        drained = std::move(*heal);
        pending_.erase(heal);
        // The heal must not hide part of the damage. A leader at 20 takes 5 and drains 3, ending
        // at 18: with 20 + 3 = 23 as the start, the line shows 5.
        if (drained->Card == &target) warBefore_->second.Life += drained->Value;  // the attacker hit its own leader
    }
    // A leader doesn't strike back, so the attacker's line shows no damage then. Both lines bypass
    // Append, so neither can be left out as a repeat.
    pending_.push_back(FightLine(warBefore_->first, attacker, false, !target.IsClass()));
    pending_.push_back(FightLine(warBefore_->second, target, true, true));
    if (drained) pending_.push_back(std::move(*drained));
}
void BattleLogManager::AddLogHeal(const Card& card, int heal) {
    LogLine line = LineOn(&card);
    // AddLogWar takes the first pending line of this type for Drain healing, so healing from other
    // sources needs a different type, as in AddLogRevival.
    line.Type = LogType::Heal;
    line.Text = Texts.GetCardName(card);
    line.Value = heal;
    line.RightText = "+" + std::to_string(heal);
    line.ValueKind = LogValueKind::Heal;
    Append(std::move(line));
}
// A quest leader revives and clears the board. The move that killed it is already logged.
void BattleLogManager::AddLogRevival(const Card& leader, int heal, const CardList& swept, const CardList& summoned) {
    LogLine header = LineOn(&leader);
    header.Type = LogType::WhenDestroy;
    header.Text = Texts.BuildTextTimingCallSkill(leader);
    // As a heading it starts a new group, so the healing below isn't merged into a line of the
    // move that came before.
    Append(std::move(header), true);
    Add(leader, LogType::BuffSetLife, nullptr, {});
    if (!UpdateDamageAmount(leader, heal, nullptr, LogType::HealSkill)) {
        AddLogHeal(leader, heal);
        // AddLogHeal has just put its line at the end, so back() is that line. It is retyped as
        // healing by a skill.
        pending_.back().Type = LogType::HealSkill, pending_.back().LeftIcon = LogIcon::buff;
    }
    AddDeath(swept);
    AddSummons(summoned, nullptr);
    CloseBlock();
}
}  // namespace battle
