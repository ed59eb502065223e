// The small icon under a card in play that shows its lasting abilities. Several icons alternate. The table in
// card_icons.cpp lists them. Initialize reads it again when the card's abilities change.
#pragma once
#include <optional>
#include <string_view>
#include <vector>

#include "battle/model/vfx.h"
#include "engine/core/ref.h"

namespace battle {
class BattleCardBase;
class CardTemplate;

class BattleCardIconAnimations : public engine::Referable {
public:
    static constexpr float ALPHA_BLEND_RATE = 0.6f;  // per second
    void SetUp(CardTemplate& parts) { cardTemplate = parts; }
    Vfx Initialize(const BattleCardBase&);  // reads the abilities now and shows them when the effect is played
    Vfx UpdateLabelNumber(const BattleCardBase& card) { return Initialize(card); }
    // Replays: shows the recorded icons until the card leaves play. marks are values of InplaySkillEffect and
    // InplaySkillIcon.
    Vfx UpdateSkillIconInReplay(const BattleCardBase&, std::vector<int> marks, int inductionNumber);
    Vfx ShowIcon() { return Switch(true); }
    Vfx HideIcon() { return Switch(false); }
    void SetInPlay(bool);  // only cards in play have icons
    void Update(float dt);
    int GetIconListCount() const { return int(icons_.size()); }

private:
    struct SkillIcon {
        std::string_view spriteName;
        int LabelNumber;  // -1: none
        bool operator==(const SkillIcon&) const = default;
    };
    struct Recorded {
        std::vector<int> marks;
        int inductionNumber;
    };
    std::vector<SkillIcon> IconsOf(const BattleCardBase&) const;
    Vfx Switch(bool isOn);
    void Put(std::vector<SkillIcon>);
    void ChangeTexture();
    void ShowObject();
    engine::Ref<CardTemplate> cardTemplate;
    std::vector<SkillIcon> icons_;
    std::optional<Recorded> recorded_;
    std::size_t skillCount = 0;  // index of the visible icon
    float alpha_ = 1;            // up to 2 for icons with a number, so that they stay visible longer
    bool skillIconAlphaFlg = false, isInPlay_ = false, isOn_ = true;
};
}  // namespace battle
