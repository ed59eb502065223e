// The font of the chosen language is downloaded. Until then, texts use the program's own font.
#pragma once
#include <functional>
#include <string>

#include "engine/core/component.h"

namespace quivel {
struct FontChanger {
    // Uses the font in the downloaded bundle. If it can't be read, the old font stays.
    static engine::Routine FontChange(std::function<void()> callback = {});
    // The same, for use before the list of the server's files is known. It only looks at files on the device, and
    // otherwise uses the default font.
    static engine::Routine FontTryChangePersistant(std::function<void()> callback = {});
    static void FontReset();
    static const std::string& getFont();
};

// Fills the label on the same object with a text in the player's language.
class StaticTextForUILabel : public engine::Component {
public:
    void Set(std::string id) { m_textID = std::move(id); }  // call this before it starts
    void Start() override;
    void Fields(engine::Binder& b) override { b("m_textID", m_textID); }

private:
    std::string m_textID;
};
}  // namespace quivel
