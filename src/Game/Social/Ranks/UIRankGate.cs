namespace Game.Social;

/// <summary>One leaderboard: its title and gift, the leading players, and the player's own row at the foot.</summary>
public sealed class UIRankGate : Column
{
    private const int ShownPositions = 50;

    private RankType _rankType;
    private ServerRankData? _shown;
    private IReadOnlyList<RankType> _choices = [];
    private object? _requestData;
    private bool _offersGift;

    private static RankSystem Ranks => RankSystem.GetInstance();

    private UIRankGateComponents Parts => field ??= UIRankGateComponents.Bind(this);

    public static string TitleKey(RankType rankType) => $"排行榜标题key0{(int)rankType}";

    /// <summary>Shows what is known of a board, and asks for the present standings. Several choices become tabs.</summary>
    public void Open(RankType rankType, Scope scope, IReadOnlyList<RankType> choices, object? requestData = null, bool offersGift = false)
    {
        (_choices, _requestData, _offersGift) = (choices, requestData, offersGift);
        Parts.Retry.Clicked.Set(Request);
        Parts.RewardBtn.Clicked.Set(GetReward);
        MSG_RANK_REFRESH.Listen(scope, OnRankRefresh);
        MSG_SETTING_HEADICON_CHANGED.Listen(scope, _ => Refresh());

        // The dialogs of the card above change the player's name and frame.
        UIManager.GetInstance().OnViewClose.Add(scope, _ => Refresh());
        Select(rankType);
    }

    public void Refresh()
    {
        Parts.List.Show(
            [.. _shown?.rankData.Take(ShownPositions).Index() ?? []],
            (UIRankGateComponents.Line line, (int Index, ServerRank Item) rank) => line.Info.Refresh(rank.Index, _rankType, rank.Item));
        if (_shown?.Self is { } self)
        {
            Parts.Self.Refresh(_shown.selfRank, _rankType, self);
        }
        else
        {
            Parts.Self.RefreshUnlisted(_rankType, isKnown: _shown != null);
        }

        if (_shown != null && Ranks.GetBoard(_rankType)?.OwnScore(_shown) is { } score)
        {
            Parts.Self.RefreshScore(score);
        }

        ShowNotice();
    }

    // A failed request is not announced, so the notice follows the client from frame to frame.
    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        ShowNotice();
    }

    private void Select(RankType rankType)
    {
        (_rankType, _shown) = (rankType, Ranks.GetCached(rankType));
        Parts.List.HideItemList();
        Parts.Icon.Show(Ranks.GetCsv(rankType)?.RankingIcon);
        Parts.Title.Key = TitleKey(rankType);
        RefreshBox();
        Refresh();
        Request();
    }

    private void Request() => Ranks.RequestData(_rankType, data: _requestData);

    private void ShowNotice()
    {
        var isRequesting = Ranks.IsRequesting(_rankType);
        Parts.Loading.Active = _shown == null && isRequesting;
        Parts.Failure.Active = _shown == null && !isRequesting;
        Parts.Empty.Active = _shown is { rankData.Count: 0 };
    }

    private void OnRankRefresh(RankType rankType, ServerRankData data)
    {
        if (rankType != _rankType)
        {
            return;
        }

        var isFirst = _shown == null;
        _shown = data;
        Refresh();
        if (isFirst)
        {
            Parts.List.Cascade();
        }
    }

    private void RefreshBox()
    {
        Parts.RewardBtn.Active = Parts.RewardDot.ActiveValue = _offersGift && RankRewards.IsWaiting(_rankType);
        Parts.Choices.Active = _choices.Count > 1;
        Parts.Tabs.Show(_choices, (tab, rankType) =>
        {
            tab.Root.Name = $"{rankType}Board";
            tab.Root.Show(rankType == _rankType ? "ui-btn-primary" : "ui-btn-secondary");
            tab.Root.Clicked.Set(() => Select(rankType));
            tab.Picture.Show(Ranks.GetCsv(rankType)?.RankingIcon);
            tab.Dot.ActiveValue = _offersGift && RankRewards.IsWaiting(rankType);
        });
    }

    private void GetReward()
    {
        var granted = RankRewards.Claim(_rankType);
        RefreshBox();
        if (granted != null)
        {
            UICommonTools.ShowRewards(granted);
        }
    }
}
