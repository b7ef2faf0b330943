/*
 * Shows the daily gifts as a row of slots and offers either the gifts that are due or, once none
 * is, the extra gift of the day. Refresh derives the whole page from the rules and the stored
 * counts, so it has to run after each change. Ordinary gifts are granted at once, whereas the
 * extra one waits for the server's reply, after which a message makes the centre refresh this
 * page.
 */
namespace Game.Events.Activities;

/// <summary>A hundred daily gifts, and one more on every day on which something was bought.</summary>
public sealed class UIActivityCenter_HundredDayAwardPanel : UIActivityCenter_PanelBase
{
    /// <summary>
    /// Day indices start at 0, so -1 cannot be mistaken for one.
    /// </summary>
    private const int Extra = -1;

    public override string activityID => ActivityIds.HundredDays;

    public override string TitleKey => "百日奖励文字key01";

    public override string TextKey => "百日奖励文字key02";

    public override bool HasRedpoint => Rules.IsExistRedpoint_hundredDayReward();

    private static ActivityRechargeSystem Rules => ActivityRechargeSystem.GetInstance();

    private static int Collected => ActivityAccrualRechargeProxy.GetInstance().CollectedCount_hundredDayReward;

    private UIActivityCenter_HundredDayAwardPanelComponents Parts =>
        field ??= UIActivityCenter_HundredDayAwardPanelComponents.Bind(this);

    public override void Refresh()
    {
        var (hasGifts, hasExtra) = (Rules.IsExistRedpoint_hundredDayReward(), Rules.IsHundredDayExtraAwardCollected());
        var days = Enumerable.Range(0, ActivityRechargeSystem.TotalDays).ToList();
        if (!hasGifts)
        {
            // Puts the extra gift right behind today's: on day 3 the indices 0 to 2 come first and
            // it takes place 3. Once all days have passed it goes to the end.
            days.Insert(Math.Min(ActivityRechargeSystem.DayNumber, days.Count), Extra);
        }

        Parts.Remaining.Format("activity_hundred_left", Math.Max(0, ActivityRechargeSystem.TotalDays - Collected));
        Parts.Days.Show<UIActivityCenter_HundredDayAwardPanelComponents.Day, int>(days, Fill);
        // One of three states shows: gifts due, extra gift open, or all done for today with the
        // way to the summons.
        Parts.Collect.Active = Parts.Dot.ActiveValue = hasGifts;
        Parts.CollectExtra.Active = !hasGifts && !hasExtra;
        Parts.Done.Active = Parts.Summon.Active = !hasGifts && hasExtra;
    }

    public override void OnChosen()
    {
        // The count collected is also the index of the next slot: after 5 gifts it points to gift
        // 6, or to the extra gift if none is due.
        Parts.Days.GotoItem(Collected, hasAni: false, toMiddle: true);
        BIEventHelper.SendHundredDayAwardEvent(1, Collected);
    }

    protected override void OnBuilt()
    {
        Parts.Collect.Clicked.Add(Collect);
        Parts.CollectExtra.Clicked.Add(Rules.OnClickCollectExtraAwardButton);
        Parts.Summon.JumpsTo(SystemIds.RolePieceLottery);
    }

    private void Fill(UIActivityCenter_HundredDayAwardPanelComponents.Day slot, int day)
    {
        var isExtra = day == Extra;
        slot.Gift.Name = isExtra ? "ExtraGift" : $"Gift{day + 1}";
        slot.Gift.OpensTips = false;
        slot.Gift.Show(DropSystem.GetInstance().GetPossibleDrop(ActivityRechargeSystem.HundredDayDropID).Items[0]);
        slot.Gift.IsClaimed = isExtra ? Rules.IsHundredDayExtraAwardCollected() : day < Collected;
        // Marks the days reached but not collected: with 4 collected on day 6, these are gifts 5
        // and 6.
        slot.Gift.IsChosen = !isExtra && !slot.Gift.IsClaimed && day < ActivityRechargeSystem.DayNumber;
        // A click on an ordinary gift collects all that are due, not just that day's.
        slot.Gift.Clicked.Set(isExtra ? Rules.OnClickCollectExtraAwardButton : Collect);
        slot.Title.Text = isExtra ? Localization.Format("通用key再领一次") : $"{day + 1}";
    }

    private void Collect()
    {
        Rules.SendHundredDayRewards();
        Refresh();
        BIEventHelper.SendHundredDayAwardEvent(0, Collected);
    }
}
