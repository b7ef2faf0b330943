/*
 * Leaves the main screen, then opens the top bar with the mining currencies, and the mining view
 * last.
 */
using Game.Modes.Mining;

namespace Game.Home;

public static partial class UIManagerExtension
{
    public static void EnterMiningView()
    {
        LeaveMainScreen();
        Manager.OpenTopBarView(UIPanelLayer.Main, new UITopBarModel { ShowTokenIDs = GameConstants.CURRENCY_TYPE_OF_MINING });
        Manager.Open<UIMiningView>();
    }
}
