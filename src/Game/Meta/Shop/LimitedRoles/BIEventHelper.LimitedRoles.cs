namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary>The day is -1 for a look at the offer.</summary>
    public static void SendLimitedRolesPackage(int packageID, int day) => SendEvent("Roles", ("roles_id", packageID), ("roles_days", day));
}
