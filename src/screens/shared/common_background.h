// The background picture of menus, which depends on the device's time of day. UIBase::IsUseCommonBackground says which
// screens use it.
#pragma once
#include <array>

#include "engine/render/particles.h"
#include "engine/ui/widget.h"
#include "game/ui/ui_base.h"

namespace quivel {
class CommonBackGround : public UIBase {
public:
    enum class eBGType { NONE, MORNING, DAYTIME, NIGHTTIME };
    static CommonBackGround* Instance() { return _instance.Get(); }
    static eBGType TypeAt(int hour);

    void ChangeMyPageBG();  // does nothing if the picture for this hour is already shown
    eBGType BGType() const { return _BGType; }
    bool IsFinishLod() const { return _bgFinishLoad; }
    bool IsFinishEffectLoading() const;
    static engine::Routine Wait();  // waits until the background is loaded; screens don't open before that
    void SetEffectVisible(bool isVisible) { _effectRoot->SetActive(isVisible); }
    void SetMagicCircle(bool isVisible) { MagicCircle->SetActive(isVisible); }
    engine::ParticleSystem& GetBgEffectNow(eBGType myPageBgType) const;
    void ReleaseMyPageBG();

    void Awake() override;
    void onOpen() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void ChangeBgEffect();
    static inline engine::Ref<CommonBackGround> _instance;
    engine::Ref<engine::Picture> MypageBG;
    engine::Ref<engine::GameObject> _effectRoot, MagicCircle;
    std::array<engine::Ref<engine::ParticleSystem>, 3> BgEffects;  // day, night, morning
    eBGType _BGType = eBGType::NONE;
    bool _bgFinishLoad = false;
    engine::Ref<engine::ParticleSystem> _currentEffect;  // null before the first picture is shown
    std::string _bgPath;                                 // path of the loaded bundle
};
}  // namespace quivel
