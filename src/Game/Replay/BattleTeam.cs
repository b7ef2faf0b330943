namespace Game.Replay;

/// <summary>One side of a replay: the hero in the ring, the partners around them, and those who have just been knocked out.</summary>
public sealed class BattleTeam
{
    private const int PartnerSlots = 5;
    private const float RoleScale = 0.86f;
    private const float PartnerScale = 0.8f;
    private const float DropHeight = 20;
    private const float DropSeconds = 0.45f;
    private const float CheerSeconds = 3600;

    private readonly StoryStadium _stadium;

    // Everybody who is drawn, the fallen too, until they have left the picture.
    private readonly List<PvpSkillManager> _units = [];

    public BattleTeam(PlayerInfo info, bool isPlayer, StoryStadium stadium)
    {
        (Info, IsPlayer, _stadium) = (info, isPlayer, stadium);
        info.CheckNull();
        info.DeathSkillInfos.Clear();
        BuildRole();
        foreach (var (slot, id) in info.PartnerIds.Take(PartnerSlots).Index())
        {
            if (Rows<SpriteRow>.Find(id) is { } row)
            {
                AddUnit(row, StoryStadium.PartnerPlace(slot, isPlayer), PartnerScale).EquipSkills(row.SkillIds);
            }
        }
    }

    public PlayerInfo Info { get; }

    /// <summary>The attacker, who stands on the left.</summary>
    public bool IsPlayer { get; }

    public bool ShowsOnSkillBar { get; set; }

    public BattleTeam Opponent { get; set; } = null!;

    public int ActiveIndex { get; private set; }

    /// <summary>Null once the last hero has fallen.</summary>
    public PvpSkillManager? RoleSkillManager { get; private set; }

    public Vector2 Place => StoryStadium.RolePlace(IsPlayer);

    public void UseSkills()
    {
        foreach (var unit in _units)
        {
            unit.UseSkill();
        }
    }

    public void Update(float delta)
    {
        for (var i = _units.Count - 1; i >= 0; i--)
        {
            if (!_units[i].UpdateLogic(delta))
            {
                _units.RemoveAt(i);
            }
        }
    }

    public void TakeBlow(int hurtType, OperationData damage, bool falls)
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

        if (falls)
        {
            HandOnDeathSkill();
            SkipRoles(1);
        }
    }

    public void SkipRoles(int count)
    {
        if (count == 0)
        {
            return;
        }

        RoleSkillManager?.Fall();
        ActiveIndex += count;
        BuildRole();
    }

    public void End(bool hasWon)
    {
        foreach (var unit in _units)
        {
            if (hasWon)
            {
                unit.Cheer(CheerSeconds);
            }
            else
            {
                unit.Fall();
            }
        }
    }

    public void Release() => _units.ForEach(unit => unit.Reset());

    private (int Level, int Stars) Growth() =>
        (Math.Max(1, Info.GetRoleLevels().ElementAtOrDefault(ActiveIndex)), Info.RolePromotionLevels.ElementAtOrDefault(ActiveIndex));

    private RoleTableData? ActiveRole() => RoleTableDatas.GetInstance().GetRoleTableData(Info.RoleIds.ElementAtOrDefault(ActiveIndex));

    private void HandOnDeathSkill()
    {
        var (level, stars) = Growth();
        if (ActiveRole()?.GetDeathSkillTableDataAndLevel(level, stars) is ( > 0 and var skillLevel, { } gift))
        {
            Info.DeathSkillInfos[gift.skillID] = new() { SkillId = gift.skillID, SkillLevel = skillLevel, LastTimes = gift.transferTimes };
        }
    }

    private void BuildRole()
    {
        RoleSkillManager = null;
        if (ActiveRole() is not { } role || Rows<SpriteRow>.Find(role.roleID) is not { } row)
        {
            return;
        }

        var (level, stars) = Growth();
        var unit = RoleSkillManager = AddUnit(row, Place, RoleScale);
        unit.EquipSkills(role.skillTableDatas
            .Where(skill => skill is not RoleDeathSkillTableData && skill.LevelAt(level, stars) > 0).SelectMany(skill => skill.SkillIDs));
        unit.EquipSkills(Info.SkillIds);
        var weapon = Info.GodWeaponAvatarId;
        var weaponAttacks = weapon > 0 ? GodWeaponProxy.GetInstance().GodWeaponNormalAttackSkillIDs(weapon) : null;
        unit.EquipSkills(weaponAttacks ?? row.SkillIds);
        foreach (var gift in Info.DeathSkillInfos.Values.Where(gift => gift.LastTimes > 0))
        {
            gift.LastTimes--;
            unit.EquipSkills([gift.SkillId]);
        }

        WingGraphicManager.Attach(unit.Graphic.Figure, Info.AvatarID);
        DropIn(unit.Graphic.go);
    }

    private void DropIn(Node hero)
    {
        hero.LocalPosition = Place + new Vector2(0, DropHeight);
        hero.TweenLocalY(Place.Y, DropSeconds).WithEase(Ease.InQuad).OnComplete(() =>
        {
            EffectManager.GetInstance().AddToWorld("stomp", Place);
            Battlefield.PlaySound("stomp", Place);
            CameraControl.GetInstance().Shake(0.2f, 12);
        });
    }

    private PvpSkillManager AddUnit(SpriteRow row, Vector2 place, float scale)
    {
        var graphic = new GraphicManager(row, _stadium.Root);
        graphic.go.LocalPosition = place;
        graphic.go.SetScale(scale);
        var unit = new PvpSkillManager(graphic, this);
        _units.Add(unit);
        return unit;
    }
}
