using Protocol;
using Server.Robots;
using Server.Saves;

namespace Server.Players;

/// <summary>The public face of everybody in this world, person or robot.</summary>
[Service]
public sealed class PlayerDirectory(RobotRoster robots, SaveStore saves)
{
    /// <summary>Null for an unknown id and for a person who has not saved yet.</summary>
    public PvpPlayerInfoModel? Profile(long userId)
    {
        if (robots.Find(userId) is { } robot)
        {
            return robot.Profile(robots.WorldDays);
        }

        return saves.Latest(userId) is { } packed ? SavedProfile.Read(SaveCodec.Unpack(packed)) : null;
    }
}
