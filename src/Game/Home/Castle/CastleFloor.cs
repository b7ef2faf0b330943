namespace Game.Home;

/// <summary>
/// A feature's floor in the castle. A subclass is all it takes: its row of table "castle" gives the order, the unlock id and the look.
/// It holds no state of the player's, since it outlives a logout.
/// </summary>
public abstract class CastleFloor(UICastleItemType id)
{
    public UICastleItemType ID { get; } = id;

    public CastleRow Row => Rows<CastleRow>.Get((int)ID);

    public bool IsUnlocked => SystemManagement.IsSystemOpen(Row.SystemID);

    /// <summary>Asked only while the floor is unlocked.</summary>
    public virtual bool HasRedpoint => false;

    /// <summary>Whether the floor's red point also lights the castle's tab.</summary>
    public virtual bool LightsTab => true;

    /// <summary>Whether something finished waits to be taken, which turns the button yellow.</summary>
    public virtual bool IsReady => false;

    /// <summary>A translated line for under the name of a floor that has no currency.</summary>
    public virtual string Note => "";

    public abstract void Enter();
}
