/*
 * Lets the player enter an activity's level by a ticket, by coins or by an advert, and hands out
 * the rewards that the score has reached. Refreshing the texts also draws the reward track and the
 * entry buttons, and once the opening animation is done the reached rewards are claimed from the
 * drawn slots. All three ways in end in EnterBattle, the advert by first crediting a ticket and
 * then taking the ticket's path. Jump is the way in from elsewhere and opens the shop on top of
 * this view.
 */
namespace Game.Events.Activities;

/// <summary>The grounds of an activity with a level: the ways in, the rewards for its points and the way to its shop.</summary>
public sealed class UIActivityPlayView : ActivityView<UIActivityPlayComponents>
{
    /// <summary>The keys that fill up by themselves.</summary>
    private const int FreeKeys = 2;

    private const float ReachedAlpha = 0.5f;

    protected override string SampleActivity => ActivityIds.Parade;

    private static ActivitySystem Calendar => ActivitySystem.GetInstance();

    private int TicketId => Calendar.GetTicketId(Bundle);

    /// <summary>The argument is an activity id; without one the shop of any running activity will do.</summary>
    [Jump(SystemIds.ActivityShop)]
    internal static void Jump(object? args)
    {
        // The argument is compared as text, so a number and a string with the same digits find the
        // same activity. Activities that are closed or have no level are passed over even when
        // their id is given.
        var bundle = Calendar.ActivityBundles.Values.FirstOrDefault(bundle => bundle is { IsOpen: true, activityInfo.HasLevel: true }
            && (args == null || bundle.activityInfo.Id == $"{args}"));
        if (bundle == null)
        {
            UICommonTools.ShowTips("角色界面跳转活动未开启飘字");
            return;
        }

        UIManagerExtension.GoTo<UIActivityPlayView>(new UIActivityModel(bundle));
        UIManager.GetInstance().Open<UIActivityShopView>(new UIActivityModel(bundle));
    }

    /// <summary>The share of the track that is filled; the rewards stand at even distances from its start to its end.</summary>
    internal static float TrackValue(IReadOnlyList<BonusInfo> bonuses, long score)
    {
        // Counting the reached goals gives the index of the next one, which holds only while the
        // bonuses are sorted by rising creditNum.
        var reached = bonuses.Count(bonus => score >= bonus.creditNum);
        // Both ends are settled here, which also keeps an empty list or a single bonus away from
        // the division by Count - 1 below.
        if (reached == 0 || reached == bonuses.Count)
        {
            return reached == 0 ? 0 : 1;
        }

        var (last, next) = (bonuses[reached - 1].creditNum, bonuses[reached].creditNum);
        // With goals 10, 20 and 40 and a score of 30, two are reached, so the result is (1 +
        // 10/20) / 2 = 0.75. The first reward stands at 0, so a score of exactly 10 still gives 0.
        return (reached - 1 + ((float)(score - last) / (next - last))) / (bonuses.Count - 1);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Shop.Clicked.Add(() => UIManager.GetInstance().Open<UIActivityShopView>(new UIActivityModel(Bundle)));
        Ui.Key.Clicked.Add(OnClickKeyEnter);
        Ui.Coin.Clicked.Add(OnClickCoinEnter);
        Ui.Ad.Clicked.Add(OnClickAdEnter);
    }

    protected override void OnOpenFunction() => Ui.Gameplay.Show(Bundle.activityInfo.gameplayPrefab);

    // The rewards fly out of their cards, which have no place before the screen stands.
    protected override void OnOpenAnimationDoneFunction() => HandleScoreReward();

    protected override void RefreshLocalizationFunction()
    {
        var info = Bundle.activityInfo;
        (Ui.Title.Key, Ui.Words.Key) = (info.nameKey, info.descKey);
        Ui.TimeLeft.CountDown(() => Bundle.LeftTime, TimeHelper.GetHaveHourTimeFormat);
        UIHelper.SetCoinIcon(Ui.Credit, info.creditId);
        // The score is the player's present amount of the activity's credit currency.
        ShowRewards(CoinProxy.GetInstance().GetNumber(info.creditId));
        ShowEntries();
    }

    private void ShowRewards(long score)
    {
        var bonuses = BonusInfo.Of(Bundle.activityInfo.Id);
        Ui.Score.Text = $"{Localization.Format("活动界面key11")} {score}";
        Ui.Track.Value = TrackValue(bonuses, score);
        Ui.Rewards.Show(bonuses, (slot, bonus) =>
        {
            // The card has room for the first item alone, so a click on it opens the whole drop
            // instead of the card's own tip.
            var contents = DropSystemHelper.GetGroupResult(bonus.rewardIds);
            slot.Root.Name = $"Bonus{bonus.number}";
            slot.Card.Show(contents.Items[0]);
            slot.Card.OpensTips = false;
            slot.Card.Clicked.Set(() => UITipsHelper.DropBag("活动界面key12", slot.Card.Position, contents));
            slot.Card.Alpha = bonus.IsReached ? ReachedAlpha : 1;
            (slot.CircleOn.Active, slot.CircleOff.Active) = (bonus.IsReached, !bonus.IsReached);
            slot.Goal.Text = $"{bonus.creditNum}";
        });
    }

    private void ShowEntries()
    {
        var keys = CoinProxy.GetInstance().GetKeyCount(TicketId);
        UIHelper.SetCoinIcon(Ui.KeyIcon, TicketId);
        Ui.Keys.Text = $"{keys}/{FreeKeys}";
        Ui.Key.Active = keys > 0;
        // The paid ways in appear just when no ticket is left, so the key button and these two are
        // never active together.
        Ui.Coin.Active = Ui.Ad.Active = keys == 0;
        Ui.Coin.Show(GameConstants.CURRENCY_TYPE_DIAMOND, ActivitySystem.GetTicketPrice(Bundle));
        Ui.Ad.Show(Calendar.GetAdvertInfo(TicketId, "Advert_ID"), Localization.Format("副本界面文字key05"));
    }

    private void HandleScoreReward()
    {
        var granted = new List<DropResult>();
        // Slots and bonuses are paired by position, so this relies on ShowRewards having filled
        // the slots from the same list. The slot gives the point from which its reward flies.
        foreach (var (bonus, slot) in BonusInfo.Of(Bundle.activityInfo.Id).Zip(Ui.Rewards))
        {
            // A reached bonus is claimed while its count is 0, which keeps one that is already
            // counted from being granted again at the next opening.
            if (bonus.IsReached && Bundle.activityData.buyBonusCount[bonus.number] == 0)
            {
                granted.Add(Calendar.OnGetReward(Bundle, bonus.number, slot.Card.Position));
            }
        }

        // Several rewards may fall due at once; they are merged into one display, and with none
        // due nothing pops up.
        if (granted.Count > 0)
        {
            UICommonTools.ShowTips("tips文字key04");
            UICommonTools.ShowRewards(DropSystemHelper.MergeDropResult([.. granted]));
        }
    }

    private void OnClickKeyEnter()
    {
        if (CoinProxy.GetInstance().TrySpend(TicketId, 1, CurrencyObtainPass.活动_战斗))
        {
            EnterBattle();
        }
    }

    private void OnClickCoinEnter()
    {
        if (Calendar.BuyTicket(Bundle))
        {
            EnterBattle();
        }
    }

    private void OnClickAdEnter()
    {
        // The ticket id is read before the offer, because the callback runs later. The gain stands
        // outside the wrapped entry and comes first, since OnClickKeyEnter has to find a ticket to
        // spend.
        var (ticket, enter) = (TicketId, WhileOpen(OnClickKeyEnter));
        UIVideoPopupModel.Offer(Calendar.GetAdvertInfo(ticket, "Advert_ID"), Localization.Format("广告二次确认key01"), () =>
        {
            CoinProxy.GetInstance().Gain(ticket, Calendar.GetAdvertInfo(ticket, "Advert_Quantity"), CurrencyObtainPass.活动_战斗);
            enter();
        });
    }

    private void EnterBattle()
    {
        // The bundle is kept in a local because the views, this one included, are closed before it
        // is last used.
        var bundle = Bundle;
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        // Set before the message is posted, so that whoever handles the level change can already
        // read the current activity.
        Calendar.curActivityBundle = bundle;
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(TableDatas.GetRow("level_type", bundle.activityInfo.correspondId).Int("StartLevel"));
        // The reported key count is what remains after the ticket for this entry was spent.
        Calendar.SendToBI_EnterBattle(bundle.activityData.levelMode, CoinProxy.GetInstance().GetKeyCount(Calendar.GetTicketId(bundle)));
    }
}
