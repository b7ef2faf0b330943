/*
 * Refresh fills the whole row from a rank, a player and an optional event board, and ends with the
 * mark for promotion or demotion. NameScore puts a label before the score already there, so it has
 * to follow Refresh, which overwrites that text.
 */
namespace Game.Social;

/// <summary>One row of an event's leaderboard, with the prize of its rank.</summary>
public sealed class UIPVPRankInfo : PictureButton
{
    private const int MostPrizes = 3;

    private static readonly string[] Grounds = ["medal-gold", "medal-silver", "medal-bronze"];

    private UIPVPRankInfoComponents Parts => field ??= UIPVPRankInfoComponents.Bind(this);

    /// <summary>The rank counts from 1.</summary>
    public void Refresh(int rank, RankType rankType, ServerRank row, IEventRankBoard? board)
    {
        var drop = board?.GetDropByRank(rank) ?? 0;
        // Rank 1 takes the first ground and rank 3 the last; rank 4 is past the array and turns
        // white.
        Color = Theme.ColorOf(Grounds.ElementAtOrDefault(rank - 1) ?? "white");
        Parts.OwnMark.Active = row.Uid == User.UserID;
        Parts.Badge.Show(rank, board?.RankText(rank, row));
        Parts.Head.Show(row.Look());
        Parts.PlayerName.Show(row.Look());
        Parts.ScoreIcon.Show(rankType == RankType.Factionclash ? null : RankSystem.GetInstance().GetCsv(rankType)?.RankingIcon);
        Parts.Score.Text = row.GetInfo();
        Parts.Prizes.Show(drop > 0 ? [.. DropSystem.GetInstance().GetPossibleDrop(drop).Items.Take(MostPrizes)] : []);
        this.ShowsPlayer(rankType, row.Uid);
        ShowTierMark(rank, board?.Tier);
    }

    /// <summary>Says what the score is of.</summary>
    public void NameScore(string key) => Parts.Score.Text = Localization.Format(key) + Parts.Score.Text;

    private void ShowTierMark(int rank, RankTier? tier)
    {
        // The mark appears at the two border ranks alone, and without a tier both comparisons are
        // false. Other ranks still get the demotion text below, but it stays hidden with the mark.
        Parts.TierMark.Active = rank == tier?.Up || rank == tier?.DemotionStart;
        if (tier != null)
        {
            Parts.TierIcon.Show(tier.IconAt(rank));
            Parts.TierText.Text = rank == tier.Up ? Localization.Format("星战升段", tier.Up) : Localization.Format("星战降段", tier.Down);
        }
    }
}
