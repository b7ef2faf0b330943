/*
 * Answers the general questions of a study book for the union's tree by passing them to the tech
 * store and the table cache, so it keeps no research state of its own.
 */
namespace Game.Union;

/// <summary>The union's research.</summary>
public sealed class UnionTechBook : StudyBook
{
    public static UnionTechBook Instance { get; } = new();

    public override StudyCacheData Tree => GameServer.GetInstance().TableCache.UtCacheData;

    public override int Currency => UnionTechProxy.COST_ITEM_ID;

    public override int? RunningID => Store.Running?.StudyID;

    private static UnionTechProxy Store => UnionTechProxy.GetInstance();

    public override int GetLevel(int id) => Store.GetLevel(id);

    public override bool IsMaxLevel(int id) => Store.IsMaxLevel(id);

    /// <summary>
    /// No gear is marked while a research runs, since the store refuses a second start.
    /// </summary>
    public override bool HasRedpoint(int id) => RunningID == null && IsAffordable(id);

    public override bool Start(int id) => Store.StartResearching(id);
}
