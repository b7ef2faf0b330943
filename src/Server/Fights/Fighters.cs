using System.Collections.Concurrent;
using Server.Players;
using Server.Robots;
using Server.Saves;

namespace Server.Fights;

/// <summary>The teams with which robots and absent people defend themselves.</summary>
[Service]
public sealed class Fighters(RobotRoster robots, SaveStore saves)
{
    /// <summary>Whom every player begins with.</summary>
    public const int FirstHero = 100;

    private const int TeamSize = 4;

    private const int ReckoningsInADay = 24 * 6;

    private readonly ConcurrentDictionary<LineupPlace, SaveReader<Defence>> _defences = new();
    private Reckoning _robotPowers = new(-1, []);

    /// <summary>A list row with the look and the power of a team.</summary>
    public static TRow Row<TRow>(PlayerInfo team, TRow row)
        where TRow : PvpPlayer
    {
        (row.Uid, row.FightPower) = (team.Uid!, team.TeamPower().Big());
        row.TakeLook(team);
        return row;
    }

    /// <summary>The team of a profile: those of the lineup whom the player owns, or else their present hero.</summary>
    public static PlayerInfo Of(PvpPlayerInfoModel player, IEnumerable<long> lineup)
    {
        var heroes = lineup.Distinct().Select(id => Array.Find(player.Roles, role => role.ItemId == id)).OfType<ItemData>().Take(TeamSize)
            .DefaultIfEmpty(player.CurrentRole).OfType<ItemData>().Where(hero => HeroPowers.IsHero((int)hero.ItemId))
            .DefaultIfEmpty(new ItemData { ItemId = FirstHero, PropLevel = 1 }).ToList();
        return HeroPowers.Rate(new PlayerInfo
        {
            Uid = player.Uid,
            NickName = player.NickName,
            HeadIconId = player.HeadIconId,
            HeadIconUrl = player.HeadIconUrl,
            HeadFrameId = player.HeadFrameId,
            TitleFrameId = player.TitleFrameId,
            NickNameColorId = player.NickNameColorId,
            VipLevel = player.VipLevel,
            RoleIds = [.. heroes.Select(hero => (int)hero.ItemId)],
            RoleLevelList = [.. heroes.Select(hero => (int)hero.PropLevel)],
            RolePromotionLevels = [.. heroes.Select(hero => (int)hero.StarLevel)],
            PartnerIds = [.. player.Partners.Select(partner => (int)partner.PropId)],
            SkillIds = [.. player.Skills.Select(skill => (int)skill.PropId)],
            SkillLevels = [.. player.Skills.Select(skill => (int)skill.PropLevel)],
            AvatarID = (int)player.AvatarID,
            GodWeaponAvatarId = player.GodWeaponId,
            FightData = player.FightPower,
            Property = player.Property.Data,
        });
    }

    public PlayerInfo Of(Robot robot)
    {
        var profile = robot.Profile(robots.WorldDays);
        return Of(profile, profile.Roles.Select(role => role.ItemId));
    }

    /// <summary>Somebody without a save stands there as a beginner.</summary>
    public PlayerInfo Of(long userId, LineupPlace place)
    {
        if (robots.Find(userId) is { } robot)
        {
            return Of(robot);
        }

        var defence = _defences.GetOrAdd(place, CreateReader).Of(userId);
        return defence is null ? Of(new PvpPlayerInfoModel { Uid = $"{userId}" }, []) : Of(defence.Player, defence.Lineup);
    }

    /// <summary>Null for a person.</summary>
    public double? RobotPower(long userId) => RobotPowers().TryGetValue(userId, out var power) ? power : null;

    /// <summary>All robots with their team's power, the closest to the given one first.</summary>
    public IEnumerable<(long UserId, double Power)> RobotsNear(double power) =>
        RobotPowers().Select(robot => (UserId: robot.Key, Power: robot.Value))
            .OrderBy(robot => Math.Abs(Math.Log(robot.Power / Math.Max(1, power))));

    // They grow so slowly that a reckoning holds for some minutes.
    private Dictionary<long, double> RobotPowers()
    {
        var (moment, powers) = _robotPowers;
        var present = (long)(robots.WorldDays * ReckoningsInADay);
        if (moment != present)
        {
            powers = robots.All.ToDictionary(robot => robot.UserId, robot => Of(robot).TeamPower());
            _robotPowers = new(present, powers);
        }

        return powers;
    }

    private SaveReader<Defence> CreateReader(LineupPlace place) => new(saves, save => new Defence(
        SavedProfile.Read(save), [.. SavedModule.Of(save, place.Module)[place.List].Items.Select(id => (long)id.Int)]));

    private sealed record Reckoning(long Moment, Dictionary<long, double> Powers);

    private sealed record Defence(PvpPlayerInfoModel Player, long[] Lineup);
}
