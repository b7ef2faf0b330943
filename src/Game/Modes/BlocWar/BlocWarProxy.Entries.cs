/*
 * Tracks each hero's daily fights in Data and recovers one for a potion or a purchase. RecoverHp
 * chooses the way, ConfirmOnceADay or the purchase window asks the player, and Recover takes the
 * price and updates the counts. RestoreEntries puts the counts back to their configured daily
 * values. A callback from RecoverHp does not prove a recovery, since it also runs on several paths
 * where none took place.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

// The fights that each hero has in a day, and the ways to win one back.
public sealed partial class BlocWarProxy
{
    private const int EntriesConfig = 457;
    private const int Potion = CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN;

    public static int RecoverBuyItemID => BaseConfig.Int(EntriesConfig, 2);

    public static int RecoverBuyItemCount => BaseConfig.Int(EntriesConfig, 3);

    public static int RecoverBuyLimitDay => BaseConfig.Int(EntriesConfig, 4);

    public static int RecoverTimesPerDay => BaseConfig.Int(EntriesConfig, 5);

    private static int RoleAutoRecoverCountDay => BaseConfig.Int(EntriesConfig, 1);

    public int GetRoleHp(int roleID) => Data.RoleHp.GetValueOrDefault(roleID, RoleAutoRecoverCountDay);

    /// <summary>How often the hero has been recovered today.</summary>
    public int GetRoleBuyHpTimes(int roleID) => Data.RoleBuyTimes.GetValueOrDefault(roleID);

    /// <summary>With a potion, failing that by a purchase, and failing that the shop is offered.</summary>
    public void RecoverHp(int roleID, Action callBack)
    {
        // A hero who can still fight is charged nothing, and the callback runs at once.
        if (GetRoleHp(roleID) > 0)
        {
            callBack();
        }
        else if (GetRoleBuyHpTimes(roleID) >= RecoverTimesPerDay)
        {
            UICommonTools.ShowTips("阵营战参战次数key1");
            // The callback runs although nothing was recovered, so the caller has to read
            // GetRoleHp to know the outcome.
            callBack();
        }
        else if (Wallet.CanAfford(Potion, 1))
        {
            ConfirmOnceADay(roleID, () =>
            {
                // The result is ignored here, unlike in the purchase below: the callback follows
                // even if the potion could not be spent.
                Recover(roleID, Potion, 1);
                callBack();
            });
        }
        else if (Data.BuyHpTimes < 1 || !Wallet.CanAfford(RecoverBuyItemID, RecoverBuyItemCount))
        {
            // Reached without a potion, when the daily purchases are used up or the price is out
            // of reach. Buying a package recovers no hero by itself; the player has to ask again.
            OfferPotions(_ =>
            {
                // This only sends the request, so the callback does not wait for the potions in
                // the reply.
                FetchPotions();
                callBack();
            });
        }
        else
        {
            UIManager.GetInstance().Open<UIBlocWarRecoverConfirmView>(new UIBlocWarRecoverConfirmModel(roleID, () =>
            {
                if (Recover(roleID, RecoverBuyItemID, RecoverBuyItemCount))
                {
                    callBack();
                }
            }));
        }
    }

    /// <summary>Whether the player has not been asked today if the hero may have a potion.</summary>
    public bool NeedShowConfirm(int roleID)
    {
        var asked = Player.GetInstance().GetPlayerPrefsInt(ConfirmKey(roleID));
        return asked < TimeHelper.GetTimeStamp_UTC_Zero() || WrongClock.HasMade(asked);
    }

    /// <summary>Opens the shop's shelf of potions; the callback hears of which package a purchase has ended, well or not.</summary>
    public void OfferPotions(Action<int> onPurchasedDone) =>
        ShopSystem.GetInstance().OfferShelf(new UIShopShelfPopupModel(ShopSystem.PopupShelfID_BlocWar)
        {
            GoodsRun = () => IsRunning ? ActivityID : EventRun.Over,
            OnPurchasedDone = (packageID, _) => onPurchasedDone(packageID),
        });

    /// <summary>
    /// The key holds the hero's ID, so the question is asked once a day for each hero, not once for
    /// all.
    /// </summary>
    private static string ConfirmKey(int roleID) => $"BlocWarRole{roleID}";

    private void ConfirmOnceADay(int roleID, Action recover)
    {
        if (!NeedShowConfirm(roleID))
        {
            recover();
            return;
        }

        UIManager.GetInstance().Open<UIInfoConfirmView>(new UIInfoConfirmModel
        {
            TitleKey = "阵营争锋恢复弹窗标题",
            ContentKey = "阵营争锋恢复弹窗描述1",
            BtnConfirmKey = "通用key确定",
            BtnCancelKey = "通用key取消",
            IsGrave = true,
            OnClickConfirm = recover,
        });
        // Stamped as soon as the window is opened, so cancelling also counts as having been asked
        // today.
        Player.GetInstance().SetPlayerPrefsInt(ConfirmKey(roleID), (int)TimeHelper.GetTimeStamp_UTC());
    }

    private bool Recover(int roleID, int currency, int price)
    {
        // The order matters: the price is taken only if the hero has no fight left, and the counts
        // below change only once it is paid.
        if (GetRoleHp(roleID) > 0 || !Wallet.TrySpend(currency, price, CurrencyObtainPass.阵营活动))
        {
            return false;
        }

        // One fight comes back, not the whole daily allowance.
        Data.RoleHp[roleID] = 1;
        Data.RoleBuyTimes[roleID] = GetRoleBuyHpTimes(roleID) + 1;
        Data.BuyHpTimes -= currency == Potion ? 0 : 1;
        Data.DayRecoveredTimes++;
        BIEventHelper.SendBlocWarRecover(currency, IsFavoured(roleID));
        return true;
    }

    private void RestoreEntries()
    {
        // Every hero of the table gets an explicit entry, which overwrites unused fights as well
        // as spent ones; nothing carries over.
        foreach (var roleID in RoleTableDatas.GetInstance().RoleIDs)
        {
            (Data.RoleHp[roleID], Data.RoleBuyTimes[roleID]) = (RoleAutoRecoverCountDay, 0);
        }

        (Data.BuyHpTimes, Data.DayBattleTimes, Data.DayRecoveredTimes) = (RecoverBuyLimitDay, 0, 0);
        Data.LastResetTime = TimeHelper.GetTimeStamp_UTC();
    }
}
