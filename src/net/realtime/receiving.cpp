// The part of the agent that receives messages. Numbered ones wait for their turn, and until the battle is ready for
// them.
#include "engine/core/log.h"
#include "net/realtime/messages.h"
#include "net/realtime/real_time_network_agent.h"

namespace quivel {
using engine::Json;

namespace {
constexpr int mostStocked = 1000;  // more than any real server sends in advance

std::string UriOf(const Json& message) { return message.Get("uri", ""); }
// These set up the connection or the match. OnReceived hands them on at once, even if they carry a
// number, because PlayReceiveData() takes nothing from the stock outside a room until there is a
// battle.
bool IsMatchingURI(std::string_view uri) {
    return uri == "InitBattle" || uri == "InitRoomBattle" || uri == "Matched" || uri == "InitNetwork";
}
}  // namespace

// Checks run from the most urgent to the least: status codes and maintenance can end the
// connection, so they come before any stocking. What is left is either handled at once or goes
// through ProcessingRecivedData.
void RealTimeNetworkAgent::OnReceived(const SocketIo::Event& event) {
    if (_notEmit) return LastTrace("OnReceivedNotEmit");
    if (event.attachment.empty()) return;
    auto const message = std::make_shared<Json>();
    try {
        *message = UnpackMessage(event.attachment);
        // Everything below chooses by the uri, so a message without one is dropped in the same way
        // as one that can't be unpacked.
        if (!message->Has(RECEIVE_URI)) throw std::runtime_error("no uri");
    } catch (const std::exception& error) { return LastTrace(std::string("OnReceivedUnpack Error：") + error.what()); }
    auto const uri = UriOf(*message);
    // Set before the status code is looked at, so an InitNetwork that carries an error also counts
    // as an answer of the server.
    if (uri == ToText(NetworkBattleURI::InitNetwork)) _initNetworkSuccess = true;
    if (uri == ToText(NetworkBattleURI::TurnStart)) host_->ClearConnectionLogs();
    if (uri != ToText(NetworkBattleURI::Watch)) LogBoth("OnReceived URI:" + uri);
    // Not every status code stops here: for some, such as SwapTimeoutError, the function acts and
    // returns false, and the message is then handled like any other.
    if (HandleingNodeResultCodeIfNeeded(*message) || CheckReceiveMaintenanceToDestroy(uri)) return;
    // Resume is only a container. Its entries are stocked one by one, and the message itself is
    // never played.
    if (uri == ToText(NetworkBattleURI::Resume)) return ResumeToStockReceive(*message);
    if (uri == ToText(NetworkBattleURI::Watch) || IsMatchingURI(uri)) return PlayReceiveData(*message);
    ProcessingRecivedData(message);
}
void RealTimeNetworkAgent::OnHandReceived(const SocketIo::Event& event) {
    if (event.attachment.empty()) return;
    try {
        auto const list = UnpackHandMessage(event.attachment);
        // The list starts with its kind, followed by the values. Only a node error is acted on
        // here, and its code is the second value, hence the check for more than one entry.
        if (list.Size() > 1 && list[0].ToInt() == int(HAND_URI_TYPE::HAND_NODE_ERROR))
            HandleResultCode(list[1].ToInt(), false);
    } catch (const std::exception& error) { host_->Write(Log::Error, std::string("Unpack Error：") + error.what()); }
}

// ---- waiting messages

void RealTimeNetworkAgent::ProcessingRecivedData(const NetworkMessage& message) {
    auto& stock = stockReceiveMessageMgr;
    // Numbered messages are only stored here, even if it is their turn. PlayReceiveData() takes
    // them out in a later call, when the battle is ready.
    if (!stock.IsNoStockData(*message)) {
        if (!StockReceived(message, "StockData Uri ")) LogBoth("NotReceiveStock " + UriOf(*message));
        return;
    }
    PlayReceiveData(*message);
    // A message that skips the stock may still use up the next number. If 7 was the last one
    // handled and this is 8, the counter moves to 8; otherwise the stock would wait for 8 and
    // never get to 9.
    if (stock.GetSequenceNumber(*message) == stock.SequenceAlreadyNumber + 1) ++stock.SequenceAlreadyNumber;
}
bool RealTimeNetworkAgent::StockReceived(const NetworkMessage& message, std::string_view how) {
    auto& stock = stockReceiveMessageMgr;
    std::string why;
    // The count is tested before adding, so with 999 waiting one more is accepted, and with 1000
    // it is refused. CheckStockData runs first, so that its reason is logged even when the stock
    // is full.
    bool const isWanted = stock.CheckStockData(*message, why) && stock.GetSequenceDataCount() < mostStocked;
    if (!why.empty()) LastTrace(why);
    if (!isWanted) return false;
    LogBoth(std::string(how) + UriOf(*message) + ":seqNum " + std::to_string(stock.GetSequenceNumber(*message)));
    stock.StockData(message);
    return true;
}

// Adds all messages that this client has missed.
void RealTimeNetworkAgent::ResumeToStockReceive(const Json& message) {
    auto const* const missed = message.Find("resume");
    if (!missed) return;
    for (auto& entry : missed->Items()) {
        // Maintenance inside the list ends the connection, so the entries after it are not
        // stocked.
        if (CheckReceiveMaintenanceToDestroy(UriOf(entry))) return;
        // The entries belong to the Resume message, which is released when OnReceived returns.
        // Stocked messages wait longer than that and need their own copy.
        auto const copy = std::make_shared<Json>(entry);
        if (!copy->IsObject()) continue;
        // Done for each entry that is an object, including those that StockReceived then refuses,
        // for instance because of their number.
        stockReceiveMessageMgr.SettingOppoDisconnectSequenceNumber(*copy);
        StockReceived(copy, "Resume StockData Uri ");
    }
}

void RealTimeNetworkAgent::UpdateReciveSeqNumber(const NetworkMessage& playData) {
    auto& stock = stockReceiveMessageMgr;
    // A function instead of a text, because the numbers are logged twice, before and after the
    // update, and must be read anew each time.
    auto const numbers = [&stock] {
        return "Max " + std::to_string(stock.GetMaxSequenceNumber()) + "Already" +
               std::to_string(stock.SequenceAlreadyNumber);
    };
    // With null nothing is updated, and only the current numbers are logged.
    if (playData) {
        LastTrace("Front Uri " + UriOf(*playData));
        LastTrace("UpdateReceiveSequenceBefore: " + numbers());
        stock.UpdateSequenceAlreadyNumber(*playData);
        stock.RemoveSelectData(playData);
        stock.RemovePlayed();
    }
    LastTrace("UpdateReceiveSequence: " + numbers());
}

// ---- handling messages

bool RealTimeNetworkAgent::IsPlayReceiveDataOk(std::string_view, bool isWatchCheck) {
    if (isAgainstComputer) return true;
    // Disconnected (80) is greater than Loaded (40) and needs its own test. Connect (10) is
    // refused, while Prepared (50) and the room states go on to the check of the battle.
    if (!isWatchCheck &&
        (CurrentMatchingStatus == MatchingStatus::Disconnected || CurrentMatchingStatus < MatchingStatus::Loaded))
        return false;
    return !battle || (battle->HasEffectQueueEnded() && (host_->IsWatchBattle() || !battle->IsWaitingForEcho()));
}

// During a battle, unknown messages are marked as handled, and early ones wait for the battle.
bool RealTimeNetworkAgent::PreparePlay() {
    if (IsInRoom()) return true;
    if (stockReceiveMessageMgr.IsEmpty()) return false;
    // Only the number right after the last handled one may be played, whatever else is waiting.
    auto const next = stockReceiveMessageMgr.FindData(stockReceiveMessageMgr.SequenceAlreadyNumber + 1);
    // There is a gap: with 4 handled and 6 and 7 waiting, 5 isn't there. The answer is still true,
    // so that the caller keeps measuring how long the messages have been waiting.
    if (!next) return true;
    auto const uri = FindURI(UriOf(*next));
    // Without this, an unknown message would block all later numbers. It uses up this call, and
    // the number after it gets its turn in the next one.
    if (!uri) return UpdateReciveSeqNumber(next), false;
    if (!battle) return false;
    if (uri == NetworkBattleURI::TurnEnd || uri == NetworkBattleURI::TurnEndFinal)
        _ridizur->SetSendActionSequenceNumFlag(true);
    // This runs again in each frame in which the message has to wait. SetSendActionSequenceNumFlag
    // ignores a value that is already set, so repeating it does no harm.
    if (uri == NetworkBattleURI::Judge) _ridizur->SetSendActionSequenceNumFlag(false);
    return true;
}

// Handles the next message if the battle is ready for it. If the same number of messages has been waiting for a minute,
// logs what the battle is waiting for.
void RealTimeNetworkAgent::PlayReceiveData() {
    if (isAgainstComputer || !PreparePlay()) return;
    auto& stock = stockReceiveMessageMgr;
    double const now = Now();
    int const count = stock.GetSequenceDataCount();
    if (!_isCheckReceiveWaitTime) _receiveWaitTime = now;
    // The clock above restarts until the same count, other than 0, is seen twice in a row. With 3
    // messages in two successive calls, the time is kept from the second one on, and any change of
    // the count starts it again.
    _isCheckReceiveWaitTime = count == std::exchange(_oldReceiveDataCount, count) && count != 0;

    auto const next = stock.FindData(stock.SequenceAlreadyNumber + 1);
    auto const uri = next ? UriOf(*next) : "";
    if (IsPlayReceiveDataOk(uri, false)) {
        bool const isLast = uri == ToText(NetworkBattleURI::BattleFinish);
        // The end of the battle has to wait until the server has acknowledged all of this client's
        // numbered messages.
        if (!next || (isLast && !stockEmitMessageMgr.IsEmpty())) return;
        _stopPlayReceiveLogTime = now;
        PlayReceiveData(*next);
        // In a room the number stays where it is until the room reports the message as handled, so
        // the same message is next again until then.
        if (!IsInRoom()) UpdateReciveSeqNumber(next);
    } else if (_isCheckReceiveWaitTime &&
               NetworkUtility::GetTimeSpanSecond(_receiveWaitTime, now) >= RECEIVE_WAIT_ERROR_LOG_TIME) {
        if (battle) host_->Write(Log::Trace, battle->WaitsFor());
        // Restarts the clock in the next call. The text is therefore logged about once a minute,
        // not in every frame.
        _isCheckReceiveWaitTime = false;
    }
}

// Exceptions are caught, so that the next message is handled in any case.
void RealTimeNetworkAgent::PlayReceiveData(const Json& message) {
    NetworkBattleURI uri{};
    try {
        // Listeners get the message before its contents are stored, and also after Disconnected,
        // when neither the battle nor matchmaking receives it.
        OnReceivedEvent(message);
        SetNetworkInfo(message, uri);
        if (uri != NetworkBattleURI::None && (isAgainstComputer || uri != NetworkBattleURI::Watch))
            LastTrace("PlayReceiveData:" + std::string(ToText(uri)));
        if (CurrentMatchingStatus == MatchingStatus::Disconnected) return;
        // Rooms are included. If there is no battle object, the message ends here.
        if (CurrentMatchingStatus >= MatchingStatus::Prepared) {
            if (battle) battle->Receive(uri, IsDataHaveSequenceNumber(message), message);
            return;
        }
        OnMatchingReceiveUri(uri, message);
    } catch (const std::exception& error) { host_->Write(Log::Trace, std::string("AbnormalData :") + error.what()); }
    // Matched is handled without passing through the stock, so its number has to be counted here,
    // or the next one would never get its turn. This stands outside the try block, so an exception
    // in a listener doesn't prevent it.
    if (uri == NetworkBattleURI::Matched && !isAgainstComputer) UpdateReciveSeqNumber(std::make_shared<Json>(message));
}

// "uri" is the first member of a message and decides how the others are read.
void RealTimeNetworkAgent::SetNetworkInfo(const Json& message, NetworkBattleURI& receiveUri) {
    // Takes the calls when no battleStart is set, so that the branches need no null checks. What
    // it is given is gone on return, but bid and IsBattleStart are still stored.
    BattleStartLink nobody;
    auto& start = battleStart ? *battleStart : nobody;
    for (auto& [key, value] : message.Members()) {
        // Computed again for each member, because receiveUri gets its value during this loop.
        bool const isStart = receiveUri == NetworkBattleURI::BattleStart;
        auto const* const info = value.IsObject() ? &value : nullptr;
        if (key == "uri") {
            // An unknown uri leaves receiveUri as it was.
            receiveUri = FindURI(value.ToText()).value_or(receiveUri);
            if (receiveUri == NetworkBattleURI::Matched) start.InitializeSelfInfo();
        } else if (key == "turnState") {
            start.SetTurnState(value.ToInt());
        } else if (key == "selfDeck") {
            start.SetSelfDeck(value);
        } else if (key == "bid") {
            bid = value.ToText();
        } else if (key == "oppoInfo") {
            start.SetOpponentInfo(info, isStart);
        } else if (key == "selfInfo") {
            // Ridizur records a lost connection of either player only once this is set.
            if (!isStart) IsBattleStart = true;
            start.SetSelfInfo(info, isStart);
        }
    }
}

// Logs it if messages have been waiting for a minute and none was handled.
void RealTimeNetworkAgent::CheckStoppedPlayback() {
    auto const& stock = stockReceiveMessageMgr;
    double const now = Now();
    // If nothing is waiting, or in an AI match or a watched battle, the time is simply moved on,
    // so a new wait starts from zero.
    if (!stock.IsEmpty() && !isAgainstComputer && !host_->IsWatchBattle()) {
        // Returns without touching the time, so that the wait adds up. After a log it restarts,
        // and the next log comes a minute later at the earliest.
        if (NetworkUtility::GetTimeSpanSecond(_stopPlayReceiveLogTime, now) < STOP_PLAY_RECEIVE_LOG_TIME) return;
        std::string text = "SeqStopLog: \n";
        for (auto& waiting : stock.GetStockDataList())
            text += UriOf(*waiting) + std::to_string(stock.GetSequenceNumber(*waiting)) + "|\n";
        text += " seqNum:" + std::to_string(stock.SequenceAlreadyNumber) +
                "\n matchingStatus:" + std::to_string(int(CurrentMatchingStatus));
        if (battle)
            text += "\n vfxEnd:" + std::to_string(battle->HasEffectQueueEnded()) +
                    "\n isEchoWait:" + std::to_string(battle->IsWaitingForEcho());
        host_->Write(Log::Error, text);
        NetworkLogger->LogError(text);
        LastTrace("StopPlayReceive " + text);
    }
    _stopPlayReceiveLogTime = now;
}
}  // namespace quivel
