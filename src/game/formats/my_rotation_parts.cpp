/*
 * Shows the pack name of a rotation with a row of bonus icons, and single bonuses with their
 * descriptions. SetMyRotationInfo replaces the icons with new copies of a hidden original, and
 * LayOut then places name, icons and background according to align and isNameLast.
 */
#include "game/formats/my_rotation_parts.h"

#include <algorithm>

namespace quivel {
void MyRotationParts::SetMyRotationInfo(const MyRotationInfo* info) {
    SetVisible(info);
    for (auto const& icon : icons_)
        if (icon) icon->gameObject().Destroy();
    icons_.clear();
    if (!info) return;
    _packNameLabel->text = info->LastPackText();
    _bonusIconOriginal->gameObject().SetActive(false);
    for (auto const& bonus : info->Abilities) {
        auto& icon = engine::Instantiate(*_bonusIconOriginal, _bonusIconOriginal->gameObject().Parent());
        icon.gameObject().SetActive(true);
        icon.spriteName = bonus.IconName();
        icons_.emplace_back(icon);
    }
    // LayOut goes from left to right, so the reversed order keeps the first bonus next to the
    // name.
    if (isNameLast) std::ranges::reverse(icons_);
    LayOut();
}
void MyRotationParts::LayOut() {
    constexpr float gap = 8;
    float const name = std::min(_packNameLabel->PrintedSize().x, float(_packNameLabel->width)),
                step = float(_bonusIconOriginal->width) + 2;
    // With a name of 100, icons 30 wide and two bonuses, step is 32, signs is 8 + 64 = 72 and
    // whole is 172. For align 1, x starts at -172 and the content ends at 0.
    float const signs = icons_.empty() ? 0 : gap + step * float(icons_.size());
    float const whole = name + signs;
    float x = -whole * align;
    if (_backGround) {
        float const margin = icons_.empty() ? BACK_GROUND_PACK_NAME_OFFSET : BACK_GROUND_ICON_OFFSET;
        _backGround->SetSize(int(whole + margin), _backGround->height);
        auto at = _backGround->gameObject().LocalPosition();
        at.x = x + whole / 2;
        _backGround->gameObject().SetLocalPosition(at);
    }
    auto const put = [](engine::Component& part, float to) {
        auto at = part.gameObject().LocalPosition();
        at.x = to;
        part.gameObject().SetLocalPosition(at);
    };
    put(*_packNameLabel, isNameLast ? x + signs : x);
    x += step / 2 + (isNameLast ? 0 : name + gap);
    for (auto const& icon : icons_) put(*icon, x), x += step;
}
// Colours only the icons that exist now, so it has to follow SetMyRotationInfo, which makes new
// ones from the original.
void MyRotationParts::SetColor(engine::Color text, engine::Color signs) {
    _packNameLabel->color = text;
    for (auto const& icon : icons_) icon->color = signs;
}
void MyRotationParts::Fields(engine::Binder& b) {
    b.Optional("backGround", _backGround);
    b("packNameLabel", _packNameLabel), b("bonusIconOriginal", _bonusIconOriginal), b("align", align),
        b("isNameLast", isNameLast);
}

void MyRotationPeriodSelectSkillDetail::UpdateInfo(const MyRotationBonus& ability, bool isUsedUp) {
    _icon->spriteName = isUsedUp ? ability.DarkIconName() : ability.IconName();
    _detailLabel->ShowPlain(ability.AbilityDesc);
    _detailLabel->color = isUsedUp ? engine::Color{0.5f, 0.5f, 0.5f} : engine::Color{1, 1, 1};
}
// Depends on the text, so UpdateInfo comes first. A short text still gets the icon's height.
int MyRotationPeriodSelectSkillDetail::Height() const {
    return std::max(int(_detailLabel->PrintedSize().y), _icon->height);
}
void MyRotationPeriodSelectSkillDetail::Fields(engine::Binder& b) { b("icon", _icon), b("detailLabel", _detailLabel); }
}  // namespace quivel
