// The player's own profile: a page about him, and one for each leader class.
#pragma once
#include <array>

#include "engine/ui/controls.h"
#include "game/pickers/filtering_image_selection.h"
#include "game/pickers/image_selection.h"

namespace quivel {
// What the player shows others, and how he changes it.
class MainPage : public engine::Component {
public:
    void Create();
    void Init(int totalWinCount);
    void Fields(engine::Binder&) override;

private:
    void Redraw();
    void InitEmblemSelection();
    void InitDegreeSelection();
    void InitCountrySelection();
    void ChangeEmblem();
    void ChangeDegree();
    void ChangeCountry();
    void ChangeName();
    engine::Ref<engine::Picture> emblem, country, degree;
    engine::Ref<engine::Label> userName, winNum, userId;
    engine::Ref<engine::Button> copyButton, nameButton, degreeButton, emblemButton, countryButton;
    engine::Ref<FilteringImageSelection> _emblemSelection, _degreeSelection;
    engine::Ref<ImageSelection> _countrySelection;
    AssetGroup degreeFiles_;
    bool isChanging_ = false;  // a request is under way
};

// A class: its leader, level and wins.
class ClassPage : public engine::Component {
public:
    void Create();
    void Show(int classId);
    void Fields(engine::Binder&) override;

private:
    void InitSkins();
    void ChangeSkin();
    void ShowLeader();
    engine::Ref<engine::Picture> leader;
    engine::Ref<engine::Label> className, leaderName, level, nextExp, winNum;
    engine::Ref<engine::ProgressBar> expGauge;
    engine::Ref<engine::Button> skinButton;
    engine::Ref<ImageSelection> SkinSelection;
    AssetGroup picture_;
    int classId_ = 0;
    std::vector<int> _selectRandomSkinIdList, _usableSkinList;
};
}  // namespace quivel
