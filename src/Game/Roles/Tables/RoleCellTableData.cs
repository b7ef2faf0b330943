namespace Game.Roles;

/// <summary>One attribute that a hero raises for the whole team while owned, from a level or from a number of stars on.</summary>
public sealed class RoleCellTableData
{
    private const int PromotionCellIndex = 6;
    private const int PromotionValues = 11;

    private readonly float[] _valuesByPromotion = [];

    /// <summary>A level cell.</summary>
    public RoleCellTableData(TableDatas.RowHandle row, int index)
    {
        this.index = index;
        mark = AttributeParametersMark.First(row[$"Parameters{index}"]);
        value = row.Float($"Growth{index}");
        icon = row.Text($"Icon{index}");
        tipsKey = row.Text($"TipsKey{index}");
        unlcokLevel = row.Int($"Unlock{index}");
    }

    /// <summary>The promotion cell.</summary>
    public RoleCellTableData(TableDatas.RowHandle row)
    {
        index = PromotionCellIndex;
        mark = AttributeParametersMark.First(row["PromotionAttribute"]);
        icon = row.Text("PromotionAttributeIcon");
        tipsKey = row.Text("PromotionAttributeKey");
        _valuesByPromotion = [.. Enumerable.Range(1, PromotionValues).Select(i => row.Float($"PromotionValue{i}"))];
    }

    public int index { get; }

    public string tipsKey { get; }

    public string icon { get; }

    public AttributeParametersMark mark { get; }

    public float value { get; }

    /// <summary>0 or less never applies.</summary>
    public int unlcokLevel { get; }

    public bool isPromotionCell => index == PromotionCellIndex;

    public int unlockPromotionLevel => 5;

    public bool IsUnlocked(int level, int promotionLv) =>
        isPromotionCell ? promotionLv >= unlockPromotionLevel : unlcokLevel >= 1 && level >= unlcokLevel;

    /// <summary>What the cell adds once it is unlocked.</summary>
    public float ValueAt(int promotionLv) =>
        isPromotionCell ? _valuesByPromotion.ElementAtOrDefault(promotionLv - unlockPromotionLevel) : value;
}
