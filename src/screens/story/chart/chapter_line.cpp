#include "screens/story/chart/chapter_line.h"

#include "engine/core/game_object.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"

namespace quivel::FlowChart {
static constexpr int WIDTH = 24, CORNER = 120;  // the last piece of a row: from here it turns
static constexpr const char* shapes[] = {"I", "leftcorner", "rightcorner", "X"};
static std::string PathOf(const char* shape, const char* texture, bool isFetch) {
    return GetAssetTypePath("line_chapter_" + std::string(shape) + "_" + texture, AssetLoadPathType::FlowChart,
                            isFetch);
}
AssetGroup::Names NextChapterLine::Files() {
    AssetGroup::Names files;
    for (auto const* shape : shapes)
        for (auto const* texture : {"frame", "on"}) files.push_back(PathOf(shape, texture, false));
    return files;
}

// Upright pieces grow from their lower end, those across from the one that is nearer to the chapter.
std::vector<NextChapterLine::Piece> NextChapterLine::PiecesOf(const NextChapterLineInfo& line) {
    auto const isOpen = [&](std::size_t way) { return way < line.LockedList.size() && !line.LockedList[way]; };
    bool const isAnyOpen = std::ranges::count(line.LockedList, false) > 0;
    int const height = ROW_HEIGHT * line.Length, turn = height - CORNER;
    int const across = COLUMN_WIDTH - WIDTH;
    switch (line.Type) {
        case LineType::StraightLine:
            return {{.shape = "I", .x = 0, .y = 0, .length = height, .isLit = isOpen(0)}};
        case LineType::LeftCorner:
        case LineType::RightCorner: {
            bool const isLeft = line.Type == LineType::LeftCorner;
            float const side = isLeft ? 1 : -1;
            return {{.shape = "I", .x = 0, .y = 0, .length = turn, .isLit = isOpen(0)},
                    {.shape = isLeft ? "leftcorner" : "rightcorner", .x = 0, .y = float(turn), .isLit = isOpen(0)},
                    {.shape = "I",
                     .x = side * WIDTH / 2,
                     .y = float(turn),
                     .length = across,
                     .isAcross = true,
                     .isLit = isOpen(0)}};
        }
        case LineType::Cross:  // the side ways end here, and all go on as one
            return {{.shape = "I", .x = 0, .y = 0, .length = turn, .isLit = isOpen(1)},
                    {.shape = "X", .x = 0, .y = float(turn), .isLit = isAnyOpen},
                    {.shape = "I", .x = 0, .y = float(turn + WIDTH), .length = CORNER - WIDTH, .isLit = isAnyOpen}};
        case LineType::OneToThreeLine: {
            float const fork = ROW_HEIGHT - CORNER;
            int const rest = CORNER - WIDTH;
            std::vector<Piece> pieces{
                {.shape = "I", .x = 0, .y = 0, .length = int(fork), .isLit = isAnyOpen},
                {.shape = "X", .x = 0, .y = fork, .isLit = isAnyOpen},
                {.shape = "I", .x = 0, .y = fork + WIDTH, .length = rest, .isLit = isOpen(1), .way = SplitWay::Center}};
            for (auto const way : {SplitWay::Left, SplitWay::Right}) {
                float const side = way == SplitWay::Left ? -1 : 1;
                bool const isLit = isOpen(std::size_t(way));
                pieces.push_back({.shape = "I",
                                  .x = side * WIDTH / 2,
                                  .y = fork,
                                  .length = across,
                                  .isAcross = true,
                                  .isLit = isLit,
                                  .way = way});
                // It comes from the middle and turns upwards: the corner of the other side, upside down.
                pieces.push_back({.shape = side < 0 ? "leftcorner" : "rightcorner",
                                  .x = side * COLUMN_WIDTH,
                                  .y = fork,
                                  .length = -WIDTH,
                                  .isLit = isLit,
                                  .way = way});
                pieces.push_back({.shape = "I",
                                  .x = side * COLUMN_WIDTH,
                                  .y = fork + WIDTH,
                                  .length = rest,
                                  .isLit = isLit,
                                  .way = way});
            }
            return pieces;
        }
    }
    return {};
}

void NextChapterLine::Add(const Piece& piece, const char* texture, bool isLight, int order) {
    auto& object = engine::GameObject::Create(piece.shape, &gameObject());
    object.layer = gameObject().layer;
    auto& picture = object.AddComponent<engine::Picture>();
    picture.mainTexture = GameAssets::Load<engine::Texture>(PathOf(piece.shape, texture, true));
    picture.depth = isLight ? 2 : 1;
    picture.pivot = engine::Pivot::Bottom;
    bool const isTurned = piece.length < 0;
    picture.SetSize(WIDTH, std::abs(piece.length));
    float const side = piece.x < 0 ? 1 : -1;  // lies on its side, towards it
    if (piece.isAcross) {
        object.SetLocalPosition({piece.x, piece.y + WIDTH / 2, 0});
        object.SetLocalEuler({0, 0, side * 90});
    } else if (isTurned) {
        object.SetLocalPosition({piece.x, piece.y + WIDTH, 0});
        object.SetLocalScale({1, -1, 1});
    } else {
        object.SetLocalPosition({piece.x, piece.y, 0});
    }
    parts_.push_back({object, isLight, order, piece.way});
}
void NextChapterLine::SetLineInfo(const NextChapterLineInfo& info) {
    Hide();
    info_ = info;
    last_ = 0;
    for (auto const& piece : PiecesOf(info)) {
        Add(piece, "frame", false, last_);
        if (piece.isLit) Add(piece, "on", true, last_);
        ++last_;
    }
    SetAnimationStep(info.AnimationStep);
}
void NextChapterLine::SetAnimationStep(LineLengthStep step) {
    int const grown = last_ * int(step) / int(LineLengthStep::StepMax);
    for (auto const& part : parts_) {
        bool const grows =
            (info_.AnimationType == LineAnimationType::Both ||
             (info_.AnimationType == LineAnimationType::InsideOnly) == part.isLight) &&
            (info_.OneToThreeAnimationPosition == SplitWay::None || info_.OneToThreeAnimationPosition == part.way);
        if (part.object) part.object->SetActive(!grows || part.order < grown || step == LineLengthStep::StepMax);
    }
}
void NextChapterLine::Hide() {
    for (auto const& part : parts_)
        if (part.object) part.object->Destroy();
    parts_.clear();
}
}  // namespace quivel::FlowChart
