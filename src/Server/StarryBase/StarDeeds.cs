using Server.Fights;
using static Protocol.eStarryBaseResultType;

namespace Server.StarryBase;

/// <summary>What a person or a robot can do in a room at one moment.</summary>
public sealed class StarDeeds(StarRoom room, Fighters fighters, long now, Random luck)
{
    private const int KeptAttacks = 12;

    public RoomData Room => room.Data;

    public bool IsOver(StarryBasePlayerInfoModel entry) =>
        entry.HoldStartTime > 0 && SecondsHeld(entry) >= StarryRules.Stars[StarOf(entry)].OccupyTime;

    public void ExpireShields()
    {
        foreach (var entry in Room.Everybody())
        {
            entry.IsProtect &= now < entry.OpenShieldTime + StarryRules.ShieldSeconds;
        }
    }

    /// <summary>The star held before is settled only once the new one is certain.</summary>
    public eStarryBaseResultType Hold(StarryBasePlayerInfoModel own, int starID)
    {
        if (!StarryRules.Stars.ContainsKey(starID) || Room.HolderOf(starID) != null)
        {
            return CannotHanle;
        }

        Settle(own);

        // By the second: the seize that has just ended the last occupation must not count against this one.
        var start = own.SeizeDatas.Select(seize => seize.TimeStamp + 1).Append(now).Max();
        (own.StarID, own.HoldStartTime) = (starID, start);
        return Hold_Success;
    }

    /// <summary>Frees the star. What it has yielded is paid by the settlement.</summary>
    public eStarryBaseResultType GiveUp(StarryBasePlayerInfoModel own)
    {
        if (own.HoldStartTime == 0)
        {
            return CannotHanle;
        }

        if (own.StarID > 0)
        {
            room.LeftStars[own.UserId] = own.StarID;
            (own.StarID, own.HoldEndTime, own.IsProtect) = (0, now, false);
        }

        return Success;
    }

    /// <summary>Ends the occupation, if it still runs, and pays it; a star left too soon pays nothing.</summary>
    public eStarryBaseResultType Settle(StarryBasePlayerInfoModel own)
    {
        if (own.HoldStartTime > 0 && (own.FindEviction() != null || IsOver(own) || SecondsHeld(own) > StarryRules.LeastHoldSeconds))
        {
            Pay(own, Math.Max(0, Produced(own) - own.GetLost()));
        }

        room.LeftStars.Remove(own.UserId);
        (own.StarID, own.HoldStartTime, own.HoldEndTime, own.IsProtect) = (0, 0, 0, false);
        return Success;
    }

    public eStarryBaseResultType Shield(StarryBasePlayerInfoModel own)
    {
        if (own.StarID == 0 || own.IsProtect)
        {
            return CannotHanle;
        }

        (own.IsProtect, own.OpenShieldTime) = (true, now);
        return Success;
    }

    /// <summary>A thief has to fight when caught, and under a shield always is. A robot brings no team.</summary>
    public eStarryBaseResultType Steal(StarryBasePlayerInfoModel thief, int starID, PlayerInfo? team)
    {
        if (Room.HolderOf(starID) is not { } holder || holder == thief)
        {
            return Player_Null;
        }

        if (holder.GetStolenTimes() >= StarryRules.MaxStealTimes)
        {
            return CannotHanle;
        }

        thief.Attacks++;
        var star = StarryRules.Stars[starID];
        var isCaught = holder.IsProtect || luck.NextDouble() < star.FightChance * (thief.Vip ? 1 - StarryRules.VipStealth : 1);
        var (wins, story) = isCaught ? Fight(thief, team, holder) : (true, null);
        var shares = (star.Theft.Loss, isCaught ? StarryRules.FoughtTheftProfit : star.Theft.Profit);
        var seen = !isCaught ? DefenseTheft_Fail : wins ? Battle_Fail : Battle_Victory;
        Note(holder.StolenDatas, new(now, thief.UserId, seen, starID, wins ? Loot(thief, holder, shares) : 0, story));
        return !isCaught ? Theft_Success : wins ? Battle_Victory : Battle_Fail;
    }

    public eStarryBaseResultType Seize(StarryBasePlayerInfoModel raider, int starID, PlayerInfo? team)
    {
        if (Room.HolderOf(starID) is not { IsProtect: false } holder || holder == raider)
        {
            return CannotHanle;
        }

        raider.Attacks++;
        var (wins, story) = Fight(raider, team, holder);
        var lost = wins ? Loot(raider, holder, StarryRules.Stars[starID].Seize) : 0;
        Note(holder.SeizeDatas, new(now, raider.UserId, wins ? Battle_Fail : Battle_Victory, starID, lost, story));
        if (!wins)
        {
            return Battle_Fail;
        }

        (holder.StarID, holder.HoldEndTime) = (0, now);
        Hold(raider, starID);
        return Battle_Victory;
    }

    private static void Pay(StarryBasePlayerInfoModel entry, int amount)
    {
        entry.Score += amount;
        entry.AddScore += amount;
    }

    private static void Note(List<BehavioralData> attacks, BehavioralData attack)
    {
        attacks.Add(attack);
        attacks.RemoveRange(0, Math.Max(0, attacks.Count - KeptAttacks));
    }

    // Also after the star was lost or left, until the occupation is settled.
    private int StarOf(StarryBasePlayerInfoModel entry) =>
        entry.StarID > 0 ? entry.StarID : entry.FindEviction()?.StarID ?? room.LeftStars[entry.UserId];

    private long SecondsHeld(StarryBasePlayerInfoModel holder) =>
        Math.Max(0, (holder.HoldEndTime > 0 ? holder.HoldEndTime : now) - holder.HoldStartTime);

    private int Produced(StarryBasePlayerInfoModel holder)
    {
        var star = StarryRules.Stars[StarOf(holder)];
        return (int)(Math.Min(SecondsHeld(holder), star.OccupyTime) * StarryRules.HourlyRate(star, holder) / (double)Duration.Hour);
    }

    // Answers what the holder loses, which is less than the attacker gains. A fight's report tells both.
    private int Loot(StarryBasePlayerInfoModel attacker, StarryBasePlayerInfoModel holder, (double Loss, double Profit) shares)
    {
        var produced = Produced(holder);
        var (gain, loss) = ((int)(produced * shares.Profit), (int)(produced * shares.Loss));
        Pay(attacker, gain);
        if (attacker.AttackStoryReport is { } fight)
        {
            (fight.ScoreChange1, fight.ScoreChange2) = (gain, -loss);
        }

        return loss;
    }

    // The defender's record keeps the fight only for a person, who may want to watch it.
    private (bool Wins, StoryReport? Story) Fight(StarryBasePlayerInfoModel attacker, PlayerInfo? team, StarryBasePlayerInfoModel holder)
    {
        var defence = holder.StoryPlayerInfo;
        if (team == null && defence == null)
        {
            return (FightComputer.Wins(attacker.RoleFightData.Plain(), holder.RoleFightData.Plain(), luck), null);
        }

        var report = attacker.AttackStoryReport = FightComputer.Fight(team ?? TeamOf(attacker), defence ?? TeamOf(holder), luck.Next());
        return (report.Success, defence == null ? null : report);
    }

    // A robot fights with the power that the room shows of it, however it has grown since.
    private PlayerInfo TeamOf(StarryBasePlayerInfoModel robot)
    {
        var team = fighters.Of(long.Parse(robot.UserId), default);
        var scale = robot.RoleFightData.Plain() / Math.Max(1, team.TeamPower());
        team.RoleInfo.ForEach(hero => hero.FightData = (hero.FightData.Plain() * scale).Big());
        team.FightData = robot.RoleFightData ?? team.FightData;
        return team;
    }
}
