/*
 * Settles a finished trial run. GrantRewards writes the damage into the record, saves, reports the
 * event and opens the result view. Closing that view calls OnWinClose, which asks for new
 * standings, returns to the trial screen and ends the settlement with Done.
 */
namespace Game.Modes.DestroyBuilding;

/// <summary>The skyline trial: the best run is saved to the server at once, since the ranks are made from it.</summary>
[Settles(GameConstants.LEVEL_TYPE_DESTROYBUILDING)]
public sealed class EpisodeSettlementDestroyBuilding : EpisodeSettlementScored
{
    protected override bool PausesOnSuccess => true;

    private static DestroyBuildingSystem Trial => DestroyBuildingSystem.GetInstance();

    [LevelStrip(GameConstants.LEVEL_TYPE_DESTROYBUILDING)]
    internal static LevelStrip Describe(LevelTableData level) => new(level.Name, LevelStrip.BarKind.Damage);

    protected override void GrantRewards()
    {
        var damage = RocketInstanceAwardCalculate.GetInstance().totleDamage;
        // Read before RefreshHighestDamage, which overwrites the best and forgets the day the run
        // began on. Read later, a record run would be compared with itself.
        var formerBest = Trial.BestOfRunDay;
        var chests = Trial.RefreshHighestDamage();
        RTSManager.GetInstance().SaveToServer();
        BIEventHelper.SentDBDailyBossEndEvent(Trial.GetHighestLevel());
        Views.Open<UIDestroyBuildingResultView>(new UIDestroyBuildingResultModel(damage, formerBest, OnWinClose) { Contents = chests });
    }

    private void OnWinClose()
    {
        Trial.RequestRankData();
        Views.Close<UIActivityRunningView>();
        Views.Open<UIDestroyBuildingView>();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        Done();
    }
}
