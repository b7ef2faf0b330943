namespace Game.Modes.Fishing;

/// <summary>The store of the tackle; <see cref="TackleEntity"/> has the rules.</summary>
public sealed class FisheryProxy : ArchiveStore<FisheryProxy, RTSFishery>
{
    /// <summary>What a tester has put in the place of the table's initial values; it is not saved.</summary>
    public Dictionary<FishingAttribute, float> TestedInitialValues { get; } = [];

    /// <summary>The tasks of the tiers ahead count from the start.</summary>
    [GameStep(GamePhase.StartUp, 23, 1)]
    public static void ActiveAllTask()
    {
        var ahead = Rows<TackleTable>.All.Where(tier => tier.Quality >= TackleEntity.Of(tier.GearType).Table.Quality);
        foreach (var task in ahead.SelectMany(tier => tier.Tasks))
        {
            AllTaskProxy.GetInstance().ActivateTask(TaskModuleEnum.FishTackleTask, task);
        }
    }
}
