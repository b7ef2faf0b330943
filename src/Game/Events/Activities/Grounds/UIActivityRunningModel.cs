namespace Game.Events.Activities;

/// <summary>A damage run: who fights, and the chests that the best damage so far has reached or may still reach.</summary>
public sealed class UIActivityRunningModel(int levelTypeId, int levelId) : UIModel
{
    public int levelTypeId { get; } = levelTypeId;

    public int levelId { get; } = levelId;

    public IReadOnlyList<int> RoleIDs { get; init; } = [];

    public IReadOnlyList<(OperationData Damage, int DropID, bool IsClaimed)> Chests { get; init; } = [];

    /// <summary>The share of the chests' track that is filled.</summary>
    public float Progress { get; init; }
}
