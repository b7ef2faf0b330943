using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The level map of the sheep event. It also opens over a heap, and closing it there leaves the game.</summary>
public sealed class UIPurchaseEventSheepSelectView : PurchaseEventSelectView
{
    protected override PurchaseEvent Event => Sheep;

    protected override bool CanPlay => Sheep.CanPlay;

    private static SheepEvent Sheep => SheepEvent.Current;

    public override void Dismiss()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
    }

    protected override LevelStop Describe(LevelStop stop) =>
        stop with { WaitSeconds = stop.Level == Sheep.CurrentLevel ? Sheep.WaitSeconds : 0 };

    protected override void ShowHelp() => UIManager.GetInstance().Open<UISheepHelperView>();

    protected override void Start()
    {
        if (CanPlay)
        {
            SheepSystem.GetInstance().Play(Sheep);
        }
        else
        {
            UICommonTools.ShowTips(Sheep.IsRunning ? "羊等待关卡开启提示" : "活动结束提示文本", TimeHelper.GeneralTimeFormat_3Parts(Sheep.WaitSeconds));
        }
    }
}
