namespace Game.Modes.Fishing;

/// <summary>The island that stands for a pond, in the dusk while it is locked.</summary>
public static class PondIsle
{
    public static void ShowIsle(this Image isle, FishingLevelConfig pond)
    {
        isle.Show(pond.FishPondPreviewAsset);
        isle.Color = FishPondProxy.GetInstance().IsUnlocked(pond.ID) ? Color.White : Theme.ColorOf("common-light");
    }
}
