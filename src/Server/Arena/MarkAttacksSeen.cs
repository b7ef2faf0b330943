using Server.Api;

namespace Server.Arena;

/// <summary>Takes the red point off the caller's records.</summary>
[Api("pvpclearrecord")]
public sealed class MarkAttacksSeen(ArenaStore arena) : IGameApi
{
    public object Handle(ApiCall call) => arena.Visit(call.UserId, (ladder, _) =>
    {
        ladder.Own.SeenAttacks = ladder.Own.AttackCount;
        return new { Result = ApiResult.Success };
    });
}
