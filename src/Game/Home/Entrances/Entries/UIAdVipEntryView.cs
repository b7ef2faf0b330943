namespace Game.Home;

/// <summary>Offers the membership that spares all videos, and counts down the last week of a membership.</summary>
public sealed class UIAdVipEntryView : EntranceEntry
{
    protected override bool IsAvailable =>
        !Club.IsAdVip || (Club.AdVipType == AdVipType.TimeLimited && SecondsLeft <= TimeHelper.SecondsPerWeek);

    protected override long SecondsLeft => Club.IsAdVip ? Club.VipEndTime - TimeHelper.GetTimeStamp() : 0;

    protected override bool CountsMinutes => true;

    private static AdProxy Club => AdProxy.GetInstance();

    protected override void OnTap()
    {
        if (Club.IsAdVip)
        {
            OpenView();
            return;
        }

        ShopSystem.GetInstance().OpenPopupShelf_ADFree_2();
    }
}
