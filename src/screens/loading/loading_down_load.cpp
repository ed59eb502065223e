/*
 * Decides which of three views accompanies the download and routes the player's paging to it.
 * Start fixes the view in type_, activates and initialises that one, and connects the arrow
 * buttons and swipes, which meet in ChangeInfoView. Cards and story pages are turned by their own
 * views, while the classes are shown and animated here from a table. Progress adds the downloaded
 * size to that of the base class.
 */
#include "loading_down_load.h"

#include "engine/assets/resources.h"
#include "engine/core/world.h"
#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "framework/util/system_text.h"
#include "game/global/texts.h"
#include "loading_card_view.h"
#include "loading_story_view.h"
#include "net/requests/account/load_detail.h"

namespace quivel {
using engine::Vec3;

namespace {
// picture is a file name below Images/Loading/; the other two are keys of system texts.
struct ClassRow {
    std::string_view picture, name, description;
};
// The order is that of the class ids, which start at 1: id 3 reads row 2, class_03_base_0. The
// keys of the last row don't follow the numbering of the others.
constexpr ClassRow classes[] = {
    {"class_01_base", "Load_0003", "Load_0010"},   {"class_02_base", "Load_0004", "Load_0011"},
    {"class_03_base_0", "Load_0005", "Load_0012"}, {"class_04_base", "Load_0006", "Load_0013"},
    {"class_05_base", "Load_0007", "Load_0014"},   {"class_06_base", "Load_0008", "Load_0015"},
    {"class_07_base", "Load_0009", "Load_0016"},   {"class_08_base", "Load_0017", "Load_0018"},
};
// SetCharacterDisp indexes the table without a check, so a class without a row must fail here.
static_assert(std::size(classes) == ClassCount);
constexpr Vec3 restPosition{0, 0, 0}, fromLeft{-50, 0, 0}, fromRight{50, 0, 0};

void Replay(engine::Tweener& tween) {
    tween.PlayForward();
    tween.ResetToBeginning();
}
}  // namespace

void LoadingDownLoad::Start() {
    auto const* resources = Toolbox::ResourcesManager.Get();
    // Without a resources manager the maximum is 0, just as CalculateProgress then counts 0 as
    // completed.
    setMaxAssetsNum(true, resources ? resources->GetDownloadMaxSize() : 0);
    LoadingBase::Start();
    // Without load data the classes are shown. LoadingDownLoadImageType is read here once, so it
    // has to be set before Start.
    bool const isTutorialOver = Data::Load && Data::Load->data->userTutorial.NeedAllResource();
    type_ = isTutorialOver ? LoadingDownLoadImageType : eType::CharacterDetail;
    isLabelUpdate = false;
    auto const& texts = SystemText::Current();
    if (LoadTitleLabel) LoadTitleLabel->text = texts.Get("Load_0001");
    if (LoadTextLabel) LoadTextLabel->text = texts.Get("Load_0002");

    CursorButton[0]->onClick.Add([this] { ChangeInfoView(eSide::Left); });
    CursorButton[1]->onClick.Add([this] { ChangeInfoView(eSide::Right); });
    for (auto& area : _flickColliderArray) {
        auto& listener = engine::EventListener::Get(area->gameObject());
        listener.onDrag.Add([this](engine::GameObject&, engine::Vec2 delta) { OnDrag(delta); });
        listener.onDragEnd.Add([this](engine::GameObject&) { OnDragEnd(); });
    }
    _cardView->gameObject().SetActive(type_ == eType::CardDetail);
    CharacterDetailObjs->gameObject().SetActive(type_ == eType::CharacterDetail);
    _storyView->gameObject().SetActive(type_ == eType::StoryDetail);
    if (type_ == eType::CardDetail)
        _cardView->Initialize();
    else if (type_ == eType::StoryDetail)
        _storyView->Initialize();
    else
        InitializeCharacterView();
}

float LoadingDownLoad::CalculateProgress() const {
    auto const* resources = Toolbox::ResourcesManager.Get();
    return (resources ? resources->GetDownloadCompletedSize() : 0) + LoadingBase::CalculateProgress();
}

// Goes to the card view whatever type_ is.
void LoadingDownLoad::fadeOutLoading() { _cardView->FadeOutLoading(); }

// ---- turning pages

void LoadingDownLoad::OnDrag(engine::Vec2 delta) {
    // The delta of an event is tested by itself; small moves aren't added up. The card view's flag
    // stays false while another view is shown.
    if (!_canFlick || _isAnimatingNowCharacterView || _cardView->IsAnimatingNow || std::abs(delta.x) < FlickDistance)
        return;
    // The page follows the finger: a move of 80 to the right shows the left neighbour. The flick
    // is used up even if an open dialog refuses the change.
    ChangeInfoView(delta.x > 0 ? eSide::Left : eSide::Right);
    _canFlick = false;
}

void LoadingDownLoad::ChangeInfoView(eSide side) {
    auto& host = UiHost::Get();
    if (host.Dialogs().isOpenDialog()) return;
    bool const isRight = side == eSide::Right;
    if (type_ == eType::CardDetail) {
        _cardView->Change(isRight);
    } else if (type_ == eType::CharacterDetail) {
        StartRoutine(ChangeCharacterAnm(isRight));
    } else {
        // The other two views play this sound in their own routines.
        host.PlaySe(SeType::SYS_SLIDE_BTN);
        _storyView->ChangeStoryImage(isRight);
    }
}

void LoadingDownLoad::InitializeCharacterView() {
    m_SelectCharacterIndex = CHARACTER_ID_START;
    SetCharacterDisp();
}

void LoadingDownLoad::SetCharacterDisp() {
    int const place = m_SelectCharacterIndex - CHARACTER_ID_START;
    for (int i = 0; i < CHARACTER_ID_END; ++i) CharacterSelectCircle->Get<engine::GameObject>(i).SetActive(i == place);
    auto const& row = classes[place];
    auto const& texts = SystemText::Current();
    CharacterDetailObjs->Get<engine::Picture>(0).mainTexture =
        engine::LoadResource<engine::Texture>("Images/Loading/" + std::string(row.picture));
    LabelClassName->text = texts.Get(row.name);
    LabelClassDesc->text = Global::GetConvertWrapText(*LabelClassDesc, texts.Get(row.description));
}

engine::Routine LoadingDownLoad::ChangeCharacterAnm(bool isRight) {
    _isAnimatingNowCharacterView = true;
    m_SelectCharacterIndex += isRight ? 1 : -1;
    // Wraps around at both ends: with 8 classes, 8 + 1 = 9 becomes 1, and 1 - 1 = 0 becomes 8.
    if (m_SelectCharacterIndex > CHARACTER_ID_END) m_SelectCharacterIndex = CHARACTER_ID_START;
    if (m_SelectCharacterIndex < CHARACTER_ID_START) m_SelectCharacterIndex = CHARACTER_ID_END;
    UiHost::Get().PlaySe(SeType::SYS_SLIDE_BTN);
    // The new class replaces the old at once; just its arrival is animated.
    SetCharacterDisp();

    TweenPosCloseUpTexture->from = isRight ? fromRight : fromLeft;
    TweenPosCloseUpTexture->to = restPosition;
    TweenAlphaName->from = TweenAlphaDescription->from = 0;
    TweenAlphaName->to = TweenAlphaDescription->to = 1;
    for (engine::Tweener* tween : {static_cast<engine::Tweener*>(TweenPosCloseUpTexture.Get()),
                                   static_cast<engine::Tweener*>(TweenAlphaName.Get()),
                                   static_cast<engine::Tweener*>(TweenAlphaDescription.Get())}) {
        tween->duration = CHARACTER_TWEEN_TIME;
        Replay(*tween);
    }
    StartRoutine(assetSetting());
    // The extra frame keeps OnDrag blocked slightly longer than the tweens take.
    co_await engine::NextFrame();
    co_await engine::Seconds(CHARACTER_TWEEN_TIME);
    _isAnimatingNowCharacterView = false;
}

void LoadingDownLoad::Fields(engine::Binder& b) {
    LoadingBase::Fields(b);
    b("_flickColliderArray", _flickColliderArray, 1);
    b("_cardView", _cardView), b("_storyView", _storyView);
    b("CharacterDetailObjs", CharacterDetailObjs), b("CharacterSelectCircle", CharacterSelectCircle);
    b("TweenPosCloseUpTexture", TweenPosCloseUpTexture);
    b("TweenAlphaName", TweenAlphaName), b("TweenAlphaDescription", TweenAlphaDescription);
    b("LabelClassName", LabelClassName), b("LabelClassDesc", LabelClassDesc);
    // Start takes index 0 as left and 1 as right, so the order in the layout matters.
    b("CursorButton", CursorButton, 2);
}
}  // namespace quivel
