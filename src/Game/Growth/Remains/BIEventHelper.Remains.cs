namespace Game.Core;

public static partial class BIEventHelper
{
    // Between id and level stands a quality, which these have none of.
    public static void SendRemain(IEnumerable<RemainMember> owned) =>
        SendEvent("Remains",
            ("remains_have", string.Join('&', owned.Select(remain => $"{remain.id},,{remain.level}"))));
}
