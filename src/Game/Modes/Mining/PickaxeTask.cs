namespace Game.Modes.Mining;

/// <summary>A step of the chain that rewards swinging the pickaxe. The last step repeats, and the chain restarts every period.</summary>
[Table("mining_task")]
public sealed record PickaxeTask(int ID, int PickaxeNum, int DropID)
{
    private const int PeriodRow = 369;

    public static PickaxeTask First => Rows<PickaxeTask>.All.MinBy(task => task.ID)!;

    public static PickaxeTask Current => Rows<PickaxeTask>.Find(Mine.TaskId) ?? First;

    public static long SecondsLeft => WrongClock.HoldsUp(Mine.RefreshStamp) ? 0 : Period - Math.Max(0, Elapsed);

    public bool CanClaim => Mine.UsePickaxeCount >= PickaxeNum;

    private static RTSMining Mine => MiningProxy.GetInstance().Data;

    private static int Period => BaseConfig.Int(PeriodRow, 1);

    private static long Elapsed => TimeHelper.GetTimeStamp() - Mine.RefreshStamp;

    /// <summary>The first period starts with the player's first visit.</summary>
    public static void Begin()
    {
        if (!Mine.HasBeganMining)
        {
            (Mine.HasBeganMining, Mine.RefreshStamp) = (true, TimeHelper.GetTimeStamp());
        }
    }

    /// <summary>Goes back to the first step when the period is over; the swings counted so far are kept.</summary>
    public static bool RestartIfDue()
    {
        if (SecondsLeft > 0)
        {
            return false;
        }

        (Mine.TaskId, Mine.RefreshStamp) = (First.ID, TimeHelper.GetTimeStamp() - Math.Max(0, Elapsed) % Period);
        return true;
    }

    public DropResult? Claim()
    {
        if (!CanClaim)
        {
            return null;
        }

        Mine.UsePickaxeCount -= PickaxeNum;
        Mine.TaskId = (Rows<PickaxeTask>.All.Where(task => task.ID > ID).MinBy(task => task.ID) ?? this).ID;
        return DropSystem.GetInstance().Drop(DropID, CurrencyObtainPass.矿井使用斧子數量);
    }
}
