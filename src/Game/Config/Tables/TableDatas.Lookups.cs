/*
 * Each look-up fixes a table, and often a column, and passes the id to the general look-ups of
 * TableDatas. Those that return text give null for a missing table or row, while those that return
 * a number through Required throw instead.
 */
using System.Globalization;

namespace Game.Config;

// Look-ups that name a much-read table, so that features do not repeat table and column names.
public static partial class TableDatas
{
    private const string EndlessDungeonTable = "zombie_dungeon_level";

    public static string? GetBaseConfigData(int id, string field) => GetData(BaseConfig.TableName, id, field);
    /// <summary>
    /// Turns the numbered field into a column name first, then reads as the overload above does.
    /// </summary>
    public static string? GetBaseConfigData(int id, int field) => GetBaseConfigData(id, BaseConfig.Column(field));
    public static bool HasID_BaseConfig(int id) => HasId(BaseConfig.TableName, id);

    public static bool HasID_SystemOpen(string id) => HasId(SystemCsv.TableName, id);
    public static string? GetSystemUnlockTipsKey(string id) => GetData(SystemCsv.TableName, id, "Key");

    /// <summary>A shorter text for a place beside the locked thing.</summary>
    public static string? GetSystemUnlockTipsKey1(string id) => GetData(SystemCsv.TableName, id, "Key1");

    public static string? GetPartner(int id, string field) => GetData("partner", id, field);
    public static string? GetLevelTypeData(int id, string field) => GetData("level_type", id, field);
    public static string? GetQualityData(string id, string field) => GetData("quality", id, field);

    public static string? GetLeadIconName(int roleID) => GetData("lead", roleID, "LeadIcon");
    public static string? GetLeadSmallIconName(int roleID) => GetData("lead", roleID, "LeadIconSmall");
    public static string? GetLeadGradeName(int roleID) => GetData("lead", roleID, "GradeIcon");
    public static string? GetLeadSpineName(int roleID) => GetData("lead", roleID, "Spine");
    public static string? GetLeadNameKey(int roleID) => GetData("lead", roleID, "LeadNamekey");
    public static string? GetManorBuildingTypeNameKey(int typeid) => GetData("manor_buildingtype", typeid, "BuildingNameKey");

    public static int GetLeadPiceNum(int roleID) => Required<int>(GetData("lead", roleID, "ConvertPiece"));
    /// <summary>
    /// True only for a cell that reads as 1; another number, or text that does not convert, counts
    /// as hidden.
    /// </summary>
    public static bool IsLeadShow(int roleID) => CellParser.TryParse(GetData("lead", roleID, "Show"), out int show) && show == 1;
    public static IReadOnlyList<string>? GetEndlessDungeonIDs() => GetIds(EndlessDungeonTable);
    /// <summary>
    /// The last id is the greatest only while every id is an integer: 9 and 10 then stand in
    /// numeric order, whereas text order would put 10 first. A missing or empty table raises a
    /// FormatException.
    /// </summary>
    public static int GetMaxEndlessDungeonID() => Required<int>(GetEndlessDungeonIDs()?.LastOrDefault());

    public static int GetRandomToyID()
    {
        var ids = GetIds("toy_template") ?? [];
        // Picks a position in the id list, then reads the id there. With no ids there is nothing
        // at position 0, so Required throws.
        return Required<int>(ids.ElementAtOrDefault(Rng.Range(0, ids.Count)));
    }

    /// <summary>
    /// A null cell is parsed as empty text, so for an int a missing value fails with the same
    /// FormatException as a malformed one.
    /// </summary>
    private static T Required<T>(string? cell) where T : IParsable<T> => T.Parse(cell ?? "", CultureInfo.InvariantCulture);
}
