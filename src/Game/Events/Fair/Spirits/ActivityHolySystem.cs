/*
 * Keeps one ActivityHolyRuntime for the current run and turns its composed spirits into attribute
 * contributions. The Runtime getter replaces the cached object when the run changes, while Init
 * starts over and lets the runtime follow the levels. Spirits arrive as drops through the handler
 * that Install registers; IssueMystic composes them, recounts the bonuses and posts the refresh
 * message.
 */
using Game.Events.Holy;

namespace Game.Events.Fair;

/// <summary>Provides the bonuses of the spirits that the player owns in the current run of a theme.</summary>
public sealed class ActivityHolySystem(SkillmentSystem skills) : BaseSystem(SystemType_AttributeRelated.HolySystem), IMysticSkillSource
{
    /// <summary>
    /// The runtime trims or pads the saved slots to this size, so lowering it to 3 would drop the
    /// fourth slot of existing runs.
    /// </summary>
    public const int MysticPresencedSize = 4;

    private ActivityHolyRuntime? _runtime;

    public static bool SystemOpen => Run.MagicOpen;

    /// <summary>The spirits of the current run; null while its theme has none.</summary>
    public static ActivityHolyRuntime? Current => SystemsManager_ActivityTheme.GetInstance().holySystem.Runtime;

    public ActivityHolyRuntime? Runtime
    {
        get
        {
            // A missing runtime also differs from the run, so the first read builds one. The old
            // one is released first, which ends its listening to level messages. Reading only
            // builds; the new runtime does not listen until its Init is called.
            if (SystemOpen && _runtime?.Run != Run)
            {
                _runtime?.Release();
                _runtime = new ActivityHolyRuntime(Run, ActivityThemeSystem.Current.Row, skills);
            }

            return SystemOpen ? _runtime : null;
        }
    }

    public bool IsOpen => SystemOpen;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    /// <summary>Grants a spirit, also while the theme is not being played.</summary>
    public static void IssueMystic(int id)
    {
        if (Current is not { } spirits)
        {
            return;
        }

        if (spirits.GetMystic(id) is not { } spirit)
        {
            DebugLog.Error($" >>>> ActivityHolyRuntime Mystic[{id}] 不存在");
            return;
        }

        // Composing comes first, because RefreshAttr counts only composed spirits.
        spirit.Compose();
        SystemsManager_ActivityTheme.GetInstance().holySystem.RefreshAttr();
        MSG_SKILL_MYSTIC_REFRESH.Post();
    }

    public static void GM_GetMagicelf(int id) => IssueMystic(id);

    public static void GM_GetAllMagicelf()
    {
        foreach (var spirit in Current?.Mystics ?? [])
        {
            IssueMystic(spirit.ID);
        }
    }

    public override void Init()
    {
        // Releasing first makes the getter build a new runtime even for the same run. RefreshAttr
        // already triggers that, and the check below receives the same object.
        Release();
        InitParameters();
        RefreshAttr();
        if (Runtime is { } spirits)
        {
            HolyProxy.GetInstance().SkillCaster.Enable();
            spirits.Init();
        }
    }

    public void Release()
    {
        _runtime?.Release();
        // A released runtime has disposed its listening scope, so it is dropped here and not used
        // again.
        _runtime = null;
    }

    /// <summary>What the owned spirits add up to by attribute. Their third bonus counts without being listed.</summary>
    public Dictionary<int, float> GetShowAttrAll() => (Runtime?.Mystics ?? [])
        .Where(spirit => spirit.Composed)
        .SelectMany(spirit => spirit.Config.ShownBonuses)
        .GroupBy(bonus => bonus.Mark.affectedAttributeID, bonus => bonus.Value)
        .ToDictionary(same => same.Key, same => same.Sum());

    public string? GetSkillIcon(int position, int skillID) => Runtime?.GetPresenced(position)?.Config.MagicElfSkillIcon01;

    public void OpenDetails(int position) => UIActivityThemeMainView.OpenActivityMystic();

    [GameStep(GamePhase.StartUp, 16, 1)]
    private static void Install()
    {
        BattleHooks.GetInstance().ThemeMysticSkills = SystemsManager_ActivityTheme.GetInstance().holySystem;
        DropSystem.GetInstance().Output.Register(DropContentItemType.ActivityMystic, grant => IssueMystic(grant.Item.ID));
    }

    private void RefreshAttr()
    {
        // Contributions are rebuilt from nothing, so repeated refreshes do not count a spirit
        // twice. With no runtime the loop adds none, and the emptied state is still reported.
        ClearContributions();
        foreach (var (mark, value) in (Runtime?.Mystics ?? []).Where(spirit => spirit.Composed).SelectMany(spirit => spirit.Config.Bonuses))
        {
            Contribute(mark, value);
        }

        ReportAll();
    }
}
