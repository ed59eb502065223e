// One card as all lists show it: picture, frame, values and how many there are.
#pragma once
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
class CardListTemplate : public engine::Component {
public:
    static std::string PicturePath(const CardParameter&, bool isFetch, bool isEvolved = false);
    static void AddFiles(const CardParameter&, std::vector<std::string>& files);  // that it needs, each once
    static CardListTemplate& Make(engine::GameObject& parent);                    // an empty one

    // All of it. Its files have to be loaded.
    void Show(const CardParameter&, bool isEvolved = false);
    void AttachCardTexture(engine::Ref<engine::Texture>);  // another picture; none: no picture
    int GetId() const { return _id; }
    const CardParameter* Card() const { return card_; }

    // ---- how many
    void SetNum(int num, int spotCardNum = 0);
    int GetNum() const { return _num; }
    int GetSpotCardNum() const { return _spotCardNum; }
    bool IsShowNum() const { return !_isHidingNum; }
    void ShowNum();
    void HideNum();
    void ChangeShowNumType(bool isNormal);  // off: favourites have a mark of their own
    bool IsIncludingSpotCard = false;       // lent ones are told apart

    void HideNames();       // where cards lie over each other
    void DressAsAbility();  // of a run against bosses: only its picture and class. Anew after each Show
    void SetFace(bool isUp);
    void SetInfoVisible(bool isVisible) { _infoRoot->SetActive(isVisible); }
    void SetInfoLabelText(std::string_view text) { _infoLabel->text = text; }
    void SetInfoLabelTextColor(engine::Color color) { _infoLabel->color = color; }
    void ShowNewLabel(bool isShown) { _newLabel->gameObject().SetActive(isShown); }

    // ---- its colours: plain; grey for what the player lacks or may not use; red for what is banned or too many
    enum class Look { Normal, Gray, Red };
    void AttachShaders() { Dress(Look::Normal); }
    void AttachGrayShader();
    void AttachRedMaterial() { Dress(Look::Red); }

    void AddDepth(int addValue);
    engine::EventListener& AddColliderToFrame(float scale);  // hears of taps

    void Fields(engine::Binder&) override;

private:
    void SetFrame(const CardParameter&);
    void Dress(Look);
    engine::Ref<engine::GameObject> _normalNumRoot, _favoriteNumRoot, _infoRoot;
    engine::Ref<engine::Picture> _cardTexture, _classIconTexture;
    engine::Ref<engine::Sprite> _frameSprite;
    engine::Ref<engine::Label> _nameLabel, _atkLabel, _lifeLabel, _costLabel, _newLabel, _normalNumLabel,
        _favoriteNumLabel, _infoLabel, kindLabel;
    const CardParameter* card_ = nullptr;
    std::shared_ptr<CardMaster> master_;  // that the card belongs to
    int _id = 0, _num = 1, _spotCardNum = 0;
    bool _isShowingNormalNum = true, _isHidingNum = false, _isFaceUp = true;
};
}  // namespace quivel
