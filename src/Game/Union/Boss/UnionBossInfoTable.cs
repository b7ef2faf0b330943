namespace Game.Union;

/// <summary>One union boss.</summary>
/// <param name="Mod">Its figure.</param>
/// <param name="WeakStar">The group of heroes it fears; each of them in the team adds <paramref name="WeakRate"/> to the damage.</param>
[Table("union_boss_show")]
public sealed record UnionBossInfoTable(
    int ID,
    string Name,
    string Mod,
    [Field("Lv")] int LevelID,
    int Shield,
    [Field("Type")] int BossType,
    [Field("Day")] int DayByWeek,
    [Field("Weak")] int WeakStar,
    float WeakRate,
    [Field("SkillID")] int BossStrengthSkillID)
{
    public const int LimitBossType = 4;

    public static UnionBossInfoTable LimitBoss
    {
        get
        {
            var rows = Rows<UnionBossInfoTable>.All;
            var index = rows.Count - 1;
            while (rows[index].BossType != LimitBossType)
            {
                index--;
            }

            return rows[index];
        }
    }

    public string WeakIcon => TableDatas.GetRow(RoleTableData.GroupTable, WeakStar).Text("Icon");

    public string WeakText => Localization.Format(
        "工会Bosskey27",
        Localization.Format(TableDatas.GetRow(RoleTableData.GroupTable, WeakStar).Text("ConstellationKey")),
        $"+{UIHelper.FloatToInt(WeakRate * 100)}%");

    /// <summary>The damage stages of a fight against it, one shield each.</summary>
    public IEnumerable<RocketInstanceAwardTableData> Stages => TableDatas.GetRows("union_boss_multiHP")
        .Where(row => row.Int("Type") == BossType)
        .Select(row => new RocketInstanceAwardTableData(
            row.IntID, OperationData.Create(row.Float("HPStage"), row.Int("HPStagePower")), dropID: row.Int("Reward"))
        {
            typeId = BossType,
            level = row.Int("Lv"),
            bossSize = row.Float("BossSize"),
            skillLv = row.Int("SkillLv"),
        });

    /// <summary>The bosses of a weekday, from 1 for Monday, in their order.</summary>
    public static List<UnionBossInfoTable> OfDay(int weekday) =>
        [.. Rows<UnionBossInfoTable>.All.Where(boss => boss.DayByWeek == weekday).OrderBy(boss => boss.BossType)];

    public static string DayName(int weekday) => Localization.Format($"工会Bosskey{weekday + 15}");

    public bool Fears(int roleID) => RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.collectionID == $"{WeakStar}";
}
