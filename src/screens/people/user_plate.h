// Shows a player to others, in lists, dialogs and rooms. A layout binds only the parts that it needs.
//     plate.InitializeBase(person);  // with those pictures that are loaded: FilesOf names them
#pragma once
#include <functional>

#include "engine/ui/controls.h"
#include "game/widgets/degree_helper.h"
#include "net/requests/account/user_info_base.h"

namespace quivel {
class UserPlateBase : public engine::Component {
public:
    void InitializeBase(const UserInfoBase&);
    std::vector<std::string> FilesOf(const UserInfoBase&) const;
    void Fields(engine::Binder&) override;

protected:
    engine::Ref<engine::Picture> _textureEmblem, _textureRank, _textureCountry, _textureDegree;
    engine::Ref<engine::Label> _labelMemberName;

private:
    struct Shown;
    std::vector<Shown> Pictures(const UserInfoBase&) const;
    engine::Ref<engine::GameObject> _friendMark, _applyMark, _youMark;  // friend; request sent; the player
    enum class EmblemSize { S, M } emblemSize_ = EmblemSize::S;
};

// A player in a list, with a button.
class UserListViewPlate : public UserPlateBase {
public:
    void Initialize(const UserInfoBase&, std::string_view actionButtonLabel);
    void SetUnderLine(bool isVisible);
    void SetButtonVisible(bool isVisible) { _actionButton->gameObject().SetActive(isVisible); }
    std::function<void(const UserInfoBase&)> OnAction;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Button> _actionButton;
    engine::Ref<engine::Label> _actionButtonLabel;
    engine::Ref<engine::GameObject> _underLine;
};

// A player in a confirmation, with a line of text.
class GuildUserDataDialog : public UserPlateBase {
public:
    void SetUserData(const UserInfoBase& user) { InitializeBase(user); }
    void SetDiscriptionLabel(std::string_view text) { _labelDiscription->text = text; }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> _labelDiscription;
};

// A player in the tables of a chat, which load their own pictures.
class UserSimplePlate : public UserPlateBase {
public:
    void SetData(std::string_view userName, engine::Ref<engine::Texture> emblem, std::optional<int> degreeId,
                 DegreeHelper::DegreeType);
    int Width() const { return _bgSprite ? _bgSprite->width : 0; }
    int Height() const { return _bgSprite ? _bgSprite->height : 0; }
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Sprite> _bgSprite;
};
}  // namespace quivel
