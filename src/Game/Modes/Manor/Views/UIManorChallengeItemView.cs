namespace Game.Modes.Manor;

/// <summary>The next battle of the manor house's ladder. Fighting or sweeping it is the action of a landing.</summary>
public sealed class UIManorChallengeItemView : UIBaseView<UIManorChallengeItemComponents>
{
    private const int NoArticle = -1;

    private static bool CanSweep => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.ManorVip_Sweep);

    public override UIModel? CreateSample()
    {
        ManorSample.Square(ManorItemLogicType.StartingPoint);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Sweep.Clicked.Add(Sweep);
        Ui.Challenge.Clicked.Add(() => ManorChallenges.ChooseTeam(StartBattle, "manor_ladder_rules"));
    }

    protected override void OnOpenFunction() => MSG_GLOBAL_BUFF_CHANGED.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());

    protected override void RefreshLocalizationFunction()
    {
        var (rung, hasActed) = (ManorBuildingChallenge.Offered, ManorProxy.Period.IsAction);
        Ui.Level.Format("庄园界面文字key22", rung.ID);
        Ui.Rewards.ShowDrop(rung.DropID);
        Ui.Hint.Key = hasActed ? "manor_ladder_roll_first" : "manor_ladder_rules";
        Ui.Challenge.Interactable = !hasActed;
        Ui.Sweep.Interactable = !hasActed || !CanSweep;
        Ui.SweepLock.Active = !CanSweep;
    }

    private static void StartBattle() =>
        MSG_GAMESTATE_GOTO_SLIME_MANOR_WAR.Post(ManorBuildingChallenge.Offered.LevelID, NoArticle, [.. ManorProxy.Period.BattleRoleIDs]);

    private void Sweep()
    {
        if (!CanSweep)
        {
            UIManager.GetInstance().Open<UIManorVipView>();
            return;
        }

        CloseSelf();
        UICommonTools.ShowRewards(ManorBuildingChallenge.Offered.Pay(CurrencyObtainPass.庄园转盘_自动回复));
    }
}
