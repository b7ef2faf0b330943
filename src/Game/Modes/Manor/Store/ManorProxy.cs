using System.Diagnostics.CodeAnalysis;

namespace Game.Modes.Manor;

/// <summary>The store of the manor's periods, one of which may be the current one.</summary>
public sealed partial class ManorProxy : ArchiveStore<ManorProxy, RTSManorDatas>
{
    public const int MaxRoleCount = 4;

    private readonly Helper _helper = new();

    /// <summary>The one way to the current period.</summary>
    public static Helper CurrentStorageHelper => GetInstance()._helper;

    public bool GetStorageItemData(int activityID, [NotNullWhen(true)] out RTSManor? record) =>
        Data.ManorDatas.TryGetValue(activityID, out record);

    /// <summary>Starts a period's record, whose board is laid out at the first visit; null if it has one.</summary>
    public RTSManor? CreateItemData(int activityID, int themeType)
    {
        if (GetStorageItemData(activityID, out _))
        {
            return null;
        }

        var score = CurrencyHelper.GetInitialValue(GameConstants.CURRENCY_TYPE_MANOR_COIN);
        var period = new RTSManor { ActivityID = activityID, ActivityType = themeType, ManorCoinNum = score };
        Data.ManorDatas.Add(activityID, period);
        return period;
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

    public override void OnFinished() => _helper.ClearCurrentActivity();

    public override void ChangeUser()
    {
        base.ChangeUser();
        _helper.ClearCurrentActivity();
    }

    protected override RTSManorDatas CreateData()
    {
        var data = new RTSManorDatas(true);
        data.ShopData.Begin();
        return data;
    }

    [WareShop(PVPActivityShopType.Manor)]
    private static PVPShop OpenShop() =>
        new($"{CurrentStorageHelper.ActivityID}", PVPActivityShopType.Manor, GetInstance().Data.ShopData);
}
