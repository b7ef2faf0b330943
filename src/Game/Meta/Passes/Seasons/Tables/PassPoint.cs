namespace Game.Meta;

/// <summary>A season's ladder: a prize on every track for each level, and what the extra chests hold.</summary>
public sealed class PassPoint(string id, int tracks)
{
    public const int ExtraType = 3;

    private static readonly int[] TrackTypes = [2, 1, 4];

    private readonly Dictionary<int, Item>[] _tracks =
        [.. TrackTypes.Take(tracks).Select(type => RowsOf(id, type).ToDictionary(item => item.Level))];

    /// <summary>The tracks, by their place on the board.</summary>
    public enum ItemEnum
    {
        free,
        vip1,
        vip2,
    }

    public Item Extra { get; } = RowsOf(id, ExtraType).Last();

    /// <summary>The ladder ends with its shortest track.</summary>
    public int Count
    {
        get
        {
            if (field == 0)
            {
                field = _tracks.Min(track => track.Count);
            }

            return field;
        }
    }

    public Item Get(ItemEnum type, int level) => _tracks[(int)type][level];

    private static IEnumerable<Item> RowsOf(string id, int type) =>
        Rows<Item>.All.Where(item => item.PassPointId == id && item.Type == type);

    /// <summary>One prize. The types are 2 free, 1 gold, 4 luxury and 3 the extra chest.</summary>
    [Table("battlepassaward")]
    public sealed record Item(
        string Id,
        string PassPointId,
        [Field("AwardLevel")] int Level,
        [Field("PassBattleType")] int Type,
        [Field("TaskAward")] int Reward,
        [Field("TaskAwardNum")] int Num,
        [Field("Parameter1")] int[] Param1,
        [Field("Parameter2")] int[] Param2,
        string TipsKey1,
        string TipsKey2)
    {
        public PassPrize Prize => new(Reward, Num, Param1) { Param2 = Param2, Tips = (TipsKey1, TipsKey2) };
    }
}
