namespace Game.Social;

/// <summary>One of the first three of a leaderboard, on a step of the podium. A tap shows that player.</summary>
public sealed class PodiumPlace : PictureButton
{
    public float Step { set => Parts.Step.Height = value; }

    public Color Metal { set => (Parts.Step.Color, Parts.Step.BottomColor) = (value, Color.Lerp(value, Theme.ColorOf("ink"), 0.25f)); }

    private PodiumPlaceComponents Parts => field ??= PodiumPlaceComponents.Bind(this);

    /// <summary>Shows the player at a position, counted from 0; null for a place that nobody holds.</summary>
    public void Refresh(int index, RankType rankType, ServerRank? rank)
    {
        Parts.Portrait.Active = Parts.PlayerName.Active = Parts.Strength.Active = rank != null;
        Parts.Nobody.Active = rank == null;
        Parts.OwnMark.Active = rank?.Uid == User.UserID;
        Parts.Place.Text = $"{index + 1}";
        Parts.ScoreIcon.Show(rank == null ? null : RankSystem.GetInstance().GetCsv(rankType)?.RankingIcon);
        Parts.RankInfo.Text = rank?.GetInfo() ?? "";
        this.ShowsPlayer(rankType, rank?.Uid);
        if (rank == null)
        {
            return;
        }

        Parts.Head.Show(rank.Look());
        Parts.Head.ShowsPlayer(rankType, rank.Uid);
        Parts.PlayerName.Show(rank.Look());
        Parts.Power.Text = UIHelper.FormatAmount(rank.ShownPower());
    }
}
