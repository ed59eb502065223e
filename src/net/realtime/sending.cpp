// The part of the agent that sends messages. Numbered ones are sent one by one, and each is repeated until the server
// has it.
#include <chrono>

#include "net/realtime/messages.h"
#include "net/realtime/real_time_network_agent.h"

namespace quivel {
using engine::Json;

namespace {
constexpr std::size_t numberInHandList = 3;  // index of the number, after type, player and device

// Hand types count from 1, so the index is one lower: "2" gives names[1], which is
// SELECT_SKILL_URI. A number outside the list, such as "0" or "6", comes back unchanged, so the
// log still shows it.
std::string HandName(std::string_view number) {
    static constexpr std::string_view names[] = {"TOUCH_URI", "SELECT_SKILL_URI", "SELECT_OBJECT_URI",
                                                 "TURN_END_READY_URI", "SLIDE_OBJECT_URI"};
    auto const at = Json(number).ToInt() - 1;
    return std::string(at >= 0 && at < int(std::size(names)) ? names[at] : number);
}
}  // namespace

// A uri that the message already has is kept, and bid is left out while it is empty. The try
// counter starts at 0, because EmitDataToAckCallBack reads it to tell a first send from a repeat.
Json RealTimeNetworkAgent::CreateEmitData(std::string_view uri, Json message, bool isTrySend) const {
    if (!message.Has(RECEIVE_URI)) message.Set(RECEIVE_URI, uri);
    message.Set("viewerId", viewerId);
    message.Set("uuid", host_->Udid());
    if (!bid.empty()) message.Set("bid", bid);
    if (isTrySend && !message.Has(status_try)) message.Set(status_try, 0);
    return message;
}

// Logs only names and sizes of messages, never their content.
std::string RealTimeNetworkAgent::CreatePackEmitData(const Json& info) {
    auto bytes = PackMessage(info);
    if (battle && info.Get(RECEIVE_URI, "") != Ridizur::URI)
        _serializeList.push_back(std::to_string(std::int64_t(Now())) + " " + info.Get(RECEIVE_URI, "") +
                                 " serialize data = " + std::to_string(bytes.size()));
    return bytes;
}

// ---- called by the game

void RealTimeNetworkAgent::EmitMsgPack(NetworkBattleURI uri, Json info, Sending sending) {
    using enum NetworkBattleURI;
    std::string const name(ToText(uri));
    // Listeners are told before the check below, so they also hear of messages that are then
    // dropped because the match is disconnected.
    OnEmit(uri);
    if (CurrentMatchingStatus == MatchingStatus::Disconnected && uri != TurnEndFinal && uri != BattleFinish)
        return LastTrace("EmitMsgPack Disconnected " + name);
    if (uri == TurnStart) host_->ClearConnectionLogs();
    // The action is counted before the message is built and sent. A turn start is missing here on
    // purpose: CountTurnStart counts it once the server has acknowledged it.
    if (!sending.isNotActionSeq && (uri == TurnEndActions || uri == PlayActions || uri == Echo)) {
        AddActionSequence();
        LastTrace("uri:" + name + " ActionSeq:" + std::to_string(GetActionSequenceCount()) + " NotRecovery");
    }
    bool const isOfMatching = uri == InitBattle || uri == InitRoomBattle || uri == Matched;
    auto const category = uri == InitNetwork ? EmitCategory::general
                          : isOfMatching     ? EmitCategory::matching
                                             : EmitCategory::battle;
    EmitMsgPack(name, category, std::move(info), std::move(sending));
}
void RealTimeNetworkAgent::EmitMsgPack(std::string_view uri, EmitCategory category, Json info, Sending sending) {
    info.Set(CategoryParameter, int(category));
    // There is one slot for the callback, and each call replaces it, even with an empty one.
    // EmitFrontStockData runs it when no message is waiting any more.
    _onFinishedEmit = sending.onFinishedSend;
    EmitMsgUriPack(CreateEmitData(uri, std::move(info), true), sending, false);
}

// Selecting and sliding go through the numbered queue and are repeated until acknowledged. The
// other hand types are sent at once, without a number, and are not repeated.
void RealTimeNetworkAgent::EmitHandData(Json parameters, HAND_URI_TYPE uri, bool isSkipDuplicateCheck) {
    if (_notEmit || host_->IsWatchBattle() || !_manager) return;
    Json list = Json::Array{Json(int(uri)), Json(viewerId), Json(host_->Udid())};
    for (auto& parameter : parameters.Items()) list.Add(parameter);
    bool const isSelect = uri == HAND_URI_TYPE::SELECT_SKILL_URI;
    if (!isSelect && uri != HAND_URI_TYPE::SLIDE_OBJECT_URI)
        return _manager->Emit(EmitHand, PackHandMessage(list), false);
    // The check of a selection reads indexes 4 and 5 of the list. A list of size 5 ends at index
    // 4, so it is sent without the check. A slide is compared by its first two parameters, at 3
    // and 4.
    bool const isChecked = isSelect ? !isSkipDuplicateCheck && list.Size() != 5 : true;
    if (isChecked && IsDuplicateHand(list, uri, isSelect ? 4 : 3)) return;
    Json held;
    held.Set(HAND_DATA_KEY, std::move(list));
    held.Set(status_try, 0);
    EmitMsgUriPack(std::move(held), {}, true);
}
// True if a waiting message has the same type and the same two values. Its values are one index further on, because it
// already has its number.
bool RealTimeNetworkAgent::IsDuplicateHand(const Json& list, HAND_URI_TYPE uri, std::size_t first) const {
    for (auto& waiting : stockEmitMessageMgr.GetStockDataList()) {
        auto const* const other = waiting->Find(HAND_DATA_KEY);
        if (!other || (*other)[0].ToInt() != int(uri)) continue;
        // Example for a slide, with first = 3: indexes 4 and 5 of the waiting message are compared
        // with 3 and 4 of the new one, so the sizes must be at least 6 and 5. A list that is too
        // short counts as no duplicate, and the new message is still sent.
        if (other->Size() < first + 3 || list.Size() < first + 2) {
            host_->Write(Log::Error, "a hand message is too short to compare");
            return false;
        }
        if ((*other)[first + 1].ToText() == list[first].ToText() &&
            (*other)[first + 2].ToText() == list[first + 1].ToText())
            return true;
    }
    return false;
}

void RealTimeNetworkAgent::AddActionSequence() {
    if (!_ridizur) return;
    ++_ridizur->_actionSequenceNum;
    NetworkLogger->LogInfo("ActionSeq" + std::to_string(_ridizur->_actionSequenceNum));
}

// ---- waiting messages

static std::string UriText(const Json& data) {
    // For a hand message this is its type as a number in text form, not a uri. Callers that log it
    // therefore pass it through HandName.
    auto const* const hand = data.Find(RealTimeNetworkAgent::HAND_DATA_KEY);
    return hand ? (*hand)[0].ToText() : data.Get("uri", "");
}

// Gives the message its number and puts it in the queue. Only one queued message is on its way at
// a time: the next one leaves when EmitSuccessToNextEmitData has removed the one before it.
void RealTimeNetworkAgent::EmitMsgUriPack(Json info, const Sending& sending, bool isHandData) {
    auto const uri = UriText(info);
    if (_notEmit) return LastTrace("EmitMsgUriPack _notEmit " + uri);
    // Without an acknowledgement there is no number and no copy in the stock, so such a message
    // can't be sent again later.
    if (!sending.isGetableAck) {
        if (!_manager) return LastTrace("Emit NotOpen Uri " + uri);
        _manager->Emit(EmitMsg, CreatePackEmitData(info), false);
        if (uri != "Watch") LogBoth("Emit NotWait Uri " + uri);
        return;
    }
    int number = sending.fixedSeqNumber;
    // -1 asks for a new number. A fixed number leaves the counter and LastEmitSeqNumber as they
    // are.
    if (number == -1) {
        stockEmitMessageMgr.AddSequenceNumber();
        number = LastEmitSeqNumber = stockEmitMessageMgr.SequenceNumber;
    }
    info.Set(SEND_SEQ_NAME, number);
    if (isHandData) {
        // The number goes into the list too, because EmitStockData packs only the list of a hand
        // message and not the object around it. [2, player, device, a, b] with number 8 becomes
        // [2, player, device, 8, a, b].
        Json::Array list(info[HAND_DATA_KEY].Items().begin(), info[HAND_DATA_KEY].Items().end());
        list.insert(list.begin() + numberInHandList, Json(number));
        info.Set(HAND_DATA_KEY, std::move(list));
    }
    auto const message = std::make_shared<Json>(std::move(info));
    if (!sending.isStockData) return EmitDataToAckCallBack(message);
    stockEmitMessageMgr.StockData(message);
    // A count of 1 means that nothing else was waiting, so no acknowledgement will come to start
    // this message. With a higher count the acknowledgement of the one in front does it.
    if (stockEmitMessageMgr.GetSequenceDataCount() == 1)
        EmitFrontStockData();
    else
        LastTrace(isHandData ? "Emit StockHand " + HandName(uri) : "Emit Stock " + uri);
}
void RealTimeNetworkAgent::EmitFrontStockData() {
    if (_notEmit) return;
    if (!stockEmitMessageMgr.IsEmpty()) return EmitDataToAckCallBack(stockEmitMessageMgr.GetStockDataList().front());
    // The slot is emptied before the call, so the callback runs once and may itself send a message
    // with a new callback.
    if (auto const done = std::exchange(_onFinishedEmit, {})) done();
}
// Also collects the names and sizes of sent messages for the log. Only those around a repeated one are kept.
void RealTimeNetworkAgent::EmitDataToAckCallBack(const NetworkMessage& frontData) {
    if (!_manager || host_->IsWatchBattle()) return;
    int const tries = frontData->Get(status_try, 0);
    // While nothing is repeated, the list is cut to its last entry as soon as it has more than
    // two. The first message after a repeat skips this, because _currentTryNum still holds the
    // count of the repeat.
    if (tries == 0 && _currentTryNum == 0 && _serializeList.size() > 2)
        _serializeList.erase(_serializeList.begin(), _serializeList.end() - 1);
    _currentTryNum = tries;
    // The counter is raised before packing, so the server sees 1 on the first send and 2 on the
    // first repeat.
    frontData->Set(status_try, tries + 1);
    EmitStockData(*frontData);
    if (tries == 0) return;
    _trySerializeList.insert(_trySerializeList.end(), _serializeList.begin(), _serializeList.end());
    _serializeList.clear();
}
void RealTimeNetworkAgent::EmitStockData(const Json& frontData) {
    auto const uri = UriText(frontData);
    auto const* const hand = frontData.Find(HAND_DATA_KEY);
    LogBoth(hand ? "Emit Hand " + HandName(uri) : "Emit Uri " + uri);
    // This must come before IsSendEmitLog, which reads EmitToAckCheckTime. That time moves only
    // with the first send after an acknowledgement, so repeats let the measured silence grow.
    stockEmitMessageMgr.SetEmitTime(Now());
    if (IsSendEmitLog()) {
        ++_emitLogNum;
        LastTrace(std::string("EmitLog:") + (IsOpen() ? "the connection is open" : "the connection is not open"));
    }
    if (hand)
        _manager->Emit(EmitHand, PackHandMessage(*hand), true);
    else
        _manager->Emit(EmitMsg, CreatePackEmitData(frontData), true);
}
// True if the connection keeps breaking, and the server answers the keep-alive but receives no messages.
bool RealTimeNetworkAgent::IsSendEmitLog() const {
    auto const since = [this](double moment) { return NetworkUtility::GetTimeSpanSecond(moment, Now()); };
    return _disconnectNum >= DISCONNECT_LOG_NUM && CurrentMatchingStatus == MatchingStatus::Prepared &&
           _emitLogNum < EMIT_LOG_NUM && _ridizur &&
           since(stockEmitMessageMgr.EmitToAckCheckTime) > StockEmitMgr::ACK_NOT_RECEIVE_LOG_TIME &&
           since(_ridizur->RidizurReceiveCheckTime) < int(Ridizur::SUCCESS_RIDIZUR_RECEIVE_LOG_TIME);
}

// ---- acknowledged messages

// Late acknowledgements are ignored, because the keep-alive has already found out what is missing.
void RealTimeNetworkAgent::OnEmitAckCallback(const SocketIo::Event& event) {
    // The age is taken off so that the moment of arrival counts. An acknowledgement that came in
    // time isn't late just because the game handled it later.
    double const came = Now() - event.age;
    if (NetworkUtility::GetTimeSpanSecond(stockEmitMessageMgr.GetEmitTime(), came) >= StockEmitMgr::WAIT_ACK_TIMEOUT)
        return;
    if (event.arguments.Size()) EmitSuccessToNextEmitData(event.arguments[0].ToInt());
}
// Also called by ResendPubSeqData when the keep-alive proves that the message has arrived.
// Listeners of OnAck get null if the number is unknown.
void RealTimeNetworkAgent::EmitSuccessToNextEmitData(int number) {
    auto const message = stockEmitMessageMgr.GetSelectData(number);
    OnAck(message.get());
    stockEmitMessageMgr.SetReceiveAck();
    if (!message) return LastTrace("OnAckCallback Null " + std::to_string(number));
    auto const uri = UriText(*message);
    LastTrace("OnAckCallback Uri " + uri + " number" + std::to_string(number));
    // The message must leave the queue before EmitFrontStockData, or the same one would be sent
    // again. The shared pointer keeps it alive for the lines below.
    stockEmitMessageMgr.RemoveSelectData(message);
    if (uri == ToText(NetworkBattleURI::TurnStart)) CountTurnStart(number);
    EmitFrontStockData();
    if (auto const sent = FindURI(uri); sent && battle) battle->OnSent(*sent);
}
void RealTimeNetworkAgent::CountTurnStart(int number) {
    if (!_ridizur) return;
    auto& counted = _ridizur->_actionSeqPubSeqList;
    // The same number can be acknowledged twice, because GetSelectData also finds messages that
    // have left the queue. Without this check the turn start would count as two actions.
    if (std::find(counted.begin(), counted.end(), number) != counted.end()) return;
    _ridizur->SetSendActionSequenceNumFlag(false);
    counted.push_back(number);
    LastTrace("uri:TurnStart ActionSeq:" + std::to_string(GetActionSequenceCount()) + " NotRecovery");
    AddActionSequence();
}

// The keep-alive has told up to which number the server has everything. Sends the later messages again, and the waiting
// one in any case, because only an acknowledgement lets the next one go.
void RealTimeNetworkAgent::ResendPubSeqData(int resendOrderNum) {
    auto& stock = stockEmitMessageMgr;
    int const waited = NetworkUtility::GetTimeSpanSecond(stock.GetEmitTime(), Now());
    // Until the time for an acknowledgement has run out, the last message may still be on its way,
    // so nothing is repeated yet.
    if (waited < StockEmitMgr::WAIT_ACK_TIMEOUT) return;
    // With an empty queue, the highest number given so far is the upper end. If the server reports
    // 6 and the last number is 9, then 7, 8 and 9 are missing there.
    int last = stock.SequenceNumber;
    if (!stock.IsEmpty()) {
        auto const front = stock.GetStockDataList().front();
        last = stock.GetSequenceNumber(*front);
        if (resendOrderNum > last) LastTrace("ClinentPubSeq < NodePubSeq");
        // The message has arrived after a retry, but each acknowledgement comes too late. It counts here, because
        // nothing would be sent otherwise.
        if (resendOrderNum >= last && front->Get(status_try, 0) > 1) return EmitSuccessToNextEmitData(last);
        if (resendOrderNum > last || (resendOrderNum == last && waited <= StockEmitMgr::WAIT_ACK_TIMEOUT)) return;
    } else if (resendOrderNum >= last) {
        return;
    }
    // Runs from the highest number down, because each message is put in front of those before it.
    // After 9, 8 and 7 the queue starts with 7, and the server gets them in order.
    for (int number = last; number > resendOrderNum; --number) {
        auto message = stock.GetAllSelectData(number);
        if (!message) break;  // sent before the battle was resumed
        stock.FirstAddSequenceDataList(std::move(message));
    }
    // Restarts the waiting time, so the next answer of the keep-alive doesn't cause another repeat
    // at once.
    stock.SetEmitTime(Now());
    EmitFrontStockData();
}
}  // namespace quivel
