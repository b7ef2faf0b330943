namespace Game.Social;

/// <summary>One row of a leaderboard. A tap shows that player.</summary>
public sealed class UIRankInfo : PlayerButton
{
    private UIRankInfoComponents Parts => field ??= UIRankInfoComponents.Bind(this);

    /// <summary>Lets a face or row show its player at a tap, unless it is nobody's or one's own.</summary>
    public static void Link(PlayerButton button, RankType rankType, string? uid) =>
        button.Clicked.Set(string.IsNullOrEmpty(uid) || uid == User.UserID ? null : () => ShowProfile(rankType, uid));

    /// <summary>Shows a player in the way of a board.</summary>
    private static void ShowProfile(RankType rankType, string uid)
    {
        if (RankSystem.GetInstance().GetBoard(rankType) is { } board)
        {
            board.ShowPlayer(uid);
        }
        else
        {
            PvpPlayerInfo.Request(uid, rankType);
        }
    }

    /// <summary>Shows the player at a position, counted from 0; null for a place that nobody holds.</summary>
    public void Refresh(int index, RankType rankType, ServerRank? rank)
    {
        Parts.Player.Active = rank != null;
        Parts.Nobody.Active = rank == null;
        Parts.OwnMark.Active = rank?.Uid == User.UserID;
        Parts.Badge.Show(index + 1);
        Parts.ScoreIcon.Show(rank == null ? null : RankSystem.GetInstance().GetCsv(rankType)?.RankingIcon);
        Parts.RankInfo.Text = rank?.GetInfo() ?? "";
        Link(this, rankType, rank?.Uid);
        if (rank != null)
        {
            Parts.Player.RefreshUI(rank.Look(), rank.ShownPower());
            Link(Parts.Player.HeadButton, rankType, rank.Uid);
        }
    }

    /// <summary>Shows the player themselves without a rank; that they are unlisted is said only once it is known.</summary>
    public void RefreshUnlisted(RankType rankType, bool isKnown)
    {
        Refresh(ServerRankData.Unlisted, rankType, ServerRank.GetMyInfo());
        RefreshRank(isKnown ? Localization.Format("排行榜未上榜") : "");
    }

    public void RefreshScore(string score) => Parts.RankInfo.Text = score;

    /// <summary>Shows a score that is none of the boards'.</summary>
    public void RefreshScore(string score, string icon)
    {
        Parts.ScoreIcon.Show(icon);
        RefreshScore(score);
    }

    /// <summary>Writes something else in the place of the rank.</summary>
    public void RefreshRank(string rank) => Parts.Badge.Show(0, rank);
}
