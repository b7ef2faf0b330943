/*
 * Changes a union's bosses, sign-ins and help requests in memory, and posts the news of some of
 * these through UnionChannel. The static Can methods answer whether a deed is allowed; the deeds
 * do not ask them, so callers must do so first. Sign-ins fill SignExp, a full SignExp lets
 * OpenLimitBoss start a run, and Strike wears down the shields of that run or of the daily bosses.
 */
namespace Server.Unions;

/// <summary>What people and robots alike do in a union. Whether they may is the caller's question.</summary>
[Service]
public sealed class UnionDeeds(UnionChannel channel)
{
    /// <summary>
    /// The daily boss needs a shield left; the limited one must also be within its time.
    /// </summary>
    public static bool CanAttack(Union union, UnionMember member, bool limitBoss, long now) =>
        member.ScoreAt(limitBoss).Attacks < UnionRules.MostAttacks(limitBoss)
        && (limitBoss ? union.Bosses.IsLimitRunning(now) : union.Bosses.Shield > 0);

    /// <summary>
    /// Compares whole days, not elapsed time: somebody who signed in a second before the day
    /// changed may sign in again a second later. The caller passes SignTime or VipSignTime, so the
    /// two kinds are counted apart.
    /// </summary>
    public static bool CanSign(Union union, long lastSignTime, long now) =>
        union.Bosses.SignExp < UnionRules.LimitBossExp && lastSignTime / Duration.Day < now / Duration.Day;

    public static bool CanOpenLimitBoss(Union union, long now) =>
        union.Bosses.SignExp >= UnionRules.LimitBossExp && !union.Bosses.IsLimitRunning(now);

    /// <summary>
    /// Ids are compared as text, because Uid and HelpTimes hold them so.
    /// </summary>
    public static bool CanHelp(UnionHelpItem request, long helperId, long now) =>
        request.IsOpen(now, UnionRules.SecondsPerHelp, UnionRules.MostHelps)
        && request.Uid != $"{helperId}" && !request.HelpTimes.Contains($"{helperId}");

    /// <summary>
    /// Does nothing when that day has already begun, so it can be called repeatedly.
    /// </summary>
    public static void BeginDay(Union union, long now)
    {
        var (bosses, day) = (union.Bosses, now / Duration.Day);
        if (day <= bosses.Day)
        {
            return;
        }

        bosses.Day = day;
        // The day's bosses come in a fixed order, and Strike moves along it from this first one.
        bosses.BossId = UnionRules.BossesOf(day)[0];
        bosses.Shield = UnionRules.FullShield(bosses.BossId);
        union.Members.ForEach(member => member.Daily = new BossScore());
        // Requests that ended more than seven days ago go, whoever made them.
        union.Helps.RemoveAll(request => request.EndTime < now - (7 * Duration.Day));
    }

    /// <param name="isBeaten">Others have beaten that boss meanwhile: the attack counts for its member, and not against the next.</param>
    public static void Strike(
        Union union, UnionMember member, bool limitBoss, long shields, double damage, int experience, bool isBeaten = false)
    {
        var (bosses, score) = (union.Bosses, member.ScoreAt(limitBoss));
        // The member's score and the union's experience are credited before isBeaten is looked at,
        // so a blow that came too late still counts for them.
        score.Attacks++;
        score.Shields += shields;
        score.Damage += damage;
        union.Gain(experience);
        if (isBeaten)
        {
            return;
        }

        if (limitBoss)
        {
            bosses.LimitShield = Math.Max(0, bosses.LimitShield - shields);
            return;
        }

        // Shields beyond what is left are lost and do not touch the next boss: 10 against a shield
        // of 4 leaves 0.
        bosses.Shield = Math.Max(0, bosses.Shield - shields);
        // SkipWhile leaves the present boss and those after it. With bosses 3, 5, 8 and 5 just
        // beaten, that is 5, 8, and 8 comes up. After 8 only one is left, the pattern fails, and
        // the shield stays at 0 until BeginDay.
        if (bosses.Shield == 0 && UnionRules.BossesOf(bosses.Day).SkipWhile(id => id != bosses.BossId).ToList() is [_, var next, ..])
        {
            (bosses.BossId, bosses.Shield) = (next, UnionRules.FullShield(next));
        }
    }

    /// <summary>Answers the experience added. After a sponsor's sign-in everybody's counts double for a while.</summary>
    public int Sign(Union union, UnionMember member, long now, string? sponsorName = null)
    {
        var bosses = union.Bosses;
        // Read before DoubleSignUntil is moved, so a sponsor's own sign-in is doubled only if an
        // earlier doubling is still running.
        var isDoubled = now < bosses.DoubleSignUntil;
        var value = UnionRules.SignExp(sponsorName != null, isDoubled);
        bosses.SignExp += value;
        if (sponsorName == null)
        {
            member.SignTime = now;
        }
        else
        {
            (member.VipSignTime, bosses.DoubleSignUntil) = (now, now + UnionRules.DoubleSignSeconds);
            // While a doubling runs, its sponsors stay listed and the new one joins them; once it
            // has lapsed, the old names are cleared.
            bosses.Sponsors.RemoveAll(_ => !isDoubled);
            bosses.Sponsors.Add(sponsorName);
            channel.Post(union, member, ChatMsgType.GiftPackPurchased, now);
        }

        // CanSign refuses once this is reached, so the prompt goes out for the sign-in that fills
        // the bar and not for later ones.
        if (bosses.SignExp >= UnionRules.LimitBossExp)
        {
            channel.Post(union, member, ChatMsgType.PromptToUnlockLimitedTimeBoss, now);
        }

        return value;
    }

    /// <summary>
    /// Spends the whole sign-in experience. The start time also serves as the run's number, by
    /// which ChallengeBoss knows reports from an earlier run.
    /// </summary>
    public void OpenLimitBoss(Union union, UnionMember opener, long now)
    {
        (union.Bosses.SignExp, union.Bosses.LimitStartTime) = (0, now);
        union.Bosses.LimitShield = UnionRules.FullShield(UnionRules.LimitBossId);
        // Gives every member fresh attacks on the limited boss, and lets them ask the officers
        // again next time.
        union.Members.ForEach(member => (member.Limit, member.SendLeaderTimes) = (new BossScore(), 0));
        channel.Post(union, opener, ChatMsgType.LimitedTimeBossUnlocked, now);
    }

    /// <summary>The asker's earlier requests take no more help. They are kept for a day, for helpers who have missed the answer.</summary>
    public void AskForHelp(Union union, UnionMember asker, int techId, long endTime, long now)
    {
        var request = new UnionHelpItem { Id = Guid.NewGuid().ToString("N"), Uid = $"{asker.UserId}", TechId = techId, EndTime = endTime };
        // Of the asker's own requests, those that ended more than a day ago go first.
        union.Helps.RemoveAll(earlier => earlier.Uid == request.Uid && earlier.EndTime < now - Duration.Day);
        var own = union.Helps.FindAll(earlier => earlier.Uid == request.Uid);
        // Keeps the newest, leaving one place for the new request. If the limit were 3,
        // SkipLast(2) would pick the first two of four for removal.
        union.Helps.RemoveAll(own.SkipLast(UnionRules.MostRequestsOfAMember - 1).Contains);
        foreach (var earlier in own)
        {
            // A request that has already ended keeps its earlier end, so asking again does not
            // lengthen the day it is kept.
            earlier.EndTime = Math.Min(earlier.EndTime, now);
        }

        union.Helps.Add(request);
        // The id goes out as the message's content, so that members can name the request when they
        // help.
        channel.Post(union, asker, ChatMsgType.UnionTechUpgrade, now, request.Id);
    }
}
