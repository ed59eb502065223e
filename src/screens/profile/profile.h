// The player's profile: a page with general data, and one for each class.
#pragma once
#include <array>

#include "engine/ui/controls.h"
#include "game/formats/class_info.h"
#include "game/pickers/filtering_image_selection.h"
#include "game/pickers/image_selection.h"
#include "net/engine/network_task.h"
#include "screens/shared/select_random_skin.h"

namespace quivel {
// The player's rank in a format, and the progress to the next rank.
class FormatMenu : public engine::Component {
public:
    void Init(Format);
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> rankIcon;
    engine::Ref<engine::Label> formatName, pointName, pointValue, pointNextValue;
    engine::Ref<engine::GameObject> nextRoot, gaugeRoot;
    engine::Ref<engine::ProgressBar> gauge;
    AssetGroup icon_;
};

// The data that other players can see, and buttons to change it.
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
    template <class Id>
    void Change(engine::Ref<FilteringImageSelection> picker, std::string_view titleTextId, Id (*now)(),
                TaskPtr (*update)(Id), void (*keep)(Id));
    void ChangeEmblem();
    void ChangeDegree();
    void ChangeCountry();
    void ChangeName();
    engine::Ref<engine::Picture> emblem, country, degree;
    engine::Ref<engine::Label> userName, winNum, userId;
    engine::Ref<engine::Button> copyButton, nameButton, degreeButton, emblemButton, countryButton, rankingButton,
        rankListButton, masterButton;
    engine::Ref<engine::GameObject> officialUserIcon;
    engine::Ref<FormatMenu> rotationRank, unlimitedRank;
    engine::Ref<FilteringImageSelection> _emblemSelection, _degreeSelection;
    engine::Ref<ImageSelection> _countrySelection;
    AssetGroup degreeFiles_;
};

// A class: its leader, its level and the player's wins.
class ClassPage : public engine::Component {
public:
    void Create();
    void Show(int classId);
    void Fields(engine::Binder&) override;

private:
    void InitSkins();
    void ChangeSkin();
    void ShowLeader();
    engine::Ref<engine::Picture> leader, levelBase;
    engine::Ref<ClassInfoParts> classInfo;
    engine::Ref<engine::Label> level, nextExp, winNum;
    engine::Ref<engine::ProgressBar> expGauge;
    engine::Ref<engine::Button> skinButton;
    engine::Ref<ImageSelection> SkinSelection;
    AssetGroup picture_;
    LeaderGreeting greeting_;
    int classId_ = 0;
    LeaderChoice leaders_;
};
}  // namespace quivel
