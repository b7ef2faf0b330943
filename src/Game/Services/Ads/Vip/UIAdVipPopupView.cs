namespace Game.Services;

/// <summary>Tells how long the gift club membership lasts, and offers the one for life.</summary>
public sealed class UIAdVipPopupView : UIBaseView<UIAdVipPopupComponents>
{
    private const int ShelfID = 100554;

    private static AdProxy Club => AdProxy.GetInstance();

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        Club.ModifyVipTime(AdVipType.TimeLimited, TimeHelper.GetTimeStamp(), TimeHelper.SecondsPerWeek);
        return null;
    }

    protected override void OnOpenFunction()
    {
        Ui.Shelf.OnOpen([ShelfID], OpenScope, (_, _) => RefreshLocalizationFunction());
        Ui.TimeLeft.CountDown(() => Club.VipEndTime - TimeHelper.GetTimeStamp(), TimeHelper.GeneralTimeFormat_3Parts, "去广告界面说明key03");
    }

    protected override void RefreshLocalizationFunction()
    {
        var isLimited = Club.AdVipType == AdVipType.TimeLimited;
        Ui.Status.Key = isLimited ? "去广告界面说明key02" : "去广告界面说明key01";
        Ui.TimeLeft.Active = isLimited;
        Ui.Shelf.Active &= isLimited;
    }
}
