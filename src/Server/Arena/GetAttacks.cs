/*
 * Lists the kept attacks on the caller, and notes how many there have been so that a later Revenge
 * finds the one meant.
 */
using Server.Api;
using Server.Fights;

namespace Server.Arena;

/// <summary>The attacks on the caller, newest first.</summary>
[Api("pvpfightrecord")]
public sealed class GetAttacks(ArenaStore arena) : IGameApi
{
    public object Handle(ApiCall call) => arena.Visit(call.UserId, (ladder, _) =>
    {
        // If 7 were listed and 9 have come by the time of the revenge, Revenge skips the 2 newest.
        ladder.Own.ListedAttacks = ladder.Own.AttackCount;
        var rows = ladder.Own.Attacks.Select(attack => Fighters.Row(
            ladder.TeamOf(attack.Attacker),
            new PvpRecordData
            {
                ScoreChange = attack.ScoreChange,
                RecordTime = attack.Time,
                Revenge = attack.IsAvenged,
                ColdTime = ladder.Own.BeatenAt.GetValueOrDefault(attack.Attacker),
            }));
        return new PvpRecord { Record = [.. rows] };
    });
}
