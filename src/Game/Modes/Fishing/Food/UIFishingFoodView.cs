namespace Game.Modes.Fishing;

/// <summary>The day's snacks, and how long those eaten still last.</summary>
public sealed class UIFishingFoodView : UIBaseView<UIFishingFoodComponents>
{
    private static FishingFoodProxy Food => FishingFoodProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Eat.Clicked.Add(() =>
        UIVideoPopupModel.Offer(FishingFoodProxy.AdID, Localization.Format("钓鱼餐厅文字key05"), () =>
        {
            Food.AddBuff();
            RefreshLocalizationFunction();
            Ui.Time.Bump();
        }));

    protected override void OnOpenFunction() => OpenScope.EverySecond(RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Snacks.Show([.. Rows<FishFoodRow>.All.Index()], (card, entry) =>
        {
            var (index, snack) = entry;
            card.Picture.Show(snack.FishBuffIcon);
            card.Picture.Grey = index < Food.Data.VaildStartIndex;
            card.Working.Active = !card.Picture.Grey && index < Food.Data.CurrentIndex;
            card.Ring.Active = snack == Food.Next;
            (card.Title.Key, card.Bonus.Text) = (snack.FishBuffName, $"{snack.Bonus.Name} +{snack.Bonus.Text}");
        });
        Ui.Time.Active = Food.SecondsLeft > 0;
        Ui.Time.Value = (float)Food.SecondsLeft / Math.Max(1, Food.Data.EndStamp - Food.Data.StartStamp);
        Ui.TimeText.Format("钓鱼餐厅文字key04", TimeHelper.FormatDuration(Food.SecondsLeft));
        Ui.Eat.Active = Food.Next != null;
        Ui.Story.Key = Ui.Eat.Active ? "钓鱼餐厅文字key05" : "钓鱼餐厅文字key08";
        Ui.Eat.Show(FishingFoodProxy.AdID, Localization.Format("钓鱼餐厅文字key02"));
    }
}
