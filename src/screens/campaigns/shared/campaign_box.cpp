/*
 * Plays the opening of a chest on a panel in the front layer: the panel fades in, the chest opens,
 * opened is called, and the panel fades out and destroys itself. The panel is returned so that the
 * caller can remove it earlier, which is why the later steps check that it still exists.
 */
#include "screens/campaigns/shared/campaign_box.h"

#include "engine/core/templates.h"
#include "engine/tween/tween.h"
#include "game/game_mgr.h"
#include "game/panels/treasure_box.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/ui_host.h"

namespace quivel {
engine::GameObject& OpenCampaignBox(std::string_view caption, int grade, std::string_view cue,
                                    std::function<void()> opened) {
    auto& original = engine::MakeTemplate("UI/layoutParts/RankWinnerRewardResultPanel");
    auto& panel = UiHost::Get().Add(UiHost::Layer::Front, original);
    original.Destroy();
    panel.SetActive(true);
    panel.GetComponentInChildren<engine::Label>(true)->text = caption;
    panel.NeedComponent<engine::Panel>().alpha = 0;
    engine::tween::AlphaTo(panel, {.to = 1, .time = 0.5f});
    auto& box = *panel.GetComponentInChildren<TreasureBox>(true);
    // The cue played below takes the place of the chest's own opening sound.
    box.openSe = SeType::NONE;
    box.Show(grade);
    GameMgr::GetIns()->GetSoundMgr().PlaySeByStr(cue);
    box.Open([panel = engine::Ref(panel), opened = std::move(opened)] {
        // Must not be empty, or this call throws. It may destroy the panel, so the check comes
        // after it.
        opened();
        if (panel)
            engine::tween::AlphaTo(*panel, {.to = 0, .time = 0.3f, .onComplete = [panel] {
                                                if (panel) panel->Destroy();
                                            }});
    });
    return panel;
}
}  // namespace quivel
