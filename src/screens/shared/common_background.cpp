// The background picture of menus. It depends on the device's time of day.
#include "screens/shared/common_background.h"

#include <ctime>

#include "engine/core/world.h"
#include "framework/assets/asset_paths.h"
#include "game/effects/effect_set_up.h"
#include "game/game_assets.h"

namespace quivel {
void CommonBackGround::Fields(engine::Binder& b) {
    b("MypageBG", MypageBG);
    b("_effectRoot", _effectRoot);
    b("MagicCircle", MagicCircle);
    b("BgEffects", BgEffects);
}
// The background that woke last is the one Wait looks at.
void CommonBackGround::Awake() { _instance = this; }

void CommonBackGround::onOpen() {
    UIBase::onOpen();
    ChangeMyPageBG();
}

// Night runs across midnight: 18 to 23 and 0 to 3 are night, 4 to 9 is morning and 10 to 17 is
// day.
CommonBackGround::eBGType CommonBackGround::TypeAt(int hour) {
    constexpr int MorningStartTime = 4, DayStartTime = 10, NightStartTime = 18;
    if (hour < MorningStartTime || hour >= NightStartTime) return eBGType::NIGHTTIME;
    return hour < DayStartTime ? eBGType::MORNING : eBGType::DAYTIME;
}

// Loads the picture for the present hour. The former one stays until the new one has arrived.
void CommonBackGround::ChangeMyPageBG() {
    std::time_t const now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    auto const type = TypeAt(local.tm_hour);
    if (type == _BGType) return;
    // Set before loading starts, so another call in the same part of the day returns early, and
    // the callback can tell whether its picture is still wanted.
    _BGType = type;
    _bgFinishLoad = false;
    // Indexed by the value of eBGType, so the order must match.
    static constexpr std::string_view names[] = {"", "bg_mypage_morning", "bg_mypage_day", "bg_mypage_night"};
    auto const name = names[int(type)];
    std::string const bundle = GetAssetTypePath(name, AssetLoadPathType::Background, false);
    GameAssets::LoadGroup({bundle}, [self = engine::Ref(this), bundle, name, type] {
        // If the part of the day has changed meanwhile or the background is gone, the loaded group
        // is given back at once, since _bgPath never gets to name it for a later release.
        if (!self || self->_BGType != type) return GameAssets::RemoveGroup(std::span(&bundle, 1));
        self->_bgFinishLoad = true;
        auto* const picture =
            GameAssets::Load<engine::Texture>(GetAssetTypePath(name, AssetLoadPathType::Background, true));
        self->ReleaseMyPageBG();
        self->MypageBG->mainTexture = picture;
        self->_bgPath = bundle;
        self->ChangeBgEffect();
    });
}

engine::ParticleSystem& CommonBackGround::GetBgEffectNow(eBGType type) const {
    // The effects have a different order from the picture names: 0 is day, 1 is night and 2 is
    // morning.
    return *BgEffects[type == eBGType::DAYTIME ? 0 : type == eBGType::MORNING ? 2 : 1];
}
void CommonBackGround::ChangeBgEffect() {
    for (auto& effect : BgEffects) effect->gameObject().SetActive(false);
    _currentEffect = GetBgEffectNow(_BGType);
    _currentEffect->gameObject().SetActive(true);
}

// False until ChangeBgEffect has chosen an effect. One without an EffectSetUp has nothing to wait
// for.
bool CommonBackGround::IsFinishEffectLoading() const {
    auto const* const setUp = _currentEffect ? _currentEffect->gameObject().GetComponent<EffectSetUp>() : nullptr;
    return _currentEffect && (!setUp || setUp->isFinished);
}

engine::Routine CommonBackGround::Wait() {
    constexpr double PictureTimeout = 20;  // seconds; after that, the screen opens without the picture
    double const end = engine::World::Get().clock().unscaledTime + PictureTimeout;
    co_await engine::Until([end] {
        // _instance is read anew at each check, so the wait also ends if the background is
        // destroyed meanwhile.
        return !_instance || (_instance->IsFinishLod() && _instance->IsFinishEffectLoading()) ||
               engine::World::Get().clock().unscaledTime > end;
    });
}

void CommonBackGround::ReleaseMyPageBG() {
    // The widget lets go of the texture before its group is removed. An empty _bgPath means that
    // no group is held, so repeated calls do no harm.
    if (MypageBG) MypageBG->mainTexture = nullptr;
    if (!_bgPath.empty()) GameAssets::RemoveGroup(std::span(&_bgPath, 1));
    _bgPath.clear();
}
void CommonBackGround::OnDestroy() {
    UIBase::OnDestroy();
    // A newer background may already have taken this place and must keep it.
    if (_instance == this) _instance = nullptr;
    ReleaseMyPageBG();
}
}  // namespace quivel
