/*
 * Builds sample players from the longest names and amounts, so that previews show the tightest
 * layout.
 */
namespace Game.Modes.Lord;

/// <summary>Made-up players for previews of the screens.</summary>
public static class LordSamples
{
    /// <summary>
    /// In seconds, for odd ids only: Player(3) is protected for 5000, Player(4) for 0.
    /// </summary>
    private const int Protected = 5000;

    public static SlavePlayerInfo Player(int id) => new()
    {
        Uid = $"{id}",
        NickName = Longest.NickName,
        FightPower = Longest.Amount,
        LeaderId = 100 + id,
        StageId = Rows<WorldMapTableData>.All[^1].maxLevelID,
        TotalCoin = Longest.Amount,
        HelpDiamond = 500,
        LordUid = "1",
        LordName = Longest.NickName,
        LordPower = Longest.Amount,
        ProtectTime = TimeHelper.GetTimeStamp_UTC() + (id % 2 * Protected),
    };
}
