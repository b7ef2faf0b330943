/*
 * Gives a new room its robot rivals and later makes up the turns they have missed. StarRoomStore
 * calls Populate when it founds a room and CatchUp before each deed. CatchUp moves
 * room.PlayedUntil forward turn by turn and lets Play choose a deed for each robot that pays
 * attention. The results land in the room, which the caller must store.
 */
using Server.Fights;
using Server.Robots;

namespace Server.StarryBase;

/// <summary>Fills a new room with robots, and plays their turns whenever somebody looks.</summary>
[Service]
public sealed class StarRobots(RobotRoster roster, Fighters fighters)
{
    private const int Count = 35;
    private const int TurnSeconds = 20 * 60;
    private const double LeastAttention = 0.04;
    private const double AttentionForPace = 0.15;
    private const double TheftChance = 0.3;
    private const double SeizeChance = 0.04;
    private const double ShieldChance = 0.25;

    // Powers of ten around the founder's power: most rivals are within reach, and a few are not.
    private const double Weakest = -0.8;
    private const double Strongest = 0.5;

    public static StarryBasePlayerInfoModel Dress(StarryBasePlayerInfoModel entry, PlayerInfo team)
    {
        (entry.UserId, entry.RoleFightData) = (team.Uid!, team.TeamPower().Big());
        entry.TakeLook(team);
        return entry;
    }

    public void Populate(RoomData room, int tier, double founderPower)
    {
        foreach (var (index, robot) in fighters.RobotsNear(founderPower).Take(Count).OrderBy(robot => robot.Power).Index())
        {
            var team = fighters.Of(robot.UserId, default);
            var entry = room.RobotList[team.Uid!] = Dress(new StarryBasePlayerInfoModel { Tier = tier }, team);
            entry.RoleDatas_protect = [.. team.RoleIds.Select((id, place) =>
                new ItemData { ItemId = id, PropLevel = team.RoleLevelList![place], StarLevel = team.RolePromotionLevels[place] })];
            // Replaces the power that Dress has set with one by place, evenly spaced in powers of
            // ten: a founder of 1000 meets about 158 at index 0 and about 2900 at index 34.
            entry.RoleFightData = (founderPower * Math.Pow(10, double.Lerp(Weakest, Strongest, (double)index / Count))).Big();
        }
    }

    public void CatchUp(StarRoom room, long until)
    {
        // Plays whole turns only: with 3000 seconds to make up, two turns run and 600 seconds wait
        // for the next call.
        while (room.PlayedUntil + TurnSeconds <= until)
        {
            room.PlayedUntil += TurnSeconds;
            // The seed depends on the turn and the room alone, so a turn that was rolled back
            // draws the same numbers again.
            var luck = new Random(unchecked((int)room.PlayedUntil * room.Data.RoomNum));
            var deeds = new StarDeeds(room, fighters, room.PlayedUntil, luck);
            deeds.ExpireShields();
            foreach (var robot in room.Data.RobotList.Values)
            {
                // For a robot missing from the roster this is null, and a comparison with null is
                // false, so it sits out.
                var attention = LeastAttention + (AttentionForPace * roster.Find(long.Parse(robot.UserId))?.Pace);
                if (luck.NextDouble() < attention * StarryRules.RivalSkill(robot.Tier))
                {
                    Play(robot, deeds, luck, room.PlayedUntil);
                }
            }
        }
    }

    private static void Play(StarryBasePlayerInfoModel robot, StarDeeds deeds, Random luck, long now)
    {
        var starID = StarryRules.Stars.Keys.ElementAt(luck.Next(StarryRules.Stars.Count));
        if (robot.StarID == 0 || deeds.IsOver(robot))
        {
            // The sky has more stars than a room has seats.
            var free = StarryRules.Stars.Keys.Where(star => deeds.Room.HolderOf(star) == null).ToArray();
            // Shuffled first, so that the robot compares a random few, as many as its tier's
            // skill, and not the same first stars each time.
            luck.Shuffle(free);
            deeds.Settle(robot);
            deeds.Hold(robot, free.Take(StarryRules.RivalSkill(robot.Tier))
                .MaxBy(star => StarryRules.HourlyRate(StarryRules.Stars[star], robot)));
            return;
        }

        // A turn lies a little in the past, and must not reach a star taken since.
        var isFairGame = deeds.Room.HolderOf(starID)?.HoldStartTime < now - TurnSeconds;
        // With fair game, 0.02 seizes, 0.2 steals, 0.5 does nothing and 0.8 shields. A star
        // without a holder is no fair game, since null compares as false.
        var whim = luck.NextDouble();
        if (whim < SeizeChance && isFairGame)
        {
            deeds.Seize(robot, starID, team: null);
        }
        else if (whim < SeizeChance + TheftChance && isFairGame)
        {
            deeds.Steal(robot, starID, team: null);
        }
        else if (whim > 1 - ShieldChance)
        {
            deeds.Shield(robot);
        }
    }
}
