/*
 * Puts the union into the castle and takes the jumps that lead to it. Floor and jumps alike go
 * through UnionProxy.Enter, which asks the server first and then chooses between the hall and the
 * list of unions.
 */
namespace Game.Union;

/// <summary>The union's clubhouse in the castle. Its red point stays off the castle's tab.</summary>
public sealed class UnionFloor() : CastleFloor(UICastleItemType.Union)
{
    public override bool HasRedpoint => Union.ShowRedPoint();

    public override bool LightsTab => false;

    public override string Note => Union.IsInUnion ? NickName.Literal(Union.baseInfo.Name) : Localization.Format("联盟本地化key33");

    private static UnionProxy Union => UnionProxy.GetInstance();

    public override void Enter() => Union.Enter();

    [Jump(SystemIds.Union)]
    internal static void Jump(object? args) => Union.Enter();

    [Jump(SystemIds.UnionBoss)]
    internal static void JumpToDailyBoss(object? args) => ToBoss(limitBoss: false);

    [Jump(SystemIds.UnionBossRanks)]
    internal static void JumpToLimitBoss(object? args) => ToBoss(limitBoss: true);

    /// <summary>
    /// The boss view opens from Enter's callback, in place of the daily gift popup, so it does not
    /// open for a player without a union.
    /// </summary>
    private static void ToBoss(bool limitBoss)
    {
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Castle, null);
        Union.Enter(() => UIUnionBossView.Show(limitBoss, needReqBossInfo: true));
    }
}
