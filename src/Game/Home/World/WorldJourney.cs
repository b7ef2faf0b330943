namespace Game.Home;

/// <summary>
/// The way from land to land: the first arrival, and after a land's farewell level its clear screen, the map and the next land's start.
/// </summary>
public sealed class WorldJourney : SingletonObject<WorldJourney>
{
    private const int FirstLand = 1;

    private readonly Scope _stay = new();

    // Screens that close because the main play state ends must not lead on.
    private bool _isPlaying;

    private static UIManager Views => UIManager.GetInstance();

    private static WorldMapTableCache Lands => LevelCatalogue.Lands;

    /// <summary>Shows the clear screen of the land that is being left, and then tells the world and jumps to the next.</summary>
    public void LeaveLand()
    {
        var (current, next) = AnnihilationCache.GetInstance().ChangeLandTaskData;
        Views.Open<UIWorldSettlementView>(new UIWorldSettlementModel(current, () =>
        {
            if (_isPlaying)
            {
                BroadcastNewsProxy.GetInstance().WorldMap(current);
                Views.Open<UIWorldMapView>(new UIWorldMapModel(current, next));
            }
        }));
    }

    /// <summary>Starts the first level of a land, which also ends the pause of the journey.</summary>
    public void EnterLand(int landID)
    {
        if (_isPlaying)
        {
            MSG_LEVEL_LAUNCH_NEW_CHAPTER.Post(landID);
            WorldMapProxy.GetInstance().RecordEntry(landID);
        }
    }

    [GameStep(GamePhase.LevelEntered, 17)]
    internal void Begin()
    {
        _isPlaying = true;
        MSG_EPISODE_JUDGE.Listen(_stay, (_, _) => SettleLastLand());
        MSG_LEVEL_STAGE_UPDATE.Listen(_stay, StoryTeller.GetInstance().OnLevelStage);
        DisplayFirstEntrySceneAnimation();
        SettleLastLand();
    }

    [GameStep(GamePhase.LevelExited, 1)]
    internal void End()
    {
        _isPlaying = false;
        _stay.Dispose();
    }

    private static void DisplayFirstEntrySceneAnimation()
    {
        var record = Player.GetInstance().PlayerData;
        var land = WorldMapProxy.CurrentLandID;
        if (record.DisplayedFirstEntrySceneAnimation || land < 0)
        {
            return;
        }

        record.DisplayedFirstEntrySceneAnimation = true;
        if (land > FirstLand || LevelHelper.GetInstance().CurrentEpisodeIDOfMainType != Lands.GetMinLevelID(land))
        {
            return;
        }

        // The arrival is never replayed, so a player who quits during it needs the entry time already.
        WorldMapProxy.GetInstance().RecordEntry(land);
        if (!StoryTeller.GetInstance().IsMuted)
        {
            Views.Open<UIWorldMapView>(new UIWorldMapModel(UIWorldMapModel.NoLand, land));
            MSG_EPISODE_PAUSE.Post(true);
        }
    }

    // No journey follows the last land, so winning its last level is what earns its medal and prize. It is won only once, so whoever
    // left before the clear screen could open sees it at the next arrival.
    private static void SettleLastLand()
    {
        var land = Lands.dataList[^1];
        if (LevelHelper.GetInstance().LevelReminder.PassCount(land.maxLevelID) > 0
            && !WorldMapProxy.GetInstance().GetWorldMapItemData(land.mainLandID).AlreadyCollectedAward
            && !Views.IsExistInQueue_of_WaitUntilReturnToMainViewScene(nameof(UIWorldSettlementView), out _))
        {
            Views.Open_WaitUntilReturnToMainViewScene(nameof(UIWorldSettlementView), new UIWorldSettlementModel(land.mainLandID));
        }
    }
}
