namespace Game.Modes.BlocWar;

/// <summary>The faction clash: the result, fresh standings from the server, then back to the clash.</summary>
[Settles(GameConstants.LEVEL_TYPE_BlocWar)]
public sealed class EpisodeSettlementBlocWar : EpisodeSettlementScored
{
    protected override int Period => BlocWarProxy.GetInstance().Data.Id;

    protected override void GrantRewards()
    {
        Views.Open<UIBlocWarResultView>(BlocWarBattle.GetInstance().BattleResult(() => BlocWarProxy.GetInstance().ReqBlocInfo(OnBlocInfo)));
        ForgetDamageStages();
    }

    private void OnBlocInfo(bool isAnswered)
    {
        Views.Close<UIBlocWarBattleView>();
        if (!isAnswered)
        {
            GiveUp();
            return;
        }

        BlocWarBattle.ReturnToWar();
        Done();
    }
}
