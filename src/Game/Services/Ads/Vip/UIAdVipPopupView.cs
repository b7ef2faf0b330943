namespace Game.Services;

/// <summary>Tells a member how long no video need be watched, and offers the membership for life.</summary>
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
        SetClosable(true);
        SwitchContent(Club.AdVipType);
        Ui.Shelf.Active = false;
        if (Club.AdVipType != AdVipType.TimeLimited)
        {
            return;
        }

        // The offer wants to be seen: the window can be left once its cards have come up.
        SetClosable(false);
        Ui.TimeLeft.CountDown(() => Club.VipEndTime - TimeHelper.GetTimeStamp(), TimeHelper.GeneralTimeFormat_3Parts, "去广告界面说明key03");
        Ui.Shelf.OnOpen([ShelfID], OpenScope, (_, _) => SwitchContent(Club.AdVipType), onOpened: () => SetClosable(true));
    }

    protected override void OnOpenAnimationDoneFunction() => Ui.Shelf.OnOpenAnimationDone();

    private void SwitchContent(AdVipType adVipType)
    {
        Ui.Status.Key = adVipType == AdVipType.TimeLimited ? "去广告界面说明key02" : "去广告界面说明key01";
        Ui.TimeLeft.Active = adVipType == AdVipType.TimeLimited;
        ClosesOnBackdrop = adVipType == AdVipType.Forever;
    }

    private void SetClosable(bool isClosable) => ClosesOnBackdrop = Ui.Panel.CloseButton.Interactable = isClosable;
}
