/*
 * Runs the screen of the blessing cards, with a VIP offer beside them and a tip for each level
 * gained. The cards are built on loading, while the messages are bound to the scope of one
 * opening: a timer tick touches one card, a change of VIP or of the video count redraws them all.
 * Level tips wait in a queue and show one at a time. Closing empties the queue and, if a video was
 * watched, opens the ad-free shelf.
 */
using static System.FormattableString;

namespace Game.Growth;

/// <summary>The blessings side by side, with the offers that go with videos where those exist.</summary>
public sealed class UIBlessingBuffView : UIBaseView<UIBlessingBuffComponents>
{
    private const int ShopShelfID = 100558;
    private const float TipDelaySeconds = 0.5f;
    private const float TipSeconds = 1.4f;

    private readonly Queue<(int Type, int Level)> _upgradeTips = [];
    private bool _watchedAD;

    private static BlessingBuffSystem Blessings => SystemsManager.GetInstance().BlessingBuffSystem;

    public override UIModel? CreateSample()
    {
        Blessings.CollectBuff(1);
        BlessingBuffProxy.GetInstance().GetBlessingBuffItemData(2).BuffLv = 3;
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Cards.Show(Blessings.tableDatas.BuffTypes, (card, type) =>
        {
            card.Root.Name = $"Blessing{type}";
            card.Item.Show(type);
            // The flag only waits here. OnCloseFunction acts on it, so the shelf opens once per
            // visit however many videos were watched.
            card.Item.VideoWatched.Add(() => _watchedAD = true);
        });
        Ui.VideoVip.Clicked.Add(() => UIManager.GetInstance().Open<UIVideoVipView>());
        Ui.Obtain.Clicked.Add(() =>
        {
            Blessings.ClickBlessingVipObtainButton_SendBI();
            ShopSystem.GetInstance().OpenShopShlefPopupView(ShopShelfID, null, OnPurchasedDoneCB);
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.UpgradeTip.Active = false;
        MSG_BLESSING_BUFF_TIMER.Listen(OpenScope, OnTimer);
        MSG_BLESSING_UP_GRADE.Listen(OpenScope, OnUpgrade);
        MSG_BLESSING_BUFF_VIP.Listen(OpenScope, RefreshLocalizationFunction);
        MSG_AD_PLAYTIMES_CHANGED.Listen(OpenScope, (_, _) => OpenScope.After(0, RefreshLocalizationFunction));
        MSG_BLESSING_BUFF_GET.Listen(OpenScope, type =>
        {
            CardOf(type).Show(type);
            CardOf(type).Celebrate(hasRisen: false);
        });
    }

    /// <summary>
    /// Serves as the full redraw too, called for VIP and video-count messages: each card is shown
    /// again with the type it already holds. A bonus of 0.155 reads "15.5%".
    /// </summary>
    protected override void RefreshLocalizationFunction()
    {
        foreach (var card in Ui.Cards)
        {
            card.Item.Show(card.Item.BuffType);
        }

        var vip = SystemsManager.GetInstance().advertisementVipSystem;
        Ui.VipLevel.Format("广告VIP文字", vip.CurrentAdvertisementVipLevel);
        Ui.FirstVipBonus.Format("广告VIP属性文字1", Invariant($"{vip.GetBonusValue_0() * 100:0.##}%"));
        Ui.SecondVipBonus.Format("广告VIP属性文字2", Invariant($"{vip.GetBonusValue_1() * 100:0.##}%"));
        Ui.Privilege.Active = !BlessingBuffProxy.GetInstance().IsBlessingBuffVip;
    }

    private static void OnPurchasedDoneCB(int packageID, bool success)
    {
        if (success)
        {
            Blessings.OnClickProductPurchaseBtn_SendBI(Rows<ShopPackage>.Get(packageID).paymentID);
        }
    }

    protected override void OnCloseFunction()
    {
        // A tip left behind would make Count 2 at the first upgrade of the next visit, and
        // OnUpgrade would then start no timer.
        _upgradeTips.Clear();
        if (_watchedAD)
        {
            _watchedAD = false;
            ShopSystem.GetInstance().OpenPopupShelf_ADFree();
        }
    }

    /// <summary>
    /// The cards lie in the order of BuffTypes, so both share an index. IndexOf answers -1 for a
    /// type outside the table, so callers must pass one that is in it.
    /// </summary>
    private UIBlessingBuffItemView CardOf(int type) => Ui.Cards[Array.IndexOf(Blessings.tableDatas.BuffTypes, type)].Item;

    private void OnTimer(int type, int secondsLeft)
    {
        // At 0 the card is redrawn whole, because the buttons, the shine and the red point change
        // along with the timer.
        if (secondsLeft > 0)
        {
            CardOf(type).ShowTime(secondsLeft);
        }
        else
        {
            CardOf(type).Show(type);
        }
    }

    // The tip on show stays at the head of the queue until it has gone.
    private void OnUpgrade(int type, int level)
    {
        CardOf(type).Celebrate(hasRisen: true);
        _upgradeTips.Enqueue((type, level));
        // Only a tip that finds the queue empty starts the timer. Later ones are picked up when
        // ShowNextTip calls itself, so a single chain of timers serves the queue.
        if (_upgradeTips.Count == 1)
        {
            Tween.Timer(TipDelaySeconds, ShowNextTip).Unscaled().OwnedBy(OpenScope);
        }
    }

    /// <summary>
    /// Shows the head of the queue, or hides the tip and ends the chain when nothing is left. Two
    /// upgrades at once show their tips at about 0.5 and 1.9 seconds, and the tip goes at about
    /// 3.3.
    /// </summary>
    private void ShowNextTip()
    {
        Ui.UpgradeTip.Active = _upgradeTips.TryPeek(out var tip);
        if (!Ui.UpgradeTip.Active)
        {
            return;
        }

        Ui.UpgradeText.Format("blessing_rose", BlessingBuffSystem.GetName(tip.Type), tip.Level);
        Ui.UpgradeTip.PopIn(from: 0.4f);
        Tween.Timer(TipSeconds, () =>
        {
            _upgradeTips.Dequeue();
            ShowNextTip();
        }).Unscaled().OwnedBy(OpenScope);
    }
}
