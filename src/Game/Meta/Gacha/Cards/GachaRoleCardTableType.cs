namespace Game.Meta;

public enum GachaRoleCardTableType
{
    Permanent = 1,

    /// <summary>Runs on a range of days, counted from the player's first.</summary>
    Limited_Birth = 2,
    Limited_Date = 3,
}
