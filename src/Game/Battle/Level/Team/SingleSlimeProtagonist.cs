/*
 * Holds one role id and a flag that DeductLife raises when that id falls and ResetSpawn lowers
 * again.
 */
namespace Game.Battle;

/// <summary>One role, whose fall ends the fight.</summary>
public sealed class SingleSlimeProtagonist : BaseSlimeProtagonist
{
    private int _roleID;
    private bool _dead;

    public void SetID(int id) => _roleID = id;

    public override bool HealthDepleted() => _dead;

    public override int DeductLife(int id)
    {
        // Once raised, the flag stays: a later fall of another id still answers DIE.
        _dead |= id == _roleID;
        return _dead ? GameConstants.LEVEL_PROTAGONIST_DEDUCT_RESULT_DIE : GameConstants.LEVEL_PROTAGONIST_DEDUCT_RESULT_NOTHING;
    }

    public override void ResetSpawn() => _dead = false;

    public override int GetCurRoleTableID() => _roleID;

    public override int GetIndex() => 0;
}
