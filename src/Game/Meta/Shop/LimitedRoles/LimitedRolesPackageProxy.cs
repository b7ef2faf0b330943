/*
 * Keeps the saved state of the guest offers: a record for each package and, for each group, a list
 * of the open ones. A package goes from idle to open, to resting and back to idle, and Begin
 * stamps each change with the time. The list and the record's status must agree, so change them
 * through these methods and not directly. When a period should end is decided by
 * LimitedRolesPackageSystem.
 */
using static Game.Meta.RTSLimitedRolesPackageItemData;

namespace Game.Meta;

/// <summary>Which guest offers are open, resting or idle.</summary>
public sealed class LimitedRolesPackageProxy : ArchiveStore<LimitedRolesPackageProxy, RTSLimitedRolesPackageData>
{
    public RTSLimitedRolesPackageItemData GetPackageItemData(int packageID)
    {
        if (!Data.PackageID2Data.TryGetValue(packageID, out var record))
        {
            // The new record is stored at once, so even a mere query adds one; its status starts
            // as Idle.
            Data.PackageID2Data[packageID] = record = new RTSLimitedRolesPackageItemData { PackageID = packageID };
        }

        return record;
    }

    /// <summary>The open packages of a group in the order in which they opened.</summary>
    public KwdList<int> GetOpeningPackageIDs(int groupID)
    {
        if (!Data.GroupID2OpeningPackageIDs.TryGetValue(groupID, out var open))
        {
            Data.GroupID2OpeningPackageIDs[groupID] = open = [];
        }

        return open;
    }

    /// <summary>False when the package is open already.</summary>
    public bool OpenPackage(int groupID, int packageID)
    {
        var open = GetOpeningPackageIDs(groupID);
        if (open.Contains(packageID))
        {
            return false;
        }

        open.Add(packageID);
        var record = Begin(packageID, Open);
        record.OpenTimes++;
        // This is the first check-in day, from which the system counts the gifts that are due.
        record.OpenDay = TimeProxy.GetInstance().GetDaysFromFirstPlay();
        MSG_LIMITED_ROLES_OPEN_PACKAGE.Post(groupID, packageID);
        return true;
    }

    public void ClosePackage(int packageID)
    {
        TakeOffLists(packageID);
        var record = Begin(packageID, Resting);
        record.OpenDay = -1;
        // The next visit starts with its gifts uncollected.
        record.CheckInData.Clear();
        MSG_LIMITED_ROLES_CLOSE_PACKAGE.Post(packageID);
    }

    /// <summary>Ends a visit that came too early and is made up for later.</summary>
    public void PutOff(int packageID)
    {
        ClosePackage(packageID);
        SetPackage2Idle(packageID);
        // Takes back the count from OpenPackage, so the visit does not use up one of the package's
        // turns. Going idle beforehand also skips the rest.
        GetPackageItemData(packageID).OpenTimes--;
    }

    public void SetPackage2Idle(int packageID)
    {
        TakeOffLists(packageID);
        // Begin has just written the present time; an idle package has no period running, so it is
        // cleared.
        Begin(packageID, Idle).TimeStamp = 0;
    }

    private void TakeOffLists(int packageID)
    {
        // Callers give no group, so the package is taken out of every list.
        foreach (var open in Data.GroupID2OpeningPackageIDs.Values())
        {
            open.Remove(packageID);
        }
    }

    private RTSLimitedRolesPackageItemData Begin(int packageID, int status)
    {
        var record = GetPackageItemData(packageID);
        (record.Status, record.TimeStamp) = (status, TimeHelper.GetTimeStamp());
        return record;
    }
}
