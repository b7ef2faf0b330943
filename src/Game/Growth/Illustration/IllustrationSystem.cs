/*
 * Turns the stored level of each book entry into attribute bonuses. InitParameters adds the full
 * bonus of the stored levels, and from then on LevelUp stores a gain and passes it to
 * UpgradeValue, which adds one level's worth and reports the attributes. Both paths end in
 * AddLevels, so the bonus stays in step with the store only while each stored level is added
 * exactly once.
 */
namespace Game.Growth;

/// <summary>Provides the bonuses of the illustration book.</summary>
public sealed class IllustrationSystem() : BaseSystem(SystemType_AttributeRelated.IllustrationSystem)
{
    private static EncyclopaediaProxy Store => EncyclopaediaProxy.GetInstance();

    public override void InitParameters()
    {
        base.InitParameters();
        foreach (var entry in Rows<IllustrationTableData>.All)
        {
            AddLevels(entry, Store.GetLevel(entry.Id));
        }
    }

    /// <summary>Adds the bonus of one more level.</summary>
    public void UpgradeValue(int illustrationID)
    {
        var entry = Rows<IllustrationTableData>.Get(illustrationID);
        AddLevels(entry, 1);
        // Either bonus may be missing from an entry, so only valid marks are reported.
        foreach (var mark in new[] { entry.Mark, entry.MarkHide }.Where(mark => mark.IsValid))
        {
            Report(mark.affectedRoleType, mark.affectedAttributeID);
        }
    }

    /// <summary>Takes every level that the entry can rise.</summary>
    public bool LevelUp(int illustrationID)
    {
        var levels = IllustrationHelper.CanIllustrationMultipleLevelUp(illustrationID);
        if (levels == 0)
        {
            return false;
        }

        Store.AddLevel(illustrationID, levels);
        // The store has already taken the whole gain; with levels = 3 it rose by 3, and three
        // passes add the same three levels to the bonus.
        for (var level = 0; level < levels; level++)
        {
            UpgradeValue(illustrationID);
        }

        BIEventHelper.SendEvent("Encyclopaedia", ("encyclopaedia_have", "-1"), ("encyclopaedia_type", Describe(illustrationID)));
        return true;
    }

    public static void SendOpenEvent() => BIEventHelper.SendEvent(
        "Encyclopaedia",
        ("encyclopaedia_have", Rows<IllustrationTableData>.All.Select(entry => entry.Id).Where(Store.HasID).Select(Describe).ToList()),
        ("encyclopaedia_type", -1));

    private static string Describe(int illustrationID) => $"{illustrationID},{Store.GetLevel(illustrationID)}";

    private void AddLevels(IllustrationTableData entry, int levels)
    {
        Contribute(entry.Mark, entry.Value * levels);
        Contribute(entry.MarkHide, entry.HideValue * levels);
    }
}
