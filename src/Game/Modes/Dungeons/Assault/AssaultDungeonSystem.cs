namespace Game.Modes.Dungeons;

/// <summary>Lets the bonuses picked in an assault count while one of its fights lasts.</summary>
public sealed class AssaultDungeonSystem() : BaseSystem(SystemType_AttributeRelated.BuffInAssaultDungeonSystem)
{
    public void ActiveAllValue()
    {
        ClearContributions();
        foreach (var entry in AssaultDungeonProxy.GetInstance().Data.Entries.Where(entry => AssaultEntry.Of(entry).IsBuff))
        {
            foreach (var mark in AssaultEntry.Of(entry).Marks)
            {
                Contribute(AttributeParametersMark.First(mark), entry.BuffValue);
            }
        }

        ReportAll();
    }

    public void DeactiveValue()
    {
        ClearContributions();
        ReportAll();
    }
}
