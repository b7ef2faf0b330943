/*
 * Indexes the wing tables for quick lookup and checks them for gaps. CacheConfig builds the
 * indexes that the lookups read; until then they are empty and MaxStage is 1. FindProblems works
 * on the cached instance and returns one message for each gap that would break growing, starring
 * or buying.
 */
namespace Game.Growth;

/// <summary>The skins, stages, levels and stars of the wings.</summary>
public sealed class WingTableDatas : ITableCache, ITableCheck
{
    public const int MaxStar = 5;

    private Dictionary<(int Skin, int Star), WingStarTableData> _stars = [];
    private Dictionary<int, int> _expByLevel = [];

    public int MaxStage { get; private set; } = 1;

    public int[] freeAvatarIDList { get; private set; } = [];

    /// <summary>The skins that are unlocked and starred with materials.</summary>
    public WingAvatarTableData[] StarredSkins { get; private set; } = [];

    public void CacheConfig()
    {
        // The first row wins when a skin and star occur twice; without DistinctBy, ToDictionary
        // would throw.
        _stars = Rows<WingStarTableData>.All.DistinctBy(row => (row.wingId, row.star)).ToDictionary(row => (row.wingId, row.star));
        // A level listed twice throws here.
        _expByLevel = TableDatas.GetRows("wing_lv").ToDictionary(row => row.Int("LvMax"), row => row.Int("Exp_need"));
        // The highest id serves as the top, and GetNextStageLevel steps by one, so the ids must
        // run without gaps.
        MaxStage = Rows<WingPhaseTableData>.All.Select(row => row.id).DefaultIfEmpty(1).Max();
        freeAvatarIDList = [.. Rows<WingAvatarTableData>.All.Where(skin => skin.IsFree).Select(skin => skin.id)];
        StarredSkins = [.. Rows<WingAvatarTableData>.All.Where(skin => !skin.IsFree)];
    }

    public WingAvatarTableData? GetWingAvatarTableData(int avatarID) => Rows<WingAvatarTableData>.Find(avatarID);

    public WingPhaseTableData? GetWingPhaseTableData(int stageID) => Rows<WingPhaseTableData>.Find(stageID);

    /// <summary>
    /// Stars above the maximum read its row, so 7 reads 5. Negative stars are not clamped and
    /// normally find null.
    /// </summary>
    public WingStarTableData? GetWingStarTableData(int avatarID, int star) => _stars.GetValueOrDefault((avatarID, Math.Min(star, MaxStar)));

    /// <summary>Tells which skin a material belongs to.</summary>
    public WingStarTableData? GetWingItemStar(int itemID) => Rows<WingStarTableData>.All.FirstOrDefault(row => row.CostType == itemID);

    /// <summary>
    /// An unknown stage, such as the -1 after the top, gives an empty array instead of null.
    /// </summary>
    public (AttributeParametersMark Mark, float Value)[] GetAttributeValuesOfLevel(int stage, int lvInStage) =>
        GetWingPhaseTableData(stage)?.BonusesAt(lvInStage) ?? [];

    /// <summary>(-1, -1) at the very top.</summary>
    public (int Stage, int Level) GetNextStageLevel(int stage, int level) => GetWingPhaseTableData(stage) switch
    {
        { } row when level < row.maxLv => (stage, level + 1),
        not null when stage < MaxStage => (stage + 1, 1),
        _ => (-1, -1),
    };

    public int GetExpOfUpgrade(int lv) => _expByLevel[lv];

    public IEnumerable<string> FindProblems()
    {
        // Reads the cached tables, not this instance's own fields, which are empty unless
        // CacheConfig has run on it.
        var tables = TableCache.Get<WingTableDatas>();
        var skins = tables.StarredSkins
            .Where(skin => Enumerable.Range(0, MaxStar + 1).Any(star => tables.GetWingStarTableData(skin.id, star) is null))
            .Select(skin => $"wing_star: skin {skin.id} needs the stars 0 to {MaxStar}");
        // Guards GetExpOfUpgrade, which throws for a level without a row.
        var stages = Rows<WingPhaseTableData>.All
            .Where(stage => !Enumerable.Range(1, stage.maxLv).All(tables._expByLevel.ContainsKey))
            .Select(stage => $"wing_lv: a level of stage {stage.id} has no row");
        // A missing star 0 is reported here too, since no price equals null.
        var prices = tables.StarredSkins
            .Where(skin => skin.purchaseType == WingPurchaseType.Price && skin.price != tables.GetWingStarTableData(skin.id, 0)?.CostNum)
            .Select(skin => $"wing: skin {skin.id} states another price than its star 0");
        // One product must match both the payment id and the skin; two that match one each do not
        // count.
        var products = tables.StarredSkins
            .Where(skin => skin.purchaseType == WingPurchaseType.Product
                && Rows<PaymentProductInfo>.All.All(product => product.Key != skin.paymentID || product.GameProductID != skin.id))
            .Select(skin => $"application_payment: no product {skin.paymentID} for the wings {skin.id}");
        return [.. skins, .. stages, .. prices, .. products];
    }
}
