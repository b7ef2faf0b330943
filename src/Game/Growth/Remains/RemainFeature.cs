/*
 * Hooks relics into the role page, skill levels, task totals and tips. News and task totals ask
 * the RemainSystem of SystemsManager, while skill levels and tips ask that of Battlefield.Systems,
 * looked up anew at each call.
 */
namespace Game.Growth;

/// <summary>Where relics take part in the rest of the game.</summary>
public static class RemainFeature
{
    [GameStep(GamePhase.Start, 18)]
    internal static void Join()
    {
        var page = RoleFeatures.GetInstance().Remains;
        page.ViewName = nameof(UIRemainView);
        page.HasNews = () => SystemsManager.GetInstance().Remain.CanDrawRemain();
        SkillLevels.GetInstance().Register(SystemEnum.REMAINS, skillId => Battlefield.Systems.Remain.GetRemainLevel(skillId));
    }

    [TaskTotal(TaskTypeEnum.IntensifyRelic)]
    internal static int HighestLevel(TaskTableData _) => SystemsManager.GetInstance().Remain.GetMaxRemainLevel();

    [Tips(UITipsType.RemainsTips)]
    internal static void ShowTips(object?[] args)
    {
        // Arguments that do not start with an int, or an id that no relic has, open nothing.
        if (args is [int id, ..] && Battlefield.Systems.Remain is var remains && remains.FindRemainMember(id) != null)
        {
            UIManager.GetInstance().Open<UIRemainDetailView>(new UIRemainDetailModel(remains, id));
        }
    }
}
