// The ground of the map: twelve pictures side by side that move and grow together, and what changes on them from chapter
// to chapter. Nothing of it is seen before its files are there.
#pragma once
#include <array>
#include <string_view>
#include <vector>

#include "engine/ui/events.h"
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "game/sound/se_type.h"
#include "net/requests/story/story_records.h"

namespace quivel {
// A change of the ground at a chapter: other pictures for some tiles or the whole map of another section, an effect when
// the choice crosses the chapter, another one when it has been played for the first time.
struct ChapterExtraData {
    int SectionId, ExtraTextureChapter;
    int ClanType = 10;  // 10: whoever plays it
    std::string_view BGSuffix = "";
    std::array<int, 2> ExtraTextureIndex{-1, -1};  // the tiles that have another picture; -1: none
    int BGSectionId = -1;                          // whose map; -1: the section's own
    std::string_view BGExtraEffectPath = "";
    quivel::SeType SeType = quivel::SeType::NONE;
    float ChapterMoveTime = 1.5f;
    std::string_view BGFirstClearEffectPath = "";
    quivel::SeType FirstClearSeType = quivel::SeType::NONE;
    float FirstClearEffectDelayTime = 0, FirstClearMoveDelayTime = 0, FirstClearMoveOutDelayTime = 0;

    bool IsUseOtherSectionBG() const { return BGSectionId != -1; }
    bool HasTiles() const { return ExtraTextureIndex[0] != -1; }
    static std::vector<const ChapterExtraData*> GetExtraChapters(int sectionId, std::optional<int> classId);
};

class AreaSelectBG : public engine::Component {
public:
    using Names = AssetGroup::Names;
    static constexpr float HALF_HEIGHT = 1536;
    void Begin(const StorySectionData&, std::optional<int> classId);
    void AddFiles(Names&) const;
    void LoadBG();  // its files are there
    engine::GameObject& Root() const { return *_BGRoot; }

    void OnChangeSelectChapter(int chapter, bool isFirstClear);
    const ChapterExtraData* Extra() const { return extra_; }            // of the chosen chapter
    const ChapterExtraData* Transition() const { return transition_; }  // that the last choice has crossed
    void ShowTilesOf(int chapter);
    engine::Routine SetClearEffect();  // for the chapter that was the first time played

    // ---- the player drags it
    void SetBGDragEnable(bool);
    bool IsBGDragEnable() const { return isDragged_; }
    void UpdateBGDrag(float timeStep);
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    static constexpr int PARTICLE_STOP_CHAPTER = 12;  // there the air stands still
    struct Shown {                                    // an effect by its name
        std::string_view name;
        engine::Ref<engine::GameObject> object;
    };
    const ChapterExtraData* ExtraOf(int chapter) const;
    void ListenToDrags();
    void SetTile(std::size_t index, int background, std::string_view suffix);
    void ShowAir();
    void Play(std::string_view effect, SeType);
    static engine::Routine LoadEffects(engine::Ref<AreaSelectBG>);

    engine::Ref<engine::GameObject> _BGRoot, drag_;
    engine::Ref<engine::Picture> tileOriginal_;
    std::vector<engine::Ref<engine::Picture>> _BGTexture;
    std::vector<const ChapterExtraData*> _extraChapters;
    const ChapterExtraData *extra_ = nullptr, *transition_ = nullptr;
    std::vector<Shown> effects_;
    std::vector<std::pair<int, engine::Ref<engine::GameObject>>> air_;  // over the map of each background
    AssetGroup effectFiles_;
    int section_ = 0, background_ = 0, BeforeChapterId = 0;
    bool _isNormalBgSet = false, isFirstChoice_ = true, isDragged_ = false;
    engine::Vec2 _BGDragDelta{0};
    float airSpeed_ = 1, _BGDragSec = 0, _BGDragSecResetUpToTime = 0;
};
}  // namespace quivel
