using Server.Robots;
using Server.Saves;

namespace Server.Players;

/// <summary>The public face of everybody in this world, person or robot.</summary>
[Service]
public sealed class PlayerDirectory(RobotRoster robots, SaveStore saves)
{
    private readonly SaveReader<PvpPlayerInfoModel> _people = new(saves, SavedProfile.Read);

    /// <summary>Null for an unknown id and for a person who has not saved yet.</summary>
    public PvpPlayerInfoModel? Profile(long userId) =>
        robots.Find(userId) is { } robot ? robot.Profile(robots.WorldDays) : _people.Of(userId);

    /// <summary>The same for a list, in which somebody without a profile has only their id.</summary>
    public PvpPlayerInfoModel Entry(long userId) => Profile(userId) ?? new PvpPlayerInfoModel { Uid = $"{userId}" };

    /// <summary>The entries of a long list, by user id.</summary>
    public Dictionary<long, PvpPlayerInfoModel> Entries(IReadOnlyCollection<long> userIds)
    {
        var stamps = saves.LatestStamps(userIds).ToDictionary(stamp => stamp.UserId);
        return userIds.ToDictionary(id => id, id => stamps.TryGetValue(id, out var stamp) && _people.Of(stamp) is { } person
            ? person
            : robots.Find(id)?.Profile(robots.WorldDays) ?? new PvpPlayerInfoModel { Uid = $"{id}" });
    }
}
