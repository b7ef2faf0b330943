using System.Globalization;
using Server.Tables;

namespace Server.Fights;

/// <summary>What each hero of a team is worth, by the rule that the team pickers show.</summary>
public static class HeroPowers
{
    private static readonly double ShareOfCapacity = BaseConfig.Number(389);

    private static readonly Dictionary<int, double[]> Growth = GameTables.Read("lead").ToDictionary(
        row => int.Parse(row["ID"]),
        row => row["Growth"].Split('&').Select(text => double.Parse(text, CultureInfo.InvariantCulture)).ToArray());

    public static bool IsHero(int id) => Growth.ContainsKey(id);

    public static double TeamPower(this PlayerInfo team) => team.RoleInfo.Sum(hero => hero.FightData.Plain());

    /// <summary>Writes the team's cards anew from its capacity, heroes and stars.</summary>
    public static PlayerInfo Rate(PlayerInfo team)
    {
        var capacity = Math.Max(1, team.FightData.Plain());
        team.RoleInfo = [.. team.RoleIds.Select((id, place) =>
        {
            var stars = Math.Clamp(team.RolePromotionLevels[place], 0, Growth[id].Length - 1);
            return new RoleInfo
            {
                FightData = (capacity * ShareOfCapacity * Growth[id][stars]).Big(),
                ItemData = new() { ItemId = id, PropLevel = team.RoleLevelList?.ElementAtOrDefault(place) ?? 1, StarLevel = stars },
            };
        })];
        return team;
    }
}
