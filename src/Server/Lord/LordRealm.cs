/*
 * Answers who serves whom and applies fights, pardons and tribute to the subjects opened for one
 * request. Reads go through Find, which first cuts back times that lie too far ahead. Refusal and
 * OpponentIn settle whether and against whom a fight takes place; Conclude then writes the mails
 * and leaves the change of lord to Bind. Mails and new bonds are stamped with Now, which
 * RobotSubjects moves while it replays past events.
 */
using Server.Fights;
using Server.Ranks;
using Server.Robots;
using Server.Storage;

namespace Server.Lord;

/// <summary>Who serves whom, for the length of one request. Every robot takes part, and a person from their first visit on.</summary>
public sealed class LordRealm(
    OpenDocuments<Subject> subjects, LordField field, RobotRoster robots, Fighters fighters, StageBoard stages, long present)
{
    private const int NearPeople = 10;
    private const int NearRobots = 40;

    private static readonly LineupPlace Defence = new("r_t_s_lord_data", "RoleInfoList");

    /// <summary>
    /// Teams already looked up in this request, as rows, mails and powers ask for the same ones
    /// repeatedly.
    /// </summary>
    private readonly Dictionary<long, PlayerInfo> _teams = [];
    /// <summary>
    /// Kept apart from Now: measured against a replayed moment, ForgetFuture would cut back times
    /// that are perfectly valid.
    /// </summary>
    private readonly long _present = present;

    /// <summary>The moment at which things happen; it lies in the past while the robots catch up.</summary>
    public long Now { get; set; } = present;

    /// <summary>Null for somebody who does not take part.</summary>
    public Subject? Find(long player)
    {
        var subject = subjects.Find(player);
        subject?.ForgetFuture(_present);
        return subject;
    }

    /// <summary>
    /// Only for somebody who takes part; for others the result is null despite its type.
    /// </summary>
    public Subject Of(long player) => Find(player)!;

    public Subject Enter(long player, Func<Subject> create) => Find(player) ?? subjects.Add(player, create());

    public bool IsRobot(long player) => robots.Find(player) != null;

    /// <summary>0 for none, and for a lord who has deleted their account.</summary>
    public long LordOf(long player) => Find(player)?.LordId is { } lord && Find(lord) != null ? lord : 0;

    /// <summary>
    /// The index knows the stored lords, and the opened subjects may have changed within this
    /// request, so both are gathered and checked against the current LordId. The order by id keeps
    /// a seeded pick from this list repeatable.
    /// </summary>
    public List<long> SlavesOf(long lord) =>
        [.. field.Serving(lord).Union(subjects.Opened).Where(player => Find(player)?.LordId == lord).Order()];

    public PlayerInfo TeamOf(long player) => _teams.GetValueOrDefault(player) ?? (_teams[player] = fighters.Of(player, Defence));

    /// <summary>
    /// A power that was told comes first, then a robot's own figure, and only then one worked out
    /// from the team. Zero counts as not told.
    /// </summary>
    public double PowerOf(long player) => Of(player).Power is > 0 and var told ? told
        : fighters.RobotPower(player) ?? TeamOf(player).TeamPower();

    public int StageOf(long player) => stages.StageOf(player);

    /// <summary>Others of about the player's power, those first whose defender is closest to it.</summary>
    public IEnumerable<long> Near(long player, Func<long, bool> isWanted)
    {
        var (power, lord) = (PowerOf(player), LordOf(player));
        // The field yields up to 40 ids: ten below and ten from the power upwards, once among
        // everybody and once among those who call for help. The logarithm compares ratios, so a
        // defender with half the power is as far away as one with double.
        return field.Near(power, NearPeople).Concat(fighters.RobotsNear(power).Take(NearRobots).Select(robot => robot.UserId)).Distinct()
            .Where(other => other != player && other != lord && Find(other) != null && LordOf(other) != player && isWanted(other))
            .OrderBy(other => Math.Abs(Math.Log(PowerOf(DefenderOf(other)) / power)));
    }

    /// <summary>Whoever wants a slave has to beat their lord.</summary>
    public long DefenderOf(long player) => LordOf(player) is > 0 and var lord ? lord : player;

    /// <summary>
    /// The player must take part. The lord's fields stay unset for somebody who is free.
    /// </summary>
    public SlavePlayerInfo Row(long player)
    {
        var subject = Of(player);
        var row = Fighters.Row(TeamOf(player), new SlavePlayerInfo
        {
            LeaderId = TeamOf(player).RoleIds[0],
            StageId = StageOf(player),
            TotalCoin = subject.Tribute.Big(),
            HelpDiamond = subject.Offer,
            SendHelpTime = subject.AskedHelpAt,
            ProtectTime = subject.ProtectedUntil,
            Love = subject.Love,
        });
        if (LordOf(player) is > 0 and var lord)
        {
            (row.LordUid, row.LordName, row.LordPower) = ($"{lord}", TeamOf(lord).NickName, PowerOf(lord).Big());
        }

        return row;
    }

    public LordSlaveInfo Relation(long player) => new()
    {
        Result = ApiResult.Success,
        SelfInfo = Row(player),
        LordInfo = LordOf(player) is > 0 and var lord ? Row(lord) : null,
        SlaveInfo = SlavesOf(player).ConvertAll(Row),
    };

    public LordPlayerList List(List<long> players) =>
        new() { Result = ApiResult.Success, RefreshTimeStamp = Now, LordInfo = players.ConvertAll(Row) };

    /// <summary>
    /// The order of the cases matters. A revolt is settled before the rules on slaves, and a rescue
    /// before protection and room, since a rescuer gains no slave. What remains is a conquest,
    /// which also fails against one's own lord.
    /// </summary>
    public int Refusal(long attacker, long target, AttackType type) => type switch
    {
        _ when Find(target) == null || target == attacker => LordResult.TargetGone,
        AttackType.revolt => LordOf(attacker) == target ? ApiResult.Success : LordResult.NotYourLord,
        _ when LordOf(target) == attacker => LordResult.AlreadyYours,
        AttackType.save => LordOf(target) > 0 && Of(target).WantsHelp ? ApiResult.Success : LordResult.NeedsNoHelp,
        _ when LordOf(attacker) == target => LordResult.YourOwnLord,
        _ when Of(target).ProtectedUntil > Now => LordResult.Protected,
        _ => HasRoom(attacker) ? ApiResult.Success : LordResult.TooManySlaves,
    };

    /// <summary>People's own game counts their places: the server may not have heard of their last levels yet.</summary>
    public bool HasRoom(long lord) =>
        SlavesOf(lord).Count < (IsRobot(lord) ? LordRules.Places(StageOf(lord)) : LordRules.MostSlaves);

    /// <summary>
    /// A lord may serve another lord. A revolt still goes against the slave's own lord, where
    /// DefenderOf would name the one above.
    /// </summary>
    public long OpponentIn(long target, AttackType type) => type == AttackType.revolt ? target : DefenderOf(target);

    /// <summary>Tells everybody involved how a fight went, and lets a victory take effect.</summary>
    public void Conclude(long attacker, long target, AttackType type, bool won)
    {
        // Worked out before Bind, after which the target may have a different lord or none.
        var opponent = OpponentIn(target, type);
        var lord = opponent == target ? 0 : opponent;
        // The opponent is often the target, who must not get the same report twice.
        foreach (var reader in new[] { attacker, target, opponent }.Distinct().Where(reader => !IsRobot(reader)))
        {
            var other = reader == attacker ? opponent : attacker;
            // The cast needs LordOperation to number the kinds of fight as AttackType does. Each
            // reader gets a mail of their own, because Receive sets its id and its content
            // differs.
            var mail = Mail((LordOperation)type, attacker, target, lord);
            (mail.FightResult, mail.BattleOtherInfo, mail.RoleInfo) = (won, Row(other), TeamOf(other).RoleInfo);
            Of(reader).Receive(mail);
        }

        if (!won)
        {
            return;
        }

        if (type == AttackType.save)
        {
            Of(attacker).Love += LordRules.LoveForRescue;
            // The offer goes to the rescuer and is cleared before Bind, which would otherwise
            // refund it as well. With an offer of 10, the rescuer gets 10 and the refund of 0 is
            // not sent.
            Send(attacker, Mail(LordOperation.RescueReward, attacker, target, lord), LordRules.Diamonds, Of(target).Offer);
            Of(target).Offer = 0;
        }

        // A conquest binds the target to the attacker, a rescue frees the target, and a revolt
        // frees the attacker.
        Bind(type == AttackType.revolt ? attacker : target, type == AttackType.conquer ? attacker : 0);
    }

    public void Pardon(long lord, long slave)
    {
        Of(lord).Receive(Mail(LordOperation.Pardon, lord, slave));
        Of(slave).Receive(Mail(LordOperation.Pardon, lord, slave));
        // This also refunds an open offer and protects the freed slave for eight hours.
        Bind(slave, 0);
    }

    public void PayTribute(long slave, double gold)
    {
        // The slave must have a lord. The total grows even if no mail follows, as with a robot for
        // a lord.
        Of(slave).Tribute += gold;
        Send(LordOf(slave), Mail(LordOperation.Tribute, slave, LordOf(slave)), LordRules.Gold, gold);
    }

    // Any change of lord ends a call for help, and an offer that nobody has earned goes back.
    private void Bind(long slave, long lord)
    {
        var subject = Of(slave);
        // Sent before the change below, because the mail names the lord served until now and the
        // offer is about to be cleared.
        Send(slave, Mail(LordOperation.Refund, slave, LordOf(slave)), LordRules.Diamonds, subject.Offer);
        (subject.LordId, subject.ServesSince, subject.ProtectedUntil) = (lord, Now, Now + LordRules.Protection);
        (subject.WantsHelp, subject.Offer) = (false, 0);
    }

    /// <summary>
    /// Amounts below 1 and mails to robots are dropped silently, so callers need not check for an
    /// empty offer.
    /// </summary>
    private void Send(long reader, LordMailData mail, int currency, double amount)
    {
        if (amount >= 1 && !IsRobot(reader))
        {
            mail.CurrencyID = currency;
            mail.CurrencyCount = currency == LordRules.Gold ? amount.Big() : new FightData { Number = amount };
            Of(reader).Receive(mail);
        }
    }

    /// <summary>
    /// Now gives a replayed event the time at which it was due. A lord of 0 means that no third
    /// player was involved.
    /// </summary>
    private LordMailData Mail(LordOperation operation, long actor, long target, long lord = 0) => new()
    {
        LordOperateType = operation,
        Time = Now,
        AttackUid = $"{actor}",
        AttackName = TeamOf(actor).NickName,
        TargetUid = $"{target}",
        TargetName = target > 0 ? TeamOf(target).NickName : null,
        BeAttackUid = lord > 0 ? $"{lord}" : LordMailData.Nobody,
        BeAttackName = lord > 0 ? TeamOf(lord).NickName : null,
    };
}
