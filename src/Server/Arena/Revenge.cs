using Server.Api;
using Server.Fights;
using Server.Http;

namespace Server.Arena;

/// <summary>A fight against somebody who beat the caller's defence.</summary>
[Api("pvprevenge")]
public sealed class Revenge(ArenaStore arena) : IGameApi
{
    public object Handle(ApiCall call) => arena.Visit(call.UserId, (ladder, now) =>
    {
        // Attacks that came in since the caller saw the list have pushed the others down.
        var index = call.Number("index");
        var listed = ladder.Own.Attacks.Skip(ladder.Own.AttackCount - ladder.Own.ListedAttacks).ToList();
        if (index < 0 || index >= listed.Count || listed[(int)index] is not { IsAvenged: false, ScoreChange: <= 0 } attack)
        {
            throw new RefusedException("There is nothing to avenge.");
        }

        var report = ladder.Attack(call.Snapshot(), attack.Attacker, now);
        attack.IsAvenged = report.Success;
        return report;
    });
}
