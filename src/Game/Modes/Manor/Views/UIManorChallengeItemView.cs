/*
 * Shows the rung of the ladder on offer, with its rewards, and lets the player fight it or sweep
 * it. A fight goes on to the team screen; a sweep pays the rung at once. The sweep buff decides
 * which way is open, and an action already taken on this landing puts the open one to rest.
 */
namespace Game.Modes.Manor;

/// <summary>The next battle of the manor house's ladder. Fighting or sweeping it is the action of a landing.</summary>
public sealed class UIManorChallengeItemView : UIBaseView<UIManorChallengeItemComponents, UIManorChallengeItemModel>
{
    private static bool CanSweep => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.ManorVip_Sweep);

    public override UIModel CreateSample()
    {
        // Called for the state it prepares; the square it returns is not needed.
        ManorSample.Square(ManorItemLogicType.StartingPoint);
        return new UIManorChallengeItemModel(ManorBuildingType.ManorHouse);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Sweep.Clicked.Add(OnClickSweep);
        Ui.Challenge.Clicked.Add(OnClickChallenge);
    }

    /// <summary>
    /// The buff can change while the view is open, and the buttons depend on it.
    /// </summary>
    protected override void OnOpenFunction() => MSG_GLOBAL_BUFF_CHANGED.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());

    protected override void RefreshLocalizationFunction()
    {
        var (rung, hasActed) = (ManorBuildingChallenge.Offered, ManorProxy.CurrentStorageHelper.IsAction());
        var house = Rows<ManorBuildingType>.Get(Model.ItemConfigID);
        Ui.Panel.Title.Key = house.BuildingNameKey;
        Ui.House.Show(house.BuildingIcon);
        Ui.Level.Format("庄园界面文字key22", rung.ID);
        Ui.Rewards.ShowDrop(rung.DropID);
        Ui.Hint.Key = hasActed ? "manor_ladder_roll_first" : "manor_ladder_rules";
        Ui.Challenge.Active = Ui.SweepLock.Active = !CanSweep;
        Ui.Challenge.RestsFor(hasActed ? "manor_ladder_roll_first" : null);
        // Without the buff the sweep button stays awake even after an action, because it then
        // leads to the VIP screen and not to a sweep.
        Ui.Sweep.RestsFor(hasActed && CanSweep ? "manor_ladder_roll_first" : null);
    }

    private void OnClickChallenge()
    {
        CloseSelf();
        UIManager.GetInstance().Open<UIManorChooseRoleView>(new UIManorChooseRoleModel(ManorBuildingChallenge.Offered.LevelID));
    }

    private void OnClickSweep()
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
