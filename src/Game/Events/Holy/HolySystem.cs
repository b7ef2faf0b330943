/*
 * Collects the bonuses of the live HolyRuntime and contributes them to the hero. FillAttributes
 * clears and rebuilds the whole set instead of applying differences, so repeated calls do not add
 * up. OnPropChanged also reports the result, while InitParameters only fills it.
 */
namespace Game.Events.Holy;

/// <summary>Provides the bonuses of the sanctuary's level, its spirits and their synergies, all of them to the hero.</summary>
public sealed class HolySystem() : BaseSystem(SystemType_AttributeRelated.HolySystem)
{
    private const int MainRole = 1;

    /// <summary>Call it after any step of growth.</summary>
    public static void OnPropChanged()
    {
        var system = SystemsManager.GetInstance().holySystem;
        system.FillAttributes();
        system.ReportAll();
    }

    public override void InitParameters()
    {
        base.InitParameters();
        FillAttributes();
    }

    private static IEnumerable<HolyBonus> BonusesOf(HolyRuntime holy)
    {
        var ofSpirits = holy.mystics.Where(mystic => mystic.composed)
            .SelectMany(mystic => mystic.properties.Append(mystic.implictProperty));
        // At accumulated level 1, the starting point, the sanctuary's own level gives nothing yet.
        var ofLevel = holy.accHolyLevel > 1 ? holy.properties.Append(holy.implictProperty) : [];
        var ofPairs = holy.synergy.table.GetAllIds()
            .SelectMany(id => holy.synergy.GetProperties(id).Append(holy.synergy.GetImplictProperty(id)));
        return ofSpirits.Concat(ofLevel).Concat(ofPairs);
    }

    private void FillAttributes()
    {
        // Clearing comes before the check for a runtime, so nothing remains after logout.
        ClearContributions();
        if (HolyProxy.GetInstance().runtime is not { } holy)
        {
            return;
        }

        // The filter also drops the default bonus that a locked synergy returns.
        foreach (var (mark, value) in BonusesOf(holy).Where(bonus => bonus.Mark.affectedAttributeID > 0))
        {
            Contribute(mark with { affectedRoleType = MainRole }, value);
        }
    }
}
