/*
 * Takes the player's giant from fight to fight and decides what its defeat means. OnBattleBegin
 * refills it in a boss area, OnHpChanged watches for HP below 0, and FallOrHandOver then either
 * lets it die or sets it up again with full HP. Skills taken over from fallen roles are kept in a
 * list of their own, so that they can be unequipped when this unit dies or is released.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The main role: the giant that the player grows.</summary>
public sealed class RoleSprite(int sprID, SpriteRow row) : TeamSprite(sprID, row)
{
    private readonly List<int> _inheritedSkills = [];

    protected override string TreeName => "Role";

    /// <summary>
    /// The row's own skills are used while a theme runs, and also when the hook returns null.
    /// </summary>
    protected override int[] SkillIds =>
        (Battlefield.IsThemeRunning ? null : BattleHooks.GetInstance().GodWeaponNormalAttacks()) ?? Row.SkillIds;

    public static void SendDyingBIEvent(int levelID) => BIEventHelper.SendEvent(
        "Dead",
        ("dead_levelid", levelID),
        ("have_lead_sum", RoleProxy.GetInstance().GetAllOwnedRoleCount()),
        ("equip_lead_sum", ChooseRoleProxy.GetInstance().GetRoleCount()));

    /// <summary>Swaps the normal attacks after the god weapon has changed.</summary>
    /// <param name="previous">Those of the weapon before; null for the role's own.</param>
    public void SwitchNormalAttackSkill(int[]? previous)
    {
        // SkillIds already gives the new weapon's attacks at this point, which is why the caller
        // has to hand in the old ones. Equal lists in the same order leave the equipped skills
        // untouched.
        var next = SkillIds;
        previous ??= Row.SkillIds;
        if (skillManager != null && !next.SequenceEqual(previous))
        {
            // The old ones go first, so that an id found in both lists is still equipped at the
            // end.
            Array.ForEach(previous, skillManager.UnequipSkill);
            Array.ForEach(next, skillManager.EquipSkill);
        }
    }

    /// <summary>Equips the farewell skill of a fallen role, for as long as this unit fights.</summary>
    public void Inherit(int skillId)
    {
        skillManager?.EquipSkill(skillId);
        _inheritedSkills.Add(skillId);
    }

    public void OnClickSkillBtn(int skillID) => BtBase?.UpdateParameter(BTParameterDefine.ToReleaseID, skillID);

    public override void OnRespawn(int cid, int nid) => EffectManager.GetInstance().AddToWorld(UnitEffects.RoleChangeOver, go.Position);

    public override void OnBattleBegin()
    {
        // A call in the middle of a fight refills nothing, because IsPreparing is false by then.
        if (IsPreparing && Battlefield.Level is { IsBossArea: true } level)
        {
            // A role that has taken over goes on with the cool-downs it inherited.
            if (level.TeamQueueIndex > 0)
            {
                skillManager?.ResetToNoChangeState();
            }
            else
            {
                // Taken by the first role of a queue, and also where TeamQueueIndex is null, as
                // null > 0 is false.
                skillManager?.Reset();
            }

            Hp = HpMax;
        }

        base.OnBattleBegin();
    }

    public override void OnBattleEnd()
    {
        base.OnBattleEnd();
        // Withdraws a start that the preparing state has not acted on yet; it would otherwise send
        // the role into a fight that has ended.
        Preparing.OnCancelBattleBegan();
    }

    protected override void OnRegisterState()
    {
        base.OnRegisterState();
        StateMachine.AddEndState();
    }

    protected override void OnInit()
    {
        base.OnInit();
        MSG_SKILL_CLICK.Listen(go.Scope, OnClickSkillBtn);
        if (Battlefield.IsThemeRunning)
        {
            return;
        }

        if (Battlefield.Level is { LevelType: > 0 and var levelType } && !LevelCatalogue.IsMultiRole(levelType))
        {
            go.SetScale(TitleSystem.GetInstance().GetRoleSize());
        }

        BattleHooks.GetInstance().ReportRoleCreated(this);
    }

    // Unlike every other unit, a role with exactly 0 HP is still standing.
    protected override void OnHpChanged(int attribute, OperationData hp)
    {
        if (DEBUG_MODEL && DEBUG_GM && DEBUG_GM_LOCK_ROLE_HP)
        {
            // With the HP locked, the message below is not posted either.
            return;
        }

        // Once IsDying holds, a further loss of HP only posts the message.
        if (hp < OperationData.Zero && !IsDying)
        {
            FallOrHandOver();
        }

        MSG_SPRITE_HP_CHANGED.Post(SpriteID);
    }

    protected override void OnDying()
    {
        // Comes before the skill manager is handed to the level below, so that inherited skills
        // are no longer equipped in it.
        DropInheritance();
        DyingActHelper.TryCreateDyingActForLead(this, DyingData);
        MSG_SPRITE_ENTER_DYING_2.Post(SpriteID, TableId);
        if (Battlefield.Level is { TeamQueueIndex: not null } level && skillManager != null)
        {
            level.ExtendSkillCD(skillManager);
            DropSkills(keepStates: true);
        }
    }

    /// <summary>
    /// Covers a role that is released without having died; after a death the list is already empty
    /// and nothing happens.
    /// </summary>
    protected override void OnRelease() => DropInheritance();

    // An aura outlives its unit unless it is unequipped.
    private void DropInheritance()
    {
        _inheritedSkills.ForEach(id => skillManager?.UnequipSkill(id));
        _inheritedSkills.Clear();
    }

    private void FallOrHandOver()
    {
        // True from the hook lets the role die; on false this same unit stays, gets full HP and is
        // announced as created once more.
        if (BattleHooks.GetInstance().OnRoleWillDying(this))
        {
            Dying();
            SendDyingBIEvent(Battlefield.Level?.EpisodeID ?? -1);
            return;
        }

        Hp = HpMax;
        MSG_SPRITE_CREATED.Post(SpriteID, SpriteType);
    }
}
