namespace Game.Services;

/// <summary>The levels that watching videos leads through.</summary>
public static class AdvertisementVipTableDatas
{
    public static AdvertisementVipTableData? GetTableData(int level) => Rows<AdvertisementVipTableData>.Find(level);

    /// <summary>The level that so many videos reach, and how many of them count towards the next.</summary>
    public static int GetLevelByExp(int exp, out int remainder)
    {
        (var level, remainder) = (0, 0);
        foreach (var row in Rows<AdvertisementVipTableData>.All)
        {
            (level, remainder) = (row.level, exp);
            if (row.expOfUpgrade < 0 || exp < row.expOfUpgrade)
            {
                break;
            }

            exp -= row.expOfUpgrade;
        }

        return level;
    }
}
