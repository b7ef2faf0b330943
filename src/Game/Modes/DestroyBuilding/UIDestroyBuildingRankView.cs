/*
 * Shows the top rows of the trial's ranking and the player's own row. Opening hides both and
 * requests the data, and Refresh fills them when MSG_RANK_REFRESH brings it.
 */
namespace Game.Modes.DestroyBuilding;

/// <summary>The trial's own leaderboard. Its screens open the shared one instead.</summary>
public sealed class UIDestroyBuildingRankView : UIBaseView<UIDestroyBuildingRankComponents, UIRankModel>
{
    private const int MostRows = 50;

    private static RankSystem Ranks => RankSystem.GetInstance();

    protected override UIRankModel DefaultModel => new(RankType.DestroyBuilding);

    protected override void OnOpenFunction()
    {
        Ui.List.HideItemList();
        Ui.Own.Active = false;
        // Listens before requesting, so that an answer given at once is not missed.
        MSG_RANK_REFRESH.Listen(OpenScope, Refresh);
        Ranks.RequestData(Model.rankType);
    }

    private void Refresh(RankType rankType, ServerRankData data)
    {
        // The message carries a rank type, and data of other boards must not fill this list.
        if (rankType != Model.rankType)
        {
            return;
        }

        // selfRank counts from 0, so with 50 rows 49 is the last that fits and 50 closes the view.
        // A negative rank passes.
        if (data.rankData.Count == 0 || data.selfRank >= data.rankData.Count)
        {
            Log.Info("没有从服务器拿到排行榜数据");
            CloseSelf();
            return;
        }

        Ui.List.Show(
            [.. data.rankData.Take(MostRows).Index()],
            (UIDestroyBuildingRankComponents.Line line, (int Index, ServerRank Item) row) => ShowRow(line.Info, row.Index + 1, row.Item));
        Ui.Own.Active = data.Self != null;
        if (data.Self is { } self)
        {
            ShowRow(Ui.Self, data.selfRank + 1, self);
        }
    }

    private void ShowRow(UIPVPRankInfo line, int rank, ServerRank row)
    {
        line.Refresh(rank, Model.rankType, row, board: null);
        line.NameScore("Injuries");
    }
}
