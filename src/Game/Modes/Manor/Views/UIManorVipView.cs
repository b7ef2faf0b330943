/*
 * Shows the membership page and redraws it whole from the current state of the card and its gifts.
 * The two click handlers are added on loading; each calls the refresh itself once its action is
 * through, because that action changes which buttons are shown. The countdown is started apart
 * from this, on opening.
 */
namespace Game.Modes.Manor;

/// <summary>Sells the manor's membership, lists what it brings, and pays its daily gift.</summary>
public sealed class UIManorVipView : UIBaseView<UIManorVipComponents>
{
    // The parameters of the membership's row that tell its amounts of dice.
    private const int DailyParameter = 3;
    private const int InstantParameter = 4;
    private const int LimitParameter = 5;

    private static VipManorProxy Store => VipManorProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Buy.Clicked.Add(() => VipManorProxy.Card.Buy(() =>
        {
            BIEventHelper.SendManorBuyEvent(BIEventEnum.eManorBoughtPackageType.Vip);
            RefreshLocalizationFunction();
        }));
        Ui.Receive.Clicked.Add(() =>
        {
            // With nothing to collect the result is null, so no reward window opens.
            if (Store.ReceiveDayReward() is { } gifts)
            {
                UICommonTools.ShowRewards(gifts);
                RefreshLocalizationFunction();
            }
        });
    }

    protected override void OnOpenFunction() =>
        Ui.TimeLeft.CountDown(() => ManorSystem.GetInstance().SecondsLeft, ManorSystem.TimeLeftText);

    protected override void RefreshLocalizationFunction()
    {
        var (card, days, isMember) = (VipManorProxy.Card, Store.GetReceiveTimes(), VipManorProxy.IsRunning);
        Ui.Perks.Show(card.Privileges, (line, perk) =>
        {
            line.Icon.Show(perk.iconName);
            line.Text.Key = perk.descKey;
        });
        ShowDice(Ui.Instant, InstantParameter);
        ShowDice(Ui.Daily, DailyParameter);
        ShowDice(Ui.Limit, LimitParameter);
        Ui.Limit.Count.Text = $"+{BaseConfig.Int(ManorConfig.Vip, LimitParameter)}";
        ShowDice(Ui.Gift, DailyParameter);
        Ui.Buy.ShowProduct(card.Package.paymentID);
        // Gifts outlive the membership: with 2 days uncollected after it has ended, the page still
        // offers collecting, and buying comes back only at 0.
        Ui.Receive.Active = Ui.After.Active = isMember || days > 0;
        // Reads what the line above has just set, so it must stay after it.
        Ui.Buy.Active = Ui.Before.Active = !Ui.Receive.Active;
        (Ui.Receive.Interactable, Ui.Receive.Key) = (days > 0, days > 0 ? "按钮 领取" : "每日任务按钮文字102");
    }

    private static void ShowDice(ItemCard card, int parameter) =>
        card.Show(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_MANOR_DICE, BaseConfig.Int(ManorConfig.Vip, parameter));
}
