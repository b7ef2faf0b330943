/*
 * Numbers the ring and gem operations, which BIEventHelper sends as plain integers.
 */
namespace Game.Core;

public static partial class BIEventEnum
{
    public enum eRingOperateType
    {
        openView = 1,
        Equip,
        Decompose,
        Enhance,
    }

    public enum eSocketGemOperation
    {
        OpenView = 1,
        Intensify,
    }
}
