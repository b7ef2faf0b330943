/// <summary>The skyline trial: the best run is saved to the server at once, since the ranks are made from it.</summary>
public sealed class EpisodeSettlementDestroyBuilding(IDestroyBuildingMode trial) : EpisodeSettlementScored
{
    protected override bool PausesOnSuccess => true;

    protected override void GrantRewards()
    {
        trial.RefreshHighestDamage();
        RTSManager.GetInstance().SaveToServer();
        trial.ShowResult(OnWinClose);
    }

    private void OnWinClose()
    {
        trial.RequestRankData(MSG_DESTROY_BUILDING_REFRESH_UI.Post);
        Views.Close("UIActivityRunningView");
        Views.Open("UIDestroyBuildingView");
        Views.Open(BigMapView);
        Done();
    }
}
