/*
 * Shows one card panel for whichever tab is selected, and refreshes it when a buff changes while
 * the view is open.
 */
namespace Game.Modes.Fishing;

/// <summary>Both cards of the water, each behind a tab.</summary>
public sealed class UIFishVipView2 : UIBaseView<UIFishVipView2Components>
{
    /// <summary>
    /// The order must match the tabs, since the tab's index picks the card; the dots rely on it
    /// too.
    /// </summary>
    private static IVipProxy[] Cards => [FishVipProxy.GetInstance().ProxyAutoFish, FishVipProxy.GetInstance().ProxyClub];

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Changed.Add(index => Ui.Card.Open(Cards[index]));
        Ui.AutoDot.Watch(Cards[0].ShowRedDot);
        Ui.ClubDot.Watch(Cards[1].ShowRedDot);
    }

    protected override void OnOpenFunction()
    {
        Ui.Card.Open(Cards[Ui.Tabs.Selected]);
        MSG_GLOBAL_BUFF_CHANGED.Listen(OpenScope, (_, _) => Ui.Card.Refresh());
    }
}
