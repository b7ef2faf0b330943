/*
 * Keeps the losses as one number, which is also the index of the first living role, so roles fall
 * from front to back.
 */
namespace Game.Battle;

/// <summary>A team whose losses last for one fight only.</summary>
public sealed class RelayTeam(IReadOnlyList<int> roleIDs, Action<int>? onFallen = null) : IMultiRoleBattle
{
    private readonly int[] _roleIDs = [.. roleIDs];
    private int _fallen;

    public int GetRoleCount() => _roleIDs.Length;

    public int GetRoleID(int index) => _roleIDs[index];

    public int GetFirstLivingRoleIndex() => _fallen < _roleIDs.Length ? _fallen : -1;

    public bool RoleDead(int index)
    {
        // In a team of two, RoleDead(1) makes this 2, and no living role is left.
        _fallen = index + 1;
        onFallen?.Invoke(index);
        return true;
    }
}
