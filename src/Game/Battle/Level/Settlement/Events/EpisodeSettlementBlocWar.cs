/// <summary>The faction clash: the result, fresh standings from the server, then back to the clash.</summary>
public sealed class EpisodeSettlementBlocWar(IBlocWarMode war) : EpisodeSettlementScored
{
    private const string BattleView = "UIBlocWarBattleView";

    protected override void GrantRewards()
    {
        war.ShowResult(() => war.ReqBlocInfo(OnBlocInfo));
        ForgetDamageStages();
    }

    private void OnBlocInfo(bool isAnswered)
    {
        if (!isAnswered)
        {
            GiveUp(BattleView);
            return;
        }

        Views.Close(BattleView);
        Views.Open(BigMapView);
        Views.Open("UIBlocWarMainView");
        Done();
    }
}
