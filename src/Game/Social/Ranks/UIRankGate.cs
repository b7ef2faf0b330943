namespace Game.Social;

/// <summary>The top of one leaderboard: its title and gift, the first three and the player's own row.</summary>
public sealed class UIRankGate : Column
{
    /// <summary>How many positions it shows.</summary>
    public const int Leaders = 3;

    private RankType _rankType;
    private ServerRankData? _shown;
    private object? _requestData;
    private bool _isCard;

    private static RankSystem Ranks => RankSystem.GetInstance();

    private UIRankGateComponents Parts => field ??= UIRankGateComponents.Bind(this);

    public static string TitleKey(RankType rankType) => $"排行榜标题key0{(int)rankType}";

    /// <summary>Shows what is known of a board, and asks for the present standings.</summary>
    /// <param name="isCard">Whether it stands for its board among others, with the gift and the way to the full list.</param>
    public void Open(RankType rankType, Scope scope, object? requestData = null, bool isCard = false)
    {
        (_requestData, _isCard) = (requestData, isCard);
        Parts.Retry.Clicked.Set(Request);
        Parts.DetailBtn.Clicked.Set(() => UIManager.GetInstance().Open<UIRankDetailView>(new UIRankModel(_rankType)));
        Parts.RewardBtn.Clicked.Set(GetReward);
        MSG_RANK_REFRESH.Listen(scope, OnRankRefresh);
        MSG_SETTING_HEADICON_CHANGED.Listen(scope, _ => Refresh());

        // The dialogs of the profile change the player's name and frame.
        UIManager.GetInstance().OnViewClose.Add(scope, _ => Refresh());
        SetRankType(rankType);
    }

    public void SetRankType(RankType rankType)
    {
        (_rankType, _shown) = (rankType, Ranks.GetCached(rankType, _requestData));
        Parts.Icon.Show(Ranks.GetCsv(rankType)?.RankingIcon);
        Parts.Title.Key = TitleKey(rankType);
        Refresh();
        Request();
    }

    public void Refresh()
    {
        var isOpen = Ranks.IsSystemOpen(_rankType);
        Parts.DetailBtn.Active = _isCard && isOpen;
        Parts.RewardBtn.Active = Parts.Redpoint.ActiveValue = _isCard && RankRewards.IsWaiting(_rankType);
        (Parts.Own.Active, Parts.System.Active) = (isOpen, !isOpen);
        foreach (var (place, row) in new[] { Parts.Rank1, Parts.Rank2, Parts.Rank3 }.Index())
        {
            row.Refresh(place, _rankType, _shown?.rankData.ElementAtOrDefault(place));
        }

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

    private void Request() => Ranks.RequestData(_rankType, data: _requestData);

    private void ShowNotice()
    {
        var (isMissing, isRequesting) = (_shown == null && Parts.Own.Active, Ranks.IsRequesting(_rankType, _requestData));
        Parts.Rows.Active = !isMissing;
        Parts.Loading.Active = isMissing && isRequesting;
        Parts.Failure.Active = isMissing && !isRequesting;
    }

    private void OnRankRefresh(RankType rankType, ServerRankData data)
    {
        if (rankType == _rankType)
        {
            _shown = data;
            Refresh();
        }
    }

    private void GetReward()
    {
        var (from, granted) = (Parts.RewardBtn.Position, RankRewards.Claim(_rankType));
        Refresh();
        if (granted != null)
        {
            DropPerformer.PlayCurrencyPerformance(granted.Items, from);
            DropPerformer.PlayItemPerformance(granted.Items, from);
            UICommonTools.ShowRewards(granted);
        }
    }
}
