/*
 * Fills the three podium places from a leaderboard, in the order second, first, third. A missing
 * row or a null board leaves a place with the Nobody look and a placeholder name, so Show(null)
 * can blank the podium while a board is awaited.
 */
namespace Game.Events.Sprint;

/// <summary>The podium of a sprint's first three.</summary>
public sealed class UISprintRankGate : Widget
{
    private const float StepHeight = 22;

    private static readonly PlayerLook Nobody = new("", "", "");

    // The winner stands in the middle.
    private static readonly int[] Positions = [1, 0, 2];

    private UISprintRankGateComponents Parts => field ??= UISprintRankGateComponents.Bind(this);

    public void Show(ServerRankData? board) => Parts.Places.Show(Positions, (place, position) =>
    {
        var row = board?.rankData.ElementAtOrDefault(position) as SprintRank;
        // Position 0 gets 14, 1 gets 36 and 2 gets 58, so the winner stands highest.
        place.Stand.Top = 14 + (position * StepHeight);
        place.Badge.Show(position + 1);
        place.Head.Show(row?.Look() ?? Nobody);
        place.Head.ShowsPlayer(RankType.Sprint, row?.Uid);
        place.PlayerName.Show(row?.Look().Current.DisplayName ?? Localization.Format("排行榜文字key06"));
        (place.Score.Text, place.Caption.Text) = (row?.ScoreText ?? "", row?.Caption ?? "");
    });
}
