namespace Game.Roles;

/// <summary>A scrolling grid of hero cards. Each card is named after its hero's id.</summary>
public sealed class RoleCardList : ScrollView
{
    public Signal<RoleCardState> CardTapped { get; } = new();

    private Repeater<RoleCardListComponents.Cell> Cards => field ??= RoleCardListComponents.Bind(this).Cards;

    /// <param name="mark">Sets what differs from screen to screen: the choice, the badge and the red point.</param>
    public void Show(IReadOnlyList<RoleCardState> roles, Action<UIRoleItemView> mark) => Cards.Show(roles, (cell, role) =>
    {
        cell.Root.Name = $"{role.RoleID}";
        cell.Root.Show(role);
        cell.Root.Clicked.Set(() => CardTapped.Raise(role));
        mark(cell.Root);
    });

    /// <summary>Goes back to the top and lets the first cards slide in.</summary>
    public void PlayEntrance()
    {
        StopMoving();
        Offset = Vector2.Zero;
        Cards.Parent.Cascade();
    }
}
