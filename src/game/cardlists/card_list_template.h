// A card in a list: picture, frame, values, number of copies, and a plate with its name below.
#pragma once
#include <string>
#include <vector>

#include "engine/ui/controls.h"
#include "masterdata/cards/card_master.h"

namespace quivel {
class CardListTemplate : public engine::Component {
public:
    static constexpr int TagHeight = 43;  // as far as the tag is seen below the frame
    static constexpr std::string_view USUAL = "Prefab/Cards/CardListTemplate";
    static std::string PicturePath(const CardParameter&, bool isFetch, bool isEvolved = false);
    // The land behind the figure, out of focus.
    static std::string LandPath(const CardParameter&, bool isEvolved);
    static std::string GiantPath(const CardParameter&);  // a figure that fills the screen. Only legends have one
    // Files of large pictures: a follower's figure, its blows and falls in battles, and the giant.
    static std::string FigureFile(const CardParameter&, bool isEvolved),
        StageFile(const CardParameter&, bool isEvolved);
    static std::string GiantFile(const CardParameter&);
    // adds the files that a card in a list needs, without duplicates
    static void AddFiles(const CardParameter&, std::vector<std::string>& files);
    // Creates an empty one. look: its template
    static CardListTemplate& Make(engine::GameObject& parent, std::string_view look = USUAL);
    static std::string FrameName(const CardParameter&);  // its sprite in Atlas/CardTiles

    // Shows the card. Its files must be loaded.
    void Show(const CardParameter&, bool isEvolved = false);
    void AttachCardTexture(engine::Ref<engine::Texture>);  // another picture; null: none
    int GetId() const { return _id; }
    const CardParameter* Card() const { return card_; }

    // ---- number of copies
    void SetNum(int num, int spotCardNum = 0);
    int GetNum() const { return _num; }
    int GetSpotCardNum() const { return _spotCardNum; }
    bool IsShowNum() const { return !_isHidingNum; }
    void ShowNum();
    void HideNum();
    void ChangeShowNumType(bool isNormal);  // isNormal false: favourites show a special mark
    bool IsIncludingSpotCard = false;       // shows borrowed cards separately
    void PutOnShelf();                      // with a shadow, and the edges of further copies behind the card

    void ShowName(bool isShown) { tag->gameObject().SetActive(isShown); }
    void DressAsAbility();  // for abilities of a boss rush: shows only picture and class. Call it again after each Show
    void SetFace(bool isUp);
    void SetInfoVisible(bool isVisible) { _infoRoot->SetActive(isVisible); }
    void SetInfoLabelText(std::string_view text) { _infoLabel->text = text; }
    void SetInfoLabelTextColor(engine::Color color) { _infoLabel->color = color; }
    void ShowNewLabel(bool isShown) { _newLabel->gameObject().SetActive(isShown); }

    // ---- colours: normal; grey for cards that the player lacks or can't use; red for banned cards and too many copies
    enum class Look { Normal, Gray, Red };
    void AttachShaders() { Dress(Look::Normal); }
    void AttachGrayShader();
    void AttachRedMaterial() { Dress(Look::Red); }
    std::string_view PictureShader() const { return _cardTexture->shader; }

    void AddDepth(int addValue);
    engine::EventListener& AddColliderToFrame(float scale);  // receives taps

    void Fields(engine::Binder&) override;

private:
    void SetFrame(const CardParameter&);
    void Dress(Look);
    engine::Ref<engine::GameObject> _normalNumRoot, _favoriteNumRoot, _infoRoot;
    engine::Ref<engine::Picture> _cardTexture, _classIconTexture;
    engine::Ref<engine::Sprite> _frameSprite, tag;
    engine::Ref<engine::Label> _nameLabel, _atkLabel, _lifeLabel, _costLabel, _newLabel, _normalNumLabel,
        _favoriteNumLabel, _infoLabel;
    const CardParameter* card_ = nullptr;
    std::shared_ptr<CardMaster> master_;  // keeps the card's master alive
    int _id = 0, _num = 1, _spotCardNum = 0, nameWidth_ = 0;
    std::string frameAtlas_ = "Atlas/CardTiles", countText_ = "";  // countText_: id of a text; "": ×3
    bool _isShowingNormalNum = true, _isHidingNum = false, _isFaceUp = true;
};
}  // namespace quivel
