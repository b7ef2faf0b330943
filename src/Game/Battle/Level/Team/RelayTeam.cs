/// <summary>A team that shares one unit: when the hero in front falls, the next one walks up and takes it over.</summary>
public sealed class RelayTeam(IReadOnlyList<int> roleIDs) : IMultiRoleLineup
{
    private int _fallen;

    public IReadOnlyList<int> RoleIDs { get; } = roleIDs;

    public int FirstLivingIndex => _fallen < RoleIDs.Count ? _fallen : -1;

    /// <summary>Makes this the team of the levels played until the scope ends; the callback hears the place of each who falls.</summary>
    public void TakeTheField(Scope scope, Action<int> onFallen)
    {
        var hooks = BattleHooks.GetInstance();
        var (formerRule, formerLineup) = (hooks.OnRoleWillDying, LevelModes.Find<IMultiRoleLineup>());
        LevelModes.Register<IMultiRoleLineup>(this);
        hooks.OnRoleWillDying = unit =>
        {
            onFallen(_fallen++);
            return !HandOver(unit);
        };
        scope.Defer(() =>
        {
            hooks.OnRoleWillDying = formerRule;
            LevelModes.Register(formerLineup ?? this);
        });
    }

    public void ShowAs(RoleSprite unit, int roleID)
    {
        var figure = unit.graphic.Figure;
        var (clip, loops) = (figure?.ClipName, figure?.Loop);
        if (figure?.Load(TableDatas.GetRow("lead", roleID).Text("Spine")) == true && clip != null)
        {
            figure.Play(clip, loops);
        }
    }

    private bool HandOver(RoleSprite unit)
    {
        if (FirstLivingIndex < 0 || GameServer.GetInstance().SpriteHelper is not { } units)
        {
            return false;
        }

        var mirage = TableDatas.GetRow("lead", RoleIDs[_fallen]).Int("MirageID");
        if (units.GetAllSprites().FirstOrDefault(sprite => sprite.TableId == mirage) is { } waiting)
        {
            unit.SpriteTransform.Position = waiting.SpriteTransform.Position;
            units.RemoveSprite(waiting.SpriteID);
        }

        ShowAs(unit, RoleIDs[_fallen]);
        EffectManager.GetInstance().AddToWorld(UnitEffects.RoleChangeOver, unit.go.Position);
        return true;
    }
}
