/*
 * Reads the skill table into a dictionary by id, which LoadConfig and GetSkillData both reach
 * through the instance that TableCache hands out. An id without a row gives null.
 */
namespace Game.Replay.Pvp;

/// <summary>The skills that a replay can show, by id, shared by all fighters.</summary>
public sealed class SkillConfig : ITableCache
{
    public const string __FILE_NAME__ = "skill_story";

    private readonly Dictionary<int, SkillData> _skillDatas = [];

    [GameStep(GamePhase.Ceremony, 3, 1)]
    [DigestsTables]
    public static void LoadConfig() => TableCache.Get<SkillConfig>();

    public static SkillData? GetSkillData(int id) => TableCache.Get<SkillConfig>()._skillDatas.GetValueOrDefault(id);

    public void CacheConfig()
    {
        foreach (var row in TableDatas.GetRows(__FILE_NAME__))
        {
            // A repeated id replaces the earlier row instead of throwing.
            _skillDatas[row.IntID] = new SkillData(row);
        }
    }
}
