// The font of the chosen language comes as a download; until it is there, texts use the program's own.
#pragma once
#include <functional>
#include <string>

#include "engine/core/component.h"

namespace quivel {
struct FontChanger {
    // The stored bundle becomes the game's font. If it can't be read the former name stays.
    static engine::Routine FontChange(std::function<void()> callback = {});
    // The same before anything is known of the server's files: only what the device has, else the default font.
    static engine::Routine FontTryChangePersistant(std::function<void()> callback = {});
    static void FontReset();
    static const std::string& getFont();
};

// Gives the label beside it a text of the player's language.
class StaticTextForUILabel : public engine::Component {
public:
    void Set(std::string id) { m_textID = std::move(id); }  // before it starts
    void Start() override;
    void Fields(engine::Binder& b) override { b("m_textID", m_textID); }

private:
    std::string m_textID;
};
}  // namespace quivel
