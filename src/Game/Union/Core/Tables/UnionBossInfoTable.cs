namespace Game.Union;

/// <summary>One union boss.</summary>
/// <param name="Icon">Its face in lists.</param>
/// <param name="Mod">Its figure.</param>
/// <param name="DayByWeek">The weekday it comes on, from 1 for Monday; 0 for none.</param>
/// <param name="WeakStar">The group of heroes it fears; each of them in the team adds <paramref name="WeakRate"/> to the damage.</param>
[Table("union_boss_show")]
public sealed record UnionBossInfoTable(
    int ID,
    string Icon,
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
    public string WeakIcon => Weak.Icon;

    public string WeakName => Weak.Name;

    public string WeakText => Localization.Format("工会Bosskey27", WeakName, $"+{UIHelper.FloatToInt(WeakRate * 100)}%");

    private CollectionGroupTableData Weak => Rows<CollectionGroupTableData>.Get(WeakStar);

    public static string DayName(int weekday) => Localization.Format($"工会Bosskey{weekday + 15}");

    public bool Fears(int roleID) => Weak.Has(roleID);
}
