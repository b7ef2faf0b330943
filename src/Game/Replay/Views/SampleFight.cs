/*
 * Builds a made-up report for UIStoryRunningView.CreateSample. Its step list is empty, so it fills
 * the opening screen but holds no blows to play.
 */
namespace Game.Replay;

/// <summary>A fight for looking at the replay's screens without a server.</summary>
public static class SampleFight
{
    public static StoryReport Create() => new()
    {
        Success = true,
        P1 = Team([100, 101, 104, 107]),
        P2 = Team([103, 109, 111, 112]),
        Report = [],
        Remain1 = 2,
        Score1 = 11_800,
        Score2 = 12_150,
        ScoreChange1 = 210,
        ScoreChange2 = -100,
    };

    /// <summary>
    /// The hero cards are filled from RoleInfo, so each id needs an entry there as well.
    /// </summary>
    private static PlayerInfo Team(List<int> heroes) => new()
    {
        NickName = Longest.NickName,
        HeadIconId = "1001",
        FightData = Longest.Amount,
        RoleIds = heroes,
        RoleInfo = heroes.ConvertAll(id => new RoleInfo { ItemData = new() { ItemId = id }, FightData = Longest.Amount }),
    };
}
