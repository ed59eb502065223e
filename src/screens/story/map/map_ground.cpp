/*
 * Builds the map from twelve tiles and changes tiles, effects and air particles with the selected
 * chapter. Begin chooses the background and the table rows of the section, AddFiles lists the
 * pictures they need, and LoadBG then creates the tiles and starts loading the effects. After
 * that, OnChangeSelectChapter drives the changes, and the rows it finds also tell the screen how
 * fast to move the map. Dragging is separate: the listener stores a movement, and UpdateBGDrag
 * applies it within the limits.
 */
#include "screens/story/map/map_ground.h"

#include <algorithm>

#include "engine/input/picking.h"
#include "engine/render/particles.h"
#include "engine/ui/layout.h"
#include "framework/assets/asset_paths.h"
#include "framework/data/numbers.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"
#include "game/ui/ui_manager.h"

namespace quivel {
using engine::Ref, engine::Vec2;
static constexpr int COLUMNS = 4, ROWS = 3, NEMESIS = 8;  // NEMESIS: a value of ChapterExtraData::ClanType

// The result points into a static table, so the pointers stay valid and can be kept. Without a
// classId, only the rows for AllLeaders match, because an empty optional equals no number.
std::vector<const ChapterExtraData*> ChapterExtraData::GetExtraChapters(int sectionId, std::optional<int> classId) {
    static constexpr std::string_view tree = "scn_map_change_1", away = "scn_map_change_4";
    static constexpr auto treeSe = SeType::SE_MAP_TREE_EFFECT, awaySe = SeType::SE_MAP_SECTION9_CHANGE_CHAPTER;
    // An effect belongs to the step from its chapter to the next one. In section 2, the row for
    // chapter 10 has the effect, and the rows for 11 and 12 have the tiles that show after it.
    // Keep the rows in chapter order, because the searches take the first match.
    static constexpr ChapterExtraData all[] = {
        {.SectionId = 2, .ExtraTextureChapter = 10, .BGExtraEffectPath = tree, .SeType = treeSe},
        {.SectionId = 2, .ExtraTextureChapter = 11, .BGSuffix = "b", .ExtraTextureIndex = {1, 2}},
        {.SectionId = 2, .ExtraTextureChapter = 12, .BGSuffix = "b", .ExtraTextureIndex = {1, 2}},
        {.SectionId = 1, .ExtraTextureChapter = 4, .ClanType = NEMESIS, .BGExtraEffectPath = tree, .SeType = treeSe},
        {.SectionId = 1, .ExtraTextureChapter = 5, .ClanType = NEMESIS, .BGSuffix = "b", .ExtraTextureIndex = {1, 2}},
        {.SectionId = 1, .ExtraTextureChapter = 6, .ClanType = NEMESIS, .BGSuffix = "b", .ExtraTextureIndex = {1, 2}},
        {.SectionId = 9,
         .ExtraTextureChapter = 1,
         .BGSectionId = 4,
         .BGExtraEffectPath = away,
         .SeType = awaySe,
         .ChapterMoveTime = 0,
         .BGFirstClearEffectPath = "scn_map_change_2",
         .FirstClearSeType = SeType::SE_MAP_SECTION9_CHAPTER1,
         .FirstClearEffectDelayTime = 1.2f,
         .FirstClearMoveOutDelayTime = 0.5f},
        {.SectionId = 9,
         .ExtraTextureChapter = 2,
         .BGSectionId = 7,
         .BGExtraEffectPath = away,
         .SeType = awaySe,
         .BGFirstClearEffectPath = "scn_map_change_3",
         .FirstClearSeType = SeType::SE_MAP_SECTION9_CHAPTER2,
         .FirstClearEffectDelayTime = 1.2f,
         .FirstClearMoveDelayTime = 1},
        {.SectionId = 9003, .ExtraTextureChapter = 0, .BGSuffix = "c", .ExtraTextureIndex = {1, 2}},
    };
    std::vector<const ChapterExtraData*> own;
    for (auto const& row : all)
        if (row.SectionId == sectionId && (row.ClanType == AllLeaders || row.ClanType == classId)) own.push_back(&row);
    return own;
}

// The index counts from 0 and the file names from 1, so index 0 is picture 1.
static std::string TilePath(int background, std::size_t index, std::string_view suffix, bool isFetch) {
    return GetAssetTypePath("bg_story_" + TwoDigits(background) + "_" + TwoDigits(int(index) + 1) + std::string(suffix),
                            AssetLoadPathType::Background, isFetch);
}
static std::string AmbientOf(int background) { return "scn_map_world_" + std::to_string(background); }

void AreaSelectBG::Fields(engine::Binder& b) {
    b("mapRoot", _BGRoot), b("mapDrag", drag_), b("tileOriginal", tileOriginal_);
}
// Must run before AddFiles and LoadBG, which use the background and rows chosen here. Clearing
// _isNormalBgSet makes the next ShowTilesOf set the tiles again, even if the last section also
// ended on its normal map.
void AreaSelectBG::Begin(const StorySectionData& section, std::optional<int> classId) {
    section_ = section.Id;
    background_ = std::max(section.BackGroundId, 1);  // the tutorial has no map of its own
    _extraChapters = ChapterExtraData::GetExtraChapters(section_, classId);
    extra_ = transition_ = nullptr;
    BeforeChapterId = 0;
    _isNormalBgSet = false;
    isFirstChoice_ = true;
    ListenToDrags();
}
void AreaSelectBG::AddFiles(Names& files) const {
    auto const whole = [&](int background) {
        for (std::size_t i = 0; i < COLUMNS * ROWS; ++i) files.push_back(TilePath(background, i, "", false));
    };
    whole(background_);
    for (auto const* extra : _extraChapters) {
        if (extra->IsUseOtherSectionBG()) whole(extra->BGSectionId);
        // HasTiles checks the first index only, but the loop visits both. A row therefore has to
        // fill in both or neither.
        if (extra->HasTiles())
            for (int const i : extra->ExtraTextureIndex)
                files.push_back(TilePath(background_, std::size_t(i), extra->BGSuffix, false));
    }
}
void AreaSelectBG::LoadBG() {
    // The tiles are created once. A later opening keeps them and only changes their pictures.
    if (_BGTexture.empty()) {
        float const width = float(tileOriginal_->width), height = float(tileOriginal_->height);
        auto const first = tileOriginal_->gameObject().LocalPosition();
        for (int i = 0; i < COLUMNS * ROWS; ++i) {
            auto& tile = engine::AddChild(*_BGRoot, tileOriginal_->gameObject());
            // Tiles go row by row from the top left. Index 5 is in column 1 and row 1, so it lies
            // one width to the right and one height down.
            tile.SetLocalPosition(first + engine::Vec3(float(i % COLUMNS) * width, -float(i / COLUMNS) * height, 0));
            tile.SetActive(true);
            _BGTexture.emplace_back(*tile.GetComponent<engine::Picture>());
        }
        tileOriginal_->gameObject().SetActive(false);
    }
    // Nothing is selected yet. Chapters count from 1, so 0 gives the normal map, except where a
    // row for chapter 0 or a change for the whole section applies.
    ShowTilesOf(0);
    StartRoutine(LoadEffects(Ref(this)));
}
engine::Routine AreaSelectBG::LoadEffects(Ref<AreaSelectBG> self) {
    // Several rows share an effect, and it is loaded once. The views may be kept after this
    // routine because they point to the literals in the table.
    std::vector<std::string_view> names;
    for (auto const* extra : self->_extraChapters)
        for (auto const name : {extra->BGExtraEffectPath, extra->BGFirstClearEffectPath})
            if (!name.empty() && !std::ranges::count(names, name)) names.push_back(name);
    Effects2d::Names files(names.begin(), names.end());
    std::vector<int> grounds{self->background_};
    for (auto const* extra : self->_extraChapters)
        if (extra->IsUseOtherSectionBG()) grounds.push_back(extra->BGSectionId);
    // The air particles follow the effects in the same list. The callback tells them apart by
    // position: below names.size() is an effect, and the rest match grounds in order.
    for (int const ground : grounds) files.push_back(AmbientOf(ground));
    auto const take = [self, names, grounds](const Effects2d::Objects& made, const Effects2d::Names& groups) {
        // The map can be gone by the time the files have arrived.
        if (!self) return;
        self->effectFiles_.Load(groups);
        self->effects_.clear();
        self->air_.clear();
        for (std::size_t i = 0; i < made.size(); ++i) {
            if (!made[i]) continue;
            made[i]->SetParent(self->_BGRoot.Get(), false);
            made[i]->SetLayer(self->_BGRoot->layer, true);
            made[i]->SetActive(false);
            if (i < names.size())
                self->effects_.push_back({names[i], made[i]});
            else
                self->air_.emplace_back(grounds[i - names.size()], made[i]);
        }
        // A chapter may have been selected while the effects were loading, so the particles for
        // its map are turned on now.
        self->ShowAir();
    };
    co_await Effects2d::LoadAndInstantiate2dEffectsCoroutine(std::move(files), take);
}

// ---- changes for chapters
const ChapterExtraData* AreaSelectBG::ExtraOf(int chapter) const {
    auto const found = std::ranges::find(_extraChapters, chapter, &ChapterExtraData::ExtraTextureChapter);
    return found == _extraChapters.end() ? nullptr : *found;
}
// If the picture can't be loaded, the tile keeps the one it has.
void AreaSelectBG::SetTile(std::size_t index, int background, std::string_view suffix) {
    if (auto* const picture = GameAssets::Load<engine::Texture>(TilePath(background, index, suffix, true)))
        _BGTexture[index]->mainTexture = picture;
}
void AreaSelectBG::ShowTilesOf(int chapter) {
    auto const* extra = ExtraOf(chapter);
    // In this section, the change applies to all chapters.
    if (!extra && section_ == StorySectionData::OUKOKU_KIKAN_SECTION_ID && !_extraChapters.empty())
        extra = _extraChapters.front();
    bool const isChanged = extra && (extra->HasTiles() || extra->IsUseOtherSectionBG());
    // Between two chapters without a change, there is nothing to do. The exchange also notes that
    // the normal map is set from here on.
    if (!isChanged && std::exchange(_isNormalBgSet, true)) return;
    // The whole map is set first, even if only two tiles differ, because the chapter before may
    // have used another section's map.
    for (std::size_t i = 0; i < _BGTexture.size(); ++i)
        SetTile(i, isChanged && extra->IsUseOtherSectionBG() ? extra->BGSectionId : background_, "");
    if (!isChanged) return;
    _isNormalBgSet = false;
    if (extra->HasTiles())
        for (int const i : extra->ExtraTextureIndex) SetTile(std::size_t(i), background_, extra->BGSuffix);
}
// Turning the object off and on starts the effect from its beginning. If it is missing or still
// loading, the sound is left out, too.
void AreaSelectBG::Play(std::string_view name, SeType sound) {
    auto const found = std::ranges::find(effects_, name, &Shown::name);
    if (found == effects_.end() || !found->object) return;
    found->object->SetActive(false);
    found->object->SetActive(true);
    UiHost::Get().PlaySe(sound);
}
void AreaSelectBG::ShowAir() {
    int const ground = extra_ && extra_->IsUseOtherSectionBG() ? extra_->BGSectionId : background_;
    for (auto const& [of, particles] : air_)
        if (particles && particles->ActiveSelf() != (of == ground)) particles->SetActive(of == ground);
}
void AreaSelectBG::Update() {  // air particles start and stop within a second
    // In spite of its name, BeforeChapterId is the selected chapter here, because
    // OnChangeSelectChapter has already stored the new one.
    bool const isStill =
        BeforeChapterId == PARTICLE_STOP_CHAPTER && (section_ == StorySectionData::WAZAWAI_FINAL_SECTION_ID ||
                                                     section_ == StorySectionData::OUKOKU_KIKAN_SECTION_ID);
    float const wanted = isStill ? 0 : 1, step = engine::World::Get().clock().deltaTime;
    if (airSpeed_ == wanted) return;
    airSpeed_ += std::clamp(wanted - airSpeed_, -step, step);
    for (auto const& [of, air] : air_)
        if (air)
            for (auto* part : air->GetComponentsInChildren<engine::ParticleSystem>(true))
                part->simulationSpeed = airSpeed_;
}
// Chapters count from 1. Afterwards, extra_ is the row of this chapter, while transition_ is the
// row with an effect that lies between the old and the new chapter.
void AreaSelectBG::OnChangeSelectChapter(int chapter, bool isFirstClear) {
    extra_ = ExtraOf(chapter);
    transition_ = nullptr;
    if (_extraChapters.empty()) return;
    ShowAir();
    ShowTilesOf(chapter);
    int const before = std::exchange(BeforeChapterId, chapter);
    // The range includes the lower chapter but not the higher one. The effect of chapter 10 plays
    // from 10 to 11 and from 11 back to 10, but not between 9 and 10.
    auto const [from, to] = std::pair(std::min(before, chapter), std::max(before, chapter));
    for (auto const* extra : _extraChapters) {
        if (extra->ExtraTextureChapter < from || extra->ExtraTextureChapter >= to || extra->BGExtraEffectPath.empty())
            continue;
        transition_ = extra;
        break;
    }
    if (isFirstClear && transition_ && !transition_->BGFirstClearEffectPath.empty()) return;  // has its own effect
    // The first selection comes from chapter 0 and may pass an effect that the player hasn't moved
    // across. It stays silent, but transition_ is still set.
    if (transition_ && !isFirstChoice_) Play(transition_->BGExtraEffectPath, transition_->SeType);
    isFirstChoice_ = false;
}
engine::Routine AreaSelectBG::SetClearEffect() {
    // The row is looked up before the wait, because the selection can move on to the new chapter
    // in the meantime.
    auto const* extra = ExtraOf(BeforeChapterId);
    if (!extra || extra->BGFirstClearEffectPath.empty()) co_return;
    co_await engine::Seconds(extra->FirstClearEffectDelayTime);
    Play(extra->BGFirstClearEffectPath, extra->FirstClearSeType);
}

// ---- dragging
void AreaSelectBG::ListenToDrags() {
    auto& listener = engine::EventListener::Get(*drag_);
    // This doesn't move the map. It leaves the movement in _BGDragDelta for UpdateBGDrag.
    listener.onDrag.Set([this](engine::GameObject&, Vec2 pixels) {
        constexpr float BGDRAG_SEC_MAXSPEED = 0.25f, BGDRAG_SEC_RESETUPTOTIME_MAX = 0.5f;
        auto& parent = *_BGRoot->Parent();
        auto const now = engine::Input::Get().position;
        // Both ends of the movement are converted, and their difference gives the way in the units
        // of the map's parent.
        auto const way = engine::ScreenToLocal(parent, now) - engine::ScreenToLocal(parent, now - pixels);
        _BGDragSecResetUpToTime = BGDRAG_SEC_RESETUPTOTIME_MAX;
        // The map picks up speed during the first quarter of a second. With frames of 0.05 s, the
        // first event counts for a fifth and the fifth one in full.
        _BGDragSec = std::min(_BGDragSec + engine::World::Get().clock().deltaTime, BGDRAG_SEC_MAXSPEED);
        _BGDragDelta = way * std::clamp(_BGDragSec / BGDRAG_SEC_MAXSPEED, 0.f, 1.f);
    });
    SetBGDragEnable(false);
}
void AreaSelectBG::SetBGDragEnable(bool isOn) {
    isDragged_ = isOn;
    drag_->SetActive(isOn);
    // Drops the rest of the last drag, so that the map doesn't glide on when dragging is turned on
    // again.
    _BGDragDelta = Vec2(0);
}
void AreaSelectBG::UpdateBGDrag(float timeStep) {
    constexpr float DECELERATION = 0.875f, MARGIN = 5, LEFT = 2048, RIGHT = 2560;
    // Half a second after the last drag event, the next drag has to pick up speed again.
    if (_BGDragSecResetUpToTime > 0 && (_BGDragSecResetUpToTime -= timeStep) < 0)
        _BGDragSec = _BGDragSecResetUpToTime = 0;
    // After the release, the map glides to a stop: a movement of 16 becomes 14, then 12.25. This
    // is per call and doesn't depend on timeStep.
    _BGDragDelta *= DECELERATION;
    // Limits the position so that the map always covers the screen.
    Vec2 const half = UIBase::Ui().UIManagerRoot->Size() / 2.f, scale = _BGRoot->LocalScale(),
               parent = _BGRoot->Parent()->LocalPosition();
    auto place = _BGRoot->LocalPosition();
    // The map reaches 2048 to the left and 2560 to the right of its origin. At scale 0.6, with
    // half a screen of 800 and the parent at 0, x may go from 800 - 1536 + 5 = -731 to 1228.8 -
    // 800 - 5 = 423.8.
    Vec2 const least = half - Vec2(RIGHT, HALF_HEIGHT) * scale + MARGIN - parent,
               most = Vec2(LEFT, HALF_HEIGHT) * scale - half - MARGIN - parent;
    // If the map is smaller than the screen, most is below least. The max keeps the range valid
    // for std::clamp, and the map stays at least.
    for (int i = 0; i < 2; ++i)
        place[i] = std::clamp(place[i] + _BGDragDelta[i], least[i], std::max(least[i], most[i]));
    _BGRoot->SetLocalPosition(place);
}
}  // namespace quivel
