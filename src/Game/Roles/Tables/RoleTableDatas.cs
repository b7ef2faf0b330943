/*
 * Builds the hero catalogue from the tables and answers lookups on it. The constructor reads the
 * gifts first, groups them by hero, and hands them with the star bonuses to each RoleTableData.
 * GetInstance fetches the shared catalogue from TableCache. Questions about levels and promotions
 * go through Ladder, which picks the main or the themed ladder by a flag.
 */
namespace Game.Roles;

/// <summary>The catalogue of heroes and the ladders they climb, in the main game and in the themed activity.</summary>
public sealed class RoleTableDatas : ITableCache
{
    public const string TableName = "lead";
    public const string TableName_Upgrade = "lead_lv";
    public const string TableName_Promotion = "lead_promotion";
    public const string TableName_RisingStar = "exclusivestar_gift";
    public const string TableName_PromotionAttribute = "lead_promotionattribute";
    public const string TableName_Upgrade_activityTheme = "activity_theme_lead_lv";
    public const string TableName_Promotion_activityTheme = "activity_theme_lead_promotion";

    private const int FallbackRoleID = 100;

    private readonly RoleLadder _main = new(TableName_Upgrade, TableName_Promotion);
    /// <summary>
    /// The themed tables are read only when Ladder is first asked for them, and the result is then
    /// kept.
    /// </summary>
    private readonly Lazy<RoleLadder> _theme =
        new(() => new RoleLadder(TableName_Upgrade_activityTheme, TableName_Promotion_activityTheme));

    public RoleTableDatas()
    {
        // ToDictionary throws on a repeated id, so a duplicate gift or hero stops the whole
        // catalogue from being built.
        roleRisingStarTableDatas =
            TableDatas.GetRows(TableName_RisingStar).ToDictionary(row => row.IntID, row => new RisingStarTableData(row));
        // A lookup gives an empty sequence for a hero without gifts, so the constructor call below
        // needs no check.
        var gifts = roleRisingStarTableDatas.Values.ToLookup(gift => gift.roleID);
        roleTableDatas = TableDatas.GetRows(TableName)
            .ToDictionary(row => row.IntID, row => new RoleTableData(row, gifts[row.IntID], StarBonuses(row)));
        RoleIDs = [.. roleTableDatas.Keys];
        // The fallback id is used only when no hero has the unlock type Start; if several have it,
        // the first one found is taken.
        DefaultRoleID = roleTableDatas.Values.FirstOrDefault(role => role.roleUnlockType == RoleUnlockType.Start)?.roleID ?? FallbackRoleID;
    }

    /// <summary>By role id, ascending.</summary>
    public IReadOnlyDictionary<int, RoleTableData> roleTableDatas { get; }

    /// <summary>
    /// Callers share this one array, so sorting or changing it in place would show everywhere.
    /// </summary>
    public int[] RoleIDs { get; }

    /// <summary>By gift id.</summary>
    public IReadOnlyDictionary<int, RisingStarTableData> roleRisingStarTableDatas { get; }

    /// <summary>The hero that a new player starts with.</summary>
    public int DefaultRoleID { get; }

    public static RoleTableDatas GetInstance() => TableCache.Get<RoleTableDatas>();

    public RoleLadder Ladder(bool isMainLevelRole) => isMainLevelRole ? _main : _theme.Value;

    public RoleTableData? GetRoleTableData(int roleID) => roleTableDatas.GetValueOrDefault(roleID);

    /// <summary>
    /// Counts from 1: 1 to 5 are the level cells and 6 is the promotion cell. An index outside that
    /// range finds nothing.
    /// </summary>
    public RoleCellTableData? GetRoleCellTableData(int roleID, int cellIndex) =>
        GetRoleTableData(roleID)?.cellTableDatas.ElementAtOrDefault(cellIndex - 1);

    /// <summary>
    /// Needs the exact unlock level; a level between two cells finds nothing.
    /// </summary>
    public RoleCellTableData? GetRoleCellTableData_level(int roleID, int level) =>
        GetRoleTableData(roleID)?.cellTableDatas.FirstOrDefault(cell => cell.unlcokLevel == level);

    /// <summary>A hero's skill by its id or its hidden id.</summary>
    public RoleSkillBaseTableData? GetRoleSkillCellTableData(int roleID, int skillID) =>
        GetRoleTableData(roleID)?.skillTableDatas.FirstOrDefault(skill => skill.SkillIDs.Contains(skillID));

    public RisingStarTableData? GetRisingStarTableData(int roleID, int starNum) =>
        GetRoleTableData(roleID)?.risingStarTableDatas.FirstOrDefault(gift => gift.starNum == starNum);

    public RoleUpgradeTableData? GetRoleUpgradeTableData(int level, bool isMainLevelRole) => Ladder(isMainLevelRole).Level(level);

    public RolePromotionTableData? GetRolePromotionTableData(int promotionLv, bool isMainLevelRole) =>
        Ladder(isMainLevelRole).Promotion(promotionLv);

    /// <summary>
    /// If levels 1 and 2 need 100 and 150 experience, a total of 130 gives level 2 with 30 left
    /// over, provided the cap is at least 2. An unknown promotion level gives (1, 0).
    /// </summary>
    public (int Level, int Exp) GetLevelAndRemainingExp(int totleExp, int promotionLv, bool isMainLevelRole) =>
        Ladder(isMainLevelRole).GetLevelAndRemainingExp(totleExp, promotionLv);

    /// <summary>(0, 0) without a record.</summary>
    public (int Level, int Exp) GetRole_Level_Exp(RTSRoleItemData? itemData, bool isMainLevelRoleID) =>
        itemData is null ? (0, 0) : GetLevelAndRemainingExp(itemData.RoleExp, itemData.PromotionLv, isMainLevelRoleID);

    /// <summary>
    /// For star 3, Before is the bonus at star 2 and After the one at star 3; at star 1, Before is
    /// 0. An unknown hero gives an empty list.
    /// </summary>
    public List<(int AttributeID, float Before, float After)> GetRolePromotionAttributeBonusList(int roleID, int promotionLv) =>
        GetRoleTableData(roleID)?.rolePromotionAttributeTableData.Compare(promotionLv) ?? [];

    public string GetRoleConstellationIcon(int roleID) => GetRoleTableData(roleID)?.collectionIcon ?? "";

    [DigestsTables]
    private static void Prepare() => GetInstance();

    private static RolePromotionAttributeTableData StarBonuses(TableDatas.RowHandle role)
    {
        // The result can be ignored because RolePromotionAttributeTableData tests the row itself
        // and gives no bonuses for an invalid one.
        TableDatas.TryGetRow(TableName_PromotionAttribute, role.ID, out var row);
        return new RolePromotionAttributeTableData(row);
    }
}
