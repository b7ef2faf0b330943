namespace Game.Meta;

/// <summary>The button to the main season pass.</summary>
public sealed class UIPassEntryView : SeasonEntry
{
    protected override Season? Running => LatestPassSystem.GetInstance().Current;
}
