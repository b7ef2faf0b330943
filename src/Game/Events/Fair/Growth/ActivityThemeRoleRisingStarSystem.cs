/*
 * Judges each target by the special hero's level or stars in the main game, and turns the
 * activated ones into attribute bonuses. The run's list of activated IDs is the source of these:
 * ActiveBuff adds to it, and the contributions are then rebuilt from it. Targets and list both
 * belong to the current run, so after a switch of run the bonuses change only at the next rebuild.
 */
using static Game.Events.Fair.ActivityThemeRoleRisingStarTableData.eActiveConditionType;

namespace Game.Events.Fair;

/// <summary>Provides the bonuses of the targets that the special hero has reached in the main game and the player has activated.</summary>
public sealed class ActivityThemeRoleRisingStarSystem() : BaseSystem(SystemType_AttributeRelated.ActivityThemeRoleRisingStarBuffSystem)
{
    public enum eBuffStatus
    {
        EnableActive = 1,
        Locked,
        Actived,
    }

    public static IEnumerable<ActivityThemeRoleRisingStarTableData> Targets =>
        Rows<ActivityThemeRoleRisingStarTableData>.All.Where(static target => target.themeType == Run.ThemType);

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    public static eBuffStatus GetBuffStatus(ActivityThemeRoleRisingStarTableData target)
    {
        var roles = SystemsManager.GetInstance().roleSystem;
        var isReached = target.activeConditionType switch
        {
            SpecialRoleUpgrade2GivenLevel => roles.GetRole_Level_Exp(Run.SpecialRoleID).Level >= target.conditionArgs1,
            SpecialRoleUpgrade2GivenStar => roles.ProxyLogic.GetRolePormotionLevel(Run.SpecialRoleID) >= target.conditionArgs1,
            _ => false,
        };
        // The recorded ID is tested first, so an activated target stays Actived whatever the
        // hero's level is now. Otherwise reaching the exact figure is enough: level 30 meets a
        // target of 30.
        return Run.ActivedBuffIDs.Contains(target.id) ? eBuffStatus.Actived : isReached ? eBuffStatus.EnableActive : eBuffStatus.Locked;
    }

    public static bool GetRedpointValue() =>
        ActivityThemeSystem.RoleRisingStarBuffIsOpen() && Targets.Any(static target => GetBuffStatus(target) == eBuffStatus.EnableActive);

    public override void InitParameters()
    {
        base.InitParameters();
        ReCalculateBuffParameters();
    }

    public bool ActiveBuff(ActivityThemeRoleRisingStarTableData target)
    {
        // Turns away locked targets and those already activated, so an ID is not recorded twice.
        if (GetBuffStatus(target) != eBuffStatus.EnableActive)
        {
            return false;
        }

        Run.ActivedBuffIDs.Add(target.id);
        ReCalculateBuffParameters();
        return true;
    }

    private void ReCalculateBuffParameters()
    {
        // Clearing comes first because the loop contributes every activated target again, not just
        // the newest.
        ClearContributions();
        foreach (var target in Targets.Where(target => Run.ActivedBuffIDs.Contains(target.id)))
        {
            Contribute(target.attributeParametersMark, target.value);
        }

        ReportAll();
    }
}
