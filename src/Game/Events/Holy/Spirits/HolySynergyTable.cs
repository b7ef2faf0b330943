/*
 * Indexes the synergy rows by id and star when constructed. GetStarTable gives null for a missing
 * row, while GetShownRow limits the star to the known range and throws on an unknown id.
 */
namespace Game.Events.Holy;

public sealed class HolySynergyTable
{
    /// <summary>
    /// A second row with the same id and star would make this throw.
    /// </summary>
    private readonly Dictionary<(int Id, int Star), HolySynergyRow> _rows =
        Rows<HolySynergyRow>.All.ToDictionary(row => (row.EncyclopediaID, row.Star));

    private readonly int[] _ids = [.. Rows<HolySynergyRow>.All.Select(row => row.EncyclopediaID).Distinct()];

    /// <summary>Every synergy has as many stars as the first.</summary>
    public int maxStar { get; } = Rows<HolySynergyRow>.All.CountBy(row => row.EncyclopediaID).FirstOrDefault().Value - 1;

    public IReadOnlyList<int> GetAllIds() => _ids;

    public HolySynergyRow? GetStarTable(int id, int star) => _rows.GetValueOrDefault((id, star));

    /// <summary>The row that a card shows: a locked synergy previews its first.</summary>
    public HolySynergyRow GetShownRow(int id, int star) => _rows[(id, Math.Clamp(star, 0, maxStar))];

    public (int First, int Second) GetMysticIds(int id)
    {
        // The pair is taken from the row of star 0, whatever the present star.
        var row = GetShownRow(id, 0);
        return (row.mysticId1, row.mysticId2);
    }

    public string GetTitleKey(int id, int star) => GetShownRow(id, star).titleKey;

    public string GetDescKey(int id, int star) => star < 0 ? "秘灵未解锁描述文字" : GetShownRow(id, star).descKey;
}
