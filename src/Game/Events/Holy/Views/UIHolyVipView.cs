/*
 * Offers the card while it is not running and shows the days left while it is, above one line for
 * each benefit. A benefit that pays daily also gets a gift with its own claim button. Buying and
 * claiming both end in a full refresh, which reads the card's state and the remaining claims
 * again.
 */
namespace Game.Events.Holy;

/// <summary>Sells the sanctuary's card and pays its daily gifts.</summary>
public sealed class UIHolyVipView : UIBaseView<UIHolyVipComponents>
{
    private static VipCard Card => HolyVipProxy.Card;

    protected override void OnLoadedFunction() => Ui.Buy.Clicked.Add(() => Card.Buy(() =>
    {
        RefreshLocalizationFunction();
        Ui.Gold.Celebrate();
    }));

    protected override void OnOpenFunction() => BIEventHelper.SendHolyVipEvent("1");

    protected override void RefreshLocalizationFunction()
    {
        Ui.Gold.Inscribe("秘灵VIP月卡01名称key", Card.DailyBuff.PeriodValidity);
        Ui.Privileges.Show(Card.Benefits, ShowPrivilege);
        Ui.Buy.Active = !HolyVipProxy.IsRunning;
        Ui.Buy.ShowProduct(Card.Package.paymentID);
        Ui.DaysLeft.Active = HolyVipProxy.IsRunning;
        if (HolyVipProxy.IsRunning)
        {
            Ui.DaysLeft.Format("VIP会员key06", GlobalBuffProxy.GetInstance().GetLeftDays(GlobalBuffType.HolyVip));
        }
    }

    private void ShowPrivilege(UIHolyVipComponents.Privilege line, SpecialProductsTableData product)
    {
        line.Item.Refresh(product);
        // Target is looked up as a buff id only for products that pay daily.
        var buff = VipCard.PaysDaily(product) ? Rows<GlobalBuffRow>.Get(product.Target) : null;
        var gifts = buff is null ? null : HolyVipProxy.GetInstance().Find(buff.Type);
        line.Gift.Active = gifts != null;
        // Without a daily gift the line shows just its item.
        if (buff is null || gifts is null)
        {
            return;
        }

        var times = gifts.GetReceiveTimes();
        line.Daily.ShowDrop(buff.DailyDropID);
        line.Root.Name = $"{buff.Type}";
        // Times of 0 shows the received label, and anything above shows the claim button with that
        // number. The label's text depends on the card, since 0 can also occur while it is not
        // running.
        line.Received.Active = times == 0;
        line.Received.Key = HolyVipProxy.IsRunning ? "VIP会员key05" : "holy_every_day";
        line.Receive.Active = times > 0;
        line.Receive.Text = Localization.Format("VIP会员key04", times, 1);
        line.Receive.Clicked.Set(() =>
        {
            // Claims before the refresh, so that the redrawn line has the new count.
            UICommonTools.ShowRewards(gifts.Receive(buff.DailyDropID, CurrencyObtainPass.圣境_VIP));
            RefreshLocalizationFunction();
            BIEventHelper.SendHolyVipEvent("2");
        });
    }
}
