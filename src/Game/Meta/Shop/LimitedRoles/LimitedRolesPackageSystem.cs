using static Game.Meta.RTSLimitedRolesPackageItemData;

namespace Game.Meta;

/// <summary>Lets the guest heroes of each group take turns, and hands out their check-in gifts.</summary>
public sealed class LimitedRolesPackageSystem : SingletonObject<LimitedRolesPackageSystem>
{
    private LimitedRolesPackageTableData[] _rows = [];

    /// <summary>The open offers in the order of their entries.</summary>
    public IReadOnlyList<LimitedRolesPackageTableData> OpenPackages { get; private set; } = [];

    private static LimitedRolesPackageProxy Store => LimitedRolesPackageProxy.GetInstance();

    private static int Today => TimeProxy.GetInstance().GetDaysFromFirstPlay();

    [GameStep(GamePhase.StartUp, 25)]
    public void Init()
    {
        _rows = [.. Rows<LimitedRolesPackageTableData>.All.OrderBy(row => (row.groupSortNum, row.sortNum))];
        Advance();
        ListOpenPackages();
        SingletonManager.UserScope.EverySecond(Advance);
    }

    /// <summary>Of the open or the resting period.</summary>
    public long SecondsLeft(LimitedRolesPackageTableData row)
    {
        var record = Store.GetPackageItemData(row.id);
        var hours = record.Status == Open ? row.OpenHours : row.RestHours;
        return record.TimeStamp + ((long)hours * TimeHelper.SecondsPerHour) - TimeHelper.GetTimeStamp();
    }

    /// <summary>How many check-in days have been reached.</summary>
    public int EnableCollectCount(int packageID) =>
        Store.GetPackageItemData(packageID) is { Status: Open } record ? Today - record.OpenDay + 1 : 0;

    public bool IsCollected(int packageID, int index) => Store.GetPackageItemData(packageID).CheckInData.GetValueOrDefault(index);

    public bool CanCollect(int packageID, int index) => index < EnableCollectCount(packageID) && !IsCollected(packageID, index);

    public bool HasRedpoint(LimitedRolesPackageTableData row)
    {
        for (var day = 0; day < row.checkInAward_DropIDs.Length; day++)
        {
            if (CanCollect(row.id, day))
            {
                return true;
            }
        }

        return SystemsManager.GetInstance().roleSystem.GetRedpointNode_RisingStar(row.roleID);
    }

    public void CollectCheckInAward(int packageID, int index)
    {
        var gifts = Rows<LimitedRolesPackageTableData>.Get(packageID).checkInAward_DropIDs;
        if (index < 0 || index >= gifts.Length || !CanCollect(packageID, index))
        {
            return;
        }

        Store.GetPackageItemData(packageID).CheckInData[index] = true;
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(gifts[index], CurrencyObtainPass.限定角色活动));
        BIEventHelper.SendLimitedRolesPackage(packageID, index + 1);
        Advance();
    }

    private void Advance()
    {
        var hasChanged = false;
        foreach (var row in _rows)
        {
            hasChanged |= EndPeriodIfOver(row);
        }

        foreach (var row in _rows)
        {
            hasChanged |= OpenIfDue(row);
        }

        if (hasChanged)
        {
            ListOpenPackages();
        }
    }

    private bool EndPeriodIfOver(LimitedRolesPackageTableData row)
    {
        var record = Store.GetPackageItemData(row.id);
        if (record.Status == Resting && SecondsLeft(row) <= 0)
        {
            Store.SetPackage2Idle(row.id);
        }

        var isFinished = record.CheckInData.Count() == row.checkInAward_DropIDs.Length && RoleProxy.GetInstance().IsOwnThisRole(row.roleID);
        if (record.Status != Open || (SecondsLeft(row) > 0 && !isFinished && OpenInGroup(row) <= row.GroupCapacity))
        {
            return false;
        }

        Store.ClosePackage(row.id);
        return true;
    }

    private bool OpenIfDue(LimitedRolesPackageTableData row)
    {
        var record = Store.GetPackageItemData(row.id);
        if (record.Status != Idle || record.OpenTimes >= row.cycleTimes || !SystemManagement.IsSystemOpen(row.systemOpenID)
            || OpenInGroup(row) >= row.GroupCapacity)
        {
            return false;
        }

        Store.OpenPackage(row.groupID, row.id);
        return true;
    }

    // Counted over the rows, so that a saved package whose row is gone does not hold a place for ever.
    private int OpenInGroup(LimitedRolesPackageTableData member)
    {
        var count = 0;
        foreach (var row in _rows)
        {
            count += row.groupID == member.groupID && Store.GetPackageItemData(row.id).Status == Open ? 1 : 0;
        }

        return count;
    }

    private void ListOpenPackages()
    {
        OpenPackages = Array.FindAll(_rows, row => Store.GetPackageItemData(row.id).Status == Open);
        MSG_LIMITED_ROLES_ENTRY_MODEL_CHANGED.Post();
        IntroduceOnceADay();
    }

    private void IntroduceOnceADay()
    {
        if (UIManagerExtension.MayInterrupt && OpenPackages.Count > 0 && Store.Data.AutoPopupDay != Today)
        {
            Store.Data.AutoPopupDay = Today;
            UIManager.GetInstance().Open_WaitUntilReturnToMainViewScene(
                nameof(UILimitedRolesPackageView), new UILimitedRolesPackageModel(OpenPackages[0].id));
        }
    }
}
