/*
 * Picks the lord_mail row that tells a reader about a fight, pardon or payment, since the parties
 * to it get different wordings. Choose works out the reader's side from the uids, then matches
 * operation, result and side in one switch whose arms are tried from the top.
 */
namespace Game.Modes.Lord;

/// <summary>The title and text of one kind of lord mail.</summary>
/// <param name="ValidityPeriod">The days for which the server means to keep it.</param>
/// <param name="AutoDelete">Whether the server throws it away by itself.</param>
[Table("lord_mail")]
public sealed record LordMailTable(int ID, string Title, string Content, int ValidityPeriod, bool AutoDelete)
{
    /// <summary>Which row a mail shows to the player, and the names that fill its text; 0 if it is not about them.</summary>
    public static (int ID, string?[] Names) Choose(LordMailData mail, string reader)
    {
        var (actor, target, lord) = (mail.AttackName, mail.TargetName, mail.BeAttackName);
        var side = reader == mail.AttackUid ? Side.Actor : reader == mail.TargetUid ? Side.Target
            : reader == mail.BeAttackUid ? Side.Lord : Side.None;
        // With Nobody in the lord's place the conquest is between actor and target alone.
        var isDuel = mail.BeAttackUid == LordMailData.Nobody;
        // The duel arms must come before the other conquests, and named sides before the open
        // ones, or the wrong row would match first. When A wins T from L, A gets 104 with L and T,
        // T gets 106 with L and A, and L gets 114 with T and A. The order of the names differs
        // from row to row and must fit its text.
        return (mail.LordOperateType, mail.FightResult, side) switch
        {
            (LordOperation.Conquest, var won, Side.Actor) when isDuel => (won ? 101 : 102, [target]),
            (LordOperation.Conquest, var won, _) when isDuel => (won ? 103 : 119, [actor]),
            (LordOperation.Conquest, true, Side.Actor) => (104, [lord, target]),
            (LordOperation.Conquest, true, Side.Target) => (106, [lord, actor]),
            (LordOperation.Conquest, true, Side.Lord) => (114, [target, actor]),
            (LordOperation.Conquest, false, Side.Actor) => (105, [target, lord]),
            (LordOperation.Conquest, false, Side.Target) => (120, [actor, lord]),
            (LordOperation.Conquest, false, _) => (121, [actor, target]),
            (LordOperation.Revolt, true, Side.Actor) => (109, []),
            (LordOperation.Revolt, false, Side.Actor) => (115, [target]),
            (LordOperation.Revolt, var won, _) => (won ? 110 : 122, [actor]),
            (LordOperation.Rescue, true, Side.Actor) => (112, [lord, target]),
            (LordOperation.Rescue, true, Side.Lord) => (111, [target, actor]),
            (LordOperation.Rescue, true, _) => (113, [actor, lord]),
            (LordOperation.Rescue, false, Side.Actor) => (116, [target, lord]),
            (LordOperation.Rescue, false, Side.Target) => (124, [actor, lord]),
            (LordOperation.Rescue, false, _) => (123, [actor, target]),
            (LordOperation.Pardon, _, Side.Actor) => (107, [target]),
            (LordOperation.Pardon, _, _) => (108, [actor]),
            (LordOperation.Tribute, _, _) => (117, [actor]),
            (LordOperation.RescueReward, _, _) => (118, [lord, target]),
            (LordOperation.Refund, _, Side.Actor) => (125, [target]),
            (LordOperation.Refund, _, _) => (126, []),
            _ => (0, []),
        };
    }

    /// <summary>
    /// A reader on no side still matches the arms open to any side: a lost conquest from a lord
    /// gives 121, while a won one has no such arm and gives 0.
    /// </summary>
    private enum Side
    {
        None,
        Actor,
        Target,
        Lord,
    }
}
