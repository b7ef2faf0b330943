namespace Game.Battle;

/// <summary>The player's team in a level: which role fights, and what happens when it falls.</summary>
public abstract class BaseSlimeProtagonist
{
    public RoleSprite? CurRoleSprite { get; private set; }

    /// <summary>Makes the unit of the fighting role, with the slot skills equipped.</summary>
    public virtual void CreateSpriteEntity(ISpriteHelper spriteHelper, bool skillReset)
    {
        CurRoleSprite = spriteHelper.GenerateSprite(GetCurRoleTableID()) as RoleSprite;
        SystemsManager.Current.skillmentSystem.EquipByData();
        if (skillReset)
        {
            CurRoleSprite?.skillManager?.Reset();
        }
    }

    /// <summary>Forgets the unit, which belongs to the level.</summary>
    public virtual void DisconnectSpriteEntity() => CurRoleSprite = null;

    public abstract bool HealthDepleted();

    /// <summary>Answers the fall of a unit with one of the LEVEL_PROTAGONIST_DEDUCT_RESULT codes.</summary>
    public abstract int DeductLife(int id);

    public abstract void ResetSpawn();

    public abstract int GetCurRoleTableID();

    /// <summary>The place of the fighting role in the team, which is the number of roles that have fallen.</summary>
    public abstract int GetIndex();
}
