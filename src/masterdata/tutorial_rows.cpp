#include "masterdata/tutorial_rows.h"

#include "masterdata/cards/csv_columns.h"
#include "masterdata/master_texts.h"

namespace quivel {
TutorialData::TutorialData(CsvColumns& columns, const MasterTexts& texts) {
    auto const text = [&] {
        auto const key = columns.NextValue();
        return std::string(key.empty() ? key : texts.GetTutorialText(key));
    };
    popup_id = columns.Int();
    tutorial_id = columns.Int();
    popup_title = text();
    popup_type = POPUP_TYPE(columns.Int());
    for (auto* list : {&effect_path, &effect_position})
        ForEachPiece(columns.NextValue(), ",", [&](std::string_view piece) { list->emplace_back(piece); });
    for (auto* page : {&text1, &text2, &text3}) *page = text();
}

TutorialAreaSelect::TutorialAreaSelect(CsvColumns& columns) {
    ChapterId = columns.Text();
    TutorialStep = columns.Int();
    for (float& value : MapIconPos) value = columns.Float();
    ChapterButtonBgId = columns.Int();
    ExistsStoryMovie = columns.IsOne();
}

MyPageCustomBGMasterData::MyPageCustomBGMasterData(CsvColumns& columns) {
    Id = columns.Text();
    NameTextId = columns.Text();
    for (float* value : {&Position[0], &Position[1], &Position2[0], &Position2[1], &Scale, &Scale2})
        *value = columns.Float();
    IsFrontEffectAttachCharacter = columns.Flag();
    IsBackEffectAttachCharacter = columns.Flag();
    for (float* value : {&SpineCameraSize, &ShaderAlphaBorder, &ShaderAlphaDevide}) *value = columns.Float();
}
std::string_view MyPageCustomBGMasterData::Name() const { return MasterTexts::Current().GetMyPageBGText(NameTextId); }
}  // namespace quivel
