namespace Game.Meta;

/// <summary>The button to the gala pass.</summary>
public sealed class UIGalaPassEntryView : SeasonEntry
{
    protected override ISeasonPass Pass => GalaPassSystem.GetInstance();
}
