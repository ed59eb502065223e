// Rows for the first steps of new players and for backgrounds of the home screen.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
class CsvColumns;
class MasterTexts;

struct TutorialData {
    enum class POPUP_TYPE { TutorialPopupTypeA, TutorialPopupTypeB, TutorialPopupTypeC, TutorialPopupTypeD };
    TutorialData(CsvColumns&, const MasterTexts&);
    int popup_id = 0, tutorial_id = 0;
    std::string popup_title;
    POPUP_TYPE popup_type = POPUP_TYPE::TutorialPopupTypeA;
    std::vector<std::string> effect_path, effect_position;  // effects that point at something, with one position each
    std::string text1, text2, text3;                        // texts of the pages
};

struct TutorialAreaSelect {
    explicit TutorialAreaSelect(CsvColumns&);
    std::string ChapterId;
    int TutorialStep = 0;
    std::array<float, 2> MapIconPos{};
    int ChapterButtonBgId = 0;
    bool ExistsStoryMovie = false;
};

struct MyPageCustomBGMasterData {
    explicit MyPageCustomBGMasterData(CsvColumns&);
    std::string_view Name() const;
    std::string Id, NameTextId;
    std::array<float, 3> Position{}, Position2{};  // position of the leader in the two layouts
    float Scale = 1, Scale2 = 1;
    bool IsFrontEffectAttachCharacter = false, IsBackEffectAttachCharacter = false;
    float SpineCameraSize = 0, ShaderAlphaBorder = 0, ShaderAlphaDevide = 0;
};
}  // namespace quivel
