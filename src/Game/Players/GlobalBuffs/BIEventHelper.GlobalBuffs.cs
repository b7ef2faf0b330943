namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary>-1 for a buff that is not active.</summary>
    private static long SecondsLeft(GlobalBuffType buff) =>
        GlobalBuffProxy.GetInstance() is var buffs && buffs.HasBuff(buff) ? buffs.GetLeftTime(buff) : -1;
}
