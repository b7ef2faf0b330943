/*
 * Keeps the number of free draws and the time of the last refill in the saved record, while its
 * callers decide when to add or use one.
 */
namespace Game.Meta;

/// <summary>The store of the lottery's daily free draw.</summary>
public sealed class RolePieceLotteryProxy : ArchiveStore<RolePieceLotteryProxy, RTSRolePieceLottery>
{
    public long GetLastAddFreeTime() => Data.LastAddFreeTime;

    public void SetLastAddFreeTime(long time) => Data.LastAddFreeTime = time;

    public bool HasFree() => Data.FreeTime > 0;

    public void AddFree() => Data.FreeTime++;

    /// <summary>Callers test <see cref="HasFree"/> first.</summary>
    public void UseFree() => Data.FreeTime--;

    public override void ChangeUser() => Unload();

    /// <summary>
    /// Stamping the current time puts the next refill at the coming midnight.
    /// </summary>
    protected override RTSRolePieceLottery CreateData() => new(true) { LastAddFreeTime = TimeHelper.GetTimeStamp(), FreeTime = 1 };
}
