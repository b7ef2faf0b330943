namespace Game.Social;

/// <summary>One row of a leaderboard. A tap shows that player.</summary>
public sealed class UIRankInfo : PictureButton
{
    private UIRankInfoComponents Parts => field ??= UIRankInfoComponents.Bind(this);

    /// <summary>Shows the player at a position, counted from 0; null for a place that nobody holds.</summary>
    public void Refresh(int index, RankType rankType, ServerRank? rank)
    {
        Parts.Player.Active = rank != null;
        Parts.Nobody.Active = rank == null;
        Parts.OwnMark.Active = rank?.Uid == User.UserID;
        Parts.Badge.Show(index + 1);
        Parts.ScoreIcon.Show(rank == null ? null : RankSystem.GetInstance().GetCsv(rankType)?.RankingIcon);
        Parts.RankInfo.Text = rank?.GetInfo() ?? "";
        this.ShowsPlayer(rankType, rank?.Uid);
        if (rank != null)
        {
            Parts.Player.RefreshUI(rank.Look(), rank.ShownPower());
            Parts.Player.HeadButton.ShowsPlayer(rankType, rank.Uid);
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
