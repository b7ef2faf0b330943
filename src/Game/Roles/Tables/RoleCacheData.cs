namespace Game.Roles;

/// <summary>The normal attacks of each hero (single, double, triple), which the battle AI reads at every decision.</summary>
public sealed class RoleCacheData : ITableCache
{
    private readonly Dictionary<int, int[]> _normalAttacks = [];

    public void CacheConfig()
    {
        foreach (var row in TableDatas.GetRows(RoleTableDatas.TableName))
        {
            var parts = row.Text("ATKchanges").Split('&');
            if (parts.All(part => int.TryParse(part, out _)))
            {
                _normalAttacks[row.IntID] = [.. parts.Select(int.Parse)];
            }
            else if (GameConstants.OUTPUT_PRODEBUG)
            {
                Log.Error($"缓存lead表时异常: ID[{row.ID}]");
            }
        }
    }

    public int[] GetNormalAttacks(int roleID) => _normalAttacks.GetValueOrDefault(roleID) ?? [];
}
