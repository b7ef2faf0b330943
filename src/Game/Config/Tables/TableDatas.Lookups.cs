using System.Globalization;

namespace Game.Config;

// Look-ups that name a much-read table, so that features do not repeat table and column names.
public static partial class TableDatas
{
    private const string EndlessDungeonTable = "zombie_dungeon_level";

    public static string? GetBaseConfigData(int id, string field) => GetData(BaseConfig.TableName, id, field);
    public static string? GetBaseConfigData(int id, int field) => GetBaseConfigData(id, BaseConfig.Column(field));
    public static bool HasID_BaseConfig(int id) => HasId(BaseConfig.TableName, id);

    public static bool HasID_SystemOpen(int id) => HasId(SystemCsv.TableName, id);
    public static bool HasID_SystemOpen(string id) => HasId(SystemCsv.TableName, id);
    public static string? GetSystemOpenUnlockTipsKey(string id) => GetSystemUnlockTipsKey(id);
    public static string? GetSystemUnlockTipsKey(string id) => GetData(SystemCsv.TableName, id, "Key");
    public static string? GetSystemUnlockTipsKey1(string id) => GetData(SystemCsv.TableName, id, "Key1");

    public static string? GetPartner(int id, string field) => GetData("partner", id, field);
    public static string? GetPartner(string id, string field) => GetData("partner", id, field);
    public static string? GetAttribute_key(int id, string field) => GetData("attribute_key", id, field);
    public static string? GetLevelData(int id, string field) => GetData("level", id, field);
    public static string? ActivityThemeLevelData(int id, string field) => GetData("activity_theme_level", id, field);
    public static string? GetLevelTypeData(int id, string field) => GetData("level_type", id, field);
    public static string? GetLevelDefeatWindowData(int id, string field) => GetData("level_defeatwindow", id, field);
    public static string? GetSkillData(int id, string field) => GetData("skill", id, field);
    public static string? GetFishBaseConfigData(int id, string field) => GetData("fish_baseconfig", id, field);
    public static string? GetActivityData(string id, string field) => GetData("activity_info", id, field);
    public static string? GetCommonItemData(string id, string field) => GetData("common_item", id, field);
    public static string? GetQualityData(string id, string field) => GetData("quality", id, field);
    public static string? GetFishGroupData(string id, string field) => GetData("fish_group", id, field);
    public static string? GetAvatarTableData(string id, string field) => GetData("avatar", id, field);

    public static string? GetSpriteDynamicAttribute(int id) => GetData(GameConstants.TABLE_SPRITE, id, "DynamicAttribute");
    public static string? GetSpriteType(int id) => GetData(GameConstants.TABLE_SPRITE, id, "Type");
    public static string? GetToyNameKey(int toyID) => GetData("toy_template", toyID, "ToyName");
    public static string? GetToyIconName(int toyID) => GetData("toy_template", toyID, "ToyIcon");
    public static string? GetWingAssetName(int wingID) => GetData("wing", wingID, "Res");
    public static string? GetLeadIconName(int roleID) => GetData("lead", roleID, "LeadIcon");
    public static string? GetLeadGradeName(int roleID) => GetData("lead", roleID, "GradeIcon");
    public static string? GetLeadSpineName(int roleID) => GetData("lead", roleID, "Spine");
    public static string? GetLeadNameKey(int roleID) => GetData("lead", roleID, "LeadNamekey");
    public static string? GetEndlessDungeonLayerBoss(string id) => GetData(EndlessDungeonTable, id, "BOSSSpine");
    public static string? GetManorBuildingTypeNameKey(int typeid) => GetData("manor_buildingtype", typeid, "BuildingNameKey");

    public static float GetLegion_StageArg(int id, string field) => Required<float>(GetData("legion_stage", id, field));
    public static float GetSprite_property_LegionArg(string id, string field) =>
        Required<float>(GetData("sprite_property_legion", id, field));
    public static int GetLeadPiceNum(int roleID) => Required<int>(GetData("lead", roleID, "ConvertPiece"));
    public static bool IsLeadShow(int roleID) => CellParser.TryParse(GetData("lead", roleID, "Show"), out int show) && show == 1;
    public static IReadOnlyList<string>? GetEndlessDungeonIDs() => GetIds(EndlessDungeonTable);
    public static int GetMaxEndlessDungeonID() => Required<int>(GetEndlessDungeonIDs()?.LastOrDefault());

    /// <summary>The factor and the addition that a level applies to an attribute; no level changes any.</summary>
    public static (float Factor, float Addition) GetLevelDifficultyData(int levelid, int index, int attrid) => (1f, 0f);

    public static int GetRandomToyID()
    {
        var ids = GetIds("toy_template") ?? [];
        return Required<int>(ids.ElementAtOrDefault(Rng.Range(0, ids.Count)));
    }

    private static T Required<T>(string? cell) where T : IParsable<T> => T.Parse(cell ?? "", CultureInfo.InvariantCulture);
}
