/*
 * Lists the units of the running level with a button for each skill, and lets a tester fire
 * skills, print attributes and change them. While the view is open it holds the global Debug_SKill
 * switch and listens to the battle's hit hook. Measure releases a skill and starts a timer for one
 * full cycle; OnHit adds up the matching damage until PrintDPS divides it by the cycle's length.
 * Because damage and skillID are shared by these three methods, one skill is measured at a time.
 */
using static Game.Config.GameConstants;

namespace Game.Debug;

/// <summary>Fires the skills of the running level by hand, and measures the damage per second of one over its whole cycle.</summary>
public sealed class UIGMSkillView : UIBaseView<UIGMSkillComponents>
{
    private const int TestLevelID = 999999;

    private readonly Scope _measuring = new();
    private bool m_showOther;
    /// <summary>
    /// The unit that the attribute panel edits, or null when none is chosen; the close button
    /// clears it.
    /// </summary>
    private BaseSprite? modifyAttrSprite;
    private OperationData damage;
    /// <summary>
    /// Zero means that nothing is being measured, and OnHit then adds nothing.
    /// </summary>
    private int skillID;

    protected override void OnLoadedFunction()
    {
        Ui.Fold.Clicked.Add(() => Ui.Console.Active = !Ui.Console.Active);
        Ui.Player.Clicked.Add(() => Switch(!Debug_SKill, m_showOther));
        Ui.Other.Clicked.Add(() => Switch(Debug_SKill, !m_showOther));
        Ui.Apply.Clicked.Add(() => ModfyAttrOk(Ui.Change.Value));
        Ui.CloseModify.Clicked.Add(() => (modifyAttrSprite, Ui.ModifyAttr.Active) = (null, false));
        Ui.Enter.Clicked.Add(() => MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(TestLevelID));
    }

    protected override void OnOpenFunction()
    {
        // The list is rebuilt through the scheduler and not inside the message, so that the
        // sprite's creation or removal is not interrupted by it.
        MSG_SPRITE_CREATED.Listen(OpenScope, (_, _) => OpenScope.After(0, RefreshList));
        MSG_SPRITE_REMOVED.Listen(OpenScope, (_, _) => OpenScope.After(0, RefreshList));
        BattleHooks.GetInstance().TestedHit += OnHit;
        // The hooks belong to a singleton that does not depend on this view, so the handler added
        // above has to be taken off again.
        OpenScope.Defer(() => BattleHooks.GetInstance().TestedHit -= OnHit);
        OpenScope.Add(_measuring);
        // Hands the skills back to the AI when the view's scope ends; the switch is global and
        // would otherwise stay on.
        OpenScope.Defer(() => Debug_SKill = false);
        Switch(isManual: true, m_showOther);
    }

    private void Switch(bool isManual, bool showOther)
    {
        (Debug_SKill, m_showOther) = (isManual, showOther);
        Ui.Player.Text = Debug_SKill ? "Skills by hand" : "Skills by AI";
        Ui.Other.Text = showOther ? "All units" : "Our units";
        RefreshList();
    }

    private void RefreshList()
    {
        var everyone = GameServer.GetInstance().SpriteHelper?.GetAllSprites() ?? [];
        // A unit without a skill manager does not match the pattern, so it is listed only when all
        // units are shown.
        List<BaseSprite> units = [.. everyone.Where(unit => m_showOther || unit.skillManager is { IsPlayer: true })];
        // The panel hides while its unit is off the list, but the choice is kept: switching back
        // to all units brings it up again.
        Ui.ModifyAttr.Active = modifyAttrSprite != null && units.Contains(modifyAttrSprite);
        Ui.Units.Show(units, (row, unit) =>
        {
            row.Title.Text = $"{unit.go.Name} {unit.TableId}";
            row.Print.Clicked.Set(() => PrintAttributes(unit));
            row.Modify.Clicked.Set(() => (modifyAttrSprite, Ui.ModifyAttr.Active) = (unit, true));
            row.Skills.Show(unit.skillManager?.GetSkills() ?? [], (cell, skill) =>
            {
                cell.Root.Text = $"{skill.skillData.id}";
                cell.Root.Clicked.Set(() => Measure(skill));
            });
        });
    }

    private void PrintAttributes(BaseSprite unit) => Report($"<color=#ffff00>技能测试 属性：</color>\n{unit.SpriteProperties}");

    private void ModfyAttrOk(string text)
    {
        var words = text.Split(' ');
        // Words after the third are ignored.
        if (words.Length < 3)
        {
            Report("技能测试 输入格式错误  请输入  3段空格隔开的数字   第一个是属性类型  第二个是属性值  第三个是属性Power");
            return;
        }

        var (id, value, power) = (UIHelper.ParseInt(words[0]), UIHelper.ParseInt(words[1]), UIHelper.ParseInt(words[2]));
        // With no unit chosen, or an attribute that the unit lacks, nothing is changed or
        // reported.
        if (modifyAttrSprite is { } unit && unit.SpriteProperties.FindProperty(id) is { } property)
        {
            var old = property.value;
            // The input is a difference, added to the present value and not put in its place; the
            // old value is read first so that the report can show both.
            property.value += OperationData.Create(value, power);
            Report($"<color=#ffff00>技能测试 修改属性{id}：</color>  {old}------------>{property.value}\n");
            PrintAttributes(unit);
        }
    }

    private void Measure(Skill skill)
    {
        if (!skill.IsUsable)
        {
            Report($"Cur Skill {skill.skillData.id} is not usable");
            return;
        }

        skill.Release();
        var level = skill.GetRelevantLevel();
        // A cycle is the cooldown plus the release time: 8 and 2 seconds make 10, so 5000 damage
        // would be reported as 500 per second.
        var cdTime = skill.skillData.GetCDTime(level) + skill.skillData.GetReleaseTime(level);
        if (cdTime == 0)
        {
            Report("<color=#ffff00>技能测试 没有CD</color>");
        }

        (damage, skillID) = (OperationData.Zero, skill.skillData.id);
        // Cancels the report of a measurement still under way; it would otherwise print the new
        // skill's damage over the old skill's time.
        _measuring.Dispose();
        _measuring.After(TimeHelper.ConvertFloatToLongForMillisecond(cdTime), () => PrintDPS(cdTime), Scheduler.TimeType.RealTime);
    }

    private void OnHit(SkillData hit, OperationData loss, string breakdown)
    {
        // Hits also count when their data names the measured skill as levelRelevantId, so damage
        // dealt under a related id is included.
        if (skillID > 0 && (hit.id == skillID || hit.levelRelevantId == skillID))
        {
            damage += loss;
        }

        Log.Info($"<color=#ffff00>技能测试 伤害日志：</color>\n{breakdown}");
    }

    private void PrintDPS(float cdTime)
    {
        // Guards the division below, as a skill without a cycle has no rate.
        if (cdTime > 0)
        {
            Report($"<color=#ffff00>技能测试</color> \n DPS[{damage / cdTime}] = {damage}/{cdTime}");
            (skillID, damage) = (0, OperationData.Zero);
        }
    }

    /// <summary>
    /// The assignment yields the text, so the same words go to the panel and to the log.
    /// </summary>
    private void Report(string text) => Log.Info(Ui.Result.Text = text);
}
