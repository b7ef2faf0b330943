namespace Game.Events.Holy;

/// <summary>A list of the sanctuary's bonuses; an empty one is hidden.</summary>
public sealed class UIPropertyListSubview : Column
{
    private const float RevealPause = 0.5f;
    private const float SecondsApart = 0.1f;

    private UIPropertyListSubviewComponents Parts => field ??= UIPropertyListSubviewComponents.Bind(this);

    /// <summary>When the row of that position appears in a result pop-up.</summary>
    public static float RevealDelay(int row) => RevealPause + (SecondsApart * (row + 1));

    public void SetData(IReadOnlyList<HolyBonus> bonuses)
    {
        Active = bonuses.Count > 0;
        Parts.Lines.Show(bonuses, static (line, bonus) => line.Root.Show(bonus.Mark.affectedAttributeID, bonus.Value));
    }

    /// <summary>Reveals what each bonus was and has become, row by row.</summary>
    public void ShowChange(HolyBonus[] before, HolyBonus[] after)
    {
        Parts.Lines.Count = before.Length;
        foreach (var (row, line) in Parts.Lines.Index())
        {
            line.Root.Show(before[row].Mark.affectedAttributeID, before[row].Value, after[row].Value);
            line.Root.SlideIn(RevealDelay(row));
        }
    }
}
