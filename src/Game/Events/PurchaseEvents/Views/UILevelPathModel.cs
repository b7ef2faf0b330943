namespace Game.Events.PurchaseEvents;

/// <summary>Whether a level map follows a win, so that the hero leaps on.</summary>
public sealed class UILevelPathModel(bool isOpenBySuccessed) : UIModel
{
    public bool IsOpenBySuccessed { get; } = isOpenBySuccessed;
}
