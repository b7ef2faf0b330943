using static Game.Config.GameConstants;

namespace Game.Debug;

/// <summary>Fires the skills of the running level by hand, and measures the damage per second of one over its whole cycle.</summary>
public sealed class UIGMSkillView : UIBaseView<UIGMSkillComponents>
{
    private const int TestLevelID = 999999;

    private readonly Scope _measuring = new();
    private bool _showOther;
    private BaseSprite? _modified;

    protected override void OnLoadedFunction()
    {
        Ui.Player.Clicked.Add(() => Switch(!Debug_SKill, _showOther));
        Ui.Other.Clicked.Add(() => Switch(Debug_SKill, !_showOther));
        Ui.Apply.Clicked.Add(() => ModifyAttribute(Ui.Change.Text));
        Ui.Enter.Clicked.Add(() => MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(TestLevelID));
    }

    protected override void OnOpenFunction()
    {
        MSG_SPRITE_CREATED.Listen(OpenScope, (_, _) => OpenScope.After(0, RefreshList));
        MSG_SPRITE_REMOVED.Listen(OpenScope, (_, _) => OpenScope.After(0, RefreshList));
        OpenScope.Add(_measuring);
        OpenScope.Defer(() => Debug_SKill = false);
        Switch(isManual: true, _showOther);
    }

    private void Switch(bool isManual, bool showOther)
    {
        (Debug_SKill, _showOther) = (isManual, showOther);
        Ui.Player.Text = Debug_SKill ? "Skills by hand" : "Skills by AI";
        Ui.Other.Text = showOther ? "All units" : "Our units";
        RefreshList();
    }

    private void RefreshList()
    {
        var everyone = GameServer.GetInstance().SpriteHelper?.GetAllSprites() ?? [];
        List<BaseSprite> units = [.. everyone.Where(unit => _showOther || unit.skillManager is { IsPlayer: true })];
        Ui.ModifyAttr.Active = _modified != null && units.Contains(_modified);
        Ui.Units.Show(units, (row, unit) =>
        {
            row.Title.Text = $"Unit {unit.TableId} (tap to change its attributes)";
            row.Modify.Clicked.Set(() => Choose(unit));
            row.Skills.Show(unit.skillManager?.GetSkills() ?? [], (cell, skill) =>
            {
                cell.Root.Text = $"{skill.skillData.id}";
                cell.Root.Clicked.Set(() => Measure(skill));
            });
        });
    }

    private void Choose(BaseSprite unit)
    {
        (_modified, Ui.ModifyAttr.Active) = (unit, true);
        Log.Info($"{unit.go.Name}:\n{unit.SpriteProperties}");
    }

    private void ModifyAttribute(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Select(word => UIHelper.ParseInt(word)).ToArray() is not [var id, var value, var power, ..])
        {
            Report("Type three numbers: the attribute, what to add, and its power of ten.");
            return;
        }

        if (_modified?.SpriteProperties.FindProperty(id) is { } property)
        {
            property.value += OperationData.Create(value, power);
            Report($"Attribute {id} is now {property.value}.");
        }
    }

    private void Measure(Skill skill)
    {
        var id = skill.skillData.id;
        if (!skill.IsUsable)
        {
            Report($"Cur Skill {id} is not usable");
            return;
        }

        var damage = OperationData.Zero;
        var seconds = skill.GetValue(VariableType.CD_TIME) + skill.GetValue(VariableType.RELEASE_TIME);
        _measuring.Dispose();
        BattleHooks.GetInstance().TeamDealtDamage += Count;
        _measuring.Defer(() => BattleHooks.GetInstance().TeamDealtDamage -= Count);
        _measuring.After(TimeHelper.ConvertFloatToLongForMillisecond(seconds), () =>
        {
            Report(seconds > 0 ? $"DPS[{damage / seconds}] = {damage}/{seconds}" : $"Skill {id} has no cool-down.");
            _measuring.Dispose();
        }, Scheduler.TimeType.RealTime);
        Report($"Measuring skill {id} for {seconds} s");
        skill.Release();

        void Count(SkillData hit, OperationData loss) => damage += hit.id == id || hit.levelRelevantId == id ? loss : OperationData.Zero;
    }

    private void Report(string text) => Log.Info(Ui.Result.Text = text);
}
