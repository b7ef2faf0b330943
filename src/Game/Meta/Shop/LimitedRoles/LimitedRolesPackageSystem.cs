/*
 * Runs the timetable of the guest offers from the table rows and the records in
 * LimitedRolesPackageProxy. Init first settles what was saved, then calls Advance, which is
 * repeated every second to end periods, open packages and publish the list of entries. Check-in
 * gifts depend on the day on which a package opened. Collecting a gift or buying a package can end
 * a visit early, and Advance then runs at once to fill the free place. The first entry is also
 * shown by itself at most once per day.
 */
using static Game.Meta.RTSLimitedRolesPackageItemData;

namespace Game.Meta;

/// <summary>Lets the guest heroes of each group take turns, and hands out their check-in gifts.</summary>
public sealed class LimitedRolesPackageSystem : SingletonObject<LimitedRolesPackageSystem>
{
    private LimitedRolesPackageTableData[] _rows = [];

    /// <summary>The open offers with a page on the task bar, in the order of their pages.</summary>
    public IReadOnlyList<LimitedRolesPackageTableData> EntryModels { get; private set; } = [];

    private static LimitedRolesPackageProxy Store => LimitedRolesPackageProxy.GetInstance();

    private static int Today => TimeProxy.GetInstance().GetDaysFromFirstPlay();

    [GameStep(GamePhase.StartUp, 25)]
    public void Init()
    {
        // This order decides which idle package takes a free place first, and also the order of
        // the pages.
        _rows = [.. Rows<LimitedRolesPackageTableData>.All.OrderBy(row => (row.groupSortNum, row.sortNum))];
        // Must come before Advance, so that places freed here can be filled straight away.
        CheckStorageOpeningPackages();
        Advance();
        IntroduceOnceADay();
        var player = SingletonManager.UserScope;
        player.EverySecond(Advance);
        MSG_ROLE_OBTAIN_ROLE.Listen(player, _ => CheckStorageOpeningPackages());
        ShopSystem.GetInstance().PackageSent.Add(player, BuyOnePackage);
    }

    /// <summary>Of the open or the resting period.</summary>
    public long SecondsLeft(LimitedRolesPackageTableData row)
    {
        var record = Store.GetPackageItemData(row.id);
        // With 72 open hours of which 10 have passed, 62 * 3600 = 223200 seconds are left. The
        // result goes negative once the period is over. A start time that WrongClock reports
        // counts as run out.
        var hours = record.Status == Open ? row.OpenHours : row.RestHours;
        return WrongClock.HasMade(record.TimeStamp)
            ? 0
            : record.TimeStamp + ((long)hours * TimeHelper.SecondsPerHour) - TimeHelper.GetTimeStamp();
    }

    /// <summary>How many check-in days have been reached.</summary>
    public int EnableCollectCount(int packageID) =>
        Store.GetPackageItemData(packageID) is { Status: Open } record ? Today - record.OpenDay + 1 : 0;

    public bool IsCollected(int packageID, int index) => Store.GetPackageItemData(packageID).CheckInData.GetValueOrDefault(index);

    /// <summary>
    /// The index starts at 0. For a package opened on day 4, day 6 gives a count of 3, so gifts 0
    /// to 2 can be collected, including those of days that were missed.
    /// </summary>
    public bool CanCollect(int packageID, int index) => index < EnableCollectCount(packageID) && !IsCollected(packageID, index);

    /// <summary>Whether a check-in gift or a gift of the hero's stars waits.</summary>
    public bool CheckInRedpoint(LimitedRolesPackageTableData row) =>
        HasCheckInGift(row) || SystemsManager.GetInstance().roleSystem.GetRedpointNode_RisingStar(row.roleID);

    public bool HasCheckInGift(LimitedRolesPackageTableData row)
    {
        for (var day = 0; day < row.checkInAward_DropIDs.Length; day++)
        {
            if (CanCollect(row.id, day))
            {
                return true;
            }
        }

        return false;
    }

    public void CollectCheckInAward(int packageID, int index)
    {
        var row = Rows<LimitedRolesPackageTableData>.Get(packageID);
        // The bounds are needed as well as CanCollect, which lets a negative index through and,
        // when an offer stays open beyond a week, one past the last gift.
        if (index < 0 || index >= row.checkInAward_DropIDs.Length || !CanCollect(packageID, index))
        {
            return;
        }

        // Marked before the drop, so a repeated call finds the gift already collected.
        Store.GetPackageItemData(packageID).CheckInData[index] = true;
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(row.checkInAward_DropIDs[index], CurrencyObtainPass.限定角色活动));
        // Days are reported from 1, while the index starts at 0.
        BIEventHelper.SendLimitedRolesPackage(packageID, index + 1);
        CheckGetAllCheckInAwardAndAlreadyBuy(row);
    }

    /// <summary>A guest who has moved in for good leaves the stage as soon as the whole week of gifts is collected.</summary>
    public void BuyOnePackage(int shopPackageID)
    {
        foreach (var row in _rows.Where(row => row.shopPackageID == shopPackageID))
        {
            CheckGetAllCheckInAwardAndAlreadyBuy(row);
        }
    }

    private static bool IsOwned(LimitedRolesPackageTableData row) => RoleProxy.GetInstance().IsOwnThisRole(row.roleID);

    private static void OpenIfDue(LimitedRolesPackageTableData row)
    {
        var record = Store.GetPackageItemData(row.id);
        // The number of open packages is read afresh for each row, so a package opened just before
        // counts against the capacity. A group without a setting has capacity 0 and opens nothing.
        if (record.Status == Idle && record.OpenTimes < row.cycleTimes && SystemManagement.IsSystemOpen(row.systemOpenID)
            && Store.GetOpeningPackageIDs(row.groupID).Count() < row.GroupCapacity)
        {
            Store.OpenPackage(row.groupID, row.id);
        }
    }

    private static bool HasEntry(LimitedRolesPackageTableData row) =>
        row.IsOnTaskBar && Store.GetPackageItemData(row.id).Status == Open;

    // The tables may have changed since the last visit, and a hero may have come from elsewhere, which uses up the package that sells it.
    private void CheckStorageOpeningPackages()
    {
        // The keys and the lists are copied because closing a package removes it from the lists
        // during the loop.
        foreach (var groupID in Store.Data.GroupID2OpeningPackageIDs.Keys().ToList())
        {
            foreach (var (place, packageID) in Store.GetOpeningPackageIDs(groupID).ToList().Index())
            {
                var row = Rows<LimitedRolesPackageTableData>.Find(packageID);
                // The place is that in the copy: with three open packages and a capacity lowered
                // to 2, the third is closed.
                if (row == null || place >= row.GroupCapacity)
                {
                    Store.ClosePackage(packageID);
                }
                else if (IsOwned(row) && ShopSystem.GetInstance().CanBuy(Rows<ShopPackage>.Get(row.shopPackageID)))
                {
                    ShopProxy.GetInstance().PurchaseOnPackage(row.shopPackageID, 1);
                }
                else if (!IsOwned(row) && !SystemManagement.IsSystemOpen(row.systemOpenID))
                {
                    // An update has found him something to wait for.
                    Store.PutOff(packageID);
                }
            }
        }
    }

    private void CheckGetAllCheckInAwardAndAlreadyBuy(LimitedRolesPackageTableData row)
    {
        var record = Store.GetPackageItemData(row.id);
        // Entries are added only by collecting, so their count equals the number of gifts once all
        // are taken.
        if (record.Status == Open && IsOwned(row) && record.CheckInData.Count() == row.checkInAward_DropIDs.Length)
        {
            Store.ClosePackage(row.id);
            Advance();
        }
    }

    private void EndPeriodIfOver(LimitedRolesPackageTableData row)
    {
        var status = Store.GetPackageItemData(row.id).Status;
        // An idle package has no period, and its zero time stamp would otherwise look long
        // expired. Each call moves a package one step at most: from open to resting, or from
        // resting to idle.
        if (status == Idle || SecondsLeft(row) > 0)
        {
            return;
        }

        if (status == Open)
        {
            Store.ClosePackage(row.id);
        }
        else
        {
            Store.SetPackage2Idle(row.id);
        }
    }

    private void Advance()
    {
        // All periods end before any package opens, so a place freed by a later row can go to an
        // earlier one in the same pass.
        foreach (var row in _rows)
        {
            EndPeriodIfOver(row);
        }

        foreach (var row in _rows)
        {
            OpenIfDue(row);
        }

        // This runs every second, so the list is replaced and listeners are told only when the
        // entries differ.
        if (!KnowsAllEntries())
        {
            EntryModels = Array.FindAll(_rows, HasEntry);
            MSG_LIMITED_ROLES_ENTRY_MODEL_CHANGED.Post();
            IntroduceOnceADay();
        }
    }

    private bool KnowsAllEntries()
    {
        var place = 0;
        foreach (var row in _rows)
        {
            // Compares the current entries with the published ones in order, without building a
            // list. If A and B were published, then A and C fail at the second place, while A
            // alone passes the loop and fails the final count.
            if (HasEntry(row) && (place >= EntryModels.Count || EntryModels[place++] != row))
            {
                return false;
            }
        }

        return place == EntryModels.Count;
    }

    private void IntroduceOnceADay()
    {
        if (UIManagerExtension.MayInterrupt && EntryModels.Count > 0 && Store.Data.AutoPopupDay != Today)
        {
            // The day is noted before opening, so a second call on the same day does nothing.
            Store.Data.AutoPopupDay = Today;
            UIManager.GetInstance().Open_WaitUntilReturnToMainViewScene(
                nameof(UILimitedRolesPackageView), new UILimitedRolesPackageModel(EntryModels[0].id));
        }
    }
}
