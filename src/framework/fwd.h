#pragma once

namespace quivel {
class AssetHandle;
class AssetManager;
class AudioManager;
class BootNetwork;
class BootSystem;
class DeviceManager;
class MovieManager;
class QualityManager;
class ResourcesManager;
class SavedataHolder;
class SceneManager;
struct AssetErrorState;
struct AssetRequestContext;

// Classes of the game, which is above the framework.
class GameMgr;
class NetworkManager;
class RealTimeNetworkAgent;
class SetUp;
class UIManager;
}  // namespace quivel
