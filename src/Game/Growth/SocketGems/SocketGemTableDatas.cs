namespace Game.Growth;

/// <summary>The gems by id, by socket and by skill.</summary>
public sealed class SocketGemTableDatas : ITableCache
{
    public const string TableName = "gemstone";

    private Dictionary<int, SocketGemTableData> _gems = [];
    private Dictionary<int, int> _gemBySkill = [];

    public IEnumerable<SocketGemTableData> All => _gems.Values;

    public void CacheConfig()
    {
        _gems = TableDatas.GetRows(TableName).Select(row => new SocketGemTableData(row)).ToDictionary(gem => gem.id);
        _gemBySkill = All.SelectMany(gem => gem.skillIDs, (gem, skillID) => (skillID, gem.id))
            .DistinctBy(pair => pair.skillID).ToDictionary();
    }

    public SocketGemTableData? GetTableData(int id) => _gems.GetValueOrDefault(id);

    public List<SocketGemTableData> OfLabel(int label) => [.. All.Where(gem => gem.label == label)];

    /// <summary>What the first attribute of a worn gem gives at a level; 0 for one that it lacks, as with the other two.</summary>
    public float GetWearingBonus(int id, int level) => GetWearingBonus(id, level, 0);

    /// <summary>The second counts without being shown.</summary>
    public float GetWearingBonus_1(int id, int level) => GetWearingBonus(id, level, 1);

    public float GetWearingBonus_2(int id, int level) => GetWearingBonus(id, level, 2);

    public int GetGemIDBySkillID(int skillID) => _gemBySkill.GetValueOrDefault(skillID, -1);

    /// <summary>A gem's neighbours among those of its socket; -1 where there is none.</summary>
    public (int Previous, int Next) GetAdjacentIDs(int label, int id)
    {
        var gems = OfLabel(label);
        var index = gems.FindIndex(gem => gem.id == id);
        return (gems.ElementAtOrDefault(index - 1)?.id ?? -1, gems.ElementAtOrDefault(index + 1)?.id ?? -1);
    }

    private float GetWearingBonus(int id, int level, int attribute)
    {
        if (GetTableData(id)?.Wearing[attribute] is not var (bonus, atMaxLevel) || !bonus.Mark.IsValid)
        {
            return 0;
        }

        return level >= PropTableDatas.GetInstance().GetMaxLevel(GameConstants.PROP_TYPE_SOCKET_GEM) ? atMaxLevel : bonus.Linear(level);
    }
}
