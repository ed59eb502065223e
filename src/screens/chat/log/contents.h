// Contents of messages: texts, notices, and things that players share.
#pragma once
#include "engine/ui/controls.h"
#include "engine/ui/lists.h"
#include "screens/chat/log/chat_log_content.h"
#include "screens/people/user_plate.h"

namespace quivel {
// Declared here only for use in Ref members; posts.cpp includes the full types.
class ClassInfoParts;
class DeckUI;

// The text of a notice, also for withdrawn content.
std::string NoticeOf(const ChatMessageInfo&);

class ChatLogContentNormalMessage : public ChatLogContentBase {  // a member's text
public:
    void SetData(const ChatMessagePtr& message) override { Write(*message); }
    engine::Vec2 GetSize(const ChatMessageInfo&) override;
    void Fields(engine::Binder& b) override { b("label", label_); }

private:
    void Write(const ChatMessageInfo&);
    // Serves both for showing a text and for measuring one.
    engine::Ref<engine::Label> label_;
};

class ChatLogContentInfomation : public ChatLogContentBase {  // a line about an event
public:
    void SetData(const ChatMessagePtr&) override;
    void Fields(engine::Binder&) override;

protected:
    // Protected because the derived notices fill the same labels through the base SetData, and the
    // table of winners then changes the text.
    engine::Ref<engine::Label> labelInfoText_, labelTime_;
};
class ChatLogContentInfomationUserTable : public ChatLogContentInfomation {  // a notice with a table of winners
public:
    void SetData(const ChatMessagePtr&) override;
    engine::Vec2 GetSize(const ChatMessageInfo&) override;
    void AddFiles(const ChatMessageInfo&, Names&) const override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> userTable_;
    // Part of the template. It shows the first winner, is copied for the others, and names the
    // files for all of them.
    engine::Ref<UserPlateBase> firstPlate_;
    // Empty until the first SetData, then firstPlate_ followed by its copies. It grows to the
    // largest number of winners so far.
    std::vector<engine::Ref<UserPlateBase>> plates_;
};

// A single picture, transparent while its texture is missing. GetSize isn't overridden, so the
// size comes from the base class.
class ChatLogContentStamp : public ChatLogContentBase {
public:
    void SetData(const ChatMessagePtr&) override;
    void AddFiles(const ChatMessageInfo&, Names&) const override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Picture> textureStamp_;
};

// A shared deck with its class and format. Clicks on the deck and on the button both lead to Open.
class ChatLogContentDeck : public ChatLogContentBase {
public:
    void Init(const PartsForPlate&) override;
    void SetData(const ChatMessagePtr&) override;
    void AddFiles(const ChatMessageInfo&, Names&) const override;
    void Fields(engine::Binder&) override;

private:
    void Open() const;
    engine::Ref<DeckUI> deckUI_;
    engine::Ref<ClassInfoParts> classInfoParts_;
    engine::Ref<engine::Sprite> formatIconSprite_;
    engine::Ref<engine::Label> formatLabel_;
    engine::Ref<engine::Button> btnDeckView_;
    // Null until the first SetData. Shared ownership keeps the deck alive for Open, which reads it
    // at the time of the click.
    std::shared_ptr<const ChatMessageInfo::DeckLogData> deck_;
};

// The result of a battle, seen from the sender's side, with a button that requests the replay and
// starts it.
class ChatLogContentReplay : public ChatLogContentBase {
public:
    void SetData(const ChatMessagePtr&) override;
    void AddFiles(const ChatMessageInfo&, Names&) const override;
    void Fields(engine::Binder&) override;

private:
    // One of the two players. Exactly one of win and lose is active after Show.
    struct Side {
        engine::Ref<UserPlateBase> plate;
        engine::Ref<ClassInfoParts> classInfo;
        engine::Ref<engine::Label> win, lose;
        void Show(const UserInfoBase&, int classId, int subClassId, const std::string& rotationId, Format, bool isWin);
    };
    void Play() const;
    Side own_, opponent_;
    engine::Ref<engine::Sprite> formatIconSprite_;
    engine::Ref<engine::Label> formatNameLabel_, battleInfoLabel_;
    engine::Ref<engine::Button> btnPlayReplay_;
    // Kept for Play, which needs the message's id for the request and its replay data for the
    // start.
    ChatMessagePtr message_;
};

// An open room with buttons to join or watch it. It adds no files of its own to the row's list.
class ChatLogContentRoom : public ChatLogContentBase {
public:
    void SetData(const ChatMessagePtr&) override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<engine::Grid> buttons_;
    engine::Ref<engine::Button> btnJoinRoomVisitor_, btnJoinRoomWatcher_;
    engine::Ref<engine::Label> labelBaseRule_, labelWinType_, labelBattleFormat_;
};

// A notice about a match between two users, either of whom may still be absent. Text and time come
// from the base class.
class ChatLogContentInfoGatheringTournamentRoom : public ChatLogContentInfomation {
public:
    void SetData(const ChatMessagePtr&) override;
    void AddFiles(const ChatMessageInfo&, Names&) const override;
    void Fields(engine::Binder&) override;

private:
    engine::Ref<UserPlateBase> user1_, user2_;
    engine::Ref<engine::Label> labelWinType_, labelBattleFormat_;
    engine::Ref<engine::Button> btnJoinRoomVisitor_;
};
}  // namespace quivel
