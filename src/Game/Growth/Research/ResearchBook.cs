/*
 * Fits the castle's research to StudyBook: levels and the running study come from ResearchProxy,
 * the tree from the table cache, and Start goes through ResearchSystem, which takes the payment.
 */
namespace Game.Growth;

/// <summary>The castle's own research.</summary>
public sealed class ResearchBook : StudyBook
{
    public static ResearchBook Instance { get; } = new();

    public override StudyCacheData Tree => StudyCacheData.Current;

    public override int Currency => GameConstants.CURRENCY_TYPE_ORE;

    /// <summary>
    /// Null depends on the flag and not on the id, because the stored id outlasts a completed
    /// research.
    /// </summary>
    public override int? RunningID => Store.IsResearching() ? Store.GetResearchingID() : null;

    private static ResearchProxy Store => ResearchProxy.GetInstance();

    public override int GetLevel(int id) => Store.GetLevel(id);

    public override bool IsMaxLevel(int id) => Store.IsMaxLevel(id);

    public override bool Start(int id) => SystemsManager.GetInstance().Research.Start(id);
}
