/*
 * Tells the engine which C++ type belongs to a component name and which component type belongs to
 * a template path. AddGameComponents builds two static tables and hands them over, first the
 * components and then the templates. Other code relies on the entries by their text:
 * FormatChangeUI::Create, for example, makes a template by its path and then takes the
 * FormatChangeUI component from the new object. A new component needs its header and a row here,
 * and a new template needs a row with its path.
 */
#include "game_components.h"

#include "engine/core/templates.h"
#include "game/cardlists/card_list_template.h"
#include "game/cardlists/cost_curve.h"
#include "game/dialog/data_link_inputs.h"
#include "game/dialog/dialog_base.h"
#include "game/dialog/dialog_sub_text.h"
#include "game/dialog/dialog_support.h"
#include "game/dialog/drumroll_dialog.h"
#include "game/dialog/id_input.h"
#include "game/dialog/input_dialog.h"
#include "game/dialog/open_url_on_click.h"
#include "game/effects/effect_battle.h"
#include "game/effects/effect_set_up.h"
#include "game/formats/class_info.h"
#include "game/formats/format_change_ui.h"
#include "game/formats/my_rotation_parts.h"
#include "game/keywords/keyword_help.h"
#include "game/panels/achievement_window_base.h"
#include "game/panels/banner_dialog.h"
#include "game/panels/notificaton_animation.h"
#include "game/panels/receive_reward.h"
#include "game/panels/reward_base.h"
#include "game/panels/treasure_box.h"
#include "game/pickers/degree_selection.h"
#include "game/pickers/filtering_image_selection.h"
#include "game/pickers/filtering_sleeve_selection.h"
#include "game/pickers/image_selection.h"
#include "game/settings/setting_base.h"
#include "game/ui/small_widgets.h"
#include "game/ui/text_line_creater.h"
#include "game/ui/ui_base.h"
#include "game/ui/ui_gauge.h"
#include "game/widgets/all_label_color_changer.h"
#include "game/widgets/battle_chart.h"
#include "game/widgets/color_overlay_button.h"
#include "game/widgets/flexible_grid.h"
#include "game/widgets/marks.h"
#include "game/widgets/movie_subtitles.h"
#include "game/widgets/moving_parts.h"
#include "game/widgets/parameter_overwriters.h"
#include "game/widgets/simple_scroll_view.h"
#include "game/widgets/tab_list.h"
#include "game/widgets/trail_renderer.h"
#include "game/widgets/typewriter_effect.h"
#include "game/widgets/variable_list.h"
#include "game/widgets/wrap_contents.h"

namespace quivel {
// Stores the id of a deck on the part of a layout that shows it.
struct DeckIndex : engine::Component {
    // The text is separate from the member's name, so renaming the member alone leaves the bound
    // name as it was.
    void Fields(engine::Binder& b) override { b("DeckId", DeckId); }
    // 0 until the binder or other code sets it.
    int DeckId = 0;
};

// Has to run before code makes one of these templates or looks for a component by name. The tables
// are local statics, so they are built at the first call and not during the start of the program,
// when the order between source files isn't defined. They stay in memory until the program ends,
// which keeps the rows valid if the engine holds on to them. A second call builds nothing new but
// hands over the same rows again.
void AddGameComponents() {
    using engine::TypeOf;
    // The text is a key of its own and need not match the class: SettingButton stands for
    // Dialog::Setting::ItemButton. Renaming a class therefore leaves its key as it is, while a
    // changed key also concerns the layouts that use it. ReceivedRewardRow gets its type from a
    // function, so no class is named for it here. A derived type has its own row: ClassIconName
    // and ClassInfoParts are both listed, although the first is derived from the second.
    static const engine::ComponentRow components[] = {
        {"UIAtlasSet", &TypeOf<UIAtlasSet>()},
        {"DeckIndex", &TypeOf<DeckIndex>()},
        {"CardListTemplate", &TypeOf<CardListTemplate>()},
        {"BattleKeywordInfoListMgr", &TypeOf<BattleKeywordInfoListMgr>()},
        {"ClassIconName", &TypeOf<ClassIconName>()},
        {"ClassInfoParts", &TypeOf<ClassInfoParts>()},
        {"CostCurveUI", &TypeOf<CostCurveUI>()},
        {"FormatChangeUI", &TypeOf<FormatChangeUI>()},
        {"MyRotationParts", &TypeOf<MyRotationParts>()},
        {"MyRotationPeriodSelectSkillDetail", &TypeOf<MyRotationPeriodSelectSkillDetail>()},
        // dialogs
        {"DialogBase", &TypeOf<DialogBase>()},
        {"DialogSubText", &TypeOf<DialogSubText>()},
        {"DialogSupport", &TypeOf<DialogSupport>()},
        {"DrumrollDialog", &TypeOf<DrumrollDialog>()},
        {"DrumrollScrollManager", &TypeOf<DrumrollScrollManager>()},
        {"IDInput", &TypeOf<IDInput>()},
        {"IdPasswordInput", &TypeOf<Dialog::DataLink::IdPasswordInput>()},
        {"InputDialog", &TypeOf<InputDialog>()},
        {"OpenURLOnClick", &TypeOf<OpenURLOnClick>()},
        {"PasswordSetting", &TypeOf<Dialog::DataLink::PasswordSetting>()},
        {"ReceiveReward", &TypeOf<ReceiveReward>()},
        {"ReceivedRewardRow", &ReceivedRewardRowType()},
        {"UtilityDrumrollItem", &TypeOf<UtilityDrumrollItem>()},
        // pickers
        {"DegreeConditionDialog", &TypeOf<DegreeConditionDialog>()},
        {"FilteringDegreeSelection", &TypeOf<FilteringDegreeSelection>()},
        {"FilteringImageSelection", &TypeOf<FilteringImageSelection>()},
        {"FilteringImageSelectionItem", &TypeOf<FilteringImageSelectionItem>()},
        {"FilteringSleeveSelection", &TypeOf<FilteringSleeveSelection>()},
        {"ImageSelection", &TypeOf<ImageSelection>()},
        {"ImageSelectionMainItem", &TypeOf<ImageSelectionMainItem>()},
        // settings
        {"SettingBase", &TypeOf<Dialog::Setting::SettingBase>()},
        {"SettingButton", &TypeOf<Dialog::Setting::ItemButton>()},
        {"SettingGrid", &TypeOf<Dialog::Setting::ItemGrid>()},
        {"SettingLabel", &TypeOf<Dialog::Setting::ItemLabel>()},
        {"SettingSelect", &TypeOf<Dialog::Setting::ItemSelect>()},
        {"SettingSlider", &TypeOf<Dialog::Setting::ItemSlider>()},
        {"SettingToggle", &TypeOf<Dialog::Setting::ItemToggle>()},
        // controls
        {"BannerDialog", &TypeOf<BannerDialog>()},
        {"BattleChartUI", &TypeOf<BattleChartUI>()},
        {"BattleOrb", &TypeOf<BattleOrb>()},
        {"ColorOverwrite", &TypeOf<ColorOverwrite>()},
        {"AchievementWindowBase", &TypeOf<AchievementWindowBase>()},
        {"ColorTableChoice", &TypeOf<ColorTableChoice>()},
        {"CenteringUIWidget", &TypeOf<CenteringUIWidget>()},
        {"DisableGameObject", &TypeOf<DisableGameObject>()},
        {"FlexibleGrid", &TypeOf<FlexibleGrid>()},
        {"MovieSubtitles", &TypeOf<MovieSubtitles>()},
        {"NotificatonAnimation", &TypeOf<NotificatonAnimation>()},
        {"PaginationDots", &TypeOf<PaginationDots>()},
        {"ScrollBanner", &TypeOf<ScrollBanner>()},
        {"SimpleScrollViewUI", &TypeOf<SimpleScrollViewUI>()},
        {"Tab", &TypeOf<Tab>()},
        {"TabList", &TypeOf<TabList>()},
        {"QuivelUIButton", &TypeOf<QuivelUIButton>()},
        {"TrailRendererCustom", &TypeOf<TrailRendererCustom>()},
        {"TreasureBox", &TypeOf<TreasureBox>()},
        {"TextLineCreater", &TypeOf<TextLineCreater>()},
        {"TweenAnimation", &TypeOf<TweenAnimation>()},
        {"TweenAnimationGroup", &TypeOf<TweenAnimationGroup>()},
        {"TypewriterEffect", &TypeOf<TypewriterEffect>()},
        {"UIBattery", &TypeOf<UIBattery>()},
        {"UIDragMultiScrollView", &TypeOf<UIDragMultiScrollView>()},
        {"UIColorOverlayButton", &TypeOf<UIColorOverlayButton>()},
        {"UIGauge", &TypeOf<UIGauge>()},
        {"UIInputQuivel", &TypeOf<UIInputQuivel>()},
        {"UIMarquee", &TypeOf<UIMarquee>()},
        {"UIPageIndicator", &TypeOf<UIPageIndicator>()},
        {"UIStretchResize", &TypeOf<UIStretchResize>()},
        {"UIWrapVariableContentVertical", &TypeOf<UIWrapVariableContentVertical>()},
        {"WrapContentsScrollBarSize", &TypeOf<WrapContentsScrollBarSize>()},
        // temporary changes of looks
        {"ParticleSystemColorOverwriter", &TypeOf<ParticleSystemColorOverwriter>()},
        {"UILabelColorOverwriter", &TypeOf<UILabelColorOverwriter>()},
        {"UILabelEffectOverwriter", &TypeOf<UILabelEffectOverwriter>()},
        {"UILabelGradientOverwriter", &TypeOf<UILabelGradientOverwriter>()},
        {"UISpriteAtlasOverwriter", &TypeOf<UISpriteAtlasOverwriter>()},
        // effects
        {"EffectBattle", &TypeOf<EffectBattle>()},
        {"EffectField", &TypeOf<EffectField>()},
        {"EffectIdx", &TypeOf<EffectIdx>()},
        {"EffectSetUp", &TypeOf<EffectSetUp>()},
        {"SerializableTable", &TypeOf<SerializableTable>()},
        {"SerializeEffectMesh", &TypeOf<SerializeEffectMesh>()},
        {"SerializeEffectObject", &TypeOf<SerializeEffectObject>()},
    };
    // Passes the array itself, so the number of rows comes from its type, and a new row needs
    // neither a count nor an end marker. Each name occurs once, which gives a lookup one answer
    // whatever the order of the rows.
    engine::AddComponentRows(components);
    // The path must equal the one that code passes to MakeTemplate, letter by letter:
    // FormatChangeUI::Create uses the same text as its row here. Path and component name are
    // separate keys and can be spelled differently, as with notificationAnimation in the path and
    // NotificatonAnimation for the type. A path need not resemble its type either: randomSkins
    // belongs to ImageSelection and roomIdInputObj to IDInput.
    static const engine::TemplateRow templates[] = {
        {"Prefab/Cards/CardListTemplate", &TypeOf<CardListTemplate>()},
        {"Prefab/UI/SkillInfo/SkillInfoList", &TypeOf<BattleKeywordInfoListMgr>()},
        {"UI/MovieSubtitles", &TypeOf<MovieSubtitles>()},
        {"UI/Common/dialogOriginalClose", &TypeOf<DialogBase>()},
        {"UI/Common/dialogInputOriginalClose", &TypeOf<InputDialog>()},
        {"UI/Common/_dialogDrumrollOriginal", &TypeOf<DrumrollDialog>()},
        {"UI/Common/bannerDialog", &TypeOf<BannerDialog>()},
        {"UI/Common/notificationAnimation", &TypeOf<NotificatonAnimation>()},
        {"UI/layoutParts/Guild/FormatChangeUI", &TypeOf<FormatChangeUI>()},
        {"UI/layoutParts/MyRotation/MyRotationParts", &TypeOf<MyRotationParts>()},
        {"UI/Common/roomIdInputObj", &TypeOf<IDInput>()},
        {"UI/Common/randomSkins", &TypeOf<ImageSelection>()},
        {"UI/Common/settingBaseOriginal", &TypeOf<Dialog::Setting::SettingBase>()},
        {"UI/Common/_support", &TypeOf<DialogSupport>()},
        {"UI/layoutParts/Dialog/DialogSubText", &TypeOf<DialogSubText>()},
        {"UI/layoutParts/Dialog/IdPasswordInput", &TypeOf<Dialog::DataLink::IdPasswordInput>()},
        {"UI/layoutParts/Dialog/PasswordSetting", &TypeOf<Dialog::DataLink::PasswordSetting>()},
        {"UI/layoutParts/BattleChart", &TypeOf<BattleChartUI>()},
        {"UI/layoutParts/ReceiveReward", &TypeOf<ReceiveReward>()},
        {"UI/layoutParts/StoryRewardPanel", &TypeOf<RewardBase>()},
        {"UI/layoutParts/AchievementWindow", &TypeOf<AchievementWindowBase>()},
        {"UI/layoutParts/TreasureBox", &TypeOf<TreasureBox>()},
    };
    // Separate from the component table because the key is a path here and not a component name. A
    // type can be in both, as MyRotationParts is: one row finds it by name, the other by the path
    // of its layout.
    engine::AddTemplateRows(templates);
}
}  // namespace quivel
