// The game's start on top of the framework: settings, texts, managers, then the first assets and the player's decks.
#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/component.h"

namespace quivel {
// Fixed for a release. Addresses are without their scheme and end in a slash; another deployment, a sample server for
// instance, sets its own before the start.
struct SystemDefine {
    static inline std::string _applicationServerUrl = "localhost/vantrel/", _resourceServerUrl = "localhost/",
                              _deckBuilderUrl = "localhost/api/v1/game_api/";
    static inline bool _isHttps = true;  // of the first and the last
    static inline bool _isHttpsCDN = true;
    static constexpr std::string_view _nodeServerScheme = "ws://", _nodeWssServerScheme = "wss://", _localePref = "Jpn",
                                      _languagePref = "Jpn", _signature = "Vantrel";
    static constexpr int _defaultFrameRate = 30, _maxFrameRate = 60, _minFrameRate = 30;
};

// What the start asks of the game's own parts, in the order in which it does.
class IGameStart {
public:
    virtual ~IGameStart() = default;
    virtual void ConnectNetwork() {}   // its windows, the device's identifier, the look of the title
    virtual void SetLanguageData() {}  // the device's language, until the player has chosen one
    virtual void CreateDataStore() {}
    virtual void LoadDialogTable() {}
    virtual void CreateManagers(engine::GameObject& /*root*/) {}  // throws what must stop the start
    virtual void UpdateManagers() {}                              // once a frame from then on

    virtual void LoadHomeMusic(std::function<void()> loaded) { loaded(); }
    virtual void LoadEffectData() {}
    virtual engine::Routine LoadResidentCards() { co_return; }

    // ---- the player's first screen
    struct Card {
        int id = 0, count = 0;
    };
    struct Deck {
        bool isCustom = false;    // else one of the default decks
        std::int64_t skinId = 0;  // the deck's own, or its class's
        int classId = 0;
        std::optional<std::vector<int>> cardIds;  // none: an empty place
    };
    virtual void LoadPlayerTextures() {}
    virtual std::vector<Card> UserCards() { return {}; }
    virtual void SetUserOwnCardData(std::map<int, int> /*countById*/) {}
    virtual void RequestDecks(std::function<void(std::vector<Deck>)> /*success*/) {}  // errors are shown by themselves
    virtual void SetPlayerCharaIdBySkinId(std::int64_t) {}
    virtual void SetPlayerCharaIdByClassId(int) {}
    virtual void SetPlayerCharaId(int) {}
    virtual void SetCurrentDeck(std::vector<int> /*cardIds*/) {}
    virtual void OnLoadComplete() {}

    static IGameStart& Get();
    static void Set(IGameStart*);  // must live as long as the game
};

class SetUp : public engine::Component {
public:
    void Start() override;
    void Update() override;
    void InitFrameWorkSettings();  // again after the language has changed
    void InitGameSetting();        // from the title: the first assets, then the first screen's data
    void BuildFirstScene();
    static void TakeDeck(const std::vector<IGameStart::Deck>&);

    // The connection of battles against others, below the object "_Game".
    static engine::Routine CreateRealTimeNetworkBattleAgent(bool isAINetwork, std::function<void()> onCreated);

private:
    static engine::Routine Begin(engine::Ref<SetUp>);
    static engine::Routine LoadAssetBundles(engine::Ref<SetUp>);
    bool hasManagers_ = false;
};
}  // namespace quivel
