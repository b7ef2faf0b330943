/*
 * Listens to battle messages for one level run and passes each on to the sprites, partners,
 * skills, interface or tutorial it concerns. All subscriptions share one scope, so a single
 * dispose in Release ends them together. Episode calls BindEvent before it creates the sprite
 * manager and the field, so handlers must cope with both being absent, and it calls SetProperties
 * once the field exists. Most handlers keep nothing between messages; only the field and the
 * growth effect are remembered.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The reactions of one level run that belong to no single unit.</summary>
/// <remarks>A mode that wants more from its own levels listens to the same messages itself.</remarks>
public sealed class LevelEvent
{
    private const string GrowthEffect = "ef_colossus_buff01";

    private readonly Scope _scope = new();
    /// <summary>
    /// Null until SetProperties; stage updates that arrive earlier are ignored.
    /// </summary>
    private Field? _field;
    private EffectEntity? _growthEffect;

    private static LevelHelper Helper => LevelHelper.GetInstance();

    /// <summary>
    /// Looked up on each use, because Episode sets the helper at its start and clears it on
    /// release.
    /// </summary>
    private static ISpriteHelper? Sprites => GameServer.GetInstance().SpriteHelper;

    public void BindEvent()
    {
        MSG_LEVEL_STAGE_UPDATE.Listen(_scope, OnLevelStageUpdate);
        MSG_SPRITE_DEAD.Listen(_scope, static id => Sprites?.RemoveSprite(id));
        MSG_SPRITE_REMOVED.Listen(_scope, OnSpriteRemoved);
        MSG_PARTNER_PRESENT.Listen(_scope, LevelPreparationPartner.Exchange);
        // A recall is an exchange that puts nobody in the slot.
        MSG_PARTNER_RECALL.Listen(_scope, static slot => LevelPreparationPartner.Exchange(slot, null));
        MSG_PARTNER_REPLACE.Listen(_scope, LevelPreparationPartner.Exchange);
        MSG_SKILL_DAMAGE.Listen(_scope, OnSkillDamage);
        MSG_ATTRIBUTE_GROWTH_LV_MODIFY.Listen(_scope, OnRoleAttributeGrowth);
        MSG_ROLE_SWITCH.Listen(_scope, OnSwitchRole);
        MSG_WING_SWITCH_WING.Listen(_scope, Restart);
        MSG_SPRITE_CREATED.Listen(_scope, OnSpriteCreated);
        MSG_LEVEL_STAGE_PREPARE.Listen(_scope, OnLevelAreaPrepare);
        MSG_EPISODE_JUDGE.Listen(_scope, OnLevelDone);
        MSG_GOD_WEAPON_AVATAR_SWITCH_NORMAL_ATTACK.Listen(_scope, OnNeedSwtichNormalAttack);
    }

    public void SetProperties(Field field) => _field = field;

    public void Release()
    {
        _scope.Dispose();
        // A level can be left while an area still prepares, before the stage update that would
        // close the preview.
        UIManager.GetInstance().Close<UILevelPreviewView>();
    }

    private void OnLevelStageUpdate(int levelID, int stage)
    {
        if (_field == null || Helper.AreaData is not { } area)
        {
            return;
        }

        _field.currAreaId = area.id;
        var prepares = stage == LEVEL_ARE_STAGE_PREPARE;
        // Area 0 begins a pass through the field, so every area is switched on here, not just the
        // current one.
        if (prepares && area.index == 0)
        {
            foreach (var each in _field.Areas)
            {
                each.SetActive(true);
            }
        }

        // Every stage update except preparing gets here, so one area can post the trigger more
        // than once.
        if (!prepares)
        {
            MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.LEVEL_START, levelID, area.index);
        }

        // Only endless dungeons have the preview: it opens while an area prepares and closes at
        // any other stage.
        if (LevelCatalogue.TypeOf(levelID) != LEVEL_TYPE_ENDLESS_DUNGEON)
        {
            return;
        }

        if (prepares)
        {
            UIManager.GetInstance().Open<UILevelPreviewView>();
            return;
        }

        UIManager.GetInstance().Close<UILevelPreviewView>();
    }

    private static void OnLevelAreaPrepare(int levelID)
    {
        // The boss's resource name is stored on the area, or null if the area finds no boss.
        if (LevelCatalogue.TypeOf(levelID) is LEVEL_TYPE_MAIN or LEVEL_TYPE_ACTIVITY_THEME
            && Helper.AreaData is { type: AreaTypeEnum.Boss } area)
        {
            area.boosName = area.FindBoss()?.ResourcesName;
        }
    }

    private static void OnSpriteCreated(int spriteID, int spriteType)
    {
        // Passive skills are equipped when a role's sprite is created; OnSpriteRemoved takes them
        // off again, so the two must stay a pair.
        if (spriteType == SPRITE_TYPE_BIOLOGY_ROLE && Sprites?.GetSprite(spriteID) is { } role)
        {
            PassiveSkills(role.TableId).ForEach(id => SystemsManager.Current.skillmentSystem.EquipBySystem(id));
        }
    }

    private static void OnSpriteRemoved(int spriteID, int tableID)
    {
        // The kind is worked out from the table id in the message, which needs no sprite to look
        // up.
        if (PropertiesProducer.GetRoleType(tableID) == SPRITE_TYPE_BIOLOGY_ROLE)
        {
            PassiveSkills(tableID).ForEach(id => SystemsManager.Current.skillmentSystem.UnequipBySystem(id));
        }
    }

    /// <summary>
    /// The list is complete before the caller's loop starts, so equipping or unequipping cannot
    /// disturb the sequence being read.
    /// </summary>
    private static List<int> PassiveSkills(int roleID) => [.. SystemsManager.Current.roleSystem.UnlockedPassives(roleID)];

    private static void OnSkillDamage(int skillID, int spriteID)
    {
        if (Sprites?.GetSprite(spriteID) is not { } sprite)
        {
            return;
        }

        // Only some kinds of sprite flicker, but OnSkillDamaged below runs for every sprite that
        // is found.
        if (SET_CAMP_FLICK_GROUP.Contains(sprite.SpriteType))
        {
            sprite.graphic.Flicking();
        }

        sprite.OnSkillDamaged(skillID);
    }

    // One copy is replayed however fast the player buys; it ends with the unit that carries it.
    private void OnRoleAttributeGrowth()
    {
        if (_growthEffect is { IsDestroyed: false })
        {
            _growthEffect.Play(force: true);
        }
        else if (Battlefield.Role is { IsDying: false } role)
        {
            _growthEffect = EffectManager.GetInstance().AddToTarget(GrowthEffect, Vector2.Zero, role.SpriteTransform);
        }
    }

    // A new leader shows at once what he can do alone.
    private static void OnSwitchRole()
    {
        // The main level is entered again with a team of just the current role; other types simply
        // restart.
        if (LevelCatalogue.TypeOf(Helper.CurrentEpisodeID) == LEVEL_TYPE_MAIN)
        {
            MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(Helper.CurrentEpisodeID, [Player.GetInstance().CurrentRoleID]);
        }
        else
        {
            Restart();
        }
    }

    private static void Restart() => MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(Helper.CurrentEpisodeID);

    private static void OnNeedSwtichNormalAttack(int[]? previousSkillIDs)
    {
        // While a theme is running, the normal attack is left as it is.
        if (!Battlefield.IsThemeRunning)
        {
            Battlefield.Role?.SwitchNormalAttackSkill(previousSkillIDs);
        }
    }

    private static void OnLevelDone(int levelID, int judge)
    {
        if (judge == LEVEL_ARE_JUDGE_SUCCESS)
        {
            // The team's index is reported as the number of fallen roles, so index 2 means two;
            // without a team it is 0.
            var fallen = GameServer.GetInstance().SlimeProtagonist?.GetIndex() ?? 0;
            BIEventHelper.SendPassLevelEvent(
                levelID, RoleProxy.GetInstance().GetAllOwnedRoleCount(), ChooseRoleProxy.GetInstance().GetRoleCount(), fallen);
        }
    }
}
