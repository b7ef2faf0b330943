namespace Game.Modes.Stronghold;

/// <summary>The stronghold's hill with its altars, the two boosts, and the way to the sacrifices.</summary>
public sealed class UIStrongholdMainView : UIBaseView<UIStrongholdMainComponents>
{
    private const long RefreshMilliseconds = 500;

    private static StrongholdProxy Store => StrongholdProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel? CreateSample()
    {
        UIStrongholdModel.Sample();
        return null;
    }

    public override void Dismiss()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        UIManagerExtension.ExitHuntView();
    }

    protected override void OnLoadedFunction()
    {
        Ui.Collect.Clicked.Add(() => Collect(Store.Altars));
        Ui.Sacrifice.Clicked.Add(() => Views.Open<UISacrificeView>());
    }

    protected override void OnOpenFunction()
    {
        OpenScope.Every(RefreshMilliseconds, RefreshLocalizationFunction);
        RefreshLocalizationFunction();
        UIMotion.Cascade(Ui.Altars.Select(altar => (Node)altar.Root));
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Altars.Show(Store.Altars, ShowAltar);
        Ui.Boosts.Show([StrongholdBoost.Expedite, StrongholdBoost.Capacity], (button, boost) =>
        {
            button.Icon.Show(boost.Icon);
            button.Icon.Grey = boost.SecondsLeft == 0;
            button.Left.Text = boost.SecondsLeft > 0
                ? TimeHelper.FormatDuration(boost.SecondsLeft)
                : Localization.Format("stronghold_boost");
            button.Root.Clicked.Set(() => Views.Open<UIStrongholdStrengthView>(new UIStrongholdStrengthModel(boost)));
        });
    }

    private void ShowAltar(UIStrongholdMainComponents.Altar parts, StrongholdEntity altar)
    {
        var isOpen = altar.Record.Unlocked;
        var needsTroop = isOpen && !altar.HaveTroop && !altar.Stored.GreaterThanZero;
        parts.Root.Name = $"Altar{altar.Row.ID}";
        parts.Pedestal.Interactable = isOpen;
        parts.Pedestal.Clicked.Set(() => Views.Open<UIStrongholdInfoView>(new UIStrongholdModel(altar)));
        parts.Sign.Show(altar.Row.SignIcon);
        parts.Troop.ShowRole(altar.Record.Troop);
        parts.Glow.Active = altar.IsSuited;
        parts.Level.Text = $"Lv{altar.Record.Level}";
        parts.Weak.Active = altar.HaveDebuff;
        parts.Lock.Active = !isOpen;
        parts.Condition.Key = TableDatas.GetRow("system_open", altar.Row.SystemopenID).Text("Key");
        parts.Add.Active = needsTroop;
        parts.Add.Clicked.Set(() => Views.Open<UIStrongholdSelectView>(new UIStrongholdModel(altar)));
        parts.Store.Active = isOpen && !needsTroop;
        parts.Store.Clicked.Set(() => Collect([altar]));
        parts.Stored.Text = UIHelper.FormatAmount(altar.Stored);
        parts.Full.ActiveValue = altar.IsFull;
        parts.Progress.Value = altar.IsFull ? 1 : altar.Coin.GetProgress(TimeHelper.GetTimeStamp(true));
    }

    private void Collect(List<StrongholdEntity> altars)
    {
        if (Store.Collect(altars) is { Items.Count: > 0 } granted)
        {
            UICommonTools.ShowRewards(granted);
            RefreshLocalizationFunction();
            return;
        }

        UICommonTools.ShowTips("stronghold_empty");
    }
}
