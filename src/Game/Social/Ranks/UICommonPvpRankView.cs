/*
 * Opening the view starts a listener for MSG_RANK_REFRESH and then asks RankSystem for the model's
 * board. The standings arrive through that message, while the callback OnAnswer deals with an
 * answer that is missing. Refresh fills the list and passes the player's place to ShowOwnRow. The
 * banner, title and clock need no standings: RefreshLocalizationFunction draws them from the event
 * board and its csv row.
 */
namespace Game.Social;

/// <summary>The leaderboard of a competitive event: its banner with the time left, the rewarded ranks and the player's own row.</summary>
public sealed class UICommonPvpRankView : UIBaseView<UICommonPvpRankComponents, UIRankModel>
{
    private const int RanksWithoutPrizes = 50;

    private static RankSystem Ranks => RankSystem.GetInstance();

    private IEventRankBoard? Board => Ranks.GetBoard(Model.rankType) as IEventRankBoard;

    public override UIModel CreateSample()
    {
        // Only this board also says who goes up and down.
        var rows = Enumerable.Range(0, RanksWithoutPrizes).Select(rank =>
            new ScoreRank { Uid = rank == 0 ? User.UserID : $"{rank}", NickName = Longest.NickName, Score = 129_000 - rank });
        ViewScope.After(1, () => MSG_RANK_REFRESH.Post(RankType.STARRYBASE, new ServerRankData(0, rows)));
        return new UIRankModel(RankType.STARRYBASE);
    }

    protected override void OnLoadedFunction() => Ui.Rules.Clicked.Add(() => Board?.ShowRules?.Invoke());

    protected override void OnOpenFunction()
    {
        Ui.List.HideItemList();
        Ui.Own.Active = Ui.NoRank.Active = false;
        // Listening has to come before the request, because during the cool-down RequestData posts
        // the cached board before it returns.
        MSG_RANK_REFRESH.Listen(OpenScope, Refresh);
        Ranks.RequestData(Model.rankType, OnAnswer, Model.RequestData);
    }

    protected override void RefreshLocalizationFunction()
    {
        var board = Board;
        Ui.Title.Key = UIRankGate.TitleKey(Model.rankType);
        // A missing csv row and a Land below 1 both end up as land1.
        var land = Math.Max(1, Ranks.GetCsv(Model.rankType)?.Land ?? 1);
        Ui.Sky.Show($"land{land}-0-sky");
        Ui.Town.Show($"land{land}-2-mid");
        Ui.Ground.Show(board?.Ground ?? "");
        Ui.Emblem.Show(board?.Tier?.Icon ?? Ranks.GetCsv(Model.rankType)?.RankingIcon);
        Ui.Rules.Active = board?.ShowRules != null;
        var season = board is { Season: > 0 } ? Localization.Format("赛季", board.Season) : "";
        string[] facts = [Localization.Format(board?.Tier?.NameKey), board?.Subtitle ?? "", season, board?.ZoneText ?? ""];
        Ui.Subtitle.Text = string.Join("   ", facts.Where(fact => fact != ""));
        Ui.Clock.Active = board != null;
        Ui.TimeLeft.CountDown(() => board?.SecondsLeft ?? 0, left => board?.TimeText(left) ?? "");
    }

    private void OnAnswer(ServerRankData? data)
    {
        // Null stands for a failed or late answer, which may also come after the view was closed.
        // A board with an empty Api is built locally, so the view stays open for it.
        if (data == null && IsOpen && Ranks.GetBoard(Model.rankType) is { Api: not "" })
        {
            UICommonTools.ShowNoAnswer();
            CloseSelf();
        }
    }

    private void Refresh(RankType rankType, ServerRankData data)
    {
        if (rankType != Model.rankType)
        {
            return;
        }

        // The count is read before Show fills the list, so the cascade plays for the first rows
        // and not again when later standings replace them.
        var (board, isFirst) = (Board, Ui.List.Count == 0);
        Ui.NoRank.Active = data.rankData.Count == 0;
        Ui.List.Show(
            [.. data.rankData.Take(board?.RewardRankCount ?? RanksWithoutPrizes).Index()],
            (UICommonPvpRankComponents.Line line, (int Index, ServerRank Item) row) =>
                line.Info.Refresh(row.Index + 1, rankType, row.Item, board));
        // Positions count from 0 and ranks from 1, so selfRank 0 is shown as rank 1. Without any
        // rows the own row is hidden; an unlisted player gets whatever the board's UnlistedSelf
        // makes of the data.
        ShowOwnRow(data.rankData.Count == 0 ? null
            : data.Self is { } self ? (data.selfRank + 1, self)
            : board?.UnlistedSelf(data));
        if (isFirst)
        {
            Ui.List.Cascade();
        }
    }

    private void ShowOwnRow((int Rank, ServerRank Row)? own)
    {
        Ui.Own.Active = own != null;
        if (own is not var (rank, row))
        {
            return;
        }

        Ui.Self.Refresh(rank, Model.rankType, row, Board);
        var tier = Board?.Tier;
        Ui.Outlook.Active = tier != null;
        Ui.OutlookIcon.Show(tier?.IconAt(rank));
        (Ui.ArrowUp.Active, Ui.ArrowDown.Active) = (tier?.Rises(rank) == true, tier?.Falls(rank) == true);
    }
}
