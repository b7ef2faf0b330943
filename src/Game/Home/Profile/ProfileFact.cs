/*
 * Gathers the statistics of the profile from methods marked with ProfileFactAttribute, wherever
 * they are declared. Each fact keeps a delegate instead of a text, so its value is worked out anew
 * whenever Read is called.
 */
namespace Game.Home;

/// <summary>One statistic of the profile.</summary>
public sealed record ProfileFact(string NameKey, string Icon, Func<string> Read)
{
    private const int RocketInstanceLevelID = 50001;

    /// <summary>
    /// Built once, when the type is first used, and sorted by place; places need not be
    /// consecutive. CreateDelegate throws if a marked method is not static, takes parameters or
    /// does not return a string.
    /// </summary>
    public static IReadOnlyList<ProfileFact> All { get; } =
    [
        .. from found in AssemblyIndex.MethodsWith<ProfileFactAttribute>()
           orderby found.Mark.Place
           select new ProfileFact(found.Mark.NameKey, found.Mark.Icon, found.Method.CreateDelegate<Func<string>>()),
    ];

    /// <summary>
    /// A level that the catalogue does not find gives an empty text.
    /// </summary>
    [ProfileFact(1, "设置统计文字101", "icon-map")]
    private static string FurthestLevel() => LevelCatalogue.Find(LevelHelper.GetInstance().MaxEpisodeIDOfMainType)?.NumberedName ?? "";

    [ProfileFact(2, "设置统计文字102", "icon-cur-heroegg")]
    private static string Heroes()
    {
        var (owned, total) = SystemsManager.GetInstance().roleSystem.GetObtainRoleProgress();
        return $"{owned}/{total}";
    }

    [ProfileFact(3, "设置统计文字103", "icon-ft-relics")]
    private static string Remains()
    {
        var remains = SystemsManager.GetInstance().Remain;
        return $"{remains.GetUnlockedRemainsCount()}/{remains.GetTotalRemainsCount()}";
    }

    [ProfileFact(5, "设置统计文字105", "icon-key-rocket")]
    private static string RocketRecord()
    {
        var best = LevelRecordProxy.GetInstance().GetLevelRecord(RocketInstanceLevelID);
        // No record yet reads as "0", in the same colour as a real one.
        return $"<color=#81D781>{(best is null ? "0" : OperationData.ReadRTSOperationData(best.Record))}</color>";
    }
}
