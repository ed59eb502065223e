#pragma once
#include "screens/people/user_plate.h"

namespace quivel {
// A player in a list, with a line of text and up to two buttons. Used for friends, members and requests.
class UserActionPlate : public UserPlateBase {
public:
    static constexpr engine::Vec3 NAME_LABEL_POSITION_WITH_TIME_LABEL{-309, 9.2f, 0},
        NAME_LABEL_POSITION_WITHOUT_TIME_LABEL{-309, -2, 0};
    struct Action {
        std::string text;
        std::function<void()> run;  // if empty, there is no such button
    };
    void Show(const UserInfoBase&, std::string_view line, const Action& right, const Action& left = {});
    void SetNote(std::string_view text);  // a second, smaller text; "" hides it
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Label> line_, note_;
    engine::Ref<engine::Button> right_, left_;
};
}  // namespace quivel
