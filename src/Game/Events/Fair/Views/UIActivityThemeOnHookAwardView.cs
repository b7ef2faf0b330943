namespace Game.Events.Fair;

/// <summary>Pays the theme gold that piled up while the player was away.</summary>
public sealed class UIActivityThemeOnHookAwardView : UIBaseView<UIActivityThemeOnHookAwardComponents, UIActivityThemeOnHookAwardModel>
{
    private bool _isPaid;

    public override UIModel CreateSample()
    {
        ThemeSamples.BeginRun();
        ActivityThemeProxy.CurrentStorageHelper.LastLeaveTime = 1;
        return UIActivityThemeOnHookAwardModel.For(ActivityThemeProxy.CurrentStorageHelper)!;
    }

    // Noting the time keeps these minutes from being paid again if the game is closed inside the theme.
    public override void Dismiss()
    {
        if (!_isPaid)
        {
            _isPaid = true;
            ActivityThemeProxy.CurrentStorageHelper.LastLeaveTime = TimeHelper.GetTimeStamp();
            CoinProxy.GetInstance()
                .AddCoinWithAnimation_OD(Model.awardCoinType, Model.awardCoinValue, Ui.Coin.Position, true, ActivityThemeSystem.Reason);
        }

        CloseSelf();
    }

    protected override void OnLoadedFunction() => Ui.Collect.Clicked.Add(Dismiss);

    protected override void OnOpenFunction() => _isPaid = false;

    protected override void RefreshLocalizationFunction()
    {
        var row = ActivityThemeSystem.Current.Row;
        Ui.Scene.Show(row, row.basicRoleID);
        Ui.Words.Format("fair_idle_minutes", $"<b><size=40><color=#9A62C3>{Model.time}</color></size></b>");
        Ui.Gold.Text = Model.awardCoinValue.ToString();
        Ui.Speed.Text = Model.speed + "/m";
    }
}
