namespace Game.Growth;

/// <summary>Provides the bonuses of the illustration book.</summary>
public sealed class IllustrationSystem() : BaseSystem(SystemType_AttributeRelated.IllustrationSystem)
{
    private static EncyclopaediaProxy Store => EncyclopaediaProxy.GetInstance();

    public override void InitParameters()
    {
        base.InitParameters();
        SumBonuses();
    }

    /// <summary>Takes every level that the entry can rise.</summary>
    public bool LevelUp(IllustrationTableData entry)
    {
        var levels = IllustrationHelper.CanIllustrationMultipleLevelUp(entry);
        if (levels == 0)
        {
            return false;
        }

        Store.AddLevel(entry.Id, levels);
        SumBonuses();
        ReportAll();
        BIEventHelper.SendEvent("Encyclopaedia", ("encyclopaedia_have", "-1"), ("encyclopaedia_type", Describe(entry)));
        return true;
    }

    public static void SendOpenEvent() => BIEventHelper.SendEvent(
        "Encyclopaedia",
        ("encyclopaedia_have", Rows<IllustrationTableData>.All.Where(entry => Store.HasID(entry.Id)).Select(Describe).ToList()),
        ("encyclopaedia_type", -1));

    private static string Describe(IllustrationTableData entry) => $"{entry.Id},{Store.GetLevel(entry.Id)}";

    private void SumBonuses()
    {
        ClearContributions();
        foreach (var entry in Rows<IllustrationTableData>.All)
        {
            Contribute(entry.Mark, entry.Value * Store.GetLevel(entry.Id));
            Contribute(entry.MarkHide, entry.HideValue * Store.GetLevel(entry.Id));
        }
    }
}
