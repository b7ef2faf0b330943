namespace Game.Events.Fair;

/// <summary>The fair's route: a tent for each theme type, the hero at the open one, and a souvenir from each that was visited.</summary>
public sealed class UIActivityThemeProgressMapView : UIBaseView<UIActivityThemeProgressMapComponents>
{
    private const float Zigzag = 210;
    private const float UnbuiltAlpha = 0.55f;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void RefreshLocalizationFunction() =>
        Ui.Places.Show([.. Rows<ActivityThemeTableData_Open>.All.DistinctBy(row => row.type).Index()], (place, stop) =>
        {
            place.Stop.LocalPosition = new Vector2(stop.Index % 2 == 0 ? -Zigzag : Zigzag, 0);
            ShowPlace(place, stop.Item);
        });

    private void ShowPlace(UIActivityThemeProgressMapComponents.Place place, ActivityThemeTableData_Open row)
    {
        var running = ActivityThemeTableDatas.Foremost;
        var isOpen = running.Row.type == row.type && running.HasBegun(ActivityState.PRE);
        var isStrange = !isOpen && !ThemeSouvenirs.HasVisited(row.type);
        place.Stop.Name = $"Item_a{row.type}";
        place.Tent.Show(row.entranceBG);
        place.Tent.Grey = isStrange && row.id < running.ID;
        place.Tent.Alpha = isStrange && !place.Tent.Grey ? UnbuiltAlpha : 1;
        place.Title.Key = row.entranceNameKey;
        place.Hero.Active = isOpen;
        place.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        place.Award.Active = ThemeSouvenirs.IsWaiting(row.type);
        UIHelper.SetCoinIcon(place.Coin, ThemeSouvenirs.Currency);
        place.Amount.Text = $"{ThemeSouvenirs.Amount}";
        place.Stop.Clicked.Set(() =>
        {
            place.Tent.Bump();
            ThemeSouvenirs.Collect(row.type, place.Coin.Position);
            RefreshLocalizationFunction();
        });
    }
}
