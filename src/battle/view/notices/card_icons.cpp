/*
 * Chooses the icons for a card and fades from one to the next. IconsOf walks iconRows and keeps
 * the rows whose test holds or, in a replay, whose mark was recorded. Initialize wraps that list
 * in an effect, Put takes it over when the effect is played, and ShowObject decides whether the
 * icon is visible at all. Update then moves skillCount through icons_, so skillCount must stay a
 * valid index whenever the list changes.
 */
#include "battle/view/notices/card_icons.h"

#include <algorithm>

#include "battle/record/replay_format.h"
#include "battle/rule_types.h"
#include "battle/show/vfx_blocks.h"
#include "battle/skill/text/skill_description.h"
#include "battle/view/cards/card_template.h"
#include "masterdata/cards/card_base_prm.h"

namespace battle {
static bool IsEarthRiteField(const BattleCardBase& card) {
    return card.IsField() && card.IsTribe(int(quivel::CardBasePrm::TribeType::WHITE_RITUAL));
}
static bool HasGeton(const BattleCardBase& card) {
    return card.Skills().Any([](SkillBase& skill) { return IsKind(skill, SkillKeyword::geton); });
}
static bool IsBoarded(const BattleCardBase& card) { return !card.SkillApplyInformation.Memory().GetOnCards.Empty(); }

namespace {
// A null number means that the icon has no label. The tests are lambdas without captures, so they
// convert to plain function pointers and the table can be constexpr.
struct IconRow {
    std::string_view spriteName;
    int mark;  // the number under which replays store the icon
    bool (*isShown)(const BattleCardBase&);
    int (*number)(const BattleCardBase&) = nullptr;
};
constexpr std::string_view INDUCTION_ICON_SPRITE_NAME = "battle_notice_status_04",
                           WHITE_RITUAL_STACK_SPRITE_NAME = "battle_notice_status_11";
using Given = InplaySkillEffect;
using Icon = InplaySkillIcon;
// The marks come from two enums but are compared as plain ints. Two rows with the same mark would
// both appear in a replay when that mark is recorded.
constexpr IconRow iconRows[] = {
    // in the order in which they alternate
    {"battle_notice_status_08", int(Icon::WhiteRitual),
     [](auto& card) { return IsEarthRiteField(card) && !card.HasSkillStackWhiteRitual(); }},
    {WHITE_RITUAL_STACK_SPRITE_NAME, int(Icon::StackWhiteRitual),
     [](auto& card) { return IsEarthRiteField(card) && card.HasSkillStackWhiteRitual(); },
     [](auto& card) { return card.SkillApplyInformation.WhiteRitualCount; }},
    {INDUCTION_ICON_SPRITE_NAME, int(Icon::Induction), [](auto& card) { return card.HasInductionSkill(); }},
    {INDUCTION_ICON_SPRITE_NAME, int(Icon::InductionNumber), [](auto& card) { return card.HasInductionNumberSkill(); },
     [](auto& card) { return GetInductionLabelNumber(const_cast<BattleCardBase&>(card)); }},
    {"battle_notice_status_01", int(Given::Killer),
     [](auto& card) { return card.SkillApplyInformation.Has(Ability::Killer); }},
    {"battle_notice_status_07", int(Given::Drain),
     [](auto& card) { return card.SkillApplyInformation.Has(Ability::Drain); }},
    {"battle_notice_status_12", int(Icon::AttackByLife),
     [](auto& card) { return card.SkillApplyInformation.Has(Ability::AttackByLifeTypeAttack); }},
    {"battle_notice_status_06", int(Icon::Destroy),
     [](auto& card) { return card.Skills().ReactsTo(Timing::OnWhenDestroyStart); }},
    {"battle_notice_status_09", int(Icon::Geton), [](auto& card) { return HasGeton(card) && !IsBoarded(card); }},
    {"battle_notice_status_10", int(Icon::GetonAfter), [](auto& card) { return HasGeton(card) && IsBoarded(card); }},
};
}  // namespace

std::vector<BattleCardIconAnimations::SkillIcon> BattleCardIconAnimations::IconsOf(const BattleCardBase& card) const {
    std::vector<SkillIcon> icons;
    if (card.IsClass()) return icons;
    for (auto const& row : iconRows) {
        // A recording replaces the tests completely: the card's present abilities no longer decide
        // which icons appear.
        if (!(recorded_ ? std::ranges::count(recorded_->marks, row.mark) > 0 : row.isShown(card))) continue;
        int number = -1;
        if (recorded_ && row.mark == int(Icon::InductionNumber))
            number = recorded_->inductionNumber;  // replays record only this number; the others are the card's own
        else if (row.number)
            number = row.number(card);
        icons.push_back({row.spriteName, number});
    }
    return icons;
}
// The recording takes effect at once, not when the effect is played. Later calls of Initialize and
// UpdateLabelNumber use it too, until SetInPlay drops it.
Vfx BattleCardIconAnimations::UpdateSkillIconInReplay(const BattleCardBase& card, std::vector<int> marks,
                                                      int inductionNumber) {
    recorded_ = Recorded{std::move(marks), inductionNumber};
    return Initialize(card);
}
Vfx BattleCardIconAnimations::Initialize(const BattleCardBase& card) {
    // The list is copied into the effect, so later changes of the card don't alter it. The Ref
    // makes the effect do nothing if this object is gone by then.
    return InstantVfx::Create([self = engine::Ref(*this), icons = IconsOf(card)] {
        if (self) self->Put(icons);
    });
}
Vfx BattleCardIconAnimations::Switch(bool isOn) {
    return InstantVfx::Create([self = engine::Ref(*this), isOn] {
        if (!self) return;
        self->isOn_ = isOn;
        self->ShowObject();
    });
}
void BattleCardIconAnimations::Put(std::vector<SkillIcon> icons) {
    // A new list also undoes an earlier HideIcon.
    isOn_ = true;
    if (icons != icons_) {
        // If only a number has changed, say from 2 to 3, the visible icon keeps its turn and gets
        // a new label. Otherwise the index returns to 0, because an index of 2 from three icons
        // would lie outside a list of one.
        bool const isSameButNumbers =
            std::ranges::equal(icons, icons_, {}, &SkillIcon::spriteName, &SkillIcon::spriteName);
        icons_ = std::move(icons);
        if (!isSameButNumbers) skillCount = 0;
        ChangeTexture();
    }
    ShowObject();
}
void BattleCardIconAnimations::SetInPlay(bool isInPlay) {
    // Only the step out of play drops the recording. One made before the card enters play
    // therefore survives a call with false.
    if (isInPlay_ && !isInPlay) recorded_.reset();
    isInPlay_ = isInPlay;
    ShowObject();
}
void BattleCardIconAnimations::ShowObject() {
    if (!cardTemplate || !cardTemplate->SkillIconTemp) return;
    auto& object = cardTemplate->SkillIconTemp->gameObject();
    bool const isShown = isInPlay_ && isOn_ && !icons_.empty();
    // Without a change the running fade goes on. After a change it starts again from full alpha,
    // and Update(0) writes that to the sprite without advancing the time.
    if (object.ActiveSelf() == isShown) return;
    object.SetActive(isShown);
    alpha_ = 1;
    skillIconAlphaFlg = false;
    Update(0);
}
void BattleCardIconAnimations::ChangeTexture() {
    if (!cardTemplate || !cardTemplate->SkillIconTemp || icons_.empty()) return;
    auto const& icon = icons_[skillCount];
    cardTemplate->SkillIconTemp->spriteName = icon.spriteName;
    auto& label = *cardTemplate->SkillIconLabelTemp;
    label.text = icon.LabelNumber == -1 ? "" : std::to_string(icon.LabelNumber);
    bool const isDark = icon.spriteName == INDUCTION_ICON_SPRITE_NAME;  // this icon has a light background
    label.color = isDark ? engine::Color{0, 0, 0} : engine::Color{1, 1, 1};
    label.effectColor = isDark ? engine::Color{1, 1, 1} : engine::Color{0, 0, 0};
}
void BattleCardIconAnimations::Update(float dt) {
    if (!cardTemplate || !cardTemplate->SkillIconTemp || !cardTemplate->SkillIconTemp->gameObject().ActiveSelf())
        return;
    // Relies on ShowObject, which keeps the object active only while icons_ has an entry.
    bool const hasNumber = icons_[skillCount].LabelNumber != -1;
    if (icons_.size() > 1) {
        // Without a number alpha_ goes from 1 to 0 at 0.6 per second, in about 1.7 seconds. With a
        // number it goes from 2 to 0 at 1.2 per second, which takes as long, but the icon stays
        // opaque for the first half.
        float const step = dt * ALPHA_BLEND_RATE * (hasNumber ? 2 : 1);
        alpha_ += skillIconAlphaFlg ? step : -step;
        if (skillIconAlphaFlg) {
            skillIconAlphaFlg = alpha_ < (hasNumber ? 2 : 1);
        } else if (alpha_ <= 0) {
            // The icon is exchanged while it is invisible. After the last one the index wraps:
            // with three icons, 2 is followed by 0.
            skillCount = (skillCount + 1) % icons_.size();
            ChangeTexture();
            skillIconAlphaFlg = true;
        }
    } else {
        // A list that shrinks to one icon in the middle of a fade becomes opaque again.
        alpha_ = 1;
    }
    cardTemplate->SkillIconTemp->alpha = std::clamp(alpha_, 0.0f, 1.0f);
}
}  // namespace battle
