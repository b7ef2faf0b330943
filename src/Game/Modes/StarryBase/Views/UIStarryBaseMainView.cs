namespace Game.Modes.StarryBase;

/// <summary>The star map with what lies over it: the room, the player's own star, the search and the ways to the other screens.</summary>
public sealed class UIStarryBaseMainView : UIBaseView<UIStarryBaseMainComponents>
{
    private const int FirstSearchKey = 7;

    private int _cursor = -1;

    private static UIManager Views => UIManager.GetInstance();

    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    private static RTSStarryBaseData Saved => StarryBaseProxy.GetInstance().Data;

    public override UIModel? CreateSample() => StarrySamples.Room(null);

    public override void Dismiss()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
    }

    public void LookAtStar(int starID) => Ui.Map.LookAtStar(starID);

    protected override void OnLoadedFunction()
    {
        Ui.Shop.Clicked.Add(() => Views.Open<UIPVPShopView>(new UIPVPShopModel(PVPActivityShopType.StarryBase)));
        Ui.Rank.Clicked.Add(() => Views.Open<UICommonPvpRankView>(new UIRankModel(RankType.STARRYBASE)));
        Ui.LineUp.Clicked.Add(() => StarryBaseSystem.OpenAttackingRolesSelectView());
        Ui.Vip.Clicked.Add(() => Views.Open<UIStarryBaseVipView>());
        Ui.VipDot.Watch(() => Saved.Red);
        Ui.Output.Clicked.Add(() => LookAtStar(Visit.Own.StarID));
        Ui.Wanted.Changed.Add(_ => _cursor = -1);
        Ui.Search.Clicked.Add(Search);
    }

    protected override void OnOpenFunction()
    {
        Visit.RoomChanged.Add(OpenScope, RefreshLocalizationFunction);
        Ui.Remaining.CountDown(() => StarryBaseSeason.GetInstance().SecondsLeft, TimeHelper.GeneralTimeFormat_3Parts, "据点主界面key13");
        OpenScope.EverySecond(ShowClocks);
        BIEventHelper.AF_EnterManorOrStarryBase("starry");
    }

    protected override void OnOpenAnimationDoneFunction() => LookAtStar(Visit.Own.StarID);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Map.RefreshAllStar(Visit.roomData);
        Ui.Room.Text = Visit.GetRoomMsgString();
        if (!Ui.Wanted.IsOpen)
        {
            Ui.Wanted.Options = [.. Enumerable.Range(0, StarryBaseSystem.SearchListCount)
                .Select(list => $"{Localization.Format($"据点主界面key{FirstSearchKey + list:00}")} ({Visit.SearchResult(list).Count})")];
        }

        ShowClocks();
    }

    private void ShowClocks()
    {
        var own = Visit.Own;
        Ui.Output.Active = own.StarID > 0;
        Ui.Hint.Active = !Ui.Output.Active;
        Ui.OwnPlanet.Show(own.Star?.Kind.iconName);
        Ui.OwnShield.Active = own.IsProtect;
        Ui.Held.Text = TimeHelper.GetHaveHourTimeFormat(own.OccupyTime);
        Ui.Income.Text = own.IncomeText;
    }

    private void Search()
    {
        if (Visit.SearchResult(Math.Max(0, Ui.Wanted.Index)) is not { Count: > 0 } stars)
        {
            Ui.Wanted.Refuse();
            return;
        }

        _cursor = (_cursor + 1) % stars.Count;
        LookAtStar(stars[_cursor]);
    }
}
