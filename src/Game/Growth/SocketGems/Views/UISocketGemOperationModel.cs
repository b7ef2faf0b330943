namespace Game.Growth;

/// <param name="displayTipsContent">Only describes the gem, without buttons.</param>
public sealed class UISocketGemOperationModel(int propID, bool displayTipsContent) : UIModel
{
    public int propID { get; } = propID;

    public bool displayTipsContent { get; } = displayTipsContent;

    public Action? OnClosed { get; init; }
}
