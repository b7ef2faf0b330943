namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendRemain(IEnumerable<RemainMember> owned) =>
        SendEvent("Remains",
            ("remains_have", string.Join('&', owned.Select(remain => $"{remain.id},{remain.breakthroughLevel},{remain.level}"))));
}
