namespace Game.Modes.Fishing;

/// <summary>Water seen from the side, with fish swimming in it.</summary>
public sealed class FishWater : Box
{
    private const float AquariumZoom = 1.4f;

    private static readonly Color Shadow = new(0.1f, 0.1f, 0.4f, 0.28f);

    private FishWaterComponents Parts => field ??= FishWaterComponents.Bind(this);

    /// <summary>A pond, whose fish are mere shadows until they have been caught there.</summary>
    public void ShowPond(FishingLevelConfig pond)
    {
        (Color, BottomColor) = (Color.Parse(pond.Shallows), Color.Parse(pond.Depths));
        Parts.Swimmers.Show([.. pond.Items.Where(item => item.IsFish)], (swimmer, item) =>
        {
            swimmer.Root.Show(item);
            swimmer.Root.Color = FishPondProxy.GetInstance().GetRecord(pond.ID, item.ID) != null ? new Color(0.6f, 0.8f, 1, 0.5f) : Shadow;
        });
    }

    public void ShowAquarium() => Parts.Swimmers.Show([.. FishbowlProxy.GetInstance().Fishes], (swimmer, fish) =>
    {
        swimmer.Root.Show(fish.Read().Item, AquariumZoom);
        swimmer.Crown.Active = fish.Read().IsKing;
    });
}
