namespace Game.Union;

/// <summary>All flags, of which one is chosen.</summary>
public sealed class UnionFlagPicker : Grid
{
    public int Chosen { get; private set; }

    public Signal<int> Changed { get; } = new();

    private UnionFlagPickerComponents Parts => field ??= UnionFlagPickerComponents.Bind(this);

    public void Show(int chosen)
    {
        Chosen = chosen;
        Parts.Cells.Show(UnionTableDatas.FlagIds, (cell, id) =>
        {
            cell.Root.Name = $"Flag{id}";
            cell.Picture.Show(UnionTableDatas.GetFlag(id));
            cell.Ring.Active = id == chosen;
            cell.Root.Clicked.Set(() =>
            {
                Show(id);
                Changed.Raise(id);
            });
        });
    }
}
