namespace Game.Growth;

/// <summary>Tells how far the wings are in their stage, and what the next level brings.</summary>
public sealed class UIWingMsgView : UIBaseView<UIWingMsgComponents>
{
    private static WingSystem Wings => SystemsManager.GetInstance().wingSystem;

    protected override void RefreshLocalizationFunction()
    {
        var store = WingProxy.GetInstance();
        Ui.Level.Format("WingLv", store.Stage, store.Level);
        Ui.LevelsLeft.Format("WingPhaseTips", Wings.Phase.maxLv - store.Level + 1);
        Ui.Bonuses.Refresh();
    }
}
