// A background of the player's own choice: a painted place with somebody who lives there. It is filmed as a whole, and
// the film comes and goes behind home.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>

#include "framework/assets/resources_manager.h"
#include "game/widgets/skelva_display.h"
#include "masterdata/tutorial_rows.h"

namespace quivel {
// What was shown during a visit stays loaded until home is left.
class MyPageCustomBGChache {
public:
    void Add(const std::string& id, const AssetGroup& files) { _cache.try_emplace(id, files); }
    void Release() { _cache.clear(); }

private:
    std::map<std::string, AssetGroup> _cache;
};

class MyPageCustomBGControl : public engine::Component {  // "UI/layoutParts/MyPage/CustomBG"
public:
    static constexpr float FADE_TIME = 0.3f;
    // Without a row in the tables there is none: onLoadFinish comes all the same.
    void Load(const std::string& id, bool isDisplaySoon, MyPageCustomBGChache&,
              std::function<void()> onLoadFinish = {});
    const std::string& Id() const { return id_; }
    bool IsLoading() const { return files_.IsLoading(); }
    void Show(std::function<void()> onFadeFinish = {});
    void FadeOut();
    void FadeOutDestroy();  // another one takes its place meanwhile
    void SetEnable(bool isEnabled);

    void Update() override;
    void OnDestroy() override;
    void Fields(engine::Binder&) override;

private:
    void Build(const MyPageCustomBGMasterData&);
    void AddEffects(const MyPageCustomBGMasterData&);
    void UpdateUITextureSize();
    std::string id_;
    AssetGroup files_;
    std::shared_ptr<std::vector<std::string>> materials_;  // of its effects
    engine::Ref<engine::GameObject> _root, place_;
    engine::Ref<engine::Picture> _bg, _customBGTexture;
    engine::Ref<engine::Camera> _customBGCamera;
    engine::Ref<SkelvaDisplay> _spineDisplay;
    std::function<void()> _onFadeFinish;
    engine::Vec2 screen_{0};
    float _fadeOutTimer = 0;
    bool _isFadeOut = true, _isFadeOutDestroy = false;
};
}  // namespace quivel
