namespace Game.Roles;

/// <summary>A scrolling grid of hero cards. Each card is named after its hero's id.</summary>
public sealed class RoleCardList : ScrollView
{
    private const int MostColumns = 4;
    private const int FewestColumns = 2;
    private const float LargestScale = 1.5f;

    public Signal<RoleCardState> CardTapped { get; } = new();

    private RoleCardListComponents Parts => field ??= RoleCardListComponents.Bind(this);

    private Repeater<RoleCardListComponents.Cell> Cards => Parts.Cards;

    /// <param name="mark">Sets what differs from screen to screen: the choice, the badge and the red point.</param>
    public void Show(IReadOnlyList<RoleCardState> roles, Action<UIRoleItemView> mark) => Cards.Show(roles, (cell, role) =>
    {
        cell.Root.Name = $"{role.RoleID}";
        cell.Root.Show(role);
        cell.Root.Clicked.Set(() => CardTapped.Raise(role));
        mark(cell.Root);
    });

    /// <summary>Takes as much of the room as the cards need, shows few of them larger, and tells the height.</summary>
    public float FitInto(Vector2 room)
    {
        var (columns, scale) = (MostColumns, 1f);
        for (var fewer = MostColumns - 1; fewer >= FewestColumns; fewer--)
        {
            var fitting = room / GridSize(fewer);
            var larger = Math.Min(LargestScale, Math.Min(fitting.X, fitting.Y));
            (columns, scale) = larger > scale ? (fewer, larger) : (columns, scale);
        }

        var size = GridSize(columns);
        var height = Math.Min(size.Y * scale, room.Y);
        Parts.Rows.Columns = columns;
        Size = new Vector2(size.X, height / scale);
        LocalScale = new Vector2(scale);
        return height;
    }

    /// <summary>Goes back to the top and lets the first cards slide in.</summary>
    public void PlayEntrance()
    {
        StopMoving();
        Offset = Vector2.Zero;
        Cards.Parent.Cascade();
    }

    private Vector2 GridSize(int columns)
    {
        var cells = new Vector2(columns, Math.Max(1, (Cards.Count + columns - 1) / columns));
        return cells * (Parts.Rows.Cell + Parts.Rows.Gap) - Parts.Rows.Gap + Parts.Rows.Padding.Size;
    }
}
