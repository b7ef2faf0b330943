/*
 * Stages one side of the fight from its PlayerInfo; damage and outcome are handed in by the caller
 * and not worked out here. Construction loads the attributes, Enter puts up the first hero and the
 * partners, and UseSkills and Update then drive the units. ChangeRole and SkipRoles move
 * ActiveIndex on and build the next hero, while End lets the winner rest or the whole losing side
 * fall. Opponent has to be set before the units look for a target, and
 * PvpPropertyUtils.RefreshRevisionValue has to run before Enter, because BuildRole copies the
 * health from it.
 */
using Game.Replay.Pvp;

namespace Game.Replay;

/// <summary>One side of a replay: the hero in the ring, the partners around them, and those who have just been knocked out.</summary>
public sealed class BattleTeam
{
    private const int PartnerSlots = 5;
    private const float RoleScale = 0.86f;
    private const float PartnerScale = 0.8f;
    private const float FarthestDart = 3;
    private const float EntryDistance = 8;
    private const float EntryHeight = 5;
    private const float EntrySeconds = 0.4f;

    private readonly StoryStadium _stadium;

    // Everybody who is drawn, the fallen too, until they have left the picture.
    private readonly List<StoryUnit> _units = [];

    public BattleTeam(PlayerInfo info, bool isPlayer, StoryStadium stadium)
    {
        (Info, IsPlayer, _stadium) = (info, isPlayer, stadium);
        info.CheckNull();
        // HandOnDeathSkill writes its gifts into this same PlayerInfo, so a replay has to start
        // with none.
        info.DeathSkillInfos.Clear();
        PropertyUtils.SetProperty(this);
    }

    public PlayerInfo Info { get; }

    /// <summary>The attacker, who stands on the left.</summary>
    public bool IsPlayer { get; }

    public PvpPropertyUtils PropertyUtils { get; } = new();

    /// <summary>The health with which the hero in the ring came in.</summary>
    public OperationData CurrentHp { get; private set; }

    /// <summary>Whether the skill bar follows this side's hero.</summary>
    public bool ShowsOnSkillBar { get; set; }

    public BattleTeam Opponent { get; set; } = null!;

    /// <summary>
    /// The position in the report's lists of role ids, levels and promotion levels alike, which
    /// therefore have to share one order.
    /// </summary>
    public int ActiveIndex { get; private set; }

    /// <summary>Null once the last hero has fallen.</summary>
    public StoryUnit? RoleSkillManager { get; private set; }

    public Vector2 Place => StoryStadium.RolePlace(IsPlayer);

    /// <summary>An attribute of the side as the report has it.</summary>
    public OperationData GetValue(int attributeId, OperationData defaultValue) =>
        Info.Property.TryGetValue($"{attributeId}", out var amount) ? (OperationData)amount : defaultValue;

    public void Enter()
    {
        BuildRole();
        // The slot is the position in the report's list, so a partner without a sprite row leaves
        // a gap and the later ones do not move up.
        foreach (var (slot, id) in Info.PartnerIds.Take(PartnerSlots).Index())
        {
            if (Rows<SpriteRow>.Find(id) is { } row)
            {
                var partner = AddUnit(row, StoryStadium.PartnerPlace(slot, IsPlayer), PartnerScale, reach: float.MaxValue);
                EquipAttacks(partner, row.SkillIds);
            }
        }
    }

    public void UseSkills()
    {
        foreach (var unit in _units)
        {
            unit.UseSkill();
        }
    }

    public void Update(float delta)
    {
        // Runs backwards so that RemoveAt shifts just the units already updated.
        for (var i = _units.Count - 1; i >= 0; i--)
        {
            if (!_units[i].Update(delta))
            {
                _units.RemoveAt(i);
            }
        }
    }

    /// <summary>
    /// Shows the blow and changes no health; the number or the miss appears at the stand even when
    /// no hero is left to flinch.
    /// </summary>
    public void TakeBlow(int hurtType, OperationData damage)
    {
        if (hurtType == FightReport.Miss)
        {
            MSG_HUD_MISS_POSITION.Post(Place);
        }
        else
        {
            MSG_HUD_ON_CAUSING_DAMAGE_POSITION.Post(Place, damage, hurtType == FightReport.Critical);
            RoleSkillManager?.Flinch(hurtType == FightReport.Critical);
        }
    }

    /// <summary>The hero in the ring falls, and the next one comes in with their parting gift.</summary>
    public void ChangeRole()
    {
        // Has to come before SkipRoles, which moves ActiveIndex: the gift is read from the hero
        // who is falling.
        HandOnDeathSkill();
        SkipRoles(1);
    }

    /// <summary>
    /// Moves on by several heroes without handing on a gift: a count of 2 at index 0 brings in the
    /// hero at index 2.
    /// </summary>
    public void SkipRoles(int count)
    {
        // Without this check, a count of 0 would make the present hero fall and come in again.
        if (count == 0)
        {
            return;
        }

        // The fallen unit stays in the list until its own Update returns false, so it is still
        // drawn while the next one leaps in.
        RoleSkillManager?.Fall();
        ActiveIndex += count;
        BuildRole();
    }

    public void End(bool hasWon)
    {
        if (hasWon)
        {
            RoleSkillManager?.Rest();
            return;
        }

        // Cleared first, so that the other side's units find no target any more; then the hero and
        // the partners fall together.
        RoleSkillManager = null;
        _units.ForEach(unit => unit.Fall());
    }

    public void Release() => _units.ForEach(unit => unit.Skills.Reset());

    private static void EquipAttacks(StoryUnit unit, IEnumerable<int> skillIds)
    {
        foreach (var id in skillIds)
        {
            unit.Skills.EquipSkill(id, skillLevel: 1);
        }
    }

    /// <summary>
    /// A hero without an entry in the lists counts as level 1 with 0 stars.
    /// </summary>
    private (int Level, int Stars) Growth() =>
        (Math.Max(1, Info.GetRoleLevels().ElementAtOrDefault(ActiveIndex)), Info.RolePromotionLevels.ElementAtOrDefault(ActiveIndex));

    private RoleTableData? ActiveRole() => RoleTableDatas.GetInstance().GetRoleTableData(Info.RoleIds.ElementAtOrDefault(ActiveIndex));

    private void HandOnDeathSkill()
    {
        var (level, stars) = Growth();
        if (ActiveRole()?.GetDeathSkillTableDataAndLevel(level, stars) is ( > 0 and var skillLevel, { } gift))
        {
            // Keyed by skill id, so the same gift from a later hero replaces the earlier one and
            // renews its number of uses.
            Info.DeathSkillInfos[gift.skillID] = new() { SkillId = gift.skillID, SkillLevel = skillLevel, LastTimes = gift.transferTimes };
        }
    }

    private void BuildRole()
    {
        // Cleared before the lookups, so that running past the last hero, or a missing row, leaves
        // the ring empty.
        RoleSkillManager = null;
        if (ActiveRole() is not { } role || Rows<SpriteRow>.Find(role.roleID) is not { } row)
        {
            return;
        }

        var unit = RoleSkillManager = AddUnit(row, Place, RoleScale, FarthestDart);
        // Copied when the hero is built; a later change of the team's flag reaches the next hero
        // and not this one.
        unit.Skills.ShowsOnSkillBar = ShowsOnSkillBar;
        EquipRole(unit, role, row);
        WingGraphicManager.Attach(unit.Graphic.Figure, Info.AvatarID);
        CurrentHp = PropertyUtils.MaxHpRevision;
        LeapIn(unit.Graphic.go);
    }

    /// <summary>
    /// Equips in a set order: the report's skills, the normal attacks, the role's own skills, then
    /// the gifts. An id that comes up twice is equipped once, with the level given last.
    /// </summary>
    private void EquipRole(StoryUnit unit, RoleTableData role, SpriteRow row)
    {
        // Zip stops at the shorter list, so an id without a level is not equipped.
        foreach (var (id, level) in Info.SkillIds.Zip(Info.SkillLevels))
        {
            unit.Skills.EquipSkill(id, level);
        }

        var weapon = Info.GodWeaponAvatarId;
        // The weapon's attacks take the place of the sprite's; without a weapon, or when it has
        // none listed, the sprite's own are used.
        EquipAttacks(unit, (weapon > 0 ? GodWeaponProxy.GetInstance().GodWeaponNormalAttackSkillIDs(weapon) : null) ?? row.SkillIds);

        var (heroLevel, stars) = Growth();
        // The death skill is left out because it goes to the successor, through HandOnDeathSkill.
        foreach (var skill in role.skillTableDatas.Where(skill => skill is not RoleDeathSkillTableData))
        {
            var level = skill.LevelAt(heroLevel, stars);
            foreach (var id in level > 0 ? skill.SkillIDs : [])
            {
                unit.Skills.EquipSkill(id, level);
            }
        }

        // Each hero built uses up one turn of a gift: with LastTimes at 2, the next two heroes get
        // it and the third does not.
        foreach (var gift in Info.DeathSkillInfos.Values.Where(gift => gift.LastTimes > 0))
        {
            unit.Skills.EquipSkill(gift.SkillId, gift.SkillLevel);
            gift.LastTimes--;
        }
    }

    // From the side and low, so that nobody passes behind the players' plates at the top.
    private void LeapIn(Node hero)
    {
        // The left hero starts 8 to the left of the stand and 5 above it, the right one mirrored.
        // Both tweens take the same 0.4 seconds, so the stomp comes with the landing.
        hero.LocalPosition = Place + new Vector2(IsPlayer ? -EntryDistance : EntryDistance, EntryHeight);
        hero.TweenLocalX(Place.X, EntrySeconds);
        hero.TweenLocalY(Place.Y, EntrySeconds).WithEase(Ease.InQuad).OnComplete(() =>
        {
            EffectManager.GetInstance().AddToWorld("stomp", Place);
            Battlefield.PlaySound("stomp", Place);
            CameraControl.GetInstance().Shake(0.2f, 12);
        });
    }

    private StoryUnit AddUnit(SpriteRow row, Vector2 place, float scale, float reach)
    {
        var graphic = new GraphicManager(row, _stadium.Root);
        graphic.go.LocalPosition = place;
        graphic.go.SetScale(scale);
        // The target is looked up at each call, so units turn to the opponent's new hero by
        // themselves and get null when there is none.
        var unit = new StoryUnit(graphic, IsPlayer, reach, () => Opponent.RoleSkillManager?.Graphic.Collider);
        _units.Add(unit);
        return unit;
    }
}
