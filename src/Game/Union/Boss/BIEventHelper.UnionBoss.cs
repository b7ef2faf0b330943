/*
 * Packs union events as name and text pairs for SendEvent, adding UnionID to each.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary>
    /// UnionBossBattle passes as hpLevel the level of the last stage broken, or -1 when there was
    /// none.
    /// </summary>
    public static void SendUnionBoss(int bossID, int bossType, int hpLevel) => SendEvent(
        "union_boss", ("UnionID", UnionID), ("UnionBossID", $"{bossID}"), ("UnionBossType", $"{bossType}"), ("UnionBossLv", $"{hpLevel}"));

    public static void SendUnionBossSign(int type, int doubleSign, int before, int added) => SendEvent(
        "union_sign",
        ("UnionID", UnionID),
        ("SignType", $"{type}"),
        ("SignDouble", $"{doubleSign}"),
        ("SignNum", $"{before}"),
        ("SignAdd", $"{added}"));
}
