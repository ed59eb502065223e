// The map behind the chapters: twelve pictures that move and scale together, with changes for some chapters. Nothing is
// visible until the files are loaded.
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
// A change of the map at a chapter: other pictures for some tiles, or the map of another section. An effect plays when
// the selection passes the chapter, and another one after the chapter was completed for the first time.
struct ChapterExtraData {
    int SectionId, ExtraTextureChapter;
    static constexpr int AllLeaders = 10;
    int ClanType = AllLeaders;
    std::string_view BGSuffix = "";
    std::array<int, 2> ExtraTextureIndex{-1, -1};  // tiles with another picture; -1: none
    int BGSectionId = -1;                          // the section whose map is used; -1: this section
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
    void LoadBG();  // the files must be loaded
    engine::GameObject& Root() const { return *_BGRoot; }

    void OnChangeSelectChapter(int chapter, bool isFirstClear);
    const ChapterExtraData* Extra() const { return extra_; }            // for the selected chapter
    const ChapterExtraData* Transition() const { return transition_; }  // the change that the last selection has passed
    void ShowTilesOf(int chapter);
    engine::Routine SetClearEffect();  // called after a chapter was completed for the first time

    // ---- dragging
    void SetBGDragEnable(bool);
    bool IsBGDragEnable() const { return isDragged_; }
    void UpdateBGDrag(float timeStep);
    void Update() override;
    void Fields(engine::Binder&) override;

private:
    static constexpr int PARTICLE_STOP_CHAPTER = 12;  // at this chapter, the air particles stand still
    struct Shown {                                    // an effect and its name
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
    std::vector<std::pair<int, engine::Ref<engine::GameObject>>> air_;  // air particles for the map of each background
    AssetGroup effectFiles_;
    int section_ = 0, background_ = 0, BeforeChapterId = 0;
    bool _isNormalBgSet = false, isFirstChoice_ = true, isDragged_ = false;
    engine::Vec2 _BGDragDelta{0};
    float airSpeed_ = 1, _BGDragSec = 0, _BGDragSecResetUpToTime = 0;
};
}  // namespace quivel
