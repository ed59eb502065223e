// The content of a message in its plate, such as a text, a stamp or a deck. Each kind has its own layout, created when
// a plate first needs it. chat_log_content.cpp has the table of all kinds.
#pragma once
#include "engine/ui/widget.h"
#include "framework/assets/resources_manager.h"
#include "screens/chat/chat_settings.h"

namespace quivel {
class ChatLogContentBase : public engine::Component {
public:
    using Names = AssetGroup::Names;
    virtual void Init(const PartsForPlate& parts) { parts_ = &parts; }     // owned by the log, which outlives this
    virtual void SetData(const ChatMessagePtr&) = 0;                       // called again when the files are loaded
    virtual engine::Vec2 GetSize(const ChatMessageInfo&) { return size; }  // must work without showing the message
    virtual void AddFiles(const ChatMessageInfo&, Names&) const {}
    void Fields(engine::Binder& b) override { b("size", size); }

    static std::string_view LayoutOf(const ChatMessageInfo&);  // "" if no layout can show the message

protected:
    engine::Vec2 size{0};
    const PartsForPlate* parts_ = nullptr;
};
}  // namespace quivel
