using Protocol;
using Server.Api;
using Server.Http;
using Server.Tables;

namespace Server.Fights;

/// <summary>Reads the fields that the requests of all fighting modes share.</summary>
public static class FightRequests
{
    private const int MostHeroes = 9;
    private const int MostPartners = 5;

    // Relics, gems, wings and the like lend a team skills besides those of its slots, up to all that there are.
    private static readonly int MostSkills = GameTables.Read("skill").Count;

    /// <summary>A big number, such as the team's "power".</summary>
    public static double Amount(this ApiCall call, string field) => call.Json<FightData>(field).Plain();

    /// <summary>The caller's team from "playerInfo", checked and ready to fight.</summary>
    public static PlayerInfo Snapshot(this ApiCall call) => call.Snapshot(call.Json<PlayerInfo>("playerInfo"));

    /// <summary>The same for a team that came inside another field.</summary>
    public static PlayerInfo Snapshot(this ApiCall call, PlayerInfo team)
    {
        team.CheckNull();
        var heroes = team.RoleIds;
        if (heroes.Count is 0 or > MostHeroes || heroes.Distinct().Count() < heroes.Count || !heroes.All(HeroPowers.IsHero)
            || team.PartnerIds.Count > MostPartners || team.SkillIds.Count > MostSkills)
        {
            throw new RefusedException("That is no team.");
        }

        team.Uid = $"{call.UserId}";
        return HeroPowers.Rate(team);
    }
}
