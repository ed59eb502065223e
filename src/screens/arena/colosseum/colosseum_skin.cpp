#include "screens/arena/colosseum/colosseum_skin.h"

#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"
#include "game/widgets/battle_chart.h"
#include "game/widgets/parameter_overwriters.h"
#include "screens/other/top_bar.h"
#include "screens/shared/dressed_screen.h"

namespace quivel {

std::string ColosseumSkin::Atlas(bool isFetch) {
    return GetAssetTypePath("GrandPrixSpecial", AssetLoadPathType::GrandPrixSpecialAtlas, isFetch);
}
void ColosseumSkin::PutOn(engine::GameObject& screen) {
    using enum ColorCode::eColorCodeId;
    auto* const atlas = GameAssets::Load<engine::Atlas>(Atlas(true));
    if (!atlas) return;
    DressScreen(screen, *atlas, {GP_SP_FOOTER_GRAD_TOP, GP_SP_FOOTER_GRAD_BOTTOM, GP_SP_FOOTER_OUTLINE});
    if (auto* const bar = screen.GetComponentInChildren<TopBar>(true))
        bar->OverwriteBackLabelGradient(GP_SP_BACK_BTN_GRAD_TOP, GP_SP_BACK_BTN_GRAD_BOTTOM);
}
void ColosseumSkin::Colour(BattleChartUI& chart, int count) {
    using enum ColorCode::eColorCodeId;
    for (int i = 0; i < count; ++i) {
        auto const labels = chart.Orb(i).gameObject().GetComponentsInChildren<engine::Label>(true);  // title and result
        bool const isLost = chart.Orb(i).State() == BattleOrb::eState::Lost;
        labels.at(0)->gameObject().AddComponent<UILabelColorOverwriter>().SetColorId(GP_SP_MATCH_COLOR);
        auto& result = labels.at(1)->gameObject();
        auto& gradient = result.AddComponent<UILabelGradientOverwriter>();
        gradient.SetApplyGradient(true);
        gradient.SetGradientTopColorId(isLost ? GP_SP_LOSE_GRAD_TOP : GP_SP_WIN_GRAD_TOP);
        gradient.SetGradientBottomColorId(isLost ? GP_SP_LOSE_GRAD_BOTTOM : GP_SP_WIN_GRAD_BOTTOM);
        auto& outline = result.AddComponent<UILabelEffectOverwriter>();
        outline.SetEffectStyle(engine::Label::Effect::Outline8);
        outline.SetEffectColorId(isLost ? GP_SP_LOSE_OUTLINE : GP_SP_WIN_OUTLINE);
    }
}
}  // namespace quivel
