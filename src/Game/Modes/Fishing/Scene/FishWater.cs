namespace Game.Modes.Fishing;

/// <summary>Water seen from the side, with fish swimming in it.</summary>
public sealed class FishWater : Box
{
    private const float AquariumZoom = 1.4f;

    private static readonly Color Known = new(0.6f, 0.8f, 1, 0.5f);
    private static readonly Color Shadow = new(0, 0, 0.1f, 0.22f);

    private FishWaterComponents Parts => field ??= FishWaterComponents.Bind(this);

    /// <summary>A pond, whose fish are mere shadows until they have been caught there.</summary>
    public void ShowPond(FishingLevelConfig pond)
    {
        (Color, BottomColor) = (Color.Parse(pond.Shallows), Color.Parse(pond.Depths));
        Parts.Swimmers.Show([.. pond.Items.Where(item => item.IsFish)], (swimmer, item) =>
        {
            // The pieces of a figure would show through one another.
            swimmer.Root.Show(item);
            swimmer.Root.Actor.Enabled = false;
            swimmer.Shade.Show(item.UIIcon);
            swimmer.Shade.Color = FishPondProxy.GetInstance().GetRecord(pond.ID, item.ID) != null ? Known : Shadow;
        });
    }

    public void ShowAquarium() => Parts.Swimmers.Show([.. FishbowlProxy.GetInstance().Fishes], (swimmer, fish) =>
    {
        swimmer.Root.Show(fish.Read().Item, AquariumZoom);
        swimmer.Crown.Active = fish.Read().IsKing;
    });
}
