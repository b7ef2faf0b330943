using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Base of tests in which a role casts made-up skills at dummies that do not fight back.</summary>
public abstract class ArenaTest : IDisposable
{
    /// <summary>The cells of a skill that hits the nearest target in view once, at once.</summary>
    protected const string Aimed = "ReleaseZero=1 ReleaseLimit=1 ScopeType=1 ChooseType=1 TargetCount=1 TargetCheck=1 CDTime=5 ";
    protected const string Blow = Aimed + "TargetMask=Enemy SkillAction=1 ";
    protected const string OnSelf = Aimed + "TargetMask=Player ReleaseTime=0.1 ";
    protected const int DummyRow = 1;

    private int _lastSkillId = 900;

    protected ArenaTest()
    {
        TableRows.Add(
            TABLE_SPRITE, DummyRow, "Type=20 GraphicType=1 ResourcesName=foe-soldier HP_num=1000 Attack_num=10 Hit=1 Penetrate=1");
        MSG_HUD_ON_CAUSING_DAMAGE.Listen(Stage.Root.Scope, (_, _, damage, _, _) => Shown.Add(damage.ToFloat()));
    }

    protected Arena Arena { get; } = new();

    /// <summary>The damage numbers so far.</summary>
    protected List<float> Shown { get; } = [];

    protected RoleSprite Role => Arena.Role ?? Arena.AddRole(fights: false);

    public void Dispose()
    {
        LogEntry[] exceptions = [.. Arena.Host.Exceptions];
        Arena.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(exceptions);
    }

    /// <summary>Writes attributes given as "id=value id=value".</summary>
    protected static T With<T>(T unit, string attributes)
        where T : BaseSprite
    {
        foreach (var pair in attributes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split('=')))
        {
            unit.SpriteProperties[int.Parse(pair[0])] = FF.stof(pair[1]);
        }

        return unit;
    }

    protected static float Lost(BaseSprite unit) => MathF.Round((unit.HpMax - unit.Hp).ToFloat(), 2);

    protected BaseSprite Dummy(float x = 3, float y = 0) => Arena.Add(DummyRow, x, y);

    /// <summary>Adds a skill row; of two cells for one column the later counts.</summary>
    protected int Define(string cells)
    {
        var last = cells.Split(' ', StringSplitOptions.RemoveEmptyEntries).Reverse().DistinctBy(cell => cell.Split('=')[0]);
        TableRows.Add(SkillConfig.TableName, ++_lastSkillId, string.Join(' ', last));
        return _lastSkillId;
    }

    /// <summary>Gives a unit, by default the role, a new skill that is ready.</summary>
    protected Skill Learn(string cells, BaseSprite? caster = null)
    {
        var skills = (caster ?? Role).skillManager!;
        var id = Define("ReleaseTime=0.1 " + cells);
        skills.EquipSkill(id);
        var skill = skills.GetSkill(id)!;
        skill.Reset();
        return skill;
    }

    /// <summary>Uses a new skill and plays the frame of its first hit.</summary>
    protected Skill Cast(string cells, BaseSprite? caster = null)
    {
        var skill = Learn("ReleaseType=2 " + cells, caster);
        skill.Release();
        Arena.Host.Step();
        return skill;
    }
}
