/// <summary>The union's boss: the result, the union and its boss afresh from the server, then back to the boss screen.</summary>
public sealed class EpisodeSettlementUnionBoss(IUnionBossMode boss) : EpisodeSettlementScored
{
    private const string BattleView = "UIUnionBossBattleView";
    private const int CastleTab = 3;
    private const int MaskSeconds = 60;

    protected override void GrantRewards()
    {
        // Strictly one after another: closing the result asks for the union, its answer asks for
        // the boss, and that answer leads back. The boss is not requested if the union fails.
        boss.ShowResult(() => Ask(boss.ReqUnionInfo, () => Ask(boss.ReqBossInfo, ReturnToBoss)));
        ForgetDamageStages();
    }

    /// <summary>
    /// Masks the screen until the server answers. The mask closes on either answer, before the next
    /// step or GiveUp takes over.
    /// </summary>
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

            GiveUp(BattleView);
        });
    }

    private void ReturnToBoss()
    {
        Views.Close(BattleView);
        MSG_UI_SWITCH_MAIN_TOGGLE.Post(CastleTab, null);
        Views.Open("UIUnionMainView");
        boss.ShowBoss();
        Done();
    }
}
