/*
 * Contributes each union tech's value at its current level under every one of the tech's marks.
 * InitParameters does so at set-up; ReadAllValue, which a completed research calls, first clears
 * the earlier contributions so that none counts twice, then reports the result.
 */
namespace Game.Union;

/// <summary>Provides the bonuses of union research.</summary>
public sealed class UnionTechSystem() : BaseSystem(SystemType_AttributeRelated.UnionTechSystem)
{
    public override void InitParameters()
    {
        base.InitParameters();
        ContributeLevels();
    }

    public void ReadAllValue()
    {
        ClearContributions();
        ContributeLevels();
        ReportAll();
    }

    private void ContributeLevels()
    {
        var book = UnionTechBook.Instance;
        foreach (var tech in Rows<UnionTechRow>.All)
        {
            foreach (var mark in tech.Marks)
            {
                Contribute(mark, book.GetValue(tech.ID, book.GetLevel(tech.ID)));
            }
        }
    }
}
