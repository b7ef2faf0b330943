/// <summary>The endless dungeon: counts the waves that were cleared and waits until its screen is left.</summary>
public sealed class EpisodeSettlementEndlessDungeon(IEndlessMode dungeon) : EpisodeSettlementCommon
{
    private int _layerID;
    private int _waves;

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        Record(isWon: true);
        PlayVictory();
        AfterShow(ShowMilliseconds, OnSuccessedEffectShowDone);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        Record(isWon: false);
        ShowDefeatWindow(DropReward);
        ShowMain(isWon: false);
    }

    /// <summary>
    /// Keeps the layer and the waves in fields, because DropReward needs them later, after the show
    /// or when the defeat window closes.
    /// </summary>
    private void Record(bool isWon)
    {
        // Neither outcome calls Done directly; this message is what ends the level.
        MSG_ENDLESS_DUNGEON_TRY_CLOSE_SETTLEMENT.Listen(Scope, Done);
        _layerID = dungeon.GetLayerIDOfLevel(Level.levelID);
        // The area's index counts the waves already cleared, and a win adds the current one: index
        // 4 gives 5 after a win and 4 after a defeat. Without an area the count starts from 0.
        _waves = (LevelHelper.GetInstance().AreaData?.index ?? 0) + (isWon ? 1 : 0);
        dungeon.TryUpdateCompleted(_layerID, _waves);
        BIEventHelper.SendEvent(
            "Dungeon",
            ("Dungeon_id", _layerID),
            ("Dungeon_wave", _waves),
            ("Dungeon_result", isWon ? 2 : 1),
            ("Dungeon_lead_have", RoleProxy.GetInstance().GetAllOwnedRoleCount()),
            ("Dungeon_lead_num", dungeon.RoleCount));
    }

    private void OnSuccessedEffectShowDone()
    {
        DropReward();
        ShowMain(isWon: true);
    }

    private void DropReward()
    {
        // A null or empty list means nothing to pay, and no reward window opens.
        if (dungeon.TryGetDailyReward(_layerID, _waves) is { Count: > 0 } dropIDs)
        {
            UICommonTools.ShowRewards(DropSystemHelper.MergeDropResult(DropSystemHelper.DropGroup(dropIDs, CurrencyObtainPass.无尽地牢)));
        }
    }

    private void ShowMain(bool isWon)
    {
        Views.Close("UIEndlessDungeonRunningView");
        dungeon.ShowMain(isWon);
    }
}
