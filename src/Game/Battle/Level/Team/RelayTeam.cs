namespace Game.Battle;

/// <summary>A team whose losses last for one fight only.</summary>
public sealed class RelayTeam(IReadOnlyList<int> roleIDs) : IMultiRoleBattle
{
    private Action<int>? _onFallen;
    private int _fallen;

    public IReadOnlyList<int> RoleIDs { get; } = roleIDs;

    /// <summary>Makes this the team of the levels played until the scope ends; the callback hears the place of each who falls.</summary>
    public void TakeTheField(Scope scope, Action<int> onFallen)
    {
        _onFallen = onFallen;
        AssaultDungeonRenderSpriteLogicHelper.GetInstance().Field(scope, this);
    }

    public int GetRoleCount() => RoleIDs.Count;

    public int GetRoleID(int index) => RoleIDs[index];

    public int GetFirstLivingRoleIndex() => _fallen < RoleIDs.Count ? _fallen : -1;

    public bool RoleDead(int index)
    {
        _fallen = index + 1;
        _onFallen?.Invoke(index);
        return true;
    }
}
