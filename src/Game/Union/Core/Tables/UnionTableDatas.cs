/*
 * Answers what the union's screens ask of its tables: prices and limits, flags, levels, jobs,
 * permissions and bosses. Nothing is kept between calls, so the rows must be loaded before the
 * first one, and the lookup of bosses by weekday is built again at each read. Where the server may
 * send an id without a row, several methods fall back on a default row or value.
 */
namespace Game.Union;

/// <summary>What the union's screens look up in its tables.</summary>
public static class UnionTableDatas
{
    /// <summary>
    /// The Type that marks the limited-time boss among the bosses, and its stages in StagesOf.
    /// </summary>
    public const int LimitBossType = 4;

    public static int RenamePrice => BaseConfig.Int(464);
    public static int MaxNoticeLength => BaseConfig.Int(465);
    public static int MaxNameLength => BaseConfig.Int(466);
    public static int NoticeCD => BaseConfig.Int(467);
    public static int CreatCost => BaseConfig.Int(468);
    public static int ApplicationsPerPage => BaseConfig.Int(470);
    public static int MaxViceLeaders => BaseConfig.Int(471);
    /// <summary>
    /// Sets the pace of the repeating timer in UnionProxy, so a value of 0 or less is replaced by
    /// 300.
    /// </summary>
    public static int RefreshSeconds => BaseConfig.Int(472) is > 0 and var seconds ? seconds : 300;

    /// <summary>
    /// With several such rows the last in table order wins; without one, Last throws.
    /// </summary>
    public static UnionBossInfoTable LimitBossInfoTable => Rows<UnionBossInfoTable>.All.Last(boss => boss.BossType == LimitBossType);

    /// <summary>The bosses of each weekday, from 1 for Monday, in their order.</summary>
    public static ILookup<int, UnionBossInfoTable> UnionBossInfoTables_DayDic =>
        Rows<UnionBossInfoTable>.All.OrderBy(boss => boss.BossType).ToLookup(boss => boss.DayByWeek);

    /// <summary>
    /// An id without a row shows the first flag of the table.
    /// </summary>
    public static string GetFlag(int id) => (Rows<UnionIconTable>.Find(id) ?? Rows<UnionIconTable>.All[0]).Name;

    public static int GetMaxPeopleCount(int level) => LevelOrFirst(level).UserNum;

    public static int GetMaxExp(int level) => LevelOrFirst(level).Exp;

    /// <summary>
    /// The job is clamped to 0 to 2, which picks key2 to key4; a value of 5 would count as 2 and
    /// get key4.
    /// </summary>
    public static string GetJobName(UnionJob job) => Localization.Format($"联盟本地化key{2 + Math.Clamp((int)job, 0, 2)}");

    public static string? GetJobIcon(UnionJob job) => job switch
    {
        UnionJob.Leader => "icon-cur-vip",
        UnionJob.SecLeader => "icon-star",
        _ => null,
    };

    public static int GetLevelConditionMaxLv(int id) => Rows<UnionLevelTable>.Find(id)?.MaxLv ?? 0;

    public static string GetLevelConditionDesc(int id) => Rows<UnionLevelTable>.Find(id) is { } limit
        ? Localization.Format(limit.Text, LevelCatalogue.Find(limit.MaxLv)?.levelNumberShowing)
        : Localization.Format("联盟本地化key19");

    public static string GetJoinModeName(int mode) => Localization.Format(mode == UnionBaseInfo.OpenToAll ? "联盟本地化key17" : "联盟本地化key18");

    /// <summary>
    /// Members and players without a job are refused before the table is read. The "is var row"
    /// part matches whatever it is given and only names the row for the test after it.
    /// </summary>
    public static bool May(UnionJob? job, UnionActionType action) => job is UnionJob.Leader or UnionJob.SecLeader
        && Rows<UnionPermissionsTable>.Get((int)action) is var row && (job == UnionJob.Leader ? row.Leader : row.ViceLeader) == 1;

    /// <summary>
    /// A notice that the union did not write itself is a localization key and gets translated; its
    /// own is shown as typed.
    /// </summary>
    public static string NoticeOf(UnionBaseInfo union) => union.Notice == "" ? Localization.Format("联盟初始公告")
        : union.HasOwnNotice ? union.Notice : Localization.Format(union.Notice);

    /// <summary>A boss's place among those of its weekday, from 1.</summary>
    public static int GetBossIndex(int bossID) => Rows<UnionBossInfoTable>.Find(bossID) is { } boss
        ? UnionBossInfoTables_DayDic[boss.DayByWeek].TakeWhile(other => other != boss).Count() + 1
        : 1;

    /// <summary>The damage stages of a fight, one shield each.</summary>
    /// <param name="type">The daily boss's place in its day, or <see cref="LimitBossType"/>.</param>
    public static List<RocketInstanceAwardTableData> StagesOf(int type)
    {
        var rows = TableDatas.GetRows("union_boss_multiHP").Where(row => row.Int("Type") == type);
        // Sorted from the lowest health up, so the order of the rows in the table does not matter.
        return [.. rows.Select(ReadStage).OrderBy(stage => stage.hp)];
    }

    private static RocketInstanceAwardTableData ReadStage(TableDatas.RowHandle row) =>
        new(row.IntID, OperationData.Create(row.Float("HPStage"), row.Int("HPStagePower")), dropID: row.Int("Reward"))
        {
            typeId = row.Int("Type"),
            level = row.Int("Lv"),
            bossSize = row.Float("BossSize"),
            skillLv = row.Int("SkillLv"),
        };

    /// <summary>
    /// A level without a row is read as level 1.
    /// </summary>
    private static UnionLvTable LevelOrFirst(int level) => Rows<UnionLvTable>.Find(level) ?? Rows<UnionLvTable>.Get(1);
}
