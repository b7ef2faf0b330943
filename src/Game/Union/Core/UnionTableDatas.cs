/*
 * Turns numbers and ids into what the union screens show: limits and prices from the base config,
 * and flags, level caps, entry conditions and permissions from the union tables. Nothing is stored
 * here, so each property reads its setting again whenever it is asked. Flag and level lookups
 * share one fallback for unknown ids, while the restriction lookups have defaults of their own.
 */
namespace Game.Union;

/// <summary>What the union's screens look up in its tables.</summary>
public static class UnionTableDatas
{
    public static int RenamePrice => BaseConfig.Int(464);
    public static int MaxNoticeLength => BaseConfig.Int(465);
    public static int MaxNameLength => BaseConfig.Int(466);
    public static int NoticeCD => BaseConfig.Int(467);
    public static int CreatCost => BaseConfig.Int(468);
    public static int ApplicationsPerPage => BaseConfig.Int(470);
    public static int MaxViceLeaders => BaseConfig.Int(471);
    /// <summary>
    /// A setting of zero or less gives 300, so the interval is always positive.
    /// </summary>
    public static int RefreshSeconds => BaseConfig.Int(472) is > 0 and var seconds ? seconds : 300;

    public static int[] FlagIds => [.. TableDatas.GetRows("union_flag").Select(row => row.IntID)];

    public static int RestrictionCount => TableDatas.GetRows("union_restrict").Count();

    public static string GetFlag(int id) => RowOrFirst("union_flag", id).Text("Flag");

    public static int GetMaxPeopleCount(int level) => RowOrFirst("union_lv", level).Int("UserNum");

    public static int GetMaxExp(int level) => RowOrFirst("union_lv", level).Int("ExpNum");

    /// <summary>
    /// The job is clamped to 0 to 2 and added to 2, so the keys run from key2 to key4; a job
    /// numbered 7 still gives key4.
    /// </summary>
    public static string GetJobName(UnionJob job) => Localization.Format($"联盟本地化key{2 + Math.Clamp((int)job, 0, 2)}");

    public static string? GetJobIcon(UnionJob job) => job switch
    {
        UnionJob.Leader => "icon-cur-vip",
        UnionJob.SecLeader => "icon-star",
        _ => null,
    };

    /// <summary>
    /// The join list uses this as the least main episode a player must have reached; an unknown id
    /// gives 0.
    /// </summary>
    public static int GetLevelConditionMaxLv(int id) => TableDatas.TryGetRow("union_restrict", id, out var row) ? row.Int("MaxLv") : 0;

    public static string GetLevelConditionDesc(int id) => TableDatas.TryGetRow("union_restrict", id, out var row)
        ? Localization.Format(row.Text("Text"), LevelCatalogue.Find(row.Int("MaxLv"))?.levelNumberShowing)
        : Localization.Format("联盟本地化key19");

    public static string GetJoinModeName(int mode) => Localization.Format(mode == UnionBaseInfo.OpenToAll ? "联盟本地化key17" : "联盟本地化key18");

    /// <summary>
    /// Other jobs and null are refused before the table is read. For the two leading jobs the
    /// action's number is the row id, and only a 1 in the job's column permits it.
    /// </summary>
    public static bool May(UnionJob? job, UnionActionType action) => job is UnionJob.Leader or UnionJob.SecLeader
        && TableDatas.GetRow("union_permissions", (int)action).Int(job == UnionJob.Leader ? "Leader" : "ViceLeader") == 1;

    /// <summary>Robots speak in text keys, so that everybody reads them in their own language; people's words stay as they are.</summary>
    public static string Words(string text) => text.StartsWith("union_say_", StringComparison.Ordinal) ? Localization.Format(text) : text;

    public static string NoticeOf(UnionBaseInfo union) => union.Notice == "" ? Localization.Format("联盟初始公告") : Words(union.Notice);

    /// <summary>
    /// Row 1 has to exist in each table passed here, since the fallback relies on it.
    /// </summary>
    private static TableDatas.RowHandle RowOrFirst(string table, int id) =>
        TableDatas.TryGetRow(table, id, out var row) ? row : TableDatas.GetRow(table, 1);
}
