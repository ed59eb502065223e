/*
 * Plays the opening of card packs as a chain of coroutines. CardPackManager::Start drops unknown
 * cards and sets up the stage; PackOpening then loads its files, shows the box and goes through
 * the cards page by page. Loading callbacks and the OK button report through flags that the
 * coroutines wait for, while Update passes touches to the current page. The next page's cards load
 * while the current result is on screen. Finishing, skipping and a failed show all meet in End,
 * which tears the stage down once and tells the caller whether the show was skipped.
 */
#include "screens/shop/opening/card_pack_manager.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/templates.h"
#include "engine/core/world.h"
#include "engine/tween/tween.h"
#include "game/cardlists/card_list_template.h"
#include "game/game_assets.h"
#include "game/game_mgr.h"
#include "game/input_mgr.h"
#include "game/sound/bgm_manager.h"
#include "game/sound/sound_mgr.h"
#include "game/ui/fade_manager.h"
#include "game/ui/ui_manager.h"
#include "masterdata/cards/rarity.h"
#include "screens/cards/card_detail.h"
#include "screens/shared/texts.h"
#include "screens/shop/opening/gacha_obj.h"
#include "screens/shop/opening/pack_page.h"
#include "screens/shop/opening/show_effects.h"

namespace quivel {
using engine::GameObject;
using engine::Ref;
using engine::Seconds;
using engine::Until;

namespace {
constexpr float SCALE_3D_OBJECT = 0.003125f, MusicFade = 2, DELAY_FADEOUT_SE = 1.5f, WAIT_FADEOUT_FOR_DISPOSE = 1;
constexpr std::string_view CUESHEETNAME_GACHA_SE = "se_gacha";
constexpr BgmType ShowMusic = BgmType::SEALED;
constexpr std::size_t PageSize = PackPage::PAGE_CARD_COUNT;

// Update uses creator_, set_ and input_ unchecked, so Begin has to follow directly on adding the
// component, before its first frame.
class PackOpening : public engine::Component {
public:
    void Begin(PackShow);
    void Update() override;
    void OnDestroy() override;

private:
    engine::Routine Run();
    engine::Routine Load();
    engine::Routine ShowBox();
    engine::Routine ShowPage(bool isFirst);
    engine::Routine ShowStar();
    void ShowResult();
    engine::Routine TearDown(bool isSkipped);
    void End(bool isSkipped);
    void LoadNextPage();
    void MakePage();
    void Tell(std::size_t page);
    void PlayCue(std::string_view name);
    void BeginMusic();
    void EndMusic();
    // With packId_ 7, "se_sys_gacha_open_" becomes "se_sys_gacha_open_7".
    std::string Name(std::string_view start) const { return std::string(start) + std::to_string(packId_); }
    bool IsTouched() const { return input_->IsDown() && !IsDetailOpen(); }
    // detail_ is never reset here; the reference turns empty by itself when the details are
    // destroyed.
    bool IsDetailOpen() const { return bool(detail_); }

    PackShow show_;
    int packId_ = 0;  // selects the box, effects and sounds
    Ref<GachaObj> set_;
    Ref<PackPage> page_;
    Ref<CardDetailUI> detail_;
    SoundMgr* sound_ = nullptr;
    InputMgr* input_ = nullptr;
    std::unique_ptr<ShowEffects> effects_;
    std::unique_ptr<CardCreator> creator_;
    AssetGroup files_;
    engine::Event<bool()>::Token backKey_;
    engine::RunningRoutine flow_;
    // MakePage raises it, so from then on it is also the index of the next page's first card.
    std::size_t shown_ = 0;           // number of cards shown so far, including this page
    std::vector<CardObjData> faces_;  // for the next page
    // isResult_ is true only while a page's result waits for OK, and only then do clicks open
    // details. isEnding_ never returns to false.
    bool isNextReady_ = false, isOkPushed_ = false, isResult_ = false, isEnding_ = false;
    engine::Vec2 touchBefore_{0};
    bool wasTouched_ = false;
};

// ---- start and end
void PackOpening::Begin(PackShow show) {
    show_ = std::move(show);
    // A show without a pack uses id 0 in its file and cue names.
    packId_ = show_.pack ? show_.pack->GetGachaIdForEffectResource() : 0;
    auto& game = *GameMgr::GetIns();
    sound_ = &game.GetSoundMgr(), input_ = &game.GetInputMgr();
    // The back key only closes a card's details.
    backKey_ = input_->AndroidBackKeyBeforeAction.Follow([this] { return !IsDetailOpen(); });
    set_ = *gameObject().GetComponent<GachaObj>();
    auto& store = GameObject::Create("store", &gameObject());
    store.SetActive(false);
    effects_ = std::make_unique<ShowEffects>(store);
    creator_ = std::make_unique<CardCreator>(store);
    // The large picture of a legend is requested together with its card, because GiantOf later
    // loads it on the spot without waiting.
    creator_->addFiles = [](const CardParameter& card, AssetGroup::Names& files) {
        CardListTemplate::AddFiles(card, files);
        if (card.Rarity == CardRarity::LEGEND) files.push_back(CardListTemplate::GiantFile(card));
    };
    set_->SkipBtn->onClick.Set([this] {
        if (IsDetailOpen() || isEnding_) return;
        // The flow is stopped first, so no later step can play a sound or open a page during the
        // fade. Load or ShowPage may be cut off with a loading sign still open; OnDestroy closes
        // it.
        flow_.Stop();
        sound_->StopSeAll(DELAY_FADEOUT_SE);
        sound_->PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
        End(true);
    });
    set_->OkBtn->onClick.Set([this] { isOkPushed_ = true; });
    set_->OkBtn->gameObject().SetActive(false);
    set_->TouchObj->SetActive(false);
    Tell(0);
    // Kept so that the skip button can stop it.
    flow_ = StartRoutine(Run());
}
// Any exception from loading or showing ends here and leaves isSeen false. The caller then gets
// onEnd(true), as after a skip, and isn't left waiting.
engine::Routine PackOpening::Run() {
    bool isSeen = false;
    try {
        co_await Load();
        co_await ShowBox();
        // shown_ grows inside ShowPage, through MakePage, and that is what ends the loop.
        for (bool isFirst = true; shown_ < show_.opened.pack_list.size(); isFirst = false) co_await ShowPage(isFirst);
        isSeen = true;
    } catch (const std::exception& e) { engine::LogError("opened packs can't be shown: " + std::string(e.what())); }
    End(!isSeen);
}
void PackOpening::End(bool isSkipped) {
    // The first call wins: a second one returns here, so onEnd can't run twice.
    if (std::exchange(isEnding_, true)) return;
    // A routine of its own, since flow_ has either been stopped by the skip button or is about to
    // finish.
    StartRoutine(TearDown(isSkipped));
}
engine::Routine PackOpening::TearDown(bool isSkipped) {
    auto& ui = *UIManager::GetInstance();
    auto const isBlack = [&ui] { return ui.CreatFadeObj().getFadeScene() == FadeManager::FadeScene::BLACK; };
    // The fade is started only if the screen isn't black yet. The stage then goes after at least
    // WAIT_FADEOUT_FOR_DISPOSE seconds and never before the screen is black.
    if (!isBlack()) ui.CreatFadeClose();
    co_await Seconds(WAIT_FADEOUT_FOR_DISPOSE);
    co_await Until(isBlack);
    // Moved out first because show_ goes away with this component. The caller is told last, when
    // the stage has been given up.
    auto const onEnd = std::move(show_.onEnd);
    gameObject().Destroy();
    onEnd(isSkipped);
}
void PackOpening::OnDestroy() {
    // Closes both loading signs whatever their state, as a stopped flow can't do it.
    if (auto* const ui = UIManager::GetInstance()) {
        ui->closeInSceneLoading(true);
        ui->closeInSceneCenterLoading(true);
    }
    if (!GameMgr::GetIns()) return;  // the game is closing
    EndMusic();
    sound_->UnloadSe(CUESHEETNAME_GACHA_SE);
}

// ---- music. The screen's own goes on until that of the show is loaded, so it is never silent.
void PackOpening::BeginMusic() {
    // Loading may finish after the show. The reference then turns out empty, or isEnding_ is set,
    // and the music of the next screen isn't replaced.
    sound_->LoadBGM(ShowMusic, [self = Ref(*this)] {
        if (!self || self->isEnding_ || self->sound_->IsPlayBGM(ShowMusic)) return;  // some screens have the same
        self->sound_->PlayCrossFadeBGM(ShowMusic, MusicFade, MusicFade);
    });
}
void PackOpening::EndMusic() {
    auto* const ui = UIManager::GetInstance();
    auto const screens = ui ? BGMManager::GetBgmList(ui->GetCurrentScene()) : std::span<const BgmType>();
    // A screen without music is left, and the next one brings its own.
    if (!screens.empty() && sound_->IsPlayBGM(ShowMusic) && screens[0] != ShowMusic)
        sound_->PlayCrossFadeBGM(screens[0], MusicFade, MusicFade);
    // Comes after the cross-fade has been started, so the screen's own music has taken over before
    // this one is released.
    sound_->UnloadBGM(ShowMusic);
}

// ---- loading
engine::Routine PackOpening::Load() {
    auto& ui = *UIManager::GetInstance();
    ui.createInSceneLoading({.force = true});
    BeginMusic();
    // Shared with the callback, which may come after a skip, when this coroutine's own variables
    // are gone. hasEffects is held the same way.
    auto const hasSounds = std::make_shared<bool>(false);
    sound_->LoadSe(CUESHEETNAME_GACHA_SE, [hasSounds] { *hasSounds = true; });
    AssetGroup::Names files{GetAssetTypePath(Name("md_gachabox_"), AssetLoadPathType::PackBox, false)};
    for (auto const& card : show_.opened.pack_list) {
        auto file = GetAssetTypePath(std::to_string(GameAssets::GetExistingSleeveId(card.SleeveId)),
                                     AssetLoadPathType::SleeveTexture, false);
        // Each sleeve is requested once: ten cards with the same sleeve add one file.
        if (!std::ranges::count(files, file)) files.push_back(std::move(file));
    }
    files_.Load(std::move(files));
    std::vector<std::string> effects{"cmn_gacha_stay_2", "cmn_gacha_stay_3",   "cmn_gacha_stay_4",
                                     "cmn_gacha_move_1", "cmn_gacha_open_2",   "cmn_gacha_open_3",
                                     "cmn_gacha_open_4", "cmn_gacha_cursor_1", "cmn_gacha_special_1"};
    for (auto const* const name : {"gch_box_idle_1_", "gch_box_tap_1_", "gch_box_shine_1_"})
        effects.push_back(Name(name));
    // These two exist only for a special opening; ShowBox checks the same flag before adding them.
    if (show_.opened.IsSpecialEffect) effects.insert(effects.end(), {"gch_box_special_1", "gch_box_special_2"});
    auto const hasEffects = std::make_shared<bool>(false);
    effects_->Load(effects, [hasEffects] { *hasEffects = true; });
    LoadNextPage();
    // Sounds, effects, the first page's faces and the files load side by side, and the slowest of
    // them decides.
    auto const isLoaded = [=, this] { return *hasSounds && *hasEffects && isNextReady_ && !files_.IsLoading(); };
    co_await Until(isLoaded);
    // Needs the box file, hence after the wait. The stage is built and the views are off before
    // the fade opens.
    set_->Build(packId_);
    ui.OffViewAll();
    ui.closeInSceneLoading(true);
    ui.CreatFadeOpen();
}
// Requests the cards from shown_ on, at most a page of them. If PageSize were 8, 20 cards would be
// requested as 0 to 7, 8 to 15 and 16 to 19.
void PackOpening::LoadNextPage() {
    // Cleared before the request, so that an answer given at once isn't overwritten.
    isNextReady_ = false;
    auto const& all = show_.opened.pack_list;
    std::vector<int> ids;
    for (auto i = shown_; i < std::min(all.size(), shown_ + PageSize); ++i) ids.push_back(all[i].card_id);
    creator_->Request(
        std::move(ids), false,
        [this](std::vector<CardObjData> faces) {
            // The faces are stored before the flag is set, since MakePage takes them as soon as
            // the flag lets it run.
            faces_ = std::move(faces);
            isNextReady_ = true;
        },
        CardMaster::CardMasterId::Default);
}

// ---- the box
void PackOpening::PlayCue(std::string_view name) { sound_->PlaySeByStr(name, CUESHEETNAME_GACHA_SE); }
engine::Routine PackOpening::ShowBox() {
    auto& box = *set_->GachaBox;
    bool const isSpecial = show_.opened.IsSpecialEffect;
    // Wrapped in a Ref because an effect may be missing or already gone when hide gets it after
    // the player's touch.
    auto const add = [&](std::string_view name) { return Ref(effects_->Add(name, box)); };
    auto const hide = [](const Ref<GameObject>& effect) {
        if (effect) effect->SetActive(false);
    };
    auto const isTouched = [this] { return IsTouched(); };
    PlayCue(Name("se_sys_gacha_appear_"));
    auto const idle = add(Name("gch_box_idle_1_")), special = isSpecial ? add("gch_box_special_1") : Ref<GameObject>();
    set_->TurnUp(2);
    // Touches during these two seconds don't count: the wait for a touch starts only once the box
    // is up.
    co_await Seconds(2);
    set_->TouchObj->SetActive(true);
    set_->Breathe(true);
    co_await Until(isTouched);
    hide(idle), hide(special);
    set_->TouchObj->SetActive(false);
    set_->Breathe(false);
    set_->Shake(1);
    PlayCue(Name("se_sys_gacha_open_"));
    add(Name("gch_box_tap_1_"));
    if (isSpecial) add("gch_box_special_2");
    co_await Seconds(1);
    add(Name("gch_box_shine_1_"));
    set_->OpenBox();
    co_await Seconds(3.5f);
}

// ---- the cards
void PackOpening::Tell(std::size_t page) {
    // Rounds up: with a PageSize of 8, 17 cards make (17 + 7) / 8 = 3 pages. Page 0 then shows "3"
    // and page 2 shows "2/3".
    auto const pages = (show_.opened.pack_list.size() + PageSize - 1) / PageSize;
    auto const packs = std::to_string(pages);
    set_->LabelPackUnit->text = Text("Shop_0089", {page > 0 ? std::to_string(page) + "/" + packs : packs});
}
static std::string CardNameOf(const PackPage::Card& card) {
    return std::string(card.sides.data.face->Card()->CardName());
}
// Call only when isNextReady_ is set. It uses up faces_ and moves shown_ past this page, so a new
// request must come after it.
void PackOpening::MakePage() {
    auto const& all = show_.opened.pack_list;
    auto const first = all.begin() + std::ptrdiff_t(shown_);
    // Sized by the faces that arrived, so each face has its drawn card at the same index, also on
    // a short last page.
    std::vector<CardPack> const cards(first, first + std::ptrdiff_t(faces_.size()));
    shown_ += cards.size();
    auto& object = GameObject::Create("page", &gameObject());
    object.layer = GachaObj::layer_Gacha;
    page_ = object.AddComponent<PackPage>();
    page_->Fill(cards, std::exchange(faces_, {}), *effects_, show_.pack && show_.pack->IsSpecialCardPack());
    page_->onOpenCard = [this](const PackPage::Card& card, engine::Vec3 front) {
        auto const& [time, shake] = std::pair(RarityShow::Of(card.rarity).time, RarityShow::Of(card.rarity).shake);
        card.sides.data.face->ShowName(false);  // neighbours would cover it until the cards lie in rows
        if (card.rarity > 2) {
            set_->ShowGlory(card.rarity, front);
            set_->ShowName(card.rarity, CardNameOf(card), front);
            // The card is out for time and takes as long to return. With a time of 1 and a fade of
            // 0.3, the fade would start at 1.7 and end at 2.
            set_->HideGlory(2 * time - GachaObj::GloryFade);  // dark again when the card is back at its place
        }
        if (shake > 0)
            engine::tween::ShakePosition(set_->GachaCamera->gameObject(),
                                         {.vector = engine::Vec3(shake), .time = time, .isLocal = true});
    };
    page_->onClickCard = [this](const PackPage::Card& card) {
        // Cards can be clicked only while a result is shown, with no details open and no teardown
        // under way.
        if (!isResult_ || IsDetailOpen() || isEnding_) return;
        std::vector<int> ids;
        // Ids in page order, each once: cards 5, 7, 5 give 5, 7.
        for (auto const& each : page_->Cards())
            if (!std::ranges::count(ids, each.drawn.card_id)) ids.push_back(each.drawn.card_id);
        if (auto* const opened = CardDetailUI::Open({.cardIds = std::move(ids), .cardId = card.drawn.card_id}))
            detail_ = *opened;
    };
}
// Null unless the card is a legend and is also presented as one.
static engine::Texture* GiantOf(const PackPage::Card& star) {
    auto const& card = *star.sides.data.face->Card();
    if (card.Rarity != CardRarity::LEGEND || star.rarity != CardRarity::LEGEND) return nullptr;
    return GameAssets::Load<engine::Texture>(CardListTemplate::GiantPath(card));
}
// A legendary card and its figure have the stage to themselves until the player touches the screen.
engine::Routine PackOpening::ShowStar() {
    constexpr float shortest = 0.8f, longest = 5;  // a swipe over the cards may still go on
    auto const& star = page_->Star();
    page_->PresentStar();
    set_->ShowGlory(star.rarity, StarPlace);
    // A star without a large picture still gets its glow and name, but no figure steps out and the
    // card isn't torn open.
    if (auto* const giant = GiantOf(star)) {
        set_->LetFigureOut(*giant, star.sides.data.face->Card()->NormalCardId, StarPlace);
        page_->TearOpen();
    }
    set_->ShowName(star.rarity, CardNameOf(star), StarPlace);
    // A touch in the first 0.8 seconds is ignored. After that a touch ends the wait, or the clock
    // does 4.2 seconds later, 5 in all.
    co_await Seconds(shortest);
    auto const& clock = engine::World::Get().clock();
    for (double const end = clock.time + longest - shortest; !IsTouched() && clock.time < end;)
        co_await engine::NextFrame();
    set_->HideName();
}
// Lays the page out for its result. Without a figure the glow is just hidden; with one, the place
// that GatherBelowStar returns is where the figure stands.
void PackOpening::ShowResult() {
    auto const& star = page_->Star();
    auto* const giant = GiantOf(star);
    if (giant && show_.isAutoOpen) page_->TearOpen();  // otherwise, ShowStar has done it
    int const starId = star.sides.data.face->Card()->NormalCardId;
    auto const stage = !giant ? StarStage::Plain : set_->HasSea(starId) ? StarStage::Sea : StarStage::Giant;
    auto const place = page_->GatherBelowStar(stage, set_->SizeOnStage());
    page_->ShowNewLabels();
    if (!giant) return set_->HideGlory();
    // An automatic opening skips ShowStar, so glow and figure appear only now, directly at their
    // final place.
    if (show_.isAutoOpen) {
        set_->ShowGlory(star.rarity, place);
        set_->LetFigureOut(*giant, starId, place);
    }
    set_->MakeRoom(place);
}
engine::Routine PackOpening::ShowPage(bool isFirst) {
    auto& ui = *UIManager::GetInstance();
    auto const isReady = [this] { return isNextReady_; };
    // The request was made during the previous result, so the loading sign appears only if the
    // player was faster than the load.
    if (!isNextReady_) {
        ui.createInSceneCenterLoading({.force = true});
        co_await Until(isReady);
        ui.closeInSceneCenterLoading(true);
    }
    MakePage();
    bool const isAuto = show_.isAutoOpen;
    if (isFirst) set_->GoToCards(2.5f);
    page_->FlyOut(isFirst, isAuto);
    // Moments counted from the start of the flight; each wait below subtracts the previous one.
    // The first page waits 1.1, 0.4 and 1.1 seconds, a later one 0.1, 1.4 and 0.1.
    float const untilSound = isFirst ? 1.1f : 0.1f, untilAuto = 1.5f, all = isFirst ? 2.6f : 1.6f;
    co_await Seconds(untilSound);
    if (shown_ != PageSize) sound_->PlaySe(SeType::SYS_GACHA_CARD_IN);
    co_await Seconds(untilAuto - untilSound);
    if (isAuto)
        for (auto& card : page_->Cards()) page_->OpenCardSetting(card);
    co_await Seconds(all - untilAuto);
    // shown_ already includes this page, so rounding up gives its number: 20 cards shown at 8 a
    // page make it page 3.
    Tell((shown_ + PageSize - 1) / PageSize);
    if (!isAuto) {
        auto const cursor = Ref(effects_->Add("cmn_gacha_cursor_1", page_->gameObject()));
        if (cursor) cursor->SetLocalPosition({MiddleOfCards, 0, -480});
        page_->SetTouchable(true);
        // Asked again and again while waiting, so it also hides the cursor as soon as the first
        // card is open.
        auto const isTurned = [this, cursor] {
            if (cursor && std::ranges::any_of(page_->Cards(), &PackPage::Card::isOpen)) cursor->SetActive(false);
            return page_->AreAllOpen();
        };
        co_await Until(isTurned);
        // Touches are off before the cards are moved into rows.
        page_->SetTouchable(false);
        co_await Seconds(2);
        sound_->PlaySe(SeType::SYS_GACHA_MOVE);
        page_->AlignCard(0.5f, 0.5f);
    }
    // The box is on stage only during the first page.
    if (isFirst) set_->TakeBoxAway(0.8f);
    if (!isAuto) co_await Seconds(1.1f);
    bool const isLast = shown_ >= show_.opened.pack_list.size();
    // Starts early to use the time the player spends on the star and the result. Safe for this
    // page, whose faces MakePage has already taken.
    if (!isLast) LoadNextPage();
    bool const isPresented = !isAuto && page_->Star().rarity == CardRarity::LEGEND;
    if (isPresented) co_await ShowStar();
    ShowResult();
    if (isPresented) co_await Seconds(0.7f);  // the touch that ended it doesn't open a card's details
    // Drops any earlier push, so only one made after the button appears counts.
    isResult_ = true, isOkPushed_ = false;
    set_->OkBtn->gameObject().SetActive(true);
    // On the last page OK alone is left, as there is nothing more to skip.
    set_->SkipBtn->gameObject().SetActive(!isLast);
    // A push made while details are open takes effect once they are closed.
    auto const isPushed = [this] { return isOkPushed_ && !IsDetailOpen(); };
    co_await Until(isPushed);
    isResult_ = false;
    set_->OkBtn->gameObject().SetActive(false);
    set_->HideGlory();
    // The last page isn't cleared away; it stays in view while TearDown fades out.
    if (isLast) {
        sound_->PlaySe(SeType::SYS_BTN_CANCEL_TRANS);
        co_return;
    }
    sound_->PlaySe(SeType::SYS_BTN_DECIDE);
    sound_->PlaySe(SeType::SYS_GACHA_CARD_OUT);
    page_->HideCard();
    co_await Seconds(0.6f);
    // The reference in page_ turns empty with it, so Update leaves the page alone until MakePage
    // sets the next one.
    page_->gameObject().Destroy();
}

void PackOpening::Update() {
    creator_->Tick();
    set_->Fit();
    if (page_) page_->Resize(set_->SizeOnStage());
    bool const isTouched = (input_->IsDown() || input_->IsPress()) && !isEnding_;
    auto const at = input_->GetPos();
    // Passes the stretch covered since the last frame, so a fast swipe doesn't jump over cards. A
    // new touch starts at its own point: after one that ended at x 100, a touch at 500 gives 500
    // to 500, not a line across the page.
    if (isTouched && page_) page_->Touch(*set_->GachaCamera, wasTouched_ ? touchBefore_ : at, at);
    wasTouched_ = isTouched, touchBefore_ = at;
}
}  // namespace

void CardPackManager::Start(PackShow show) {
    auto const master = CardMaster::GetInstance(CardMaster::CardMasterId::Default);
    // Cards unknown to the card master are dropped before anything is counted, so page numbers and
    // requests see only showable ones. Without a master all are dropped.
    std::erase_if(show.opened.pack_list, [&](auto& card) { return !master || !master->CardExists(card.card_id); });
    // With nothing to show, the caller is told at once and no stage is made.
    if (show.opened.pack_list.empty()) return show.onEnd(true);
    auto& ui = *UIManager::GetInstance();
    auto& set = engine::MakeTemplate("Gacha/GachaObj", &ui.Object());
    set.SetLocalPosition(engine::Vec3(0));
    set.SetLocalScale(engine::Vec3(SCALE_3D_OBJECT));
    set.GetComponent<GachaObj>()->screen->SetParent(&ui.GetLayer(UiHost::Layer::View), false);
    set.SetActive(true);
    set.AddComponent<PackOpening>().Begin(std::move(show));
}
}  // namespace quivel
