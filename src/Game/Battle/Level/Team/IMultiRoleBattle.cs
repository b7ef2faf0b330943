namespace Game.Battle;

/// <summary>The team of a level in which one hero fights while the others wait behind it.</summary>
public interface IMultiRoleBattle
{
    int GetRoleCount();

    bool RoleDead(int index);

    int GetRoleID(int index);

    /// <summary>-1 when all have fallen.</summary>
    int GetFirstLivingRoleIndex();
}
