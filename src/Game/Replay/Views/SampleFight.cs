namespace Game.Replay;

/// <summary>A fight for looking at the replay's screens without a server.</summary>
public static class SampleFight
{
    public static StoryReport Create() => new()
    {
        Success = true,
        P1 = Team("Biscuit", [100, 101, 104, 107]),
        P2 = Team("Thunder Toes", [103, 109, 111]),
        Report = [],
        Remain1 = 2,
        Score1 = 1180,
        Score2 = 1215,
        ScoreChange1 = 21,
        ScoreChange2 = -10,
    };

    private static PlayerInfo Team(string name, List<int> heroes) => new()
    {
        NickName = name,
        HeadIconId = "1001",
        FightData = new() { Number = heroes.Count, Power = 6 },
        RoleIds = heroes,
        RoleInfo = heroes.ConvertAll(id => new RoleInfo { ItemData = new() { ItemId = id }, FightData = new() { Number = id, Power = 3 } }),
    };
}
