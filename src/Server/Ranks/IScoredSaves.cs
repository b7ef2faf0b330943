using Server.Saves;

namespace Server.Ranks;

/// <summary>A service with boards on which people stand by their saves.</summary>
public interface IScoredSaves
{
    /// <param name="player">Only as much of the profile as decides between equal scores.</param>
    /// <param name="save">What the player has sent.</param>
    IEnumerable<SavedScore> ScoresIn(PvpPlayerInfoModel player, SaveBundle save);
}
