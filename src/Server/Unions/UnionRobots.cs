/*
 * Replays the robots' part in a union, from the minute after LivedMinute to the present, when
 * CatchUp is called. For a minute, Live begins the day, lets a robot leader lead or else perhaps a
 * robot apply, then picks one robot member to work and, if the minute is recent, to talk. The
 * changes are made to the Union object, and the caller has to save it afterwards, as UnionHall
 * does.
 */
using Server.Robots;

namespace Server.Unions;

/// <summary>Plays what a union's robots have done since somebody last looked, minute by minute. No timer runs in between.</summary>
[Service]
public sealed class UnionRobots(RobotRoster robots, UnionStore unions, UnionDeeds deeds, UnionChannel channel)
{
    private const int LongestCatchUpMinutes = 24 * 60;
    private const int TalkativeMinutes = 3 * 60;
    private const int Sayings = 12;
    private const int SmallUnion = 10;
    private const int MostApplicants = 6;
    private const int ExperiencePerShield = 3;
    private const int ResearchSeconds = 4 * Duration.Hour;

    private static readonly int[] FavouriteTechs = [10103, 10105, 20102, 20203, 30101];

    public void CatchUp(Union union, long now)
    {
        var last = now / 60;
        // The later start wins. After ten minutes ten are played; after three days play begins
        // 1440 minutes back and what lies before is skipped.
        for (var minute = Math.Max(union.LivedMinute + 1, last - LongestCatchUpMinutes); minute <= last; minute++)
        {
            // The seed comes from the minute and the union's id, so unions draw different numbers
            // in the same minute. unchecked lets a product too large for int wrap without
            // throwing. The robots' deeds get the time of their own minute, not that of the
            // request.
            Live(union, new Random(unchecked((int)((minute * 7919) + (union.Id * 104729)))), minute * 60, last - minute < TalkativeMinutes);
        }

        // The mark does not move back if the clock does, so minutes already lived are not played
        // twice.
        union.LivedMinute = Math.Max(union.LivedMinute, last);
    }

    private void Live(Union union, Random random, long now, bool isRecent)
    {
        UnionDeeds.BeginDay(union, now);
        var crew = union.Members.FindAll(member => robots.Find(member.UserId) != null);
        // A robot leads by itself; under a person's lead, robots apply instead. Next(1) can give
        // nothing but 0, so a union below ten members gets an attempt every minute and a larger
        // one about every 45.
        if (crew.Find(member => member.Job == UnionJob.Leader) is { } leader)
        {
            Lead(union, leader, random, now);
        }
        else if (random.Next(union.Members.Count < SmallUnion ? 1 : 45) == 0)
        {
            Apply(union, robots.All[random.Next(RobotRoster.Count)].UserId, now);
        }

        if (crew.Count == 0)
        {
            return;
        }

        var member = crew[random.Next(crew.Count)];
        Work(union, member, random, now);
        if (isRecent)
        {
            Talk(union, member, random, now);
        }
    }

    private void Lead(Union union, UnionMember leader, Random random, long now)
    {
        if (union.Applicants is [var applicant, ..] && union.HasRoom())
        {
            Welcome(union, applicant, now);
        }

        var isAsked = union.Members.Exists(member => member.SendLeaderTimes > 0);
        // Being asked by a member opens the boss in the first minute that allows it; otherwise the
        // chance is 1 in 180 a minute.
        if (UnionDeeds.CanOpenLimitBoss(union, now) && (isAsked || random.Next(180) == 0))
        {
            deeds.OpenLimitBoss(union, leader, now);
        }
    }

    private void Apply(Union union, long robotId, long now)
    {
        // The last places are left to people.
        var isCrowded = union.Members.Count + 2 >= UnionRules.MemberLimit(union.Lv) || union.Applicants.Count >= MostApplicants;
        // With a limit of 20, robots stop once there are 18 members. A robot that is a member or
        // an applicant here, or belongs to another union, is passed over.
        if (isCrowded || union.Member(robotId) != null || union.Applicants.Contains(robotId) || unions.UnionIdOf(robotId) != null)
        {
            return;
        }

        if (union.AddCondition == UnionBaseInfo.OpenToAll)
        {
            Welcome(union, robotId, now);
        }
        else
        {
            union.Applicants.Add(robotId);
        }
    }

    private void Welcome(Union union, long userId, long now)
    {
        union.Admit(userId, now);
        // The post is made in the newcomer's name, which relies on Admit putting them at the end
        // of Members.
        channel.Post(union, union.Members[^1], ChatMsgType.NewMemberJoined, now);
    }

    private void Work(Union union, UnionMember member, Random random, long now)
    {
        var isLimitBoss = union.Bosses.IsLimitRunning(now) && random.Next(2) == 0;
        if (random.Next(45) == 0 && UnionDeeds.CanAttack(union, member, isLimitBoss, now))
        {
            // The division is whole: level 60 gives 1 + 2 and up to 2 more, so 3 to 5 shields,
            // with 8 to 32 as the power of two and 9 to 15 experience.
            var shields = 1 + (robots.Find(member.UserId)!.MainLevel(robots.WorldDays) / 25) + random.Next(3);
            UnionDeeds.Strike(union, member, isLimitBoss, shields, Math.Pow(2, shields), shields * ExperiencePerShield);
            member.LastTime = now;
        }

        if (random.Next(40) == 0 && UnionDeeds.CanSign(union, member.SignTime, now))
        {
            deeds.Sign(union, member, now);
            member.LastTime = now;
        }

        foreach (var request in union.Helps.Where(request => UnionDeeds.CanHelp(request, member.UserId, now)))
        {
            // Robots hurry to a person's aid, and leave their own kind's requests open for people to answer.
            if (robots.Find(long.Parse(request.Uid)) == null || random.Next(60) == 0)
            {
                // This changes the request's own list and not union.Helps, so the loop over it can
                // go on.
                request.HelpTimes.Add($"{member.UserId}");
                member.LastTime = now;
            }
        }
    }

    private void Talk(Union union, UnionMember member, Random random, long now)
    {
        // Of 60 draws, two post a saying from union_say_1 to union_say_12, one asks for help and
        // 57 stay silent.
        switch (random.Next(60))
        {
            case 0 or 1:
                channel.Post(union, member, ChatMsgType.Text, now, $"union_say_{random.Next(Sayings) + 1}");
                member.LastTime = now;
                break;
            case 2:
                deeds.AskForHelp(union, member, FavouriteTechs[random.Next(FavouriteTechs.Length)], now + ResearchSeconds, now);
                member.LastTime = now;
                break;
        }
    }
}
