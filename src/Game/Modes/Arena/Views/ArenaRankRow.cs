/*
 * Fills one ladder row from a PvpRank and keeps only its uid, which the head button reads when
 * clicked, so the handler added in OnBuilt serves whichever player Show last put in the row.
 */
namespace Game.Modes.Arena;

/// <summary>One place of the ladder.</summary>
public sealed class ArenaRankRow : Image
{
    private string _uid = "";

    private ArenaRankRowComponents Parts => field ??= ArenaRankRowComponents.Bind(this);

    public static string RankText(int rank) => rank == 0 ? "2000+" : $"{rank}";

    public void Show(PvpRank row)
    {
        _uid = row.Uid;
        Parts.OwnMark.Active = row.Uid == User.UserID;
        Parts.Badge.Show(row.Rank, RankText(row.Rank));
        Parts.Player.RefreshUI(PlayerLook.Of(row.Uid, row), (OperationData)row.FightPower);
        Parts.Score.Text = $"{row.Score}";
    }

    protected override void OnBuilt() => Parts.Player.HeadButton.Clicked.Add(() => PvpPlayerInfo.Request(_uid, RankType.Arena));
}
