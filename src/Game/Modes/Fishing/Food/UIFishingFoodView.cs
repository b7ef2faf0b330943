/*
 * Shows the next snack, the bonuses of the running blessing and its time. Eating goes through the
 * offer, whose callback calls AddBuff. The view is redrawn after that, and when a blessing ends or
 * the day changes; between these, just the time is updated every second.
 */
namespace Game.Modes.Fishing;

/// <summary>The day's next snack, and what those eaten still give.</summary>
public sealed class UIFishingFoodView : UIBaseView<UIFishingFoodComponents>
{
    /// <summary>
    /// Attributes beyond the first three get no line.
    /// </summary>
    private const int MostBonuses = 3;

    private static FishingFoodProxy Food => FishingFoodProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Eat.Clicked.Add(() =>
        UIVideoPopupModel.Offer(FishingFoodProxy.AdID, Localization.Format("钓鱼餐厅文字key05"), () =>
        {
            Food.AddBuff();
            // AddBuff posts no message for a new snack, so the view refreshes itself.
            RefreshLocalizationFunction();
            Ui.Time.Bump();
        }));

    protected override void OnOpenFunction()
    {
        MSG_FISHING_FOOD_BLESS_END.Listen(OpenScope, RefreshLocalizationFunction);
        MSG_FISHING_FOOD_REFRESH_FOOD.Listen(OpenScope, RefreshLocalizationFunction);
        OpenScope.EverySecond(ShowTime);
    }

    protected override void RefreshLocalizationFunction()
    {
        ShowFood();
        ShowBonuses();
        ShowTime();
    }

    private static string PercentOf(float value) => "+" + UIHelper.FormatPercent(value, "F2");

    private void ShowFood()
    {
        Ui.Served.Active = Food.Next != null;
        Ui.Empty.Active = Food.Next == null;
        // Seen when no snack is left to offer: the first text is for a blessing that still runs
        // before closing time, the second for the other cases.
        Ui.Empty.Key = !FishingFoodProxy.IsClosed && Food.Data.HasStarted ? "钓鱼餐厅文字key09" : "钓鱼餐厅文字key08";
        if (Food.Next is { } snack)
        {
            Ui.Picture.Show(snack.FishBuffIcon);
            Ui.Snack.Key = snack.FishBuffName;
            Ui.Bonus.Text = snack.Bonus.Name + PercentOf(snack.Bonus.Value);
            Ui.Eat.Show(FishingFoodProxy.AdID, Localization.Format("钓鱼餐厅文字key02"));
        }
    }

    private void ShowBonuses()
    {
        Ui.Blessing.Active = Food.Data.HasStarted;
        Ui.None.Active = !Food.Data.HasStarted;
        Ui.None.Key = Food.Next == null ? "钓鱼餐厅文字key06" : "钓鱼餐厅文字key07";
        // Hidden once there is neither a blessing nor a snack to come.
        Ui.Story.Active = Food.Data.HasStarted || Food.Next != null;
        // The lines come from the whole snack table, not from what was eaten, while the values
        // come from the Food system.
        Ui.Bonuses.Show([.. FishFoodRow.GetAttributes().Take(MostBonuses)], (line, key) =>
        {
            var value = FishingAttributeManager.GetValueBySystem(FishingAttributeSystem.Food, key);
            line.Root.Show(new FishingBonus(key, value), PercentOf(value));
        });
    }

    private void ShowTime()
    {
        // The share of the whole blessing: 300 of 1200 seconds gives 0.25. Before the first snack
        // both stamps can be equal, and the 1 prevents a division by zero.
        Ui.Time.Value = (float)Food.SecondsLeft / Math.Max(1, Food.Data.EndStamp - Food.Data.StartStamp);
        Ui.TimeText.Text = TimeHelper.FormatTime(TimeFomatTypeEnum.NO_HOUR, (int)Food.SecondsLeft);
    }
}
