using Server.Api;
using Server.Http;
using Server.Players;
using Server.Tables;

namespace Server.Fights;

/// <summary>Reads the fields that the requests of all fighting modes share.</summary>
public static class FightRequests
{
    private const int MostHeroes = 9;
    private const int MostPartners = 5;
    private const int MostAttributes = 500;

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
        Trim(team);
        return HeroPowers.Rate(team);
    }

    // Some modes keep the team and show it to others, so nothing goes along that no game sends.
    private static void Trim(PlayerInfo team)
    {
        ShownTexts.Check(team);
        (team.DeathSkillInfos, team.LordSlaveInfo) = ([], null);
        team.RoleExps = [.. team.RoleExps.Take(MostHeroes)];
        team.RoleLevelList = team.RoleLevelList?.Take(MostHeroes).ToList();
        team.RolePromotionLevels = [.. team.RolePromotionLevels.Take(MostHeroes)];
        team.SkillLevels = [.. team.SkillLevels.Take(MostSkills)];
        team.Property = team.Property.Where(attribute => int.TryParse(attribute.Key, out _)).Take(MostAttributes).ToDictionary();
    }
}
