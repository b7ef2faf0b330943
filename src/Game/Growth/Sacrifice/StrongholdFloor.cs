/// <summary>The stronghold's floor. The altars are all it holds so far, so it leads straight to them.</summary>
public sealed class StrongholdFloor() : CastleFloor(UICastleItemType.Stronghold)
{
    public override void Enter() => UIManager.GetInstance().Open<UISacrificeView>();

    [Jump(SystemIds.Stronghold)]
    internal static void Jump(object? args)
    {
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        UIManager.GetInstance().Open<UISacrificeView>();
    }
}
