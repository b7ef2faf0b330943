/*
 * Draws the entrance button of the blessings with one lamp per blessing type, grey when no seconds
 * are left. The red point rests on two questions put to the blessing system: whether a type can be
 * collected at all, and whether that is free. A gained blessing refreshes the button.
 */
namespace Game.Growth;

/// <summary>The blessings' button, with a small lamp for each that is lit while it is in force.</summary>
public sealed class UIBlessingBuffEntryView : EntranceEntry
{
    private BlessingLampsComponents _lamps = null!;

    protected override bool WantsAttention =>
        Array.Exists(Types, static type => Blessings.EnbaleCollectBuff(type) && Blessings.IsFreeCollect(type));

    /// <summary>
    /// A type that can be collected but is not free still reaches PointFor through the second
    /// argument, so a blessing that costs a video can be told from a free one.
    /// </summary>
    protected override RedpointNode.ePointType? Point =>
        RedpointNode.PointFor(WantsAttention, Array.Exists(Types, static type => Blessings.EnbaleCollectBuff(type)));

    private static BlessingBuffSystem Blessings => SystemsManager.GetInstance().BlessingBuffSystem;

    private static int[] Types => Blessings.tableDatas.BuffTypes;

    protected override void OnCreate()
    {
        _lamps = BlessingLampsComponents.Create(Button.Face);
        MSG_BLESSING_BUFF_GET.Listen(Scope, _ => Refresh());
    }

    protected override void OnRefresh() => _lamps.Lamps.Show(Types, static (lamp, type) =>
    {
        lamp.Root.Show(UIBlessingBuffItemView.IconOf(type));
        lamp.Root.Grey = BlessingBuffSystem.GetSecondsLeft(type) == 0;
    });
}
