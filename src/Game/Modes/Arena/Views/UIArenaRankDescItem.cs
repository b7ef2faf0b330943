/*
 * Shows a range of ranks with its possible prizes; a single rank goes to the badge as itself, a
 * wider range as int.MaxValue, so 1 to 1 passes 1 and 4 to 10 does not pass 4.
 */
namespace Game.Modes.Arena;

/// <summary>A range of ranks with what it earns.</summary>
public sealed class UIArenaRankDescItem : Image
{
    private UIArenaRankDescItemComponents Parts => field ??= UIArenaRankDescItemComponents.Bind(this);

    public void Refresh(RankReward reward)
    {
        Parts.Rank.Show(reward.Rank1 == reward.Rank2 ? reward.Rank1 : int.MaxValue, reward.GetRankText());
        var prizes = DropSystem.GetInstance().GetPossibleDrop(reward.DropID).Items;
        Parts.Prizes.Show(prizes, static (prize, item) => prize.Icon.Open(item));
    }
}
