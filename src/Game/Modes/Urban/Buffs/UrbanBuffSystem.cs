namespace Game.Modes.Urban;

/// <summary>Provides the buffs chosen in the running chapter, but only during its battles.</summary>
public sealed class UrbanBuffSystem() : BaseSystem(SystemType_AttributeRelated.UrbanBuffSystem)
{
    public void ActiveAllValue()
    {
        ClearContributions();
        foreach (var (mark, value) in UrbanActivatingChapterProxy.GetInstance().ChosenBuffs().SelectMany(buff => buff.Bonuses))
        {
            Contribute(mark, OperationData.Create(value, 0));
        }

        ReportAll();
    }

    public void DeactiveValue()
    {
        ClearContributions();
        ReportAll();
    }
}
