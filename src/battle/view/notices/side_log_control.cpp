#include "battle/view/notices/side_log_control.h"

#include <algorithm>

#include "battle/model/vfx_creators.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/skill/text/skill_description.h"
#include "battle/view/combat/motion_effects.h"
#include "battle/view/detail/detail_mgr.h"
#include "battle/view/manager/shown_battle.h"
#include "battle/view/marks/touch_marks.h"
#include "battle/view/watch/others_hand.h"
#include "engine/core/world.h"
#include "framework/util/player_prefs_wrapper.h"
#include "masterdata/cards/card_parameter.h"

namespace battle {
using engine::Vec3;

void SideLogControl::Fields(engine::Binder& b) { b("Panel", original_); }
void SideLogControl::MakePanels() {
    if (std::exchange(isMade_, true)) return;
    PanelList[0].object = *original_;
    for (int i = 1; i < PANEL_MAX; ++i) PanelList[std::size_t(i)].object = engine::AddChild(gameObject(), *original_);
    for (auto& panel : PanelList) panel.object->SetActive(false);
    BasePos = original_->LocalPosition();
    auto const& plate = *original_->GetComponentInChildren<engine::Sprite>(true);
    PanelSize = {float(plate.width), float(plate.height)};
}

// ---- the skills of one card
static constexpr int ARAMIS_ID = 900241110;  // a base card id; each of this card's skills gets a panel
// The skills of a card share one panel. True: this skill has run more often than any of them before, so a new round of
// skills has begun, which gets another panel for the same entry.
bool SideLogControl::SideLog::CheckShowSideLog(const Skill& skill) {
    _skills.push_back(skill.id);
    int const count = int(std::ranges::count(_skills, skill.id));
    if (count > _repeatCount) {
        _repeatCount = count;
        return true;
    }
    return skill.id && Card->BaseCardId() == ARAMIS_ID;
}
bool SideLogControl::SideLog::IsContain(const BattleCardBase& card, bool isTransformSelect) const {
    if (!isTransformSelect) return Card == &card;
    auto const& from = Card->TransformInfo;
    return IsSelect && from.OriginalCard && from.Type != TransformType::Metamorphose &&
           from.OriginalCard->BaseCardId() == card.BaseCardId();
}
SideLogControl::Skill::Skill(const SkillBase* skill) {
    using enum Timing;
    if (!skill) return;
    id = int(Arena::Offset(skill));
    isInvoked = skill->IsInvoked;
    isOnSummon = skill->IsWhenPlaySkill() ||
                 skill->ReactsTo({OnWhenSummonStart, OnWhenReturnStart, OnWhenChangeInPlay, OnWhenChangeInPlayImmediate,
                                  OnWhenChangeClassLifeInplay, OnWhenChangePPTotal, OnWhenAddToHand});
}

// ---- panels
bool SideLogControl::ShowLog(const Line& line) {
    MakePanels();
    std::shared_ptr<SideLog> entry;
    if (!line.isSelect) {
        for (auto const& panel : PanelList)
            if (!entry && panel.entry && panel.entry->Card == line.card) entry = panel.entry;
        if (entry && !entry->CheckShowSideLog(line.skill)) return false;
        bool const isSameAgain = _lastSideLog && lastRun_ == line.run && _lastSideLog->Card == line.card &&
                                 _lastSideLog->cardId == line.card->CardId() && !_lastSideLog->IsSelect;
        // What a card does on its arrival gets one panel for each run of skills.
        if (isSameAgain && line.skill.isOnSummon && !line.skill.isInvoked) return false;
    }
    auto free = std::ranges::find_if(PanelList, [](auto& panel) { return !panel.entry; });
    if (free == PanelList.end()) {
        free = PanelList.begin() + (PanelOnList.back() - PanelList.data());
        Remove(PanelOnList.size() - 1);
    }
    if (!entry) {
        entry = std::make_shared<SideLog>(SideLog{line.card, line.card->CardId(), line.isSelect, {}, 0});
        entry->CheckShowSideLog(line.skill);
    }
    auto const labels = free->object->GetComponentsInChildren<engine::Label>(true);
    labels[0]->text = line.cardName;
    labels[1]->text = line.description;
    bool const isPlayer = line.card->IsPlayer();
    free->object->SetLocalPosition(BasePos + Vec3(isPlayer ? -PanelSize.x : PanelSize.x, 0, 0));
    free->object->SetActive(true);
    free->entry = _lastSideLog = entry;
    free->isOn = true;
    lastRun_ = line.run;
    PanelOnList.insert(PanelOnList.begin(), &*free);
    return true;
}
// Where an entry moves after newer ones have arrived, in places above the newest.
static int PlacesAbove(int newer, const BattleCardBase& card, bool isReplay) {
    // Above the newest is room for one more, below the buttons of a replay and at the upper edge beside the opponent's
    // leader. In the player's turn, the opponent's entries must not cover the button that ends it.
    bool const areOthersBelow = card.IsPlayer() ? isReplay : card.IsSelfTurn();
    return areOthersBelow && newer > 1 ? 1 - newer : newer;
}
void SideLogControl::Update() {
    auto const* const shown = ShownBattle::GetIns();
    // Fighters leap to the edges of the screen. The log returns slowly, because their damage stays longer.
    static constexpr float returns = 0.8f;
    auto& alpha = gameObject().NeedComponent<engine::Panel>().alpha;
    alpha = std::min(alpha + engine::World::Get().clock().deltaTime / returns, shown ? 1 - ShadeOfFight(*shown) : 1);
    // The detail panel uses the same edge, so the log is hidden while it is open.
    auto const* const battle = BasePos.x > 0 ? shown : nullptr;
    if (battle && battle->DetailMgr->IsShow()) alpha = 0;
    bool const isReplay = battle && battle->GetBattle().IsReplayBattle;
    constexpr float replayButtons = 40;
    for (std::size_t i = 0; i < PanelOnList.size(); ++i) {
        auto& panel = *PanelOnList[i];
        auto const& card = *panel.entry->Card;
        bool const isOwn = card.IsPlayer();
        float const away = panel.isOn ? 0 : isOwn ? -PanelSize.x : PanelSize.x;
        float const gap = isOwn ? 10 : 0;  // two entries fit above the opponent's life
        float const rise = (PanelSize.y + gap) * float(PlacesAbove(int(i), card, isReplay));
        Vec3 const target = BasePos + Vec3(away, rise - (isReplay ? replayButtons : 0), 0),
                   now = panel.object->LocalPosition();
        panel.object->SetLocalPosition(now + (target - now) * 0.5f);
    }
}
int SideLogControl::FindOldest(const BattleCardBase& card, bool isTransformSelect) const {
    for (int i = Count() - 1; i >= 0; --i)
        if (PanelOnList[std::size_t(i)]->entry->IsContain(card, isTransformSelect)) return i;
    return -1;
}
void SideLogControl::HideLog(const BattleCardBase& card, bool isTransformSelect) {
    if (int const at = FindOldest(card, isTransformSelect); at >= 0) PanelOnList[std::size_t(at)]->isOn = false;
}
void SideLogControl::RemoveLog(const BattleCardBase& card, bool isTransformSelect) {
    if (int const at = FindOldest(card, isTransformSelect); at >= 0) Remove(std::size_t(at));
}
void SideLogControl::Remove(std::size_t place) {
    auto& panel = *PanelOnList[place];
    PanelOnList.erase(PanelOnList.begin() + int(place));
    panel.object->SetActive(false);
    panel.entry = nullptr;
}
void SideLogControl::RemoveAllLog() {
    while (!PanelOnList.empty()) Remove(PanelOnList.size() - 1);
}

// ---- effects
// Returns nothing for cards that the player may not see.
static Vfx SideLogOf(ShownBattle& battle, const BattleCardBase& card, SideLogControl::Line line) {
    using Prefs = quivel::PlayerPrefsWrapper;
    auto const log = battle.Scene.SideLog(card.IsPlayer());
    auto const* const face = FaceOf(card);
    if (!log || !face || BattleManagerBase::IsRecovering() || card.IsInDeck() ||
        !Prefs::GetBool(Prefs::SHOW_SIDE_LOG) || line.description.empty())
        return {};
    line.card = &card;
    line.cardName = std::string(face->CardName());
    line.run = log->Run;
    return MakeVfx<DelaySetupVfx>([log, &battle, line = std::move(line)]() -> Vfx {
        if (!log || !log->ShowLog(line) || line.isSelect) return {};
        Sequence all = WaitOutsideFightsVfx(battle, 3);
        all.Add(TouchMarks::StopSideLog(line.card, *log, false));
        return all;
    });
}
Vfx ShowSideLogVfx(ShownBattle& battle, const BattleCardBase& card, const SideLogLine& line,
                   SideLogControl::Skill recorded, bool isSelect) {
    SideLogInfo const info{line.Skill};
    auto text = line.Description.empty()
                    ? GetCardSkillDescription(const_cast<BattleCardBase&>(card), &info, line.IsEvolve)
                    : line.Description;
    return SideLogOf(battle, card,
                     {.card = &card,
                      .skill = line.Skill ? SideLogControl::Skill(line.Skill) : recorded,
                      .cardName = {},
                      .description = std::move(text),
                      .isSelect = isSelect});
}
Vfx ShowSelectSideLogVfx(ShownBattle& battle, const BattleCardBase& card, const SkillBase& skill, bool isEvolve) {
    SideLogInfo const info{&skill, true};
    return SideLogOf(battle, card,
                     {.card = &card,
                      .skill = SideLogControl::Skill(&skill),
                      .cardName = {},
                      .description = GetCardSkillDescription(const_cast<BattleCardBase&>(card), &info, isEvolve),
                      .isSelect = true});
}
}  // namespace battle
