/*
 * Runs the life of a loading cover that is shown, hidden and used again. FadeIn cancels what is
 * left of an earlier fade, then starts one routine for backdrop and contents and another for the
 * dots. FadeOut cancels the first, fades the parts, and leaves it to HideLater to switch the
 * object off. IsFadeout links them: once set, further calls of FadeOut start no animation until
 * FadeIn has cleared it. The card's assets are held in picture_ and released on hiding, on
 * destruction and before the next card.
 */
#include "loading_in_scene.h"

#include <algorithm>
#include <array>
#include <cstdio>

#include "engine/core/random.h"
#include "engine/tween/tweener.h"
#include "framework/assets/resources_manager.h"
#include "framework/toolbox.h"
#include "framework/util/local_log.h"
#include "framework/util/system_text.h"
#include "game/global/texts.h"
#include "game/player/player_state.h"
#include "masterdata/cards/card_master.h"
#include "net/requests/account/load_detail.h"

namespace quivel {
using engine::Ref;

namespace {
constexpr float fadeOutTime = 0.5f, showProgressTime = 0.5f, dotInterval = 0.05f, tipDelay = 0.5f;

// Uses real time, so that the cover can fade out even if the game's time stands still.
void Fade(engine::GameObject& object, float seconds, float to) {
    engine::AlphaTween::Begin(object, seconds, to).ignoreTimeScale = true;
}
// Mind the order of the numbers: here from, seconds, to, but seconds, to in the shorter form. The
// first tween has no duration and just sets the start value.
void Fade(engine::GameObject& object, float from, float seconds, float to) {
    engine::AlphaTween::Begin(object, 0, from);
    Fade(object, seconds, to);
}

// Logs an error with the step at which it happened.
template <class Steps>
void Traced(std::string_view name, const std::string& details, Steps steps) {
    int step = 1;
    try {
        // steps counts up its argument as it goes, so the log names the part that threw: an error
        // in StartFadeOutUI is logged as FadeOut 2. The error is passed on.
        steps(step);
    } catch (...) {
        LocalLog::AccumulateTraceLog("#580304 " + std::string(name) + " " + std::to_string(step) + details);
        throw;
    }
}

constexpr std::array cardsInTutorial{101114040, 101111070, 101011010, 100011030, 101121020,
                                     101111020, 101121040, 101021020, 101014010, 101014030};

// Picks a random card that may be shown, or returns null.
const CardParameter* DrawCard() {
    auto const master = CardMaster::GetInstanceForBattle();
    if (!master) return nullptr;
    std::vector<int> const candidates = PlayerState::Current().IsInTutorial()
                                            ? std::vector<int>(cardsInTutorial.begin(), cardsInTutorial.end())
                                            : master->GetAllCardIds();
    // Draws again after a card that isn't allowed. The limit ends the search if none is, and null
    // makes SetLoadingText show a tip.
    for (int draws = 0; draws < 1000 && !candidates.empty(); ++draws) {
        int const id = candidates[std::size_t(engine::RandomRange(0, int(candidates.size())))];
        auto const* card = master->GetCardParameterFromId(id);
        // Follows BaseCardId up to two links. The checks below then apply to the card reached, not
        // to the one drawn; an unknown id gives null and another draw.
        for (int i = 0; i < 2 && card; ++i) card = master->GetCardParameterFromId(card->BaseCardId);
        if (card && card->CharType != CharaType::CLASS && card->CharType != CharaType::EVOLUTION &&
            !LoadingInScene::ReLotteryCheck(card->CardId))
            return card;
    }
    return nullptr;
}
AssetLoadPathType PictureOf(const CardParameter& card) {
    switch (card.CharType) {
        case CharaType::FIELD:
        case CharaType::CHANT_FIELD:
        case CharaType::SPELL:
            return AssetLoadPathType::SpellCardTextures;
        default:
            return AssetLoadPathType::UnitCardTextures;
    }
}
}  // namespace

bool LoadingInScene::ReLotteryCheck(int cardId) {
    auto const master = CardMaster::GetInstanceForBattle();
    auto const* card = master ? master->GetCardParameterFromId(cardId) : nullptr;
    if (!card || card->ResourceCardId != cardId || CardMaster::IsMutationCardCheck(cardId)) return true;
    // For example, 810000000 leaves 10000000 and is refused, while 900000000 leaves 100000000 and
    // passes this test.
    if (cardId > 800000000 && cardId % 800000000 < 100000000) return true;
    if (!Data::Load) return false;
    auto const& excluded = Data::Load->data->LoadingExclusionCardList;
    return std::ranges::find(excluded, cardId) != excluded.end();
}

int LoadingInScene::LoadingTipsIndexMax() {
    static int count = 0;
    // Counted once and kept. A count of 0 isn't kept, so the next call counts again.
    if (!count) count = SystemText::Current().Count("Load_Title");
    return count;
}

// ---- fading in

void LoadingInScene::Start() { SetShowProgress(ShowProgress, true); }

void LoadingInScene::Update() {
    // Hiding it for a moment makes it update its position.
    if (!Anchor || Anchor->gameObject().ActiveSelf()) return;
    Anchor->SetEnabled(true);
    Anchor->gameObject().SetActive(true);
}

void LoadingInScene::SetShowProgress(bool enable, bool immediate) {
    ShowProgress = enable;
    float const seconds = immediate ? 0 : showProgressTime;
    // Hides by opacity, not by activity, because Update would switch an inactive anchor on again.
    if (Anchor) Fade(Anchor->gameObject(), seconds, enable ? 0.0f : 1.0f);
    if (Progress) Fade(Progress->gameObject(), seconds, enable ? 1.0f : 0.0f);
}

void LoadingInScene::FadeIn(bool notBlack, bool notCollider, float alphe, float panelFadeInDuration,
                            std::string_view overrideText) {
    // A HideLater still waiting would switch the object off during the new fade. After HideObj the
    // caller has to activate the object, as nothing here does.
    hide_.Stop();
    fade_.Stop();
    if (LoadingLabel) LoadingLabel->gameObject().SetActive(true);
    fade_ = StartRoutine(FadeInAndLoad(notBlack, notCollider, alphe, panelFadeInDuration));
    StartLoadingTextAnimation(overrideText);
}

engine::Routine LoadingInScene::FadeInAndLoad(bool notBlack, bool notCollider, float alphe, float panelFadeInDuration) {
    if (auto* box = gameObject().GetComponent<engine::BoxCollider>()) box->SetEnabled(!notCollider);
    if (Anchor) Anchor->gameObject().SetActive(false);
    StartFadeInUI(panelFadeInDuration);
    IsFadeout = false;
    if (LoadingTextObj) LoadingTextObj->gameObject().SetActive(!notBlack);
    Ref<engine::GameObject> const backdrop = gameObject().Find("Bg");
    if (notBlack || !backdrop) {
        if (backdrop) backdrop->SetActive(false);
        if (BGTexture) BGTexture->alpha = 0;
        co_return;
    }
    // The backdrop waits for the contents, including the card's picture in a battle, so that those
    // of the last use don't show on it.
    if (LoadingTextObj) co_await SetLoadingText();
    backdrop->SetActive(true);
    if (auto* cover = backdrop->GetComponent<engine::Widget>()) cover->color = {0, 0, 0, alphe};
    if (BGTexture) Fade(BGTexture->gameObject(), 0, 0.5f, 1);
    // The tip appears with a delay, so that it doesn't flicker if loading is quick.
    if (!LoadingTextObj || Battle) co_return;
    Fade(LoadingTextObj->gameObject(), 0, 0);
    co_await engine::RealSeconds(tipDelay);
    Fade(LoadingTextObj->gameObject(), 0.2f, 1);
}

// A black panel works in reverse: it starts opaque and clears to uncover the screen. Without one,
// the whole object becomes visible. StartFadeOutUI mirrors both.
void LoadingInScene::StartFadeInUI(float duration) {
    if (_fadeBlackPanel)
        Fade(_fadeBlackPanel->gameObject(), 1, duration, 0);
    else
        Fade(gameObject(), 0.01f, duration, 1);
}
void LoadingInScene::StartFadeOutUI(float duration) {
    if (_fadeBlackPanel)
        Fade(_fadeBlackPanel->gameObject(), 0, duration, 1);
    else
        Fade(gameObject(), duration, 0);
}

// ---- fading out

void LoadingInScene::FadeOut(bool disableCollider) {
    // The flag is set even if the object is inactive. The collider comes before the return below,
    // so a second call can still release touches.
    bool const isGoing = std::exchange(IsFadeout, true);
    if (auto* box = gameObject().GetComponent<engine::BoxCollider>(); box && disableCollider) box->SetEnabled(false);
    if (isGoing || !IsActiveAndEnabled()) return;  // a second call doesn't restart the animation
    Traced(
        "FadeOut",
        std::string(" disableCollider ") + (disableCollider ? "True" : "False") + (BGTexture ? "" : "BGTexture null "),
        [&](int& step) {
            // Otherwise the routine could bring in the delayed tip while everything fades.
            fade_.Stop();
            if (BGTexture) Fade(BGTexture->gameObject(), 0.25f, 0);
            if (LoadingTextObj && !Battle) Fade(LoadingTextObj->gameObject(), 0.25f, 0);  // together with the backdrop
            if (LoadingLabel) LoadingLabel->gameObject().SetActive(false);  // its text would overlap the next screen
            ++step;
            StartFadeOutUI(fadeOutTime);
            ++step;
            hide_ = StartRoutine(HideLater());
        });
}

engine::Routine LoadingInScene::HideLater() {
    co_await engine::RealSeconds(fadeOutTime);
    HideObj();
}

void LoadingInScene::HideObj() {
    Traced("HideObj", "", [&](int& step) {
        StopLoadingTextAnimation();
        ++step;
        DropPicture();
        ++step;
        gameObject().SetActive(false);
    });
}

// ---- texts

void LoadingInScene::StartLoadingTextAnimation(std::string_view overrideText) {
    StopLoadingTextAnimation();
    // The routine outlives this call, so it needs its own copy of the text.
    std::string text(overrideText);
    if (text.empty()) text = SystemText::Current().Get(Matching ? "Battle_0008" : "System_0001");
    _coroutineTextAnimation = StartRoutine(LoadingTextAnimation(std::move(text)));
}

engine::Routine LoadingInScene::LoadingTextAnimation(std::string text) {
    // The wait stands in the loop's header, so that continue passes through it too; otherwise a
    // missing label would make the loop spin forever.
    for (;; co_await engine::RealSeconds(dotInterval)) {
        if (!LoadingLabel) continue;
        // Runs 1, 2, 3, 0. With a label of their own the dots leave the text still; else they are
        // appended to it.
        DotCnt = (DotCnt + 1) % 4;
        std::string const dots(std::size_t(DotCnt), '.');
        LoadingLabel->text = notText ? "" : LoadingCountLabel ? text : text + dots;
        if (LoadingCountLabel) LoadingCountLabel->text = notText ? "" : dots;
    }
}

// The picture's frame is attached to it.
void LoadingInScene::ShowPicture(engine::Texture* texture) {
    // LoadingTextObj must exist here. A layout without a picture is skipped, and null hides the
    // picture.
    if (!LoadingTextObj->Count<engine::Picture>()) return;
    auto& picture = LoadingTextObj->Get<engine::Picture>(0);
    picture.mainTexture = texture;
    picture.gameObject().SetActive(texture != nullptr);
}

void LoadingInScene::SetTip() {
    ShowPicture(nullptr);
    if (LoadingTipsIndexMax() < 1) return;
    char number[8];
    // Title and text share one number: 7 gives Load_Title0007 and Load_Desc0007. The upper bound
    // of RandomRange is excluded, hence + 1.
    std::snprintf(number, sizeof number, "%04d", engine::RandomRange(1, LoadingTipsIndexMax() + 1));
    constexpr std::string_view keys[] = {"Load_Title", "Load_Desc"};
    for (int i = 0; i < 2; ++i) {
        auto& label = LoadingTextObj->Get<engine::Label>(i);
        label.text = Global::GetConvertWrapText(label, SystemText::Current().Get(std::string(keys[i]) + number));
    }
}

// The picture is hidden first, so that it doesn't show a texture whose assets are released.
void LoadingInScene::DropPicture() {
    if (LoadingTextObj) ShowPicture(nullptr);
    picture_.Release();
}

engine::Routine LoadingInScene::SetLoadingText() {
    auto const* card = Battle ? DrawCard() : nullptr;
    if (!card) {
        SetTip();
        co_return;
    }
    LoadingTextObj->Get<engine::Label>(0).text = card->CardName();
    auto& description = LoadingTextObj->Get<engine::Label>(1);
    description.text = Global::GetConvertWrapText(description, card->Description());
    DropPicture();
    if (!Toolbox::ResourcesManager) co_return;

    auto const type = PictureOf(*card);
    std::string const id = std::to_string(card->CardId);
    picture_.Load({ResourcesManager::GetAssetTypePath(id, type)});
    while (picture_.IsLoading()) co_await engine::NextFrame();
    // If loading fails, the card's name and description stay without a picture.
    if (!picture_.IsLoaded()) co_return;
    // The texture's name has a 0 after the id: the assets of card 101114040 are loaded under that
    // id, but the texture in them is 1011140400.
    ShowPicture(Toolbox::ResourcesManager->LoadObject<engine::Texture>(
        ResourcesManager::GetAssetTypePath(id + "0", type, true), true));
}

void LoadingInScene::Fields(engine::Binder& b) {
    b.Optional("LoadingLabel", LoadingLabel), b.Optional("LoadingCountLabel", LoadingCountLabel);
    b.Optional("Anchor", Anchor), b.Optional("Progress", Progress), b.Optional("LoadingTextObj", LoadingTextObj);
    b.Optional("BGTexture", BGTexture), b.Optional("_fadeBlackPanel", _fadeBlackPanel);
    b("Matching", Matching), b("Battle", Battle), b("ShowProgress", ShowProgress), b("notText", notText);
}
}  // namespace quivel
