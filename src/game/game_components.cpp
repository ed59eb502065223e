#include "game_components.h"

#include "engine/core/templates.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/dialog_sub_text.h"
#include "game/dialog/dialog_support.h"
#include "game/dialog/input_dialog.h"
#include "game/dialog/open_url_on_click.h"
#include "game/effects/effect_battle.h"
#include "game/effects/effect_set_up.h"
#include "game/ui/ui_base.h"

namespace quivel {
// On parts of a layout that stand for one deck.
struct DeckIndex : engine::Component {
    void Fields(engine::Binder& b) override { b("DeckId", DeckId); }
    int DeckId = 0;
};

void AddGameComponents() {
    static const engine::ComponentRow components[] = {
        {"UIAtlasSet", &engine::TypeOf<UIAtlasSet>()},       {"DialogBase", &engine::TypeOf<DialogBase>()},
        {"DialogSubText", &engine::TypeOf<DialogSubText>()}, {"DialogSupport", &engine::TypeOf<DialogSupport>()},
        {"InputDialog", &engine::TypeOf<InputDialog>()},     {"OpenURLOnClick", &engine::TypeOf<OpenURLOnClick>()},
        {"DeckIndex", &engine::TypeOf<DeckIndex>()},
        {"EffectSetUp", &engine::TypeOf<EffectSetUp>()},     {"EffectField", &engine::TypeOf<EffectField>()},
        {"EffectBattle", &engine::TypeOf<EffectBattle>()},   {"EffectIdx", &engine::TypeOf<EffectIdx>()},
        {"SerializeEffectMesh", &engine::TypeOf<SerializeEffectMesh>()},
        {"SerializeEffectObject", &engine::TypeOf<SerializeEffectObject>()},
        {"SerializableTable", &engine::TypeOf<SerializableTable>()}};
    engine::AddComponentRows(components);
    static const engine::TemplateRow templates[] = {
        {"UI/Common/dialogOriginalClose", &engine::TypeOf<DialogBase>()},
        {"UI/Common/dialogInputOriginalClose", &engine::TypeOf<InputDialog>()},
        {"UI/Common/_support", &engine::TypeOf<DialogSupport>()},
        {"UI/layoutParts/Dialog/DialogSubText", &engine::TypeOf<DialogSubText>()}};
    engine::AddTemplateRows(templates);
}
}  // namespace quivel
