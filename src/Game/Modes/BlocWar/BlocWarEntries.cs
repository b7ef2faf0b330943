/*
 * Decides how many fights a hero has left and gives one back for a potion or a bought recovery.
 * The counts live in the save data of BlocWarProxy, so this class keeps no state of its own.
 * RecoverHp picks the way to pay, a confirmation may come in between, and both paid ways end in
 * Recover, which checks again, takes the price and writes the counts. The caller's callback runs
 * only after a recovery that went through.
 */
namespace Game.Modes.BlocWar;

/// <summary>The fights that each hero has in a day, and the ways to win one back.</summary>
public static class BlocWarEntries
{
    private const int Config = 457;
    private const int Potion = GameConstants.CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN;

    public static int RecoverBuyItemID => BaseConfig.Int(Config, 2);

    public static int RecoverBuyItemCount => BaseConfig.Int(Config, 3);

    public static int RecoverBuyLimitDay => BaseConfig.Int(Config, 4);

    private static int RoleAutoRecoverCountDay => BaseConfig.Int(Config, 1);

    private static int RecoverTimesPerDay => BaseConfig.Int(Config, 5);

    private static RTSBlocWarData Saved => BlocWarProxy.GetInstance().Data;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    /// <summary>
    /// A hero without a saved entry counts as having the full daily allowance, so an entry is
    /// needed only once the number differs.
    /// </summary>
    public static int GetRoleHp(int roleID) => Saved.RoleHp.GetValueOrDefault(roleID, RoleAutoRecoverCountDay);

    public static void Spend(int roleID) => Saved.RoleHp[roleID] = Math.Max(0, GetRoleHp(roleID) - 1);

    /// <summary>With a potion, failing that by a purchase, and failing that the shop is offered.</summary>
    public static void RecoverHp(int roleID, Action onRecovered)
    {
        // The hero's own daily limit comes first, so that neither a potion nor the shop is offered
        // for a recovery that could not be granted.
        if (Saved.RoleBuyTimes.GetValueOrDefault(roleID) >= RecoverTimesPerDay)
        {
            UICommonTools.ShowTips("阵营战参战次数key1");
        }
        else if (Wallet.CanAfford(Potion, 1))
        {
            ConfirmOnceADay(roleID, () => Recover(roleID, Potion, 1, onRecovered));
        }
        else if (Saved.BuyHpTimes > 0 && Wallet.CanAfford(RecoverBuyItemID, RecoverBuyItemCount))
        {
            UIManager.GetInstance().Open<UIBlocWarRecoverConfirmView>(
                new UIBlocWarRecoverConfirmModel(roleID, () => Recover(roleID, RecoverBuyItemID, RecoverBuyItemCount, onRecovered)));
        }
        else
        {
            OfferPotions();
        }
    }

    public static void OfferPotions()
    {
        if (!ShopSystem.GetInstance().OpenShopShlefPopupView(
            ShopSystem.PopupShelfID_BlocWar, onPurchasedDone: OnPurchased))
        {
            UICommonTools.ShowTips("shop_sold_out");
        }
    }

    // The server may hold potions that came with the purchase.
    private static void OnPurchased(int packageID, bool success)
    {
        if (success)
        {
            BIEventHelper.SendBlocWarOffer(packageID);
            BlocWarProxy.GetInstance().ReqBlocInfo(_ => { });
        }
    }

    private static void ConfirmOnceADay(int roleID, Action recover)
    {
        var key = $"BlocWarRole{roleID}";
        var asked = Player.GetInstance().GetPlayerPrefsInt(key);
        // An earlier yes counts only if it was stamped since the start of the current UTC day and
        // WrongClock does not reject the stamp.
        if (asked >= TimeHelper.GetTimeStamp_UTC_Zero() && !WrongClock.HasMade(asked))
        {
            recover();
            return;
        }

        UIInfoConfirmView.Ask("阵营争锋恢复弹窗标题", "阵营争锋恢复弹窗描述1", () =>
        {
            // Stamped on confirmation, so a player who cancels is asked again next time.
            Player.GetInstance().SetPlayerPrefsInt(key, (int)TimeHelper.GetTimeStamp_UTC());
            recover();
        });
    }

    private static void Recover(int roleID, int currency, int price, Action onRecovered)
    {
        // Checked before paying, as the state may have changed while a window was open; a hero
        // with a fight left costs nothing.
        if (GetRoleHp(roleID) > 0 || !Wallet.TrySpend(currency, price, CurrencyObtainPass.阵营活动))
        {
            return;
        }

        Saved.RoleHp[roleID] = 1;
        Saved.RoleBuyTimes[roleID] = Saved.RoleBuyTimes.GetValueOrDefault(roleID) + 1;
        // Only a purchase uses up the daily allowance: with 3 left, a potion leaves 3 and a
        // purchase leaves 2.
        Saved.BuyHpTimes -= currency == Potion ? 0 : 1;
        Saved.DayRecoveredTimes++;
        BIEventHelper.SendBlocWarRecover(currency, BlocWarBattle.IsFavoured(roleID));
        onRecovered();
    }
}
