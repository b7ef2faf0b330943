/*
 * Plays the robots' part in two ways. Populate sets up bonds among the robots themselves, while
 * CatchUp replays what has happened to one person since their last visit. The replay moves
 * realm.Now from event to event, so that mails, protection and service times get the moment of
 * each event. Serve pays tribute from robot slaves, and Act chooses one deed, which Fight carries
 * out under the same rules as for people.
 */
using Server.Fights;
using Server.Robots;

namespace Server.Lord;

/// <summary>What the robots do in the lord feature. Nothing runs by itself: their deeds are caught up when somebody looks.</summary>
public sealed class RobotSubjects(LordRealm realm, RobotRoster robots)
{
    private const int FirstEventAfter = 2 * Duration.Hour;
    private const int ShortestPause = 5 * Duration.Hour;
    private const int LongestPause = 14 * Duration.Hour;
    private const int TributePeriod = 8 * Duration.Hour;
    private const int LongestService = 2 * Duration.Day;
    private const int LongestCatchUp = 3 * Duration.Day;
    private const int OneServantIn = 3;
    private const int SmallestOffer = 5;
    private const int Neighbours = 10;

    /// <summary>Every third robot serves a slightly stronger one and calls for help; set free, they are caught again a day later.</summary>
    public void Populate()
    {
        var byStrength = robots.All.OrderBy(robot => robot.Pace * (robot.HeadStartDays + 1)).ToList();
        foreach (var (place, robot) in byStrength.Index())
        {
            var subject = realm.Enter(
                robot.UserId, () => new Subject { Love = (int)(robot.Pace * robot.HeadStartDays) * LordRules.LoveForRescue });
            // Places 0, 3, 6 and so on serve the next place up, so 0 serves 1 and 3 serves 4. The
            // strongest robot has nobody above it and stays free.
            if (place % OneServantIn == 0 && place + 1 < byStrength.Count && realm.LordOf(robot.UserId) == 0
                && subject.ProtectedUntil + Duration.Day < realm.Now && realm.HasRoom(byStrength[place + 1].UserId))
            {
                (subject.LordId, subject.WantsHelp, subject.AskedHelpAt) = (byStrength[place + 1].UserId, true, realm.Now - place);
                // The remainder decides the offer: a Taste of 4 leaves 1 and gives 5 diamonds, and
                // a Taste of 3 gives none.
                subject.Offer = robot.Taste % OneServantIn * SmallestOffer;
                subject.Tribute += LordRules.Tribute(realm.StageOf(robot.UserId), Duration.Day);
            }
        }
    }

    public void CatchUp(long person)
    {
        var (own, now) = (realm.Of(person), realm.Now);
        // Zero marks a first visit, which starts with tribute due in one hour and a deed in two.
        if (own.NextEventAt == 0)
        {
            (own.NextEventAt, own.NextTributeAt) = (now + FirstEventAfter, now + Duration.Hour);
        }

        // After a long absence three days at most are replayed, and a time noted by a clock that
        // ran ahead cannot hold events back for long.
        own.NextEventAt = Math.Clamp(own.NextEventAt, now - LongestCatchUp, now + LongestPause);
        own.NextTributeAt = Math.Clamp(own.NextTributeAt, now - LongestCatchUp, now + TributePeriod);
        // The earlier event is played first, and tribute wins a tie. Each pass moves one of the
        // two times on, so the loop ends once both lie ahead.
        while ((realm.Now = Math.Min(own.NextEventAt, own.NextTributeAt)) <= now)
        {
            if (realm.Now == own.NextTributeAt)
            {
                own.NextTributeAt += TributePeriod;
                Serve(person);
                continue;
            }

            // Seeded by person and moment, so replaying the same event draws the same numbers.
            var luck = new Random((int)(person + realm.Now));
            own.NextEventAt += luck.Next(ShortestPause, LongestPause);
            Act(person, luck);
        }

        // The caller's own request must happen in the present again.
        realm.Now = now;
    }

    private void Serve(long lord)
    {
        foreach (var slave in realm.SlavesOf(lord).Where(realm.IsRobot))
        {
            // A slave bound three hours ago pays for three hours, not for the whole period of
            // eight.
            var gold = LordRules.Tribute(realm.StageOf(slave), Math.Min(TributePeriod, realm.Now - realm.Of(slave).ServesSince));
            realm.PayTribute(slave, Math.Clamp(gold, 0, LordRules.LargestTribute(realm.StageOf(lord))));
        }
    }

    private void Act(long person, Random luck)
    {
        var (own, lord) = (realm.Of(person), realm.LordOf(person));
        var slaves = realm.SlavesOf(person).Where(realm.IsRobot).ToList();
        // The rescuer is sought near the lord's power, because it is the lord who has to be
        // beaten.
        if (lord > 0 && own.WantsHelp)
        {
            // For an offer somebody strong enough comes.
            Fight(Neighbour(lord, luck), person, AttackType.save, luck, isSure: own.Offer > 0);
        }
        else if (realm.IsRobot(lord) && own.ServesSince + LongestService < realm.Now)
        {
            realm.Pardon(lord, person);
        }
        else if (slaves.Count > 0 && luck.Next(2) == 0)
        {
            Fight(slaves[luck.Next(slaves.Count)], person, AttackType.revolt, luck);
        }
        else if (lord == 0)
        {
            Fight(Neighbour(person, luck), person, AttackType.conquer, luck);
        }
    }

    /// <summary>
    /// Picks one of the ten robots whose defenders match the player's power best.
    /// </summary>
    private long Neighbour(long player, Random luck) => realm.Near(player, realm.IsRobot).ElementAt(luck.Next(Neighbours));

    private void Fight(long robot, long target, AttackType type, Random luck, bool isSure = false)
    {
        // A deed that the rules forbid simply lapses, for instance against a protected person or
        // when the robot has no room.
        if (realm.Refusal(robot, target, type) == ApiResult.Success)
        {
            var won = isSure || FightComputer.Wins(realm.PowerOf(robot), realm.PowerOf(realm.OpponentIn(target, type)), luck);
            realm.Conclude(robot, target, type, won);
        }
    }
}
