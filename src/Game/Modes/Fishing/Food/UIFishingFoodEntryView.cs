namespace Game.Modes.Fishing;

/// <summary>The way to the galley, with a lamp for each snack of the day: lit while it works, and dark until it is eaten.</summary>
public sealed class UIFishingFoodEntryView : Widget
{
    private UIFishingFoodEntryComponents Parts => field ??= UIFishingFoodEntryComponents.Bind(this);

    public void Refresh()
    {
        var (food, eaten) = (FishingFoodProxy.GetInstance(), FishingFoodProxy.GetInstance().Data.CurrentIndex);
        Parts.Dot.ActiveValue = FishProxy.GetInstance().IsAtPond && food is { Next: not null, SecondsLeft: 0 };
        Parts.Lamps.Count = Rows<FishFoodRow>.All.Count;
        for (var index = 0; index < Parts.Lamps.Count; index++)
        {
            var isWorking = food.Data.HasStarted && index >= food.Data.VaildStartIndex && index < eaten;
            Parts.Lamps[index].Root.Color = Theme.ColorOf(isWorking ? "chosen" : index < eaten ? "clear" : "plum-4");
        }
    }

    protected override void OnBuilt() => Parts.Galley.Clicked.Add(() => UIManager.GetInstance().Open<UIFishingFoodView>());
}
