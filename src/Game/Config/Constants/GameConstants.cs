namespace Game.Config;

/// <summary>The literal constants that all features share, and the few switches that decide how the whole game runs.</summary>
public static partial class GameConstants
{
    public const int ReqTimeOut = 50000;
    public const int UPGRADE_REQUEST_TIMEOUT = 30000;
    public const string DefineFileName = "Define";
    public const string CSVAssets = "CSVAssets";
    public const string TABLE_SPRITE = "sprite_new";
    public const int GAME_FRAME = 30;
    public const string Game_Sorting_Layer_SpriteBaseLayer = "SpriteBaseLayer";
    public const string VideoName_StartGame = "1080p2";
    public const float DoubleTimeScale = 1.5f;

    public static readonly Vector2 GAME_RESOLUTION = new(1080, 1920);

    /// <summary>The languages by the text under which a choice is stored.</summary>
    public static readonly IReadOnlyDictionary<string, LanguageType> LanguageTagMaps = new Dictionary<string, LanguageType>
    {
        ["EN"] = LanguageType.EN,
        ["JA"] = LanguageType.JA,
        ["TC"] = LanguageType.TC,
        ["KR"] = LanguageType.KR,
    };

    /// <summary>The languages by the device's culture: its whole name, or the part before a dash.</summary>
    public static readonly IReadOnlyDictionary<string, LanguageType> LanguageSystemMaps = new Dictionary<string, LanguageType>
    {
        ["ja"] = LanguageType.JA,
        ["ko"] = LanguageType.KR,
        ["zh-Hant"] = LanguageType.TC,
        ["zh-TW"] = LanguageType.TC,
        ["zh-HK"] = LanguageType.TC,
        ["zh-MO"] = LanguageType.TC,
    };

    private static bool _debugSkill;

    static GameConstants()
    {
        ResetSwitches();
        Stage.Resetting += ResetSwitches;
    }

    /// <summary>Whether assets are loaded as if from bundles: some frames later, and with a log line for what is missing.</summary>
    public static bool UseBundle { get; set; }

    public static bool BundleHotfix => true;

    /// <summary>Whether the version and resource upgrade check runs.</summary>
    public static bool OpenUpgrade { get; set; }

    /// <summary>Debug mode of the whole game; the build definition sets it at start-up.</summary>
    public static bool DEBUG_MODEL { get; set; }

    public static bool DEBUG_GM { get; set; }

    /// <summary>Gates the error logs that only help a developer.</summary>
    public static bool OUTPUT_PRODEBUG { get; set; }

    public static bool DEBUG_GM_UNSTOPPABLE { get; set; }
    public static bool DEBUG_GM_LOCK_ROLE_HP { get; set; }
    public static bool DEBUG_GM_URBAN_UNLOCK_ALL_CHAPTERS { get; set; }

    public static bool Debug_SKill
    {
        get => _debugSkill && DEBUG_MODEL;
        set => _debugSkill = value;
    }

    /// <summary>The preference key of the debug server that this installation has chosen.</summary>
    public static string GM_QV_SERVER => AppContext.BaseDirectory + "GM_QV_SERVER";

    public static string AppID => SDKConfig.AppID;
    public static string UPGRADE_URL_Formal => SDKConfig.UPGRADE_URL + "/QV/Formal/";
    public static string UPGRADE_URL_Test => SDKConfig.UPGRADE_URL + "/QV/OutTest/";
    public static string STORE_URL => AppSettings.Get("store.url");

    private static void ResetSwitches()
    {
        UseBundle = true;
        OpenUpgrade = true;
        DEBUG_MODEL = true;
        DEBUG_GM = true;
        OUTPUT_PRODEBUG = true;
        DEBUG_GM_UNSTOPPABLE = false;
        DEBUG_GM_LOCK_ROLE_HP = false;
        DEBUG_GM_URBAN_UNLOCK_ALL_CHAPTERS = false;
        _debugSkill = false;
    }
}
