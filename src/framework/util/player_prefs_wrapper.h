// Local settings that several source files use, with key and default value. If only one file uses a setting, declare
// its entry there. Never change a key, or players lose that setting. Keys don't always match the names: some look like
// the name of another entry.
#pragma once
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace quivel {
// Has no state of its own: the methods are static, and the entries are constants that tie a key to
// its default, so that all readers of a setting fall back to the same value. The values live in
// the store that SavedataManager::Store() returns. Until a store is named there, they are kept in
// memory only.
struct PlayerPrefsWrapper {
    // The integers under which yes and no are saved. Reading compares with TRUE, so a stored 2
    // counts as no. Some system headers, those of Windows for example, define macros with these
    // names; included before this one, they would break this line.
    static constexpr int TRUE = 1, FALSE = 0;
    // The key is a view, so its text must outlive the entry. PlayerPrefsCache even keeps the view
    // as its map key, so a key built at run time, like the ones for the lose counts, must not be
    // read through it.
    struct IntEntry {
        std::string_view key;
        // Returned when nothing is saved under the key; reading doesn't save it. Changing it
        // therefore changes the setting for players who have never saved it, and leaves the others
        // alone.
        int none;
    };
    // Goes directly to the store: PlayerPrefsCache takes only IntEntry.
    struct FloatEntry {
        std::string_view key;
        float none;
    };
    // Saved as the integer TRUE or FALSE, not as a type of its own. An IntEntry with the same key
    // and the matching default, read with GetBool, would give the same answer.
    struct BoolEntry {
        std::string_view key;
        bool none;
    };
    // Both parts are views of constant text, while GetValue returns a string that belongs to the
    // caller.
    struct TextEntry {
        std::string_view key, none;
    };

    // The type of the entry, not that of the variable receiving the result, chooses the overload
    // and with it how the value is read from the store.
    static int GetValue(const IntEntry&);
    static float GetValue(const FloatEntry&);
    static bool GetValue(const BoolEntry&);
    static std::string GetValue(const TextEntry&);
    // For the yes or no settings, which are integers in the store. Other numbers read as no,
    // including a default of -1, so use GetValue where "not saved yet" has to differ from no.
    static bool GetBool(const IntEntry& entry) { return GetValue(entry) == TRUE; }
    // Writes to the store only. If PlayerPrefsCache already holds this key, its copy stays as it
    // was until it is written through the cache or the cache is emptied.
    static void SetValue(const IntEntry&, int);
    static void SetValue(const FloatEntry&, float);
    static void SetValue(const BoolEntry&, bool);
    static void SetValue(const TextEntry&, std::string_view);
    // The counterpart of GetBool: it saves exactly 1 or 0, so what is written here reads back the
    // same.
    static void SetBool(const IntEntry& entry, bool value) { SetValue(entry, value ? TRUE : FALSE); }

    // How often the player has lost the battle of a story.
    static int GetStoryBattleLoseCount(int storyId);
    // Replaces the count and doesn't add to it. To count one more loss, read the old count and
    // save it plus 1. Each story has its own key: story 12 uses "STORY_BATTLE_LOSE_COUNT12".
    static void SetStoryBattleLoseCount(int storyId, int count);

    // Battle stages that the player has disabled. openStages: ids of the stages that the server has opened, in its
    // order.
    using Stages = std::span<const std::string>;
    // Gives the saved ids as numbers, in the order in which they were saved. It doesn't compare
    // them with the open stages, so an id can be in the result although its stage has been closed
    // since.
    static std::vector<int> CreateStageOffList();
    // marks runs parallel to openStages: marks[i] says whether openStages[i] goes into the text.
    // Only builds the text; the caller has to save it under OFF_STAGE_ID.
    static std::string ConvertStageIdListToSaveData(const std::vector<bool>& marks, Stages openStages);
    // Makes sure that at least one open stage is left. With stages 1, 2, 3 open and all of them
    // off, it saves "2,3,", so stage 1 is on again. If one open stage is still on, or none is
    // open, nothing is saved. When it does save, ids of stages that aren't open vanish from the
    // list.
    static void TurnOnFirsStageIfStageIdListAllOff(Stages openStages);
    // Not a mere read: it can change the saved list first, through the method above, so that the
    // list for the server leaves at least one open stage on.
    static std::vector<int> CreateServerSendStageOffList(Stages openStages);
    // Moves the choices from the bits in OFF_STAGE to the ids in OFF_STAGE_ID and sets the bits to
    // 0, so later calls do nothing. It replaces an existing id list instead of adding to it. Pass
    // the full list of open stages: choices for stages missing from it are lost.
    static void ConvertOldStageIdListToNewStageIdList(Stages openStages);

    // yes or no; default: no
    static constexpr IntEntry SOUND_MUTE{"SOUND_MUTE", FALSE};
    static constexpr IntEntry MOVIE_SUBTITLES{"MOVIE_SUBTITLES", FALSE};
    static constexpr IntEntry CONFIRM_TURN_END{"CONFIRM_TURN_END", FALSE};
    static constexpr IntEntry CONFIRM_EVOLVE{"CONFIRM_EVOLVE", FALSE};
    static constexpr IntEntry FIXEDUSE_COST_INFO{"FIXEDUSE_COST_INFO", FALSE};
    static constexpr IntEntry SHOW_OPPONENT_DEFAULT_SKIN{"SHOW_OPPONENT_DEFAULT_SKIN", FALSE};
    // Yes doesn't switch effects on, as the name suggests, but shortens them. Without a saved
    // value they have their full length.
    static constexpr IntEntry SHOW_BATTLE_EFFECT{"SHOW_BATTLE_EFFECT", FALSE};  // TRUE: shorter effects
    static constexpr IntEntry SHOW_PANEL_ALWAYS{"SHOW_PANEL_ALWAYS", FALSE};
    static constexpr IntEntry SHOW_PREDICTION_ICONS{"SHOW_PREDICTION_ICONS", FALSE};
    static constexpr IntEntry DEVICE_ORIENTATION{"DEVICE_ORIENTATION", FALSE};
    static constexpr IntEntry AUTO_MESSAGE{"AUTO_MESSAGE", FALSE};
    static constexpr IntEntry SHOW_FUSION_CARD_PLAY_DIALOG{"SHOW_FUSION_CARD_PLAY_DIALOG", FALSE};
    // Easy to mix up: the key "LAST_BATTLE_IS_DEFDECK", which looks like this entry's, belongs to
    // LAST_BATTLE_IS_DEFAULT_DECK_FOR_MYPAGE, which has the opposite default. Using it here would
    // make the two settings overwrite each other.
    static constexpr IntEntry LAST_BATTLE_IS_DEFDECK{"LAST_BATTLE_IS_DEFAULT_DECK_FOR_BATTLE", FALSE};
    // The key ends in _FOR_BATTLE like the one above, though the name doesn't.
    static constexpr IntEntry LAST_BATTLE_IS_TRIALDECK{"LAST_BATTLE_IS_TRIAL_DECK_FOR_BATTLE", FALSE};
    static constexpr IntEntry SIMPLE_STAGE{"SIMPLE_STAGE", FALSE};
    static constexpr IntEntry ROOM_MATCH_FRIEND_WATCH_PERMIT{"ROOM_MATCH_FRIEND_WATCH_PERMIT", FALSE};
    static constexpr IntEntry ROOM_MATCH_GUILD_WATCH_PERMIT{"ROOM_MATCH_GUILD_WATCH_PERMIT", FALSE};
    static constexpr IntEntry LAST_SELECT_IS_BUILD_DECK{"LAST_SELECT_IS_BUILD_DECK", FALSE};
    // The switches for mouse and keyboard control here are yes or no. The MOUSE_SHORTCUT entries
    // further down are integers with defaults 1 and 3, so they shouldn't be handled with GetBool
    // just because they look related.
    static constexpr IntEntry MOUSE_CONTROL{"MOUSE_CONTROL", FALSE};
    static constexpr IntEntry KEYBOARD_CONTROL{"KEYBOARD_CONTROL", FALSE};
    static constexpr IntEntry KEYBOARD_SHORTCUT_EVOLUTION{"KEYBOARD_SHORTCUT_EVOLUTION", FALSE};
    static constexpr IntEntry KEYBOARD_SHORTCUT_SPACE{"KEYBOARD_SHORTCUT_SPACE", FALSE};
    static constexpr IntEntry IS_COPY_SLEEVE_AND_SKIN{"IS_COPY_SLEEVE_AND_SKIN", FALSE};
    static constexpr IntEntry IS_SKIP_CLEARED_STORY_BATTLE{"IS_SKIP_CLEARED_STORY_BATTLE", FALSE};
    static constexpr IntEntry IS_SELECT_WSS{"IS_SELECT_WSS", FALSE};
    static constexpr IntEntry AUTO_CACHE_CLEAR_FLAG{"AUTO_CACHE_CLEAR_FLAG", FALSE};
    // Search for saved values under "ASSET_FILE_ERROR_IN_BATTLE"; the name of the entry doesn't
    // occur in the store.
    static constexpr IntEntry ASSET_FILE_ERROR_LATE{"ASSET_FILE_ERROR_IN_BATTLE", FALSE};
    // yes or no; default: yes
    static constexpr IntEntry BGM_STOP_WITH_OTHER_APPLICATION{"BGM_STOP_WITH_OTHER_APPLICATION", TRUE};
    // The key says OPPONENT where the name says OTHER_PLAYER.
    static constexpr IntEntry SHOW_OTHER_PLAYER_EMOTE{"SHOW_OPPONENT_EMOTE", TRUE};
    static constexpr IntEntry SHOW_FOIL_CARD_ANIMATION{"SHOW_FOIL_CARD_ANIMATION", TRUE};
    static constexpr IntEntry SHOW_LEADER_ANIMATION{"SHOW_LEADER_ANIMATION", TRUE};
    static constexpr IntEntry SHOW_SIDE_LOG{"SHOW_SIDE_LOG", TRUE};
    // Saved under the name of another entry, LAST_BATTLE_IS_DEFDECK, whose own key is a different
    // one. Both can be set independently.
    static constexpr IntEntry LAST_BATTLE_IS_DEFAULT_DECK_FOR_MYPAGE{"LAST_BATTLE_IS_DEFDECK", TRUE};
    static constexpr IntEntry COLLABORATION_SOUND{"COLLABORATION_SOUND", TRUE};
    // The stage methods above don't look at this setting: CreateStageOffList returns the same list
    // for yes and no. A caller for whom it matters has to check it.
    static constexpr IntEntry USE_OFF_STAGE{"USE_OFF_STAGE", TRUE};
    static constexpr IntEntry SOCIAL_ACHIEVEMENT_SIGNIN{"SOCIAL_ACHIEVEMENT_SIGNIN", TRUE};
    static constexpr IntEntry PLAY_SOUND_IN_BACKGROUND{"PLAY_SOUND_IN_BACKGROUND", TRUE};
    // This one has the suffix in its key, while the UNLIMITED entry below uses the key without a
    // suffix. The LAST_SELECT_DECK_ID entries follow the same pattern.
    static constexpr IntEntry LAST_SELECT_IS_DEFDECK_ROTATION{"LAST_SELECT_IS_DEFDECK_ROTATION", TRUE};
    static constexpr IntEntry LAST_SELECT_IS_DEFDECK_UNLIMITED{"LAST_SELECT_IS_DEFDECK", TRUE};
    static constexpr IntEntry IS_COPY_SUBCLASS_CARDS{"IS_COPY_SUBCLASS_CARDS", TRUE};
    static constexpr IntEntry IS_SELECT_IPV6{"IS_SELECT_IPV6", TRUE};
    static constexpr IntEntry COLOSSEUM_PUBLISHED_SETTING{"COLOSSEUM_PUBLISHED_SETTING", TRUE};
    static constexpr IntEntry COMPETITION_PUBLISHED_SETTING{"COMPETITION_PUBLISHED_SETTING", TRUE};
    static constexpr IntEntry PURCHASE_ALERT{"PURCHASE_ALERT", TRUE};
    static constexpr IntEntry BATTLE_PASS_SHOW_RESULT{"BATTLE_PASS_SHOW_RESULT", TRUE};
    // integer; default: 0
    static constexpr IntEntry HOME_CENTER_CARD_INDEX{"HOME_CARD_INDEX", 0};
    static constexpr IntEntry LAST_BATTLE_LEADER_ID{"LAST_BATTLE_LEADER_ID", 0};
    // An integer despite the word FLAG, so read it with GetValue; GetBool would turn numbers above
    // 1 into no.
    static constexpr IntEntry FIRST_TIPS_AFTER_ROTATION_USER_FLAG{"FIRST_TIPS_AFTER_ROTATION_USER_FLAG", 0};
    // The FIRST_TIPS entries with an id have a key each, so saving one leaves the others
    // unchanged. FIRST_TIPS itself, further down, is a text, not a number.
    static constexpr IntEntry FIRST_TIPS_QUEST_ID{"FIRST_TIPS_QUEST_ID", 0};
    static constexpr IntEntry FIRST_TIPS_ADDITIONAL_PUZZLE_QUEST_ID{"FIRST_TIPS_ADDITIONAL_PUZZLE_QUEST_ID", 0};
    static constexpr IntEntry FIRST_TIPS_BOSSRUSH_QUEST_ID{"FIRST_TIPS_BOSSRUSH_QUEST_ID", 0};
    static constexpr IntEntry FIRST_TIPS_COLOSSEUM_ID{"FIRST_TIPS_COLOSSEUM_ID", 0};
    static constexpr IntEntry FIRST_TIPS_NEUTRAL_POPULARITY_VOTE_CAMPAIGN_ID{
        "FIRST_TIPS_NEUTRAL_POPULARITY_VOTE_CAMPAIGN_ID", 0};
    static constexpr IntEntry FIRST_TIPS_LEADER_POPULARITY_VOTE_CAMPAIGN_ID{
        "FIRST_TIPS_LEADER_POPULARITY_VOTE_CAMPAIGN_ID", 0};
    static constexpr IntEntry FIRST_TIPS_BINGO_ID{"FIRST_TIPS_BINGO_ID", 0};
    // The old form of the disabled stages: bit k stands for the stage at place k in a fixed list,
    // not for stage number k. For example, 128 has only bit 7 set and means stage 10. 0 means that
    // there is nothing to convert, which is why it suits as the default. New choices belong in
    // OFF_STAGE_ID.
    static constexpr IntEntry OFF_STAGE{"OFF_STAGE", 0};
    // Don't confuse it with LAST_ROOM_MATCH_RULE, default 1, or ROOM_MATCH_RULE, default -1: these
    // are three separate settings.
    static constexpr IntEntry LAST_ROOM_MATCH_BASE_RULE{"LAST_ROOM_MATCH_BASE_RULE", 0};
    static constexpr IntEntry ROOM_MATCH_FORMAT{"ROOM_MATCH_FORMAT", 0};
    static constexpr IntEntry FRAMERATE{"FRAMERATE", 0};
    // Kept with the integers, but its default equals FALSE, so GetBool reads no until something
    // else is saved.
    static constexpr IntEntry SHOWQRCODE{"SHOWQRCODE", 0};
    static constexpr IntEntry BATTLE_DETAIL_PANEL_SIZE{"BATTLE_DETAIL_PANEL_SIZE", 0};
    // The number belongs to this key only; BATTLE_WINNER_REWARD_STRING is a separate text and has
    // to be saved by its own call.
    static constexpr IntEntry BATTLE_WINNER_REWARD_GRADE{"BATTLE_WINNER_REWARD_GRADE", 0};
    static constexpr IntEntry RANKING_START_TYPE{"RANKING_START_TYPE", 0};
    // The settings that begin with GATHERING are spread over the groups with defaults 0, 1 and 2.
    // Code that resets them should take the default from each entry, not use one number for all.
    static constexpr IntEntry GATHERING_BATTLE_TORNAMENT_TYPE{"GATHERING_BATTLE_TORNAMENT_TYPE", 0};
    static constexpr IntEntry GATHERING_IS_RESET{"GATHERING_IS_RESET", 0};
    static constexpr IntEntry GATHERING_FORMAT{"GATHERING_FORMAT", 0};
    static constexpr IntEntry SMALL_RESOURCE_STATUS{"SMALL_RESOURCE_STATUS", 0};
    // integer; default: 1
    static constexpr IntEntry LAST_BATTLE_DECK_ID_FOR_MYPAGE{"LAST_BATTLE_DECK_ID_FOR_MYPAGE", 1};
    // One entry for each of the numbers 1 to 4, and the keys leave out MULTI_DECK. There is no
    // lookup by number here, so the caller picks the entry; when a number is added, the related
    // groups below need one too.
    static constexpr IntEntry LAST_BATTLE_DECK_ID_MULTI_DECK_ROOM1{"LAST_ROOM_BATTLE_DECK_ID1", 1};
    static constexpr IntEntry LAST_BATTLE_DECK_ID_MULTI_DECK_ROOM2{"LAST_ROOM_BATTLE_DECK_ID2", 1};
    static constexpr IntEntry LAST_BATTLE_DECK_ID_MULTI_DECK_ROOM3{"LAST_ROOM_BATTLE_DECK_ID3", 1};
    static constexpr IntEntry LAST_BATTLE_DECK_ID_MULTI_DECK_ROOM4{"LAST_ROOM_BATTLE_DECK_ID4", 1};
    // As the default is 1, a saved 1 and a missing value look the same to the reader. This holds
    // for the enemy's class and skin below as well.
    static constexpr IntEntry LAST_BATTLE_ENEMY_DECK_ID_MULTI_DECK_ROOM1{"LAST_ROOM_BATTLE_ENEMY_DECK_ID1", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_DECK_ID_MULTI_DECK_ROOM2{"LAST_ROOM_BATTLE_ENEMY_DECK_ID2", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_DECK_ID_MULTI_DECK_ROOM3{"LAST_ROOM_BATTLE_ENEMY_DECK_ID3", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_DECK_ID_MULTI_DECK_ROOM4{"LAST_ROOM_BATTLE_ENEMY_DECK_ID4", 1};
    // The keys of the class, sub class and skin entries end in the number directly, without the ID
    // of the names.
    static constexpr IntEntry LAST_BATTLE_ENEMY_CLASS_ID_MULTI_DECK_ROOM1{"LAST_ROOM_BATTLE_ENEMY_CLASS1", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_CLASS_ID_MULTI_DECK_ROOM2{"LAST_ROOM_BATTLE_ENEMY_CLASS2", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_CLASS_ID_MULTI_DECK_ROOM3{"LAST_ROOM_BATTLE_ENEMY_CLASS3", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_CLASS_ID_MULTI_DECK_ROOM4{"LAST_ROOM_BATTLE_ENEMY_CLASS4", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_SUB_CLASS_ID_MULTI_DECK_ROOM1{"LAST_ROOM_BATTLE_ENEMY_SUB_CLASS1", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_SUB_CLASS_ID_MULTI_DECK_ROOM2{"LAST_ROOM_BATTLE_ENEMY_SUB_CLASS2", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_SUB_CLASS_ID_MULTI_DECK_ROOM3{"LAST_ROOM_BATTLE_ENEMY_SUB_CLASS3", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_SUB_CLASS_ID_MULTI_DECK_ROOM4{"LAST_ROOM_BATTLE_ENEMY_SUB_CLASS4", 1};
    // Skins are integers, but the sleeves of the same enemy decks are texts, so the two can't
    // share code that takes one type of entry.
    static constexpr IntEntry LAST_BATTLE_ENEMY_SKIN_ID_MULTI_DECK_ROOM1{"LAST_ROOM_BATTLE_ENEMY_SKIN1", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_SKIN_ID_MULTI_DECK_ROOM2{"LAST_ROOM_BATTLE_ENEMY_SKIN2", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_SKIN_ID_MULTI_DECK_ROOM3{"LAST_ROOM_BATTLE_ENEMY_SKIN3", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_SKIN_ID_MULTI_DECK_ROOM4{"LAST_ROOM_BATTLE_ENEMY_SKIN4", 1};
    static constexpr IntEntry LAST_BATTLE_PLAYER_BAN_DECK_ID{"LAST_BATTLE_PLAYER_BAN_DECK_ID", 1};
    static constexpr IntEntry LAST_BATTLE_ENEMY_BAN_DECK_ID{"LAST_BATTLE_ENEMY_BAN_DECK_ID", 1};
    static constexpr IntEntry VIDEOHOSTING_FLAGS{"VIDEOHOSTING_FLAGS", 1};
    static constexpr IntEntry LAST_ROOM_MATCH_RULE{"LAST_ROOM_MATCH_RULE", 1};
    static constexpr IntEntry LAST_ROOM_MATCH_RULE_2PICK{"LAST_ROOM_MATCH_RULE_2PICK", 1};
    static constexpr IntEntry LAST_ROOM_MATCH_FORMAT_2PICK{"LAST_ROOM_MATCH_FORMAT_2PICK", 1};
    // MOUSE_SHORTCUT_DETAIL belongs to the same family but has its own default, 3, and therefore
    // stands in another group.
    static constexpr IntEntry MOUSE_SHORTCUT{"MOUSE_SHORTCUT", 1};
    static constexpr IntEntry MOUSE_SHORTCUT_PLAY{"MOUSE_SHORTCUT_PLAY", 1};
    static constexpr IntEntry MOUSE_SHORTCUT_EVOLUTION{"MOUSE_SHORTCUT_EVOLUTION", 1};
    static constexpr IntEntry GATHERING_BATTLE_TYPE{"GATHERING_BATTLE_TYPE", 1};
    static constexpr IntEntry GATHERING_BATTLE_STYLE{"GATHERING_BATTLE_STYLE", 1};
    static constexpr IntEntry GATHERING_BATTLE_HOUR{"GATHERING_BATTLE_HOUR", 1};
    static constexpr IntEntry GATHERING_OWNER_ENTRY_BATTLE{"GATHERING_OWNER_ENTRY_BATTLE", 1};
    static constexpr IntEntry GATHERING_IS_ENTRY_DECK_ONLY{"GATHERING_IS_ENTRY_DECK_ONLY", 1};
    static constexpr IntEntry GATHERING_WATCH_SETTING{"GATHERING_WATCH_SETTING", 1};
    // The default 1 equals TRUE, so GetBool reads yes until something else is saved. The setting
    // in the next line has its own key and isn't changed along with this one.
    static constexpr IntEntry ANDROID_ALARM_REMINDER_ENABLE{"ANDROID_ALARM_REMINDER_ENABLE", 1};
    static constexpr IntEntry ANDROID_ALARM_RIMINDER_SETTING{"ANDROID_ALARM_RIMINDER_SETTING", 1};
    static constexpr IntEntry DECK_INTRO_IS_MYROTATION_COPY{"DECK_INTRO_IS_MYROTATION_COPY", 1};
    // integer; default: 2
    static constexpr IntEntry LAST_BATTLE_DECK_FORMAT_FOR_MYPAGE{"LAST_BATTLE_DECK_FORMAT", 2};
    // The shorter key "LAST_BATTLE_DECK_FORMAT" belongs to the entry for MYPAGE above, so the two
    // formats are saved apart.
    static constexpr IntEntry LAST_BATTLE_DECK_FORMAT_FOR_SINGLE_RECOVER{"LAST_BATTLE_DECK_FORMAT_FOR_SINGLE_RECOVER",
                                                                         2};
    // Integers, unlike the entries LAST_BATTLE_ENEMY_CARD_ID_ROOM1 to ROOM4, which are texts. The
    // names differ only in the last word, but a value can't be moved between them without
    // converting it.
    static constexpr IntEntry LAST_BATTLE_ENEMY_CARD_ID_FORMAT1{"LAST_BATTLE_ENEMY_CARD_ID_FORMAT1", 2};
    static constexpr IntEntry LAST_BATTLE_ENEMY_CARD_ID_FORMAT2{"LAST_BATTLE_ENEMY_CARD_ID_FORMAT2", 2};
    static constexpr IntEntry LAST_BATTLE_ENEMY_CARD_ID_FORMAT3{"LAST_BATTLE_ENEMY_CARD_ID_FORMAT3", 2};
    static constexpr IntEntry LAST_BATTLE_ENEMY_CARD_ID_FORMAT4{"LAST_BATTLE_ENEMY_CARD_ID_FORMAT4", 2};
    static constexpr IntEntry LAST_SELECT_DECK_FORMAT{"LAST_SELECT_DECK_FORMAT", 2};
    static constexpr IntEntry GATHERING_MAX_MEMBER{"GATHERING_MAX_MEMBER", 2};
    // integer; default: 3
    static constexpr IntEntry MOUSE_SHORTCUT_DETAIL{"MOUSE_SHORTCUT_DETAIL", 3};
    // integer; default: -1
    static constexpr IntEntry LAST_BATTLE_DECK_ID{"LAST_BATTLE_DECK_ID", -1};
    // In this group -1 is what a reader gets before anything is saved, so it can be told from a
    // saved 0 or 1.
    static constexpr IntEntry ROOM_MATCH_EMOTE_MINE{"ROOM_MATCH_EMOTE_MINE", -1};
    static constexpr IntEntry ROOM_MATCH_EMOTE_ENEMY{"ROOM_MATCH_EMOTE_ENEMY", -1};
    static constexpr IntEntry ROOM_MATCH_RULE{"ROOM_MATCH_RULE", -1};
    // With GetBool, the default -1 would look just like a saved no. GetValue keeps the three cases
    // apart.
    static constexpr IntEntry ROOM_MATCH_ENEMY_IS_FRIEND{"ROOM_MATCH_ENEMY_IS_FRIEND", -1};
    static constexpr IntEntry ROOM_MATCH_ENEMY_IS_SAME_GUILD{"ROOM_MATCH_ENEMY_IS_SAME_GUILD", -1};
    static constexpr IntEntry ROOM_MATCH_ENEMY_IS_JOIN_GUILD{"ROOM_MATCH_ENEMY_IS_JOIN_GUILD", -1};
    static constexpr IntEntry ROOM_MATCH_OWNER_IS_FIRST_TURN{"ROOM_MATCH_OWNER_IS_FIRST_TURN", -1};
    static constexpr IntEntry LAST_SELECT_DECK_ID_ROTATION{"LAST_SELECT_DECK_ID_ROTATION", -1};
    // Has the key without a suffix. Code that builds keys from the format's name would miss this
    // one.
    static constexpr IntEntry LAST_SELECT_DECK_ID_UNLIMITED{"LAST_SELECT_DECK_ID", -1};
    static constexpr IntEntry LAST_SELECT_DECK_ID_PRE_ROTATION{"LAST_SELECT_DECK_ID_PRE_ROTATION", -1};
    static constexpr IntEntry LAST_SELECT_DECK_ID_CROSSOVER{"LAST_SELECT_DECK_ID_CROSSOVER", -1};
    static constexpr IntEntry LAST_SELECT_DECK_ID_MY_ROTATION{"LAST_SELECT_DECK_ID_MY_ROTATION", -1};
    static constexpr IntEntry CONVENTION_LAST_SELECT_DECK_ID{"CONVENTION_LAST_SELECT_DECK_ID", -1};
    static constexpr IntEntry PACK_FIRST_TRANSITION_SERIAL_ID{"PACK_FIRST_TRANSITION_SERIAL_ID", -1};
    static constexpr IntEntry LAST_PURCHASE_PACK_ID{"LAST_PURCHASE_PACK_ID", -1};
    // A different setting from LAST_PURCHASE_PACK_ID: saving one doesn't update the other.
    static constexpr IntEntry LAST_PURCHASE_PACK_ID_IN_EXIST_ADDITIONALPACK{
        "LAST_PURCHASE_PACK_ID_IN_EXIST_ADDITIONALPACK", -1};
    // Decks, skins and sleeves each have three ids: the last purchase, the one for a scene
    // transition and the latest. The nine keys are independent, so code that handles one kind has
    // to save each of its ids itself.
    static constexpr IntEntry LAST_PURCHASE_DECK_SERIES_ID{"LAST_PURCHASE_DECK_SERIES_ID", -1};
    static constexpr IntEntry SCENE_TRANSITION_VIEW_DECK_SERIES_ID{"SCENE_TRANSITION_VIEW_DECK_SERIES_ID", -1};
    static constexpr IntEntry LATEST_DECK_SERIES_ID{"LATEST_DECK_SERIES_ID", -1};
    static constexpr IntEntry LAST_PURCHASE_SKIN_SERIES_ID{"LAST_PURCHASE_SKIN_SERIES_ID", -1};
    static constexpr IntEntry SCENE_TRANSITION_VIEW_SKIN_SERIES_ID{"SCENE_TRANSITION_VIEW_SKIN_SERIES_ID", -1};
    static constexpr IntEntry LATEST_SKIN_SERIES_ID{"LATEST_SKIN_SERIES_ID", -1};
    static constexpr IntEntry LAST_PURCHASE_SLEEVE_SERIES_ID{"LAST_PURCHASE_SLEEVE_SERIES_ID", -1};
    static constexpr IntEntry SCENE_TRANSITION_VIEW_SLEEVE_SERIES_ID{"SCENE_TRANSITION_VIEW_SLEEVE_SERIES_ID", -1};
    static constexpr IntEntry LATEST_SLEEVE_SERIES_ID{"LATEST_SLEEVE_SERIES_ID", -1};
    static constexpr IntEntry JOINING_GUILD_ID{"JOINING_GUILD_ID", -1};
    static constexpr IntEntry READ_LATEST_GUILD_CHAT_MESSAGE_ID{"READ_LATEST_GUILD_CHAT_MESSAGE_ID", -1};
    static constexpr IntEntry READ_LATEST_GATHERING_CHAT_MESSAGE_ID{"READ_LATEST_GATHERING_CHAT_MESSAGE_ID", -1};
    static constexpr IntEntry BATTLE_PASS_LAST_TIPS_LEASON{"BATTLE_PASS_LAST_TIPS_LEASON", -1};
    // Season and level are saved by two calls. Code that compares them as a pair has to write
    // both.
    static constexpr IntEntry PREMIUM_PASS_APPEAL_LAST_SEASON{"PREMIUM_PASS_APPEAL_LAST_SEASON", -1};
    static constexpr IntEntry PREMIUM_PASS_APPEAL_LAST_LEVEL{"PREMIUM_PASS_APPEAL_LAST_LEVEL", -1};
    static constexpr IntEntry COMPETITION_JOIN_BUTTON_LATEST_ID{"COMPETITION_JOIN_BUTTON_LATEST_ID", -1};
    // float; default: 0.5
    static constexpr FloatEntry VIDEOHOSTING_MICROPHONE_GAIN{"VIDEOHOSTING_MICROPHONE_GAIN", 0.5f};
    // float; default: 1.0
    static constexpr FloatEntry BGM_VOLUME{"BGMVOLUME", 1.0f};
    // The keys of the three volumes have no underscore.
    static constexpr FloatEntry SE_VOLUME{"SEVOLUME", 1.0f};
    static constexpr FloatEntry VOICE_VOLUME{"VOICEVOLUME", 1.0f};
    // float; default: -1.0
    static constexpr FloatEntry SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG{"SELF_DISCONNECT_OPEN_STATUS_TO_REPLACE_LOG",
                                                                           -1.0f};
    // bool; default: false
    static constexpr BoolEntry CARDPACK_CARD_AUTO_OPEN{"SKIPCARDPACK", false};
    // text; default: "0"
    static constexpr TextEntry FIRST_TIPS{"FIRST_TIPS", "0"};
    // text; default: "01/01/0001 00:00:00"
    static constexpr TextEntry LAST_REPORT_DATETIME{"LAST_REPORT_DATETIME", "01/01/0001 00:00:00"};
    // text; default: "1"
    static constexpr TextEntry LAST_BATTLE_ENEMY_SLEEVE_ID_MULTI_DECK_ROOM1{"LAST_ROOM_BATTLE_ENEMY_SLEEVE1", "1"};
    // These ids are texts, even where they hold a number such as the default "1". Reading them
    // takes the TextEntry overload, and the caller converts the result if it needs a number.
    static constexpr TextEntry LAST_BATTLE_ENEMY_SLEEVE_ID_MULTI_DECK_ROOM2{"LAST_ROOM_BATTLE_ENEMY_SLEEVE2", "1"};
    static constexpr TextEntry LAST_BATTLE_ENEMY_SLEEVE_ID_MULTI_DECK_ROOM3{"LAST_ROOM_BATTLE_ENEMY_SLEEVE3", "1"};
    static constexpr TextEntry LAST_BATTLE_ENEMY_SLEEVE_ID_MULTI_DECK_ROOM4{"LAST_ROOM_BATTLE_ENEMY_SLEEVE4", "1"};
    // text; default: ""
    static constexpr TextEntry LAST_BATTLE_NAME_TRIALDECK{"LAST_BATTLE_NAME_TRIALDECK", ""};
    static constexpr TextEntry LAST_BATTLE_DECK_CARD_LIST{"LAST_BATTLE_DECK_CARD_LIST", ""};
    static constexpr TextEntry LAST_BATTLE_DECK_SLEEVE_ID{"LAST_BATTLE_DECK_SLEEVE_ID", ""};
    // The text counterparts of the FORMAT entries above, under keys of their own.
    static constexpr TextEntry LAST_BATTLE_ENEMY_CARD_ID_ROOM1{"LAST_BATTLE_ENEMY_CARD_ID_ROOM1", ""};
    static constexpr TextEntry LAST_BATTLE_ENEMY_CARD_ID_ROOM2{"LAST_BATTLE_ENEMY_CARD_ID_ROOM2", ""};
    static constexpr TextEntry LAST_BATTLE_ENEMY_CARD_ID_ROOM3{"LAST_BATTLE_ENEMY_CARD_ID_ROOM3", ""};
    static constexpr TextEntry LAST_BATTLE_ENEMY_CARD_ID_ROOM4{"LAST_BATTLE_ENEMY_CARD_ID_ROOM4", ""};
    // The key leaves out both ID and MULTI_DECK, as with the class and skin entries.
    static constexpr TextEntry LAST_BATTLE_ENEMY_MY_ROTATION_ID_MULTI_DECK_ROOM1{"LAST_ROOM_BATTLE_ENEMY_MY_ROTATION1",
                                                                                 ""};
    static constexpr TextEntry LAST_BATTLE_ENEMY_MY_ROTATION_ID_MULTI_DECK_ROOM2{"LAST_ROOM_BATTLE_ENEMY_MY_ROTATION2",
                                                                                 ""};
    static constexpr TextEntry LAST_BATTLE_ENEMY_MY_ROTATION_ID_MULTI_DECK_ROOM3{"LAST_ROOM_BATTLE_ENEMY_MY_ROTATION3",
                                                                                 ""};
    static constexpr TextEntry LAST_BATTLE_ENEMY_MY_ROTATION_ID_MULTI_DECK_ROOM4{"LAST_ROOM_BATTLE_ENEMY_MY_ROTATION4",
                                                                                 ""};
    // The key begins with ROOM_MATCHI, with an extra letter that the name lacks. Saved decks are
    // found under that spelling only.
    static constexpr TextEntry ROOM_MATCH_2PICK_DRAFT_MY_SELECT_DECK{"ROOM_MATCHI_2PICK_DRAFT_MY_SELECT_DECK", ""};
    static constexpr TextEntry QUEST_LAST_USED_DECK_INFO{"QUEST_LAST_USED_DECK_INFO", ""};
    // Kept apart from CURRENT_REGION_CODE, so a change of the current region doesn't overwrite
    // this one.
    static constexpr TextEntry INSTALL_REGION_CODE{"INSTALL_REGION_CODE", ""};
    static constexpr TextEntry CURRENT_REGION_CODE{"CURRENT_REGION_CODE", ""};
    // The disabled stages as ids, each followed by a comma, such as "2,10,". CreateStageOffList
    // reads it. Write it with ConvertStageIdListToSaveData to keep this form.
    static constexpr TextEntry OFF_STAGE_ID{"OFF_STAGE_ID", ""};
    static constexpr TextEntry VIDEOHOSTING_VERSION{"VIDEOHOSTING_VERSION", ""};
    static constexpr TextEntry ROOM_MATCH_DISPLAY_ID{"ROOM_MATCH_DISPLAY_ID", ""};
    static constexpr TextEntry BATTLE_WINNER_REWARD_STRING{"BATTLE_WINNER_REWARD_STRING", ""};
    // followed by the story's id
    static constexpr std::string_view STORY_BATTLE_LOSE_COUNT = "STORY_BATTLE_LOSE_COUNT";
};
}  // namespace quivel
