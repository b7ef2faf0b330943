namespace Game.Modes.DestroyBuilding;

/// <summary>The run that is fought.</summary>
public sealed class UIActivityRunningModel(int levelTypeId, int levelId) : UIModel
{
    public int levelTypeId { get; } = levelTypeId;

    public int levelId { get; } = levelId;
}
