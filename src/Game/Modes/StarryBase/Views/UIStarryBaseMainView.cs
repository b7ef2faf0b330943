/*
 * Binds the buttons of the star map once at loading, and at each opening hands the map to
 * StarryBaseSystem, listens for room changes and starts the timers. A room change redraws map,
 * room text and search counts through RefreshLocalizationFunction, while ShowOutput also runs each
 * second for the figures of the player's own star. The search walks through the stars of the
 * chosen list with a cursor that a new choice resets. Dismiss closes the view and then leaves the
 * room through StarryBaseSystem.
 */
using static Game.Modes.StarryBase.StarryBasePlayerInfoModelHelper;

namespace Game.Modes.StarryBase;

/// <summary>The star map with what lies over it: the room, the player's own star, the search and the ways to the other screens.</summary>
public sealed class UIStarryBaseMainView : UIBaseView<UIStarryBaseMainComponents>
{
    /// <summary>
    /// Six consecutive text keys name the search lists: list 0 takes key07 and list 5 takes key12.
    /// </summary>
    private const int FirstSearchKey = 7;
    private const float FoldSeconds = 0.2f;

    private static readonly string[] SearchColors = ["B542FF", "B542FF", "CB4F1E", "CB4F1E", "4592FF", "4592FF"];

    /// <summary>
    /// Index of the star last shown from the chosen list. It is -1 before the first search, so that
    /// the first step lands on 0.
    /// </summary>
    private int _cursor = -1;

    private static UIManager Views => UIManager.GetInstance();

    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    private static StarryBaseProxy Store => StarryBaseProxy.GetInstance();

    /// <summary>The season also ends while the server cannot say so.</summary>
    protected override long CurrentRun => StarryBaseProxy.Run();

    public override UIModel? CreateSample() => StarrySamples.Room(null);

    public override void Dismiss()
    {
        CloseSelf();
        StarryBaseSystem.Leave();
    }

    protected override void OnRunEnded() => MSG_STARRY_BASE_SEIZE_CLOSE.Post();

    protected override void OnLoadedFunction()
    {
        Ui.Shop.Clicked.Add(OnClickShopButton);
        Ui.Rank.Clicked.Add(() => Views.Open<UICommonPvpRankView>(new UIRankModel(RankType.STARRYBASE)));
        Ui.LineUp.Clicked.Add(() => StarryBaseSystem.OpenAttackingRolesSelectView());
        Ui.Position.Clicked.Add(Visit.LookAtMyStar);
        Ui.Vip.Clicked.Add(() => Views.Open<UIStarryBaseVipView>());
        Ui.VipDot.Watch(() => Store.Data.Red);
        Ui.LeftArrow.Clicked.Add(() => Fold(isFolded: true));
        Ui.RightArrow.Clicked.Add(() => Fold(isFolded: false));
        Ui.Wanted.Changed.Add(OnDropdownValueChanged);
        // A negative index, as when nothing is chosen, counts as the first list.
        Ui.Search.Clicked.Add(() => OnClickSearchButton(Math.Max(0, Ui.Wanted.Index)));
    }

    protected override void OnOpenFunction()
    {
        Visit.starryBaseMap = Ui.Map;
        Visit.StorageStarID2Type();
        Visit.RoomChanged.Add(OpenScope, RefreshLocalizationFunction);
        Ui.Remaining.CountDown(() => Store.SecondsLeft, StarryBaseProxy.TimeLeftText);
        OpenScope.EverySecond(ShowOutput);
        Fold(isFolded: false);
        Ui.Wanted.SetSilently(0);
        // Called directly, so that cursor and icons start afresh whatever the previous opening
        // left behind.
        OnDropdownValueChanged(0);
        BIEventHelper.AF_EnterManorOrStarryBase("starry");
    }

    protected override void OnOpenAnimationDoneFunction() => Visit.LookAtMyStar();

    protected override void RefreshLocalizationFunction()
    {
        Ui.Map.RefreshAllStar(Visit.roomData);
        Ui.Room.Text = Visit.GetRoomMsgString();
        // An open dropdown keeps its options, so its counts can lag behind the room until a later
        // refresh.
        if (!Ui.Wanted.IsOpen)
        {
            Ui.Wanted.Options = [.. SearchColors.Select((color, list) =>
                $"<color=#{color}>{Localization.Format($"据点主界面key{FirstSearchKey + list:00}")} ({Visit.SearchResult(list).Count})</color>")];
        }

        ShowOutput();
    }

    private static void OnClickShopButton()
    {
        if (Store.Data.Id < 1)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        Views.Open<UIPVPShopView>(new UIPVPShopModel(PVPActivityShopType.StarryBase));
    }

    private void ShowOutput()
    {
        var own = Visit.GetPlayerInfoModel();
        var kind = own.StarID > 0 ? Visit.GetStarTableData(own.StarID) : null;
        // Without a star, or without a table row for it, the hint takes the place of the output
        // panel and the position button.
        Ui.Output.Active = Ui.Position.Active = kind != null;
        Ui.Hint.Active = kind == null;
        Ui.VipDisable.Active = !Store.IsVip;
        if (kind != null)
        {
            // The time held stops at the star's maximum: with a maximum of 3600 seconds, 4000
            // seconds held are shown as 3600.
            Ui.Timer.Text = TimeHelper.GetHaveHourTimeFormat(
                Math.Min(TimeHelper.GetTimeStamp_UTC() - own.HoldStartTime, kind.occupationTime_Max));
            Ui.Income.Text = $"{FinalSettlement(own.StarID, own, activeOut: false)}";
            Ui.OutputShield.Active = own.IsProtect;
        }
    }

    // The folded panel leaves only the arrow that brings it back.
    private void Fold(bool isFolded)
    {
        (Ui.LeftArrow.Active, Ui.RightArrow.Active) = (!isFolded, isFolded);
        // The panel moves left by the width of its facts and returns to 0.
        Ui.Output.TweenLocalX(isFolded ? -Ui.Facts.Size.X : 0, FoldSeconds).Unscaled().OwnedBy(OpenScope);
    }

    private void OnDropdownValueChanged(int index)
    {
        _cursor = -1;
        (Ui.SearchIcon.Active, Ui.RefreshIcon.Active) = (true, false);
    }

    private void OnClickSearchButton(int list)
    {
        (Ui.SearchIcon.Active, Ui.RefreshIcon.Active) = (false, true);
        // The refresh icon is already on at this point, and an empty list leaves the cursor where
        // it was.
        if (Visit.SearchResult(list) is not { Count: > 0 } stars)
        {
            Ui.Wanted.Refuse();
            return;
        }

        // Steps on and wraps: three stars give 0, 1, 2 and 0 again. The remainder also keeps the
        // cursor in range when the list has shrunk since the last search.
        _cursor = (_cursor + 1) % stars.Count;
        Visit.LookAtStar(stars[_cursor]);
    }
}
