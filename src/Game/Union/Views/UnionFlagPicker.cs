/*
 * Draws the flags that have a name and redraws them at each tap, so that the ring moves to the
 * chosen one.
 */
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
        Parts.Cells.Show([.. Rows<UnionIconTable>.All.Where(flag => flag.Name != "")], (cell, flag) =>
        {
            cell.Root.Name = $"Flag{flag.ID}";
            cell.Picture.Show(flag.Name);
            cell.Ring.Active = flag.ID == chosen;
            cell.Root.Clicked.Set(() =>
            {
                // Chosen is set before Changed is raised, so a listener can read either; calling
                // Show from outside raises nothing.
                Show(flag.ID);
                Changed.Raise(flag.ID);
            });
        });
    }
}
