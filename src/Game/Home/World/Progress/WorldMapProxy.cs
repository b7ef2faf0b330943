/*
 * Keeps one record for each land and gathers its statistics from two sides. Messages add gold and
 * kills to the land being played, while the screens and the journey call RecordEntry, RecordClear
 * and CollectAward. Entry and clear each store a time and the player's power, and the duration and
 * power gain are worked out from those pairs when asked for. Played stories are kept beside the
 * records as a list of level ids.
 */
using System.Globalization;
using static Game.Config.GameConstants;

namespace Game.Home;

/// <summary>The store of the lands' records. It counts gold and defenders on the main line, and grants each prize once.</summary>
public sealed class WorldMapProxy : ArchiveStore<WorldMapProxy, RTSWorldMapData>
{
    public WorldMapProxy()
    {
        MSG_COIN_CHANGED.Listen(SingletonManager.GameScope, OnCoinModify);
        MSG_SPRITE_ENTER_DYING.Listen(SingletonManager.GameScope, OnSpriteDying);
        MSG_SPRITE_REMOVED.Listen(SingletonManager.GameScope, OnSpriteRemoved);
    }

    /// <summary>The land of the current main-line level, or -1.</summary>
    public static int CurrentLandID => LevelCatalogue.Lands.GetMainLandIDByLevelID(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);

    public KwdList<string> PLayedStoryLevelIDs => Data.PlayedStoryLevelIDs;

    private static OperationData Power => Player.GetInstance().GetCurrentFCV();

    /// <summary>
    /// Evaluated anew at each use, and reading a land on the way creates its missing record. When
    /// the current land is 3, it yields the records of the lands with a smaller id.
    /// </summary>
    private IEnumerable<RTSWorldMapItemData> EarlierLands =>
        LevelCatalogue.Lands.dataList.Where(land => land.mainLandID < CurrentLandID).Select(land => GetWorldMapItemData(land.mainLandID));

    // Null outside the main line.
    private static int? LandBeingPlayed =>
        LevelCatalogue.TypeOf(LevelHelper.GetInstance().CurrentEpisodeID) == LEVEL_TYPE_MAIN && CurrentLandID is > 0 and var land
            ? land
            : null;

    /// <summary>Reading a land creates its record.</summary>
    public RTSWorldMapItemData GetWorldMapItemData(int landID)
    {
        var key = TextOf(landID);
        return Data.WorldMapItemsDic.GetValueOrDefault(key) ?? (Data.WorldMapItemsDic[key] = new RTSWorldMapItemData());
    }

    /// <summary>
    /// A land that was entered but not cleared has an end time of 0, and the negative difference is
    /// raised to 0. A start of 1000 and an end of 1090 give 90 seconds.
    /// </summary>
    public string GetChapterDuration(int landID)
    {
        var record = GetWorldMapItemData(landID);
        return TimeHelper.GeneralTimeFormat_3Parts(Math.Max(0, record.EndTimeStamp - record.StartTimeStamp));
    }

    /// <summary>
    /// Needs both RecordEntry and RecordClear to have run, since it subtracts the power stored at
    /// entry from the power stored at the clear.
    /// </summary>
    public string GetFCVChanged(int landID)
    {
        var record = GetWorldMapItemData(landID);
        return (OperationData.ReadRTSOperationData(record.EndFCV) - OperationData.ReadRTSOperationData(record.StartFCV)).ToString();
    }

    public void AddKillNumber_human(int landID) => GetWorldMapItemData(landID).KillHumanNumber++;

    public void AddKillNumber_boss(int landID) => GetWorldMapItemData(landID).KillBossNumber++;

    /// <summary>Whether the prize of an earlier land still waits.</summary>
    public bool HasNotReceived() => EarlierLands.Any(record => !record.AlreadyCollectedAward);

    /// <summary>
    /// A second entry overwrites the first, so time and power are measured from the latest one. The
    /// kills and gold are kept.
    /// </summary>
    public void RecordEntry(int landID)
    {
        var record = GetWorldMapItemData(landID);
        record.StartTimeStamp = TimeHelper.GetTimeStamp();
        record.StartFCV = Power.ToRTSOperationData();
    }

    /// <summary>
    /// The clear screen calls this at each opening, so a land whose screen is shown again gets a
    /// later end time and the power of that moment.
    /// </summary>
    public void RecordClear(int landID)
    {
        var record = GetWorldMapItemData(landID);
        record.EndTimeStamp = TimeHelper.GetTimeStamp();
        record.EndFCV = Power.ToRTSOperationData();
    }

    /// <summary>Grants a land's prize; null when it has been granted before.</summary>
    public DropResult? CollectAward(WorldMapTableData land)
    {
        var record = GetWorldMapItemData(land.mainLandID);
        if (record.AlreadyCollectedAward)
        {
            return null;
        }

        // Marked before the drop, so that a drop that fails or leads back here cannot pay a second
        // time.
        record.AlreadyCollectedAward = true;
        return DropSystem.GetInstance().Drop(land.dropID_award, CurrencyObtainPass.章节奖励);
    }

    public bool HasPlayedStory(int levelID) => PLayedStoryLevelIDs.Contains(TextOf(levelID));

    public void MarkStoryPlayed(int levelID)
    {
        // Keeps each level in the list once, however often its dialogue closes.
        if (!HasPlayedStory(levelID))
        {
            PLayedStoryLevelIDs.Add(TextOf(levelID));
        }
    }

    /// <summary>Lands that were left without a clear time count as cleared today.</summary>
    [GameStep(GamePhase.StartUp, 54)]
    public void HandleOldData()
    {
        // The current land is left out, so its end time stays 0 until it is cleared. Only the time
        // is filled in; the stored power is not touched.
        foreach (var record in EarlierLands.Where(record => record.EndTimeStamp < 1))
        {
            record.EndTimeStamp = TimeHelper.GetTimeStamp();
        }
    }

    /// <summary>
    /// The invariant culture keeps the stored keys independent of the device's language settings.
    /// </summary>
    private static string TextOf(int id) => id.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Counts gains of gold only, and only while a main-line level is being played. The pass is not
    /// looked at, so gold from any source counts: a record of 500 and a gain of 20 give 520.
    /// </summary>
    private void OnCoinModify(int currency, object balance, MonitorOperation operation, object change, CurrencyObtainPass pass)
    {
        if (currency == CURRENCY_TYPE_GOLD && operation == MonitorOperation.Plus
            && change is OperationData { GreaterThanZero: true } gold && LandBeingPlayed is { } land)
        {
            var record = GetWorldMapItemData(land);
            record.GetCoinNumber = (OperationData.ReadRTSOperationData(record.GetCoinNumber) + gold).ToRTSOperationData();
        }
    }

    // The last land's report opens as its boss goes down, and a boss that wins is removed as well.
    private void OnSpriteDying(int spriteID)
    {
        if (LandBeingPlayed is { } land && GameServer.GetInstance().SpriteHelper?.GetSprite(spriteID) is MonsterSprite { IsBoss: true })
        {
            AddKillNumber_boss(land);
        }
    }

    private void OnSpriteRemoved(int spriteID, int tableID)
    {
        // The row is found by the table id from the message, so the sprite itself is not needed.
        // Bosses are left out because OnSpriteDying has counted them, and other unit types add
        // nothing.
        if (LandBeingPlayed is { } land && Rows<SpriteRow>.Find(tableID) is { IsBoss: false } unit
            && unit.Type is SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL or SPRITE_TYPE_BIOLOGY_PLANE or SPRITE_TYPE_BIOLOGY_CIVILIAN)
        {
            AddKillNumber_human(land);
        }
    }
}
