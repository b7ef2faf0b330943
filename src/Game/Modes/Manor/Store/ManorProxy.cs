namespace Game.Modes.Manor;

/// <summary>The store of the manor's periods, one of which may be the current one.</summary>
public sealed class ManorProxy : ArchiveStore<ManorProxy, RTSManorDatas>
{
    private readonly RTSManor _none = new() { ActivityID = -1, Ranking = -1, FirstEnter = false };
    private RTSManor? _current;

    /// <summary>Between periods this is an empty record that is never saved.</summary>
    public static RTSManor Period => GetInstance()._current ?? GetInstance()._none;

    public static bool HasPeriod => GetInstance()._current != null;

    public void SwitchActivityID(int activityID) => _current = Data.ManorDatas.GetValueOrDefault(activityID);

    public void ClearCurrentActivity() => _current = null;

    /// <summary>Starts a period's record with a fresh board and the piece on the start.</summary>
    public void CreateItemData(int activityID, int themeType)
    {
        var score = CurrencyHelper.GetInitialValue(GameConstants.CURRENCY_TYPE_MANOR_COIN);
        var period = new RTSManor { ActivityID = activityID, ActivityType = themeType, ManorCoinNum = score };
        var road = Rows<ManorCellConfig>.All;
        foreach (var square in road)
        {
            period.AddItem(square.ID, square.Cell, square.ConfigID, square.CollectionID, square.Direction);
        }

        foreach (var square in period.ItemsOf(ManorItemLogicType.SuperDoubling))
        {
            square.SuperDoubling = ManorSquares.GetRandomMagnification();
        }

        period.SetRolePos(road[0].Cell);
        Data.ManorDatas.Add(activityID, period);
    }

    public void DeleteItemData(int activityID)
    {
        if (Data.ManorDatas.TryRemove(activityID))
        {
            GlobalBuffProxy.GetInstance().RemoveBuff(GlobalBuffType.ManorVip);
            GlobalBuffProxy.GetInstance().RemoveBuff(GlobalBuffType.ManorVip_Dice);
            MSG_MANOR_RESET_VIP_STORAGE.Post();
        }
    }

    public override void OnFinished() => ClearCurrentActivity();

    [WareShop(PVPActivityShopType.Manor)]
    private static PVPShop OpenShop() => new($"{Period.ActivityID}", PVPActivityShopType.Manor, GetInstance().Data.ShopData);

    public override void ChangeUser()
    {
        base.ChangeUser();
        ClearCurrentActivity();
    }
}
