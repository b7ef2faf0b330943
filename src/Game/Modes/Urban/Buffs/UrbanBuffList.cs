/*
 * Shows one line per buff and keeps track of the picked one. Show stores the list, fills the lines
 * and clears the pick; a click on a line leads to Select, which moves the index and repaints the
 * marks and details. The owner reads the outcome from Selected.
 */
namespace Game.Modes.Urban;

/// <summary>Buffs in rows, of which one can be picked to read about it.</summary>
public sealed class UrbanBuffList : Widget
{
    private List<UrbanBuffTableItem> _buffs = [];
    /// <summary>
    /// An index of -1 lies outside any list, so Selected is null until a line is clicked.
    /// </summary>
    private int _index = -1;

    public UrbanBuffTableItem? Selected => _buffs.ElementAtOrDefault(_index);

    private UrbanBuffListComponents Parts => field ??= UrbanBuffListComponents.Bind(this);

    /// <param name="hintKey">Stands in place of the details while nothing is picked.</param>
    public void Show(List<UrbanBuffTableItem> buffs, string hintKey)
    {
        _buffs = buffs;
        Parts.Buffs.Show([.. buffs.Index()], (line, entry) => Fill(line, entry.Index, entry.Item));
        Select(-1);
        // The hint is written after Select(-1), which leaves the text of the details alone when
        // nothing is picked.
        Parts.Detail.Text = Localization.Format(hintKey);
        Parts.Buffs.Parent.Cascade();
    }

    private void Fill(UrbanBuffListComponents.Line line, int index, UrbanBuffTableItem buff)
    {
        var quality = TableDatas.GetRow("quality", buff.Quality);
        line.Root.Name = $"Buff{index}";
        line.Root.Clicked.Set(() => Select(index));
        line.Frame.Show(quality.Text("QualityBox"));
        line.Icon.Show(buff.Icon);
        (line.Title.Key, line.Quality.Key, line.Effect.Text) = (buff.NameKey, quality.Text("QualityName"), buff.GetBuffDesc());
    }

    private void Select(int index)
    {
        _index = index;
        foreach (var (place, line) in Parts.Buffs.Index())
        {
            line.Chosen.Active = place == index;
        }

        Parts.DetailTitle.Active = Selected != null;
        if (Selected is { } buff)
        {
            Parts.Detail.Text = buff.GetBuffDetailDesc();
            Parts.Buffs[index].Frame.Bump();
        }
    }
}
