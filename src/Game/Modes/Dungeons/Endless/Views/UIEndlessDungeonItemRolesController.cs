namespace Game.Modes.Dungeons;

/// <summary>The team on one floor of the endless dungeon. A move of the team is over when its last hero has finished it.</summary>
public sealed class UIEndlessDungeonItemRolesController
{
    private readonly UIEndlessDungonItemRoleController[] _controllers;
    private int _effectiveCount;

    /// <param name="slots">In drawing order: the first hero stands in front, in the last one.</param>
    public UIEndlessDungeonItemRolesController(IReadOnlyList<FigureView> slots) =>
        _controllers = [.. slots.Reverse().Select((slot, index) => new UIEndlessDungonItemRoleController(slot, index))];

    private IEnumerable<UIEndlessDungonItemRoleController> Effective => _controllers.Take(_effectiveCount);

    public void RefreshRoles(IReadOnlyList<int> roleIDs)
    {
        HideRoles();
        _effectiveCount = Math.Min(roleIDs.Count, _controllers.Length);
        foreach (var (index, role) in Effective.Index())
        {
            role.Show(roleIDs[index]);
        }
    }

    public void HideRoles()
    {
        _effectiveCount = 0;
        Array.ForEach(_controllers, static role => role.Hide());
    }

    public void StayAtIdlePos() => Effective.ToList().ForEach(static role => role.StayAtIdlePos());

    public void Go2Scene(Action then) => Move(static (role, done) => role.Go2Scene(done), then);

    public void Go2Fight(Action then) => Move(static (role, done) => role.Go2Fight(done), then);

    public void GoAway(Action then) => Move(static (role, done) => role.GoAway(done), then);

    private void Move(Action<UIEndlessDungonItemRoleController, Action> move, Action then)
    {
        var left = _effectiveCount;
        foreach (var role in Effective)
        {
            move(role, () =>
            {
                if (--left == 0)
                {
                    then();
                }
            });
        }
    }
}
