namespace Game.Roles;

/// <summary>What a hero's card shows. A level of 0 means that the hero is not owned.</summary>
public sealed record RoleCardState(int RoleID, int Level, int Stars, int Pieces = 0)
{
    public bool IsOwned => Level > 0;

    /// <summary>The PvP power, which an owned hero's card shows in place of name and pieces.</summary>
    public OperationData? Power { get; init; }

    /// <summary>Only the player's own heroes show their toy and their pieces.</summary>
    public bool ShowsToy { get; init; }

    /// <summary>One of the player's heroes in the main game.</summary>
    public static RoleCardState Of(int roleID)
    {
        var roles = SystemsManager.GetInstance().roleSystem;
        var store = roles.ProxyLogic;
        return new(roleID, roles.GetRole_Level_Exp(roleID).Level, store.GetRolePormotionLevel(roleID), store.GetRolePiece(roleID))
        {
            ShowsToy = true,
        };
    }

    /// <summary>A hero of another player.</summary>
    public static RoleCardState Of(RoleInfo snapshot)
    {
        var hero = snapshot.ItemData ?? new ItemData();
        return new((int)hero.ItemId, Math.Max(1, (int)hero.PropLevel), (int)hero.StarLevel)
        {
            Power = snapshot.FightData is { } power ? (OperationData)power : OperationData.Zero,
        };
    }
}
