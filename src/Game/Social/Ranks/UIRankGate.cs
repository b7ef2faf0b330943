/// <summary>One leaderboard: its title and gift, the leading players, and the player's own row at the foot.</summary>
public sealed class UIRankGate : Column
{
    private const int ShownPositions = 50;

    private RankType _rankType;
    private ServerRankData? _shown;

    private static RankSystem Ranks => RankSystem.GetInstance();

    private UIRankGateComponents Parts => field ??= UIRankGateComponents.Bind(this);

    /// <summary>Shows what is known of a board, and asks for the present standings.</summary>
    public void Open(RankType rankType, Scope scope)
    {
        (_rankType, _shown) = (rankType, Ranks.GetCached(rankType));
        Parts.List.HideItemList();
        Parts.Icon.Show(Ranks.GetCsv(rankType)?.RankingIcon);
        Parts.Title.Key = $"排行榜标题key0{(int)rankType}";
        Parts.Retry.Clicked.Set(() => Ranks.RequestData(rankType));
        Parts.RewardBtn.Clicked.Set(GetReward);
        RefreshBox();
        MSG_RANK_REFRESH.Listen(scope, OnRankRefresh);
        MSG_SETTING_HEADICON_CHANGED.Listen(scope, _ => Refresh());

        // The dialogs of the card above change the player's name and frame.
        UIManager.GetInstance().OnViewClose.Add(scope, _ => Refresh());
        Ranks.RequestData(rankType);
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

        ShowNotice();
    }

    // A failed request is not announced, so the notice follows the client from frame to frame.
    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        ShowNotice();
    }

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

    private void RefreshBox() => Parts.RewardBtn.Active = Parts.RewardDot.ActiveValue = RankRewards.IsWaiting(_rankType);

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
