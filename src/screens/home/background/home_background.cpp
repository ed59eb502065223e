#include "screens/home/background/home_background.h"

#include "engine/core/templates.h"
#include "masterdata/master.h"
#include "screens/home/background/background_dialogs.h"
#include "screens/shared/common_background.h"

namespace quivel {
// Returns the id of the background to show. "" means the deck, also if the chosen background no longer exists.
static std::string Wanted() {
    auto const& info = Data::MyPage->BGInfo;
    if (info.BGType == BGType::RandomBG) return DecideRandomBG(info.RandomIdList);
    return info.BGType == BGType::CustomBG && Master::Current()->MyPageCustomBGMaster.Has(info.Id) ? info.Id : "";
}
bool HomeBackground::IsCustom() { return !Wanted().empty(); }

void HomeBackground::Load(const std::string& id, bool isDisplaySoon) {
    auto const before = shown_;
    shown_ = nullptr;
    auto const leave = [before] {
        if (before) before->FadeOutDestroy();
    };
    if (id.empty()) return leave();
    auto& made = engine::MakeTemplate("UI/layoutParts/MyPage/CustomBG", &gameObject());
    made.SetLocalPosition(engine::Vec3(0));
    made.SetActive(true);
    shown_ = made.GetComponent<MyPageCustomBGControl>();
    if (!isDisplaySoon) leave();
    shown_->Load(id, isDisplaySoon, files_, isDisplaySoon ? leave : std::function<void()>());  // the old one stays
}
void HomeBackground::ShowChoice() {
    Load(Wanted(), isHomeTab_);
    ShowUsualLights();
}
void HomeBackground::ShowUsualLights() const {
    if (auto* const usual = CommonBackGround::Instance()) usual->SetEffectVisible(!isHomeTab_ || !shown_);
}

void HomeBackground::Follow(bool isHomeTab) {
    if (!Data::MyPage) return;
    bool const isNew = isHomeTab != std::exchange(isHomeTab_, isHomeTab),
               isRandom = Data::MyPage->BGInfo.BGType == BGType::RandomBG;
    if (!shown_)
        Load(Wanted(), isHomeTab);
    else if (isHomeTab && isNew)
        shown_->Show();
    else if (isNew && isRandom)
        Load(Wanted(), false);  // prepares another one for the next visit
    else if (isNew)
        shown_->FadeOut();
    ShowUsualLights();
}
void HomeBackground::Release() {
    for (auto* each : gameObject().GetComponentsInChildren<MyPageCustomBGControl>(true))  // two during a change
        each->gameObject().Destroy();
    shown_ = nullptr;
    files_.Release();
    isHomeTab_ = false;
}
}  // namespace quivel
