// Starts the game after the framework: settings, texts, managers, then the first assets and the player's decks.
#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/component.h"

namespace quivel {
// Constants of a release. Addresses have no scheme and end with a slash. Other servers, such as the sample server, are
// set before the start.
struct SystemDefine {
    static inline std::string _applicationServerUrl = "localhost/vantrel/", _resourceServerUrl = "localhost/",
                              _deckBuilderUrl = "localhost/api/v1/game_api/";
    static inline bool _isHttps = true;  // for the application server and the deck builder
    static inline bool _isHttpsCDN = true;
    static constexpr std::string_view _nodeServerScheme = "ws://", _nodeWssServerScheme = "wss://", _localePref = "Jpn",
                                      _languagePref = "Jpn", _signature = "Vantrel";
    static constexpr int _defaultFrameRate = 30, _maxFrameRate = 60, _minFrameRate = 30;
};

// What the start needs from the game, in the order of the calls.
class IGameStart {
public:
    virtual ~IGameStart() = default;
    virtual void ConnectNetwork() {}   // dialogs, the device's identifier, the look of the title
    virtual void SetLanguageData() {}  // the device's language, until the player chooses another
    virtual void CreateDataStore() {}
    virtual void LoadDialogTable() {}
    virtual void CreateManagers(engine::GameObject& /*root*/) {}  // exceptions stop the start
    virtual void UpdateManagers() {}                              // once a frame afterwards

    virtual void LoadHomeMusic(std::function<void()> loaded) { loaded(); }
    virtual void LoadEffectData() {}
    virtual engine::Routine LoadResidentCards() { co_return; }

    // ---- data for the player's first screen
    struct Card {
        int id = 0, count = 0;
    };
    struct Deck {
        bool isCustom = false;    // false: a default deck
        std::int64_t skinId = 0;  // of the deck, or of its class
        int classId = 0;
        std::optional<std::vector<int>> cardIds;  // none: an empty slot
    };
    virtual void LoadPlayerTextures() {}
    virtual std::vector<Card> UserCards() { return {}; }
    virtual void SetUserOwnCardData(std::map<int, int> /*countById*/) {}
    virtual void RequestDecks(std::function<void(std::vector<Deck>)> /*success*/) {}  // shows errors itself
    virtual void SetPlayerCharaIdBySkinId(std::int64_t) {}
    virtual void SetPlayerCharaIdByClassId(int) {}
    virtual void SetPlayerCharaId(int) {}
    virtual void SetCurrentDeck(std::vector<int> /*cardIds*/) {}
    virtual void OnLoadComplete() {}

    static IGameStart& Get();
    static void Set(IGameStart*);  // the object must exist as long as the game
};

class SetUp : public engine::Component {
public:
    void Start() override;
    void Update() override;
    void InitFrameWorkSettings();  // again after the player has changed the language
    void InitGameSetting();        // called from the title: loads the first assets, then data for the first screen
    void BuildFirstScene();
    static void TakeDeck(const std::vector<IGameStart::Deck>&);

    // Creates the connection for online battles, below the object "_Game".
    static engine::Routine CreateRealTimeNetworkBattleAgent(bool isAINetwork, std::function<void()> onCreated);

private:
    static engine::Routine Begin(engine::Ref<SetUp>);
    static engine::Routine LoadAssetBundles(engine::Ref<SetUp>);
    bool hasManagers_ = false;
};
}  // namespace quivel
