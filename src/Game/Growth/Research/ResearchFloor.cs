/*
 * Ties the castle's research floor to the research state and opens its screen.
 */
namespace Game.Growth;

public sealed class ResearchFloor() : CastleFloor(UICastleItemType.Research)
{
    /// <summary>
    /// While a study runs, only its finished time raises the dot; affordable studies count only
    /// when nothing runs.
    /// </summary>
    public override bool HasRedpoint => ResearchProxy.GetInstance().IsResearching()
        ? UIResearchHelper.IsTimeUp
        : Array.Exists(StudyCacheData.Current.StudyIDs, UIResearchHelper.IsAffordable);

    public override bool IsReady => UIResearchHelper.IsTimeUp;

    public override void Enter() => UIManager.GetInstance().Open<UIResearchView>();
}
