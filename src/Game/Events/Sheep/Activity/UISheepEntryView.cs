using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The main-screen button of the scheduled activity, which is not shown at present.</summary>
public sealed class UISheepEntryView : EntranceEntry
{
    protected override bool IsAvailable => false;

    protected override void OnTap()
    {
        BIEventHelper.SendSheepOpenUI();
        OpenView(new UILevelPathModel(isOpenBySuccessed: false));
    }
}
