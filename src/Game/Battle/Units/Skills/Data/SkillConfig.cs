namespace Game.Battle;

/// <summary>The rows of the skill table by id, shared by every unit.</summary>
public sealed class SkillConfig : ITableCache
{
    public const string TableName = "skill";

    private readonly Dictionary<int, SkillData> _skills = [];

    public static IReadOnlyCollection<SkillData> All => TableCache.Get<SkillConfig>()._skills.Values;

    /// <summary>Reads the table now, so that the first fight does not have to.</summary>
    [GameStep(GamePhase.Ceremony, 3)]
    [DigestsTables]
    public static void LoadConfig() => TableCache.Get<SkillConfig>();

    public static SkillData? GetSkillData(int id) => TableCache.Get<SkillConfig>()._skills.GetValueOrDefault(id);

    public static SkillData? GetSkillData(string? id) => int.TryParse(id, out var number) ? GetSkillData(number) : null;

    public void CacheConfig()
    {
        foreach (var row in TableDatas.GetRows(TableName))
        {
            try
            {
                _skills[row.IntID] = new SkillData(row);
            }
            catch (FormatException fault)
            {
                Log.Error($"Skill {row.ID} is left out: {fault.Message}");
            }
        }
    }
}
