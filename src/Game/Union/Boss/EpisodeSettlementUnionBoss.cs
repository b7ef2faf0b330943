namespace Game.Union;

/// <summary>The union's boss: the result, the union and its boss afresh from the server, then back to the boss screen.</summary>
[Settles(GameConstants.LEVEL_TYPE_UnionBoss)]
public sealed class EpisodeSettlementUnionBoss : EpisodeSettlementScored
{
    private static UnionBossProxy Battle => UnionBossProxy.GetInstance();

    [LevelStrip(GameConstants.LEVEL_TYPE_UnionBoss)]
    internal static LevelStrip Describe(LevelTableData level) =>
        new(level.Name, LevelStrip.BarKind.Damage, StageIcon: "icon-chest");

    protected override void GrantRewards()
    {
        Views.Open<UIUnionBossResultView>(Battle.BattleResult(RocketInstanceAwardCalculate.GetInstance().totleDamage, OnWinClose));
        RocketInstanceAwardCalculate.GetInstance().Finish();
    }

    private void OnWinClose() => UnionProxy.GetInstance().ReqUnionInfo(
        UnionApi.MaskedLook,
        info => Continue(info != null, () => Battle.ReqBossInfo(isKnown => Continue(isKnown, ReturnToBoss), Leave, UnionApi.MaskedLook)),
        upLv: true);

    /// <summary>For a player who has been sent away from the union meanwhile.</summary>
    private void Leave()
    {
        Views.Close<UIUnionBossBattleView>();
        Done();
    }

    private void Continue(bool isAnswered, Action next)
    {
        if (isAnswered)
        {
            next();
            return;
        }

        Views.Close<UIUnionBossBattleView>();
        GiveUp();
    }

    private void ReturnToBoss()
    {
        UnionBossProxy.ReturnToBoss(Battle.IsAttLimitBoss);
        Leave();
    }
}
