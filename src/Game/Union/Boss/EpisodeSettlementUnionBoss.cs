namespace Game.Union;

/// <summary>The union's boss: the result, the union and its boss afresh from the server, then back to the boss screen.</summary>
[Settles(GameConstants.LEVEL_TYPE_UnionBoss)]
public sealed class EpisodeSettlementUnionBoss : EpisodeSettlementScored
{
    private const int MaskSeconds = 60;

    protected override void GrantRewards()
    {
        Views.Open<UIUnionBossResultView>(UnionBossBattle.GetInstance().BattleResult(OnWinClose));
        ForgetDamageStages();
    }

    private void OnWinClose() =>
        Ask(UnionProxy.GetInstance().ReqUnionInfo, () => Ask(UnionBossProxy.GetInstance().ReqBossInfo, ReturnToBoss));

    private void Ask(Action<Action<bool>> request, Action next)
    {
        Views.Open<UITopMaskView>(new UITopMaskModel(true, MaskSeconds));
        request(isAnswered =>
        {
            Views.Close<UITopMaskView>();
            if (isAnswered)
            {
                next();
                return;
            }

            Views.Close<UIUnionBossBattleView>();
            GiveUp();
        });
    }

    private void ReturnToBoss()
    {
        Views.Close<UIUnionBossBattleView>();
        UnionBossBattle.ReturnToBoss(UnionBossBattle.GetInstance().IsAttLimitBoss);
        Done();
    }
}
