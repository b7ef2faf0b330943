namespace Game.Roles;

/// <summary>The heroes that the game shows, in the orders of the lists. Owned heroes always come first.</summary>
public static class RoleRoster
{
    private static IEnumerable<int> AllRoleIDs => RoleTableDatas.GetInstance().roleTableDatas.Keys;

    /// <summary>By level, then stars, then id; the leader, if one is given, before all.</summary>
    public static List<RoleCardState> ByGrowth(int leaderID = 0) => ByGrowth(Shown(AllRoleIDs), leaderID);

    /// <summary>Also those whom the game shows nowhere else.</summary>
    public static List<RoleCardState> WithHidden() => ByGrowth(AllRoleIDs.Select(RoleCardState.Of));

    /// <summary>The strongest first, with their PvP power; no candidates means every hero.</summary>
    public static List<RoleCardState> ByPower(IReadOnlyList<int>? candidates) =>
    [
        .. Shown(candidates is { Count: > 0 } ? candidates : AllRoleIDs)
            .Select(role => role with { Power = RoleProxy.GetInstance().GetPvpPower(role.RoleID, role.Stars) })
            .OrderByDescending(role => role.IsOwned)
            .ThenByDescending(role => role.Power),
    ];

    private static List<RoleCardState> ByGrowth(IEnumerable<RoleCardState> roles, int leaderID = 0) =>
    [
        .. roles
            .OrderByDescending(role => (role.IsOwned, role.RoleID == leaderID, role.Level, role.Stars))
            .ThenBy(role => role.RoleID),
    ];

    private static IEnumerable<RoleCardState> Shown(IEnumerable<int> roleIDs) =>
        roleIDs.Where(TableDatas.IsLeadShow).Select(RoleCardState.Of);
}
