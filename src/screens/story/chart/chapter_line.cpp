/*
 * Builds the line above a chapter from textured pieces and lets it grow by resizing them.
 * SetLineInfo removes the old parts, asks PiecesOf for the geometry, and lets Add create a frame
 * for each piece, plus a lit picture on top where the way is open. SetAnimationStep then sets the
 * lengths from info_ and parts_, so it has no effect before SetLineInfo or after Hide. Files names
 * the same textures that Add loads.
 */
#include "screens/story/chart/chapter_line.h"

#include "engine/core/game_object.h"
#include "framework/assets/asset_paths.h"
#include "game/game_assets.h"

namespace quivel::FlowChart {
static constexpr int WIDTH = 24, CORNER = 120;  // CORNER: length of a row's last piece, where the line turns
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

// Vertical pieces grow upwards. Horizontal ones grow from the end that is nearer to the chapter.
std::vector<NextChapterLine::Piece> NextChapterLine::PiecesOf(const NextChapterLineInfo& line) {
    auto const isOpen = [&](auto const& isMeant) {
        return std::ranges::any_of(line.Ways, [&](auto& way) { return !way.IsLocked && isMeant(way.Across); });
    };
    // side is -1 or 1. The product is positive only for ways on that side, so a way with Across 0
    // counts for neither.
    auto const goes = [&](int side) {
        return std::ranges::any_of(line.Ways, [&](auto& way) { return way.Across * side > 0; });
    };
    bool const isAnyOpen = isOpen([](int) { return true; });
    auto const* const crossing = goes(-1) && goes(1) ? "X" : "I";  // straight if ways come from one side only
    // A line of 1 row has height 180, turn 60 and rest 96. The trunk, a corner of 24 and the rest
    // add up to 180 again.
    int const height = ROW_HEIGHT * line.Length, turn = height - CORNER, rest = CORNER - WIDTH;
    // The horizontal piece between a way's column and the main line.
    auto const across = [](int columns, float from, float y, bool isLit, std::optional<int> way) {
        // Half a corner is left out, so one column gives 320 - 12 = 308. From the middle this
        // reaches the near edge of the corner in the next column; from a corner's edge at 12 it
        // reaches that column's centre at 320.
        int const length = COLUMN_WIDTH * std::abs(columns) - WIDTH / 2;
        return Piece{"I", from, y, length, 0, length * 3 / 4, true, columns < 0, isLit, way};
    };
    switch (line.Type) {
        case LineType::StraightLine:
            return {{"I", 0, 0, height, 80, height - 60, false, false, isAnyOpen, {}}};
        case LineType::LeftCorner:
        case LineType::RightCorner: {
            auto const* const corner = line.Type == LineType::LeftCorner ? "leftcorner" : "rightcorner";
            // With 2 rows the trunk is 240 long and grows to 150, then 240. The corner follows in
            // the second step, while the horizontal piece is at 231 of 308. Ways must not be empty
            // here, because its first entry gives the direction.
            return {{"I", 0, 0, turn, (height - ROW_HEIGHT) / 2 + 60, turn, false, false, isAnyOpen, {}},
                    {corner, 0, float(turn), WIDTH, 0, WIDTH, false, false, isAnyOpen, {}},
                    across(-line.Ways.front().Across, line.Type == LineType::LeftCorner ? WIDTH / 2 : -WIDTH / 2,
                           float(turn), isAnyOpen, {})};
        }
        case LineType::Cross:  // the side ways end here, and one line continues
            return {
                {"I", 0, 0, turn, turn, turn, false, false, isOpen([](int way) { return way == 0; }), {}},
                {crossing, 0, float(turn), WIDTH, 0, WIDTH, false, false, line.IsMeetingOpen, {}},
                {"I", 0, float(turn + WIDTH), rest, 0, rest, false, false, line.IsMeetingOpen, {}},
            };
        // The fork lies at 60 whatever Length says. Trunk and crossing carry no way number, while
        // the pieces behind them carry their column, so that SetAnimationStep can let a single way
        // grow.
        case LineType::OneToThreeLine: {
            constexpr int fork = ROW_HEIGHT - CORNER;
            std::vector<Piece> pieces{{"I", 0, 0, fork, fork, fork, false, false, isAnyOpen, {}},
                                      {crossing, 0, float(fork), WIDTH, WIDTH, WIDTH, false, false, isAnyOpen, {}}};
            for (auto const& [columns, isLocked] : line.Ways) {
                float const x = float(columns * COLUMN_WIDTH);
                // The middle way has no horizontal piece to wait for, so it is complete at Step2.
                // On the sides, the corner and the last piece appear only at StepMax, when the
                // horizontal piece has reached them.
                int const soon = columns ? 0 : rest;
                if (columns) {
                    // The way starts in the middle and turns upwards. This needs the other side's corner, upside down.
                    pieces.push_back(across(columns, 0, fork, !isLocked, columns));
                    pieces.push_back({columns < 0 ? "leftcorner" : "rightcorner", x, fork, WIDTH, 0, 0, false, true,
                                      !isLocked, columns});
                }
                pieces.push_back({"I", x, fork + WIDTH, rest, 0, soon, false, false, !isLocked, columns});
            }
            return pieces;
        }
    }
    return {};
}

void NextChapterLine::Add(const Piece& piece, const char* texture, bool isLight) {
    auto& object = engine::GameObject::Create(piece.shape, &gameObject());
    object.layer = gameObject().layer;
    auto& picture = object.AddComponent<engine::Picture>();
    picture.mainTexture = GameAssets::Load<engine::Texture>(PathOf(piece.shape, texture, true));
    picture.depth = isLight ? 2 : 1;
    // With the pivot at the bottom, a new length moves only the far end, and the start stays in
    // place.
    picture.pivot = engine::Pivot::Bottom;
    if (piece.isAcross) {
        object.SetLocalPosition({piece.x, piece.y + WIDTH / 2, 0});
        object.SetLocalEuler({0, 0, piece.isTurned ? 90 : -90});
    } else if (piece.isTurned) {
        // The negative scale draws downwards from the pivot, so the pivot is raised by the height
        // of a corner. This fits only pieces that are WIDTH long.
        object.SetLocalPosition({piece.x, piece.y + WIDTH, 0});
        object.SetLocalScale({1, -1, 1});
    } else {
        object.SetLocalPosition({piece.x, piece.y, 0});
    }
    parts_.push_back({picture, piece, isLight});
}
void NextChapterLine::SetLineInfo(const NextChapterLineInfo& info) {
    Hide();
    info_ = info;
    for (auto const& piece : PiecesOf(info)) {
        Add(piece, "frame", false);
        if (piece.isLit) Add(piece, "on", true);
    }
    SetAnimationStep(info.AnimationStep);
}
void NextChapterLine::SetAnimationStep(LineLengthStep step) {
    auto const& opened = info_.OneToThreeAnimationPosition;
    for (auto const& [picture, piece, isLight] : parts_) {
        if (!picture) continue;
        // Both lets frames and lights grow, InsideOnly just the lights, and any other type just
        // the frames. If one way is given, pieces of other ways and the shared trunk keep their
        // full length.
        bool const grows = (info_.AnimationType == LineAnimationType::Both ||
                            (info_.AnimationType == LineAnimationType::InsideOnly) == isLight) &&
                           (!opened || piece.way == opened);
        // The step is the index here, so Start, Step1, Step2 and StepMax must have the values 0 to
        // 3.
        int const lengths[] = {0, piece.step1, piece.step2, piece.length};
        int const length = lengths[grows ? int(step) : int(LineLengthStep::StepMax)];
        picture->gameObject().SetActive(length > 0);
        picture->SetSize(WIDTH, length);
    }
}
void NextChapterLine::Hide() {
    for (auto const& part : parts_)
        if (part.picture) part.picture->gameObject().Destroy();
    parts_.clear();
}
}  // namespace quivel::FlowChart
