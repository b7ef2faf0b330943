using static Game.Home.UIBigMapBanner;

namespace Game.Modes;

public static class RankHistories
{
    extension(IRankHistory ranks)
    {
        /// <summary>Which way the last change went; the first place counts as a rise.</summary>
        public TrendStatus Trend =>
            ranks.LastRank < 0 || ranks.CurrentRank < ranks.LastRank ? TrendStatus.Rise : TrendStatus.Fall;

        public void NoteRank(int rank)
        {
            if (ranks.CurrentRank != rank)
            {
                (ranks.LastRank, ranks.CurrentRank) = (ranks.CurrentRank, rank);
            }
        }
    }
}
