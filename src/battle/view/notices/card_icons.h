// The small sign under a card in play that tells which lasting abilities it has. Several take turns. They are a table
// (card_icons.cpp), read anew whenever the rules say that a card's abilities have changed.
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
    static constexpr float ALPHA_BLEND_RATE = 0.6f;  // a second
    void SetUp(CardTemplate& parts) { cardTemplate = parts; }
    Vfx Initialize(const BattleCardBase&);  // what it has now, shown when the effect is played
    Vfx UpdateLabelNumber(const BattleCardBase& card) { return Initialize(card); }
    // From now on, while it is in play, they are those that were recorded: InplaySkillEffect and InplaySkillIcon.
    Vfx UpdateSkillIconInReplay(const BattleCardBase&, std::vector<int> marks, int inductionNumber);
    Vfx ShowIcon() { return Switch(true); }
    Vfx HideIcon() { return Switch(false); }
    void SetInPlay(bool);  // no other form of the card has it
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
    std::size_t skillCount = 0;  // which one is shown
    float alpha_ = 1;            // up to 2 for those with a number: they stand still longer
    bool skillIconAlphaFlg = false, isInPlay_ = false, isOn_ = true;
};
}  // namespace battle
