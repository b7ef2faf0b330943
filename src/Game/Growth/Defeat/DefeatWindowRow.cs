namespace Game.Growth;

/// <summary>What the defeat window offers after a level of one type.</summary>
[Table("level_defeatwindow")]
public sealed record DefeatWindowRow(
    int ID,
    string[] Defeat,
    int DefeatShop,
    int ConditionShelves1,
    int ConditionShelves2,
    int ConditionShelves3,
    [Field("limint_num")] int CardLimit)
{
    /// <summary>The rows that the window lists; a piece of the cell that names none is skipped.</summary>
    public IEnumerable<DefeatAdvice> Advice =>
        Defeat.Select(piece => int.TryParse(piece, out var id) ? Rows<DefeatAdvice>.Find(id) : null).OfType<DefeatAdvice>();
}
