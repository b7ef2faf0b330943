namespace Game.Battle;

/// <summary>A team shares one unit: when the hero in front falls, the next one walks up and takes it over.</summary>
public sealed class AssaultDungeonRenderSpriteLogicHelper : SingletonObject<AssaultDungeonRenderSpriteLogicHelper>
{
    private IMultiRoleBattle? _team;

    /// <summary>Gives the unit that fights first the look of its role.</summary>
    public static void OnCraeteRole(RoleSprite unit, int roleID) => MSG_CREATE_RENDER_ROLE.Post(unit.SpriteID, roleID);

    public static int MirageOf(int roleID) => TableDatas.GetRow("lead", roleID).Int("MirageID");

    /// <summary>Makes this the team of the team levels played until the scope ends.</summary>
    public void Field(Scope scope, IMultiRoleBattle team)
    {
        _team = team;
        scope.Defer(() => _team = _team == team ? null : _team);
    }

    /// <summary>Null unless a team level is running.</summary>
    public IMultiRoleBattle? GetMultiRoleBattleProxy() =>
        Battlefield.Level is { } level && LevelCatalogue.IsMultiRole(level.LevelType) ? _team : null;

    /// <summary>Whether the unit really falls; false when the next hero has taken it over.</summary>
    public bool OnRoleWillDying(RoleSprite unit)
    {
        if (GetMultiRoleBattleProxy() is not { } team || team.GetFirstLivingRoleIndex() is not (>= 0 and var fallen))
        {
            return true;
        }

        team.RoleDead(fallen);
        var next = team.GetFirstLivingRoleIndex();
        if (next >= 0)
        {
            HandOver(unit, team.GetRoleID(next));
        }

        return next < 0;
    }

    [GameStep(GamePhase.StartUp, 11, 3)]
    internal void Register() => BattleHooks.GetInstance().OnRoleWillDying = OnRoleWillDying;

    private static void HandOver(RoleSprite unit, int roleID)
    {
        var units = GameServer.GetInstance().SpriteHelper!;
        var mirage = MirageOf(roleID);
        if (units.GetAllSprites().FirstOrDefault(sprite => sprite.TableId == mirage) is { } waiting)
        {
            unit.SpriteTransform.Position = waiting.SpriteTransform.Position;
            units.RemoveSprite(waiting.SpriteID);
        }

        MSG_CREATE_RENDER_ROLE.Post(unit.SpriteID, mirage);
        EffectManager.GetInstance().AddToWorld(UnitEffects.RoleChangeOver, unit.go.Position);
    }
}
