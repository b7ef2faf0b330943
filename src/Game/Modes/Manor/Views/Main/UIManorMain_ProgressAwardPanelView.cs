namespace Game.Modes.Manor;

/// <summary>The chest that the buildings fill by the hour, up to a limit.</summary>
public sealed class UIManorMain_ProgressAwardPanelView : Widget
{
    private UIManorMain_ProgressAwardPanelComponents Parts => field ??= UIManorMain_ProgressAwardPanelComponents.Bind(this);

    public void Refresh()
    {
        var (piled, limit) = (ManorHelper.PiledSeconds, ManorHelper.UpperLimitTime);
        var isFull = piled >= limit;
        Active = ManorHelper.Buildings.Any();
        Parts.PileBar.Value = (float)piled / limit;
        Parts.PileTime.Text = isFull ? Localization.Format("庄园界面文字key21") : TimeHelper.GeneralTimeFormat_3Parts(limit - piled);
        Parts.PileDot.ActiveValue = isFull;
        if (isFull)
        {
            Parts.Chest.Bump();
        }
    }

    protected override void OnBuilt() => Parts.Pile.Clicked.Add(OnClickAwardButton);

    private void OnClickAwardButton()
    {
        // Collecting starts the pile anew, so a tap that would earn nothing must not count.
        if (ManorHelper.GetPile().Count == 0)
        {
            Parts.Pile.Refuse();
            return;
        }

        UICommonTools.ShowRewards(ManorHelper.TryReceiveTimeOutput());
        Refresh();
    }
}
