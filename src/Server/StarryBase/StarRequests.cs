using Server.Api;
using Server.Fights;

namespace Server.StarryBase;

/// <summary>Reads the lineups that requests carry. Only the first heroes of one fight.</summary>
public static class StarRequests
{
    private const int MostDefenders = 9;
    private const int TeamSize = 4;

    /// <summary>Does a deed on the star named, with the attacking team of the caller.</summary>
    public static Behavioral_Response Act(
        this StarRoomStore rooms, ApiCall call, Func<StarDeeds, StarryBasePlayerInfoModel, int, PlayerInfo, eStarryBaseResultType> deed)
    {
        var request = call.Json<Behavioral_Request>("request");
        return rooms.Act(call.UserId, (deeds, own) =>
        {
            var person = own.StoryPlayerInfo ?? new PlayerInfo();
            if (Heroes(request.RoleDatas_protect) is { Length: > 0 } defence)
            {
                own.RoleDatas_protect = defence;
                StarRobots.Dress(own, own.StoryPlayerInfo = call.TeamOf(person, defence));
            }

            return deed(deeds, own, request.TargetStarID, call.TeamOf(person, Heroes(request.RoleDatas_attack)));
        });
    }

    /// <summary>The heroes that exist, each once.</summary>
    public static ItemData[] Heroes(ItemData[]? lineup) => [.. (lineup ?? [])
        .Where(hero => hero is { ItemId: > 0 and <= int.MaxValue } && HeroPowers.IsHero((int)hero.ItemId))
        .DistinctBy(hero => hero.ItemId).Take(MostDefenders)];

    /// <summary>The caller with a lineup of theirs; who has chosen none yet fights as a beginner.</summary>
    public static PlayerInfo TeamOf(this ApiCall call, PlayerInfo person, ItemData[] lineup) => call.Snapshot(person.LeadingHeroes(
        [.. lineup.Take(TeamSize).DefaultIfEmpty(new ItemData { ItemId = Fighters.FirstHero, PropLevel = 1 })]));
}
