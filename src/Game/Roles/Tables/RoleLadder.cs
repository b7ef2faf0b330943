namespace Game.Roles;

/// <summary>The levels and promotions that heroes climb. The level is never stored: it follows from experience and stars.</summary>
public sealed class RoleLadder
{
    private readonly List<RoleUpgradeTableData> _levels = [];
    private readonly List<RolePromotionTableData> _promotions;

    public RoleLadder(string levelTable, string promotionTable)
    {
        foreach (var row in TableDatas.GetRows(levelTable))
        {
            _levels.Add(new RoleUpgradeTableData(row, _levels.LastOrDefault()?.maxExpOfThisLevel ?? 0));
        }

        _promotions = [.. TableDatas.GetRows(promotionTable).Select(row => new RolePromotionTableData(row))];
    }

    public int MaxLevel => _levels.LastOrDefault()?.level ?? 1;

    public int MaxPromotionLevel => _promotions.LastOrDefault()?.starNum ?? 0;

    public RoleUpgradeTableData? Level(int level) => _levels.Find(row => row.level == level);

    public RolePromotionTableData? Promotion(int promotionLv)
    {
        foreach (var row in _promotions)
        {
            if (row.starNum == promotionLv)
            {
                return row;
            }
        }

        return null;
    }

    public int PiecesToTheTop(int promotionLv) =>
        _promotions.Where(row => row.starNum >= promotionLv).Sum(static row => Math.Max(0, row.requiredPieceCount));

    /// <summary>Experience beyond the cap is kept, and turns into levels with the next promotion.</summary>
    public (int Level, int Exp) GetLevelAndRemainingExp(int totleExp, int promotionLv)
    {
        if (Promotion(promotionLv) is not { maxLevel: var cap })
        {
            return (1, 0);
        }

        foreach (var row in _levels)
        {
            if (row.expForUpgrade == 0 || totleExp < row.maxExpOfThisLevel || row.level == cap)
            {
                return (row.level, totleExp - (row.maxExpOfThisLevel - row.expForUpgrade));
            }
        }

        return (1, 0);
    }

    /// <summary>The promotion level of a hero from an archive written when the ladder had four steps fewer.</summary>
    public int GetNewPromotionLv(int totleExp, int promotionLv)
    {
        const int InsertedPromotions = 4;
        if (promotionLv != 0)
        {
            return promotionLv > 0 ? promotionLv + InsertedPromotions : 0;
        }

        var level = _levels.Find(row => row.maxExpOfThisLevel > totleExp)?.level ?? 0;
        return _promotions.Find(row => row.maxLevel >= level)?.starNum ?? 0;
    }
}
