/// <summary>The lineup of the running level, when all of its roles are on the street at once.</summary>
public interface IMultiRoleLineup
{
    IReadOnlyList<int> RoleIDs { get; }

    /// <summary>-1 when all have fallen.</summary>
    int FirstLivingIndex { get; }

    /// <summary>Gives the fighting unit the look of a role.</summary>
    void ShowAs(RoleSprite unit, int roleID);
}
