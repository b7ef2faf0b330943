/// <summary>The endless tower: a cleared layer pays and leads one up; the level waits until the tower's screen is left.</summary>
public sealed class EpisodeSettlementTower(ITowerMode tower) : EpisodeSettlementCommon
{
    private const int NoLayer = -1;

    protected override bool PausesOnSuccess => true;

    protected override bool PausesOnFail => true;

    public override void Init(Episode episode)
    {
        base.Init(episode);
        // Paired with UnEquipSkill in EndFight, which both outcomes call.
        tower.EquipSkill();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        EndFight(isWon: true);
        PlayVictory();
        AfterShow(ShowMilliseconds, OnSuccessedEffectShowDone);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        EndFight(isWon: false);
        ShowDefeatWindow();
        ShowMain(null);
    }

    private void EndFight(bool isWon)
    {
        // The level ends only when this message arrives, so the listener must be in place before
        // the tower's screen is shown.
        MSG_TOWER_TRY_CLOSE_FAIL_SETTLEMENT.Listen(Scope, Done);
        tower.UnEquipSkill(isWon);
        BIEventHelper.SendEvent(
            "Tower",
            ("tower_id", tower.CurrentTowerLayer),
            ("level_result", isWon ? 2 : 1),
            ("copy_lead_have", RoleProxy.GetInstance().GetAllOwnedRoleCount()),
            ("copy_lead_num", tower.RoleCount));
    }

    private void OnSuccessedEffectShowDone()
    {
        // Read before TryClimb, which may move CurrentTowerLayer. Clearing 12 and climbing gives
        // (12, 13); when no climb is possible it gives (12, -1).
        var cleared = tower.CurrentTowerLayer;
        // A layer without a row in the table draws from drop 0.
        var dropID = TableDatas.TryGetRow("tower_level", cleared, out var row) ? row.Int("DropID") : 0;
        DropResult rewards = DropSystem.GetInstance().Drop(dropID, CurrencyObtainPass.爬塔);
        tower.ReserveCompletedLayerID(cleared);
        var reached = tower.TryClimb() ? tower.CurrentTowerLayer : NoLayer;
        // The tower's screen waits until the reward window is closed.
        UICommonTools.ShowRewards(rewards, () => ShowMain((cleared, reached)));
    }

    private void ShowMain((int From, int To)? climb)
    {
        // A null climb, as after a defeat, tells the tower that no layer was cleared.
        Views.Close("UITowerRunningView");
        tower.ShowMain(climb);
    }
}
