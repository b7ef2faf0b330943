/*
 * Settles a run through the endless dungeon. Both outcomes call Record, which stores the progress
 * and grants the daily drops at once, and then ShowMain, which opens the main view. The settlement
 * then waits for MSG_ENDLESS_DUNGEON_TRY_CLOSE_SETTLEMENT, which calls Done. The granted drops
 * stay in _dailyRewards until ShowDailyRewards presents them.
 */
namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon: counts the waves that were cleared and waits until its screen is left.</summary>
[Settles(GameConstants.LEVEL_TYPE_ENDLESS_DUNGEON)]
public sealed class EpisodeSettlementEndlessDungeon : EpisodeSettlementCommon
{
    private DropResult _dailyRewards = new();

    private static EndlessDungeonProxy Store => EndlessDungeonProxy.GetInstance();

    [LevelStrip(GameConstants.LEVEL_TYPE_ENDLESS_DUNGEON)]
    internal static LevelStrip Describe(LevelTableData level)
    {
        var waves = LevelHelper.GetInstance();
        return new(level.NumberedName, Detail: $"<color=#00FF6A>{waves.CurrentWave}</color>/{waves.CurrentRealAreaCount}");
    }

    public override void Init(Episode episode)
    {
        base.Init(episode);
        ShowDuringLevel<UIEndlessDungeonRunningView>();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        Record(EndlessDungeonProxy.Waves);
        AfterShow(ShowMilliseconds, () =>
        {
            ShowMain(isWon: true);
            ShowDailyRewards();
        });
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        // The wave in which the team fell does not count. A defeat in wave 1 records 0, which
        // brings neither progress nor drops, though the day still counts as tried.
        Record(LevelHelper.GetInstance().CurrentWave - 1);
        ShowMain(isWon: false);
        ShowDefeatWindow(ShowDailyRewards);
    }

    // The day's drops are granted here and shown later, so that a game closed in between has lost nothing.
    private void Record(int waves)
    {
        // A level that belongs to no layer gives -1, which the store takes as neither progress nor
        // a paid wave.
        var layerID = EndlessDungeonProxy.Layers.GetLayerIDOfLevel(Level.levelID);
        Store.TryUpdateCompleted(layerID, waves);
        // Only waves beyond today's best pay: with 5 paid and 7 cleared, the drops of waves 6 and
        // 7 are granted.
        _dailyRewards = DropSystemHelper.DropGroup(Store.TryGetDailyReward(layerID, waves), CurrencyObtainPass.无尽地牢);
        BIEventHelper.SendEvent(
            "Dungeon",
            ("Dungeon_id", layerID),
            ("Dungeon_wave", waves),
            ("Dungeon_result", waves == EndlessDungeonProxy.Waves ? 2 : 1),
            ("Dungeon_lead_have", RoleProxy.GetInstance().GetAllOwnedRoleCount()),
            ("Dungeon_lead_num", Store.GetRoleIds().Count));
    }

    private void ShowDailyRewards()
    {
        if (_dailyRewards.Items.Count > 0)
        {
            UICommonTools.ShowRewards(DropSystemHelper.MergeDropResult(_dailyRewards));
        }
    }

    private void ShowMain(bool isWon)
    {
        MSG_ENDLESS_DUNGEON_TRY_CLOSE_SETTLEMENT.Listen(Scope, Done);
        Views.Close<UIEndlessDungeonRunningView>();
        Views.Open<UIEndlessDungeonMainView>(new UIEndlessDungeonMainModel(isWon));
    }
}
