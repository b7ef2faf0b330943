/*
 * Reports idle earnings as one HangUp event; each item becomes a "key,value" text, so 5 of item
 * 101 reads "101,5".
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendOnHookMsg(OperationData gold, long time, IReadOnlyDictionary<int, int> props, long characteristic) => SendEvent(
        "HangUp",
        ("hang_up_time", time),
        ("hang_up_gold", gold.ToJson()),
        ("hang_up_gold_log", gold.Log),
        ("characteristic_num", characteristic),
        ("hang_up_item", props.Select(entry => $"{entry.Key},{entry.Value}").ToList()));
}
