/*
 * Shows the places below the first three in its own list and leaves those three, the player's row
 * and the request to the gate. Both listen to MSG_RANK_REFRESH, so one answer updates them
 * together. The current board is kept in _rankType, which starts from the model and changes when
 * the player switches between Lord and Slave.
 */
namespace Game.Social;

/// <summary>The full list of one leaderboard; opened from the lord's screen it switches between that feature's two.</summary>
public sealed class UIRankDetailView : UIBaseView<UIRankDetailComponents, UIRankModel>
{
    /// <summary>
    /// Counted from first place with the gate's three leaders included, so the list itself holds at
    /// most 47 rows, places 4 to 50.
    /// </summary>
    private const int ShownPositions = 50;

    private RankType _rankType;

    private static RankSystem Ranks => RankSystem.GetInstance();

    /// <summary>Set for the two boards whose prizes have a screen of their own.</summary>
    private IEventRankBoard? Event =>
        _rankType is RankType.STARRYBASE or RankType.Manor ? Ranks.GetBoard(_rankType) as IEventRankBoard : null;

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        return new UIRankModel(RankType.STAGE);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Choice.Changed.Add(place => SetRankType(place == 0 ? RankType.Lord : RankType.Slave));
        Ui.StarryRewardBtn.Clicked.Add(() => UIManager.GetInstance().Open<UICommonPvpRankView>(new UIRankModel(_rankType)));
    }

    protected override void OnOpenFunction()
    {
        _rankType = Model.rankType;
        MSG_RANK_REFRESH.Listen(OpenScope, Refresh);
        Ui.Choice.Active = Model.source == UIRankModel.OpenSource.Lord;
        // The choice's visibility and _rankType are set before this, so a change reported for the
        // selection would be dropped by the guard in SetRankType.
        Ui.Choice.Select(_rankType == RankType.Slave ? 1 : 0);
        Ui.List.HideItemList();
        Ui.Gate.Open(_rankType, OpenScope, Model.RequestData);
        ShowRows(Ranks.GetCached(_rankType));
    }

    protected override void RefreshLocalizationFunction()
    {
        var isManor = _rankType == RankType.Manor;
        Ui.TextTitle3.Key = _rankType == RankType.DestroyBuilding ? "世界BOSS玩法标题8" : Event != null ? "排行榜标题key06" : "排行榜文字key05";
        Ui.Notes.Active = Event != null;
        Ui.TextManorDesc.Text = isManor ? Localization.Format("庄园排行榜说明key01") : "";
        Ui.TextZoneValue.Text = isManor ? Event?.ZoneText ?? "" : "";
        Ui.Gate.Refresh();
    }

    private void SetRankType(RankType rankType)
    {
        if (Ui.Choice.Active && rankType != _rankType)
        {
            // This must change first: the rows are drawn with it, and the gate's request may post
            // standings at once, which Refresh would ignore under the old type. The title and
            // notes need no redraw, as they are the same for Lord and Slave.
            _rankType = rankType;
            ShowRows(Ranks.GetCached(rankType));
            Ui.Gate.SetRankType(rankType);
        }
    }

    private void Refresh(RankType rankType, ServerRankData data)
    {
        if (rankType == _rankType)
        {
            ShowRows(data);
        }
    }

    // Those who follow the first three, whom the gate shows.
    private void ShowRows(ServerRankData? data) => Ui.List.Show(
        [.. data?.rankData.Take(ShownPositions).Index().Skip(UIRankGate.Leaders) ?? []],
        (UIRankDetailComponents.Line line, (int Index, ServerRank Item) rank) => line.Info.Refresh(rank.Index, _rankType, rank.Item));
}
