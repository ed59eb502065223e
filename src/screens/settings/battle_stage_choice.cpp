/*
 * Lets the player switch battlefields on and off, on pages that turn by buttons or swipes.
 * LoadResource fetches the pictures that Initialize then puts into one frame for each open stage.
 * Turn and TurnAll change the flags in SettingOffStageIndexs and redraw through Show, but only
 * SaveSetting stores them. Frames, flags and OpenStages are matched by position alone, so the list
 * of open stages must not change while the window is in use.
 */
#include "screens/settings/battle_stage_choice.h"

#include <algorithm>

#include "engine/core/world.h"
#include "engine/input/input.h"
#include "engine/tween/tween.h"
#include "engine/tween/tweener.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "framework/util/player_prefs_wrapper.h"
#include "game/game_assets.h"
#include "game/ui/ui_host.h"
#include "masterdata/player_records.h"

namespace quivel {
using Prefs = PlayerPrefsWrapper;
using engine::GameObject;
using engine::Vec3;

static constexpr float SlideTime = 0.2f, SlideWay = 1400, FlickWay = 70;

static const std::vector<std::string>& OpenStages() { return PlayerRecords::Current().OpenBattleFieldIdList; }
static std::string StagePicture(std::string_view stageId, bool isFetch) {
    auto const number = ParseInt(stageId);
    // An id that isn't a number gives an empty path, which LoadResource leaves out of its group.
    if (!number) return {};
    return GetAssetTypePath("BattleStage_" + TwoDigits(*number), AssetLoadPathType::BattleStage, isFetch);
}

void BattleStageChoiceObject::Fields(engine::Binder& b) {
    b("_button", _button), b("_texture", _texture), b("_offObject", _offObject);
}

void BattleStageChoiceWindow::LoadResource(std::function<void()> onLoadEnd) {
    auto& indicators = UiHost::Get().LoadingViews();
    indicators.CreateInSceneCenter({.force = true});
    std::vector<std::string> bundles;
    for (auto const& id : OpenStages())
        if (auto path = StagePicture(id, false); !path.empty()) bundles.push_back(std::move(path));
    GameAssets::LoadGroup(
        bundles,
        [self = engine::Ref(this), bundles, loaded = std::move(onLoadEnd)] {
            // Looks for the host again instead of keeping a reference, since it may be gone by the
            // time the files have arrived.
            if (auto* host = UiHost::Find()) host->LoadingViews().CloseInSceneCenter(true, false);
            // If the window was destroyed during loading, OnDestroy found an empty list and
            // released nothing, so the group is released here.
            if (self)
                self->_loadedResourceList = bundles;
            else
                GameAssets::RemoveGroup(bundles);
            // Runs even if the window is gone, so the callback mustn't rely on it.
            if (loaded) loaded();
        },
        true);
}
void BattleStageChoiceWindow::OnDestroy() { GameAssets::RemoveGroup(std::exchange(_loadedResourceList, {})); }

void BattleStageChoiceWindow::Initialize() {
    // Later calls change nothing, so handlers aren't added twice and switches that aren't saved
    // yet survive.
    if (std::exchange(_initializeEnd, true)) return;
    // Has to come before ConvertSaveDataToStageIndexList reads the saved list below.
    Prefs::TurnOnFirsStageIfStageIdListAllOff(OpenStages());
    int const count = int(OpenStages().size());
    // The test for 0 gives one empty page even if no stage is open, so there is always a current
    // page. If a page held 9 stages, 20 of them would be split into 9, 9 and 2.
    for (int first = 0; first == 0 || first < count; first += MAXNUM_STAGE_PER_TABLE)
        AddStageTable(first, std::min(count - first, MAXNUM_STAGE_PER_TABLE));
    bool const isScroll = pages_.size() > 1;
    if (isScroll) {
        engine::EventListener::Get(*_flickCollider).onDrag.Add([this](GameObject&, engine::Vec2 by) {
            OnDragPanel(by);
        });
        _rightButton->onClick.Add([this] { ChangePage(1); });
        _leftButton->onClick.Add([this] { ChangePage(-1); });
    }
    _leftButton->gameObject().SetActive(isScroll);
    _rightButton->gameObject().SetActive(isScroll);
    _radioIconsGrid->gameObject().SetActive(isScroll);
    _radioIconsGrid->Reposition();
    _allOffButton->onClick.Add([this] { TurnAll(); });
    for (std::size_t i = 0; i < pages_.size(); ++i) pages_[i]->SetActive(i == 0);
    SettingOffStageIndexs = ConvertSaveDataToStageIndexList();
    Show();
    UpdateRadioButtonView();
}
void BattleStageChoiceWindow::AddStageTable(int first, int count) {
    auto& page = engine::AddChild(*_deckTableRoot, *_deckTableOriginal);
    page.SetActive(true);
    auto& grid = page.NeedComponent<engine::Grid>();
    for (int i = 0; i < count; ++i) CreateStageFrame(grid, i, OpenStages()[std::size_t(first + i)]);
    grid.Reposition();
    pages_.push_back(page);
    auto& mark = engine::AddChild(_radioIconsGrid->gameObject(), *_radioIconOriginal);
    mark.SetActive(true);
    _radioIconClones.push_back(mark.GetComponent<engine::Sprite>());
}

static engine::Routine PushedAnimation(engine::Ref<GameObject> object) {
    engine::Ref<engine::ScaleTween> const tween = object->GetComponent<engine::ScaleTween>();
    if (!tween) co_return;
    tween->Play(true);
    // Waits for the release of the press wherever it happens, even outside this object. The window
    // may close in the meantime, so the tween is tested again afterwards.
    co_await engine::Until([] { return !engine::Input::Get().isDown; });
    if (tween) tween->Play(false);
}
void BattleStageChoiceWindow::CreateStageFrame(engine::Grid& page, int index, std::string_view stageId) {
    auto& object = engine::AddChild(page.gameObject(), *_battleTageSelectOriginal);
    object.name = std::to_string(index);
    object.SetActive(true);
    auto& stage = *object.GetComponent<BattleStageChoiceObject>();
    stage.Init();
    stage.SettingTexture(GameAssets::Load<engine::Texture>(StagePicture(stageId, true)));
    // Uses the position among all frames, taken before push_back. index starts again at 0 on each
    // page and would switch a stage of the first page.
    stage._onButton.Add([this, at = stages_.size()] { Turn(at); });
    auto& listener = engine::EventListener::Get(stage.Touched());
    listener.onPress.Add([this](GameObject& pressed, bool isPressed) {
        if (isPressed) StartRoutine(PushedAnimation(pressed));
    });
    // Passes on drags that begin on a frame, so a swipe works there as well as on _flickCollider.
    listener.onDrag.Add([this](GameObject&, engine::Vec2 by) { OnDragPanel(by); });
    stages_.push_back(stage);
}

// ---- switching battlefields on and off
void BattleStageChoiceWindow::Turn(std::size_t index) {
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    // A flag is true if the battlefield is off.
    SettingOffStageIndexs[index] = !SettingOffStageIndexs[index];
    Show();
}
void BattleStageChoiceWindow::TurnAll() {
    UiHost::Get().PlaySe(SeType::SYS_COMMON_BUTTON);
    // Turns everything on only if all are off. With just one of three on, the first press turns
    // that one off too, and the second turns on all three.
    SettingOffStageIndexs.assign(SettingOffStageIndexs.size(), !IsAllOff());
    Show();
}
// Also true if there are no stages.
bool BattleStageChoiceWindow::IsAllOff() const { return std::ranges::count(SettingOffStageIndexs, false) == 0; }
void BattleStageChoiceWindow::Show() {
    for (std::size_t i = 0; i < stages_.size(); ++i) stages_[i]->SettingOffSelect(SettingOffStageIndexs[i]);
    bool const isAllOff = IsAllOff();
    _allOnLabel->SetActive(isAllOff);  // the labels say what the button will do
    _allOffLabel->SetActive(!isAllOff);
    // Raised on each redraw, not only when the value changes, so listeners also hear the state at
    // the first Show.
    OnAllOff(isAllOff);
}
BattleStageChoiceWindow::Flags BattleStageChoiceWindow::ConvertSaveDataToStageIndexList() {
    auto const off = Prefs::CreateStageOffList();
    Flags flags;
    for (auto const& id : OpenStages()) {
        auto const number = ParseInt(id);
        // A stage whose id isn't a number counts as on.
        flags.push_back(number && std::ranges::find(off, *number) != off.end());
    }
    return flags;
}
void BattleStageChoiceWindow::SaveSetting() {
    Prefs::SetValue(Prefs::OFF_STAGE_ID, Prefs::ConvertStageIdListToSaveData(SettingOffStageIndexs, OpenStages()));
}

// ---- pages
void BattleStageChoiceWindow::OnDragPanel(engine::Vec2 moved) {  // only quick swipes turn the page
    // Drag events aren't added up: a single one must move at least 70 sideways. A move of -80 goes
    // to the next page, 80 to the previous one.
    if (pages_.size() > 1 && std::abs(moved.x) >= FlickWay) ChangePage(moved.x > 0 ? -1 : 1);
}
void BattleStageChoiceWindow::ChangePage(int by) {
    if (_isChangePage) return;
    int const count = int(pages_.size()), old = _currentPage;
    // Adding count keeps the sum from being negative. From page 0 of 3, a step of -1 gives 2 % 3,
    // the last page.
    _currentPage = (old + by + count) % count;
    // The old page stays active so that it can be seen sliding out; the next page change switches
    // it off.
    for (int i = 0; i < count; ++i) pages_[std::size_t(i)]->SetActive(i == old || i == _currentPage);
    // This is where the old page goes. On a step forward it leaves to -1400 while the new one
    // comes in from 1400.
    float const way = by > 0 ? -SlideWay : SlideWay;
    auto &from = *pages_[std::size_t(old)], &to = *pages_[std::size_t(_currentPage)];
    to.SetLocalPosition({-way, 0, 0});
    engine::tween::MoveTo(from, {.vector = {way, 0, 0}, .time = SlideTime, .isLocal = true});
    engine::tween::MoveTo(to, {.vector = Vec3(0), .time = SlideTime, .isLocal = true});
    _isChangePage = true;
    UpdateRadioButtonView();
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
}
void BattleStageChoiceWindow::Update() {
    // Adds up time only during a slide, because the first test cuts the condition short. After 0.2
    // seconds, the length of the tweens, ChangePage accepts the next step.
    if (!_isChangePage || (_timeChangePage += engine::World::Get().clock().deltaTime) < SlideTime) return;
    _isChangePage = false;
    _timeChangePage = 0;
}
void BattleStageChoiceWindow::UpdateRadioButtonView() {
    for (std::size_t i = 0; i < _radioIconClones.size(); ++i)
        _radioIconClones[i]->spriteName = int(i) == _currentPage ? "btn_gauge_on" : "btn_gauge_off";
}
void BattleStageChoiceWindow::Fields(engine::Binder& b) {
    b("_leftButton", _leftButton), b("_rightButton", _rightButton), b("_allOffButton", _allOffButton);
    b("_flickCollider", _flickCollider), b("_deckTableRoot", _deckTableRoot), b("_radioIconsGrid", _radioIconsGrid);
    b.Template("_deckTableOriginal", _deckTableOriginal);
    b.Template("_battleTageSelectOriginal", _battleTageSelectOriginal);
    b.Template("_radioIconOriginal", _radioIconOriginal);
    b("_allOnLabel", _allOnLabel), b("_allOffLabel", _allOffLabel);
}
}  // namespace quivel
