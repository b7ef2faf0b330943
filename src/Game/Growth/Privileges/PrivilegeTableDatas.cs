/*
 * Fetches VIP level and bonus rows by their IDs.
 */
namespace Game.Growth;

/// <summary>The VIP levels and their bonuses.</summary>
public static class PrivilegeTableDatas
{
    /// <summary>
    /// Takes the last row as the top, which needs rows in rising level order.
    /// </summary>
    public static int maxLevel => Rows<PrivilegeTable>.All[^1].Level;

    public static PrivilegeTable GetConfig(int level) => Rows<PrivilegeTable>.Get(level);

    public static PrivilegeBuffTable GetBuffConfig(int id) => Rows<PrivilegeBuffTable>.Get(id);
}
