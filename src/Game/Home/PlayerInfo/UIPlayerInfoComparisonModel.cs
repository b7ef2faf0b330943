namespace Game.Home;

/// <summary>The player to compare with, and where to go when the comparison is dismissed.</summary>
public sealed class UIPlayerInfoComparisonModel(PvpPlayerInfoModel other, Action? onClose = null) : UIModel
{
    public PvpPlayerInfoModel otherPlayerInfoModel { get; } = other;

    public Action? onCloseCB { get; } = onClose;
}
