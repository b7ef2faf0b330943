/*
 * Groundwork for tests of the two towers. The constructor adds heroes and unlocks the big map and
 * both towers; a test then enters through a banner with EnterFromTheBigMap, moves on with Tap and
 * waits for a result screen with UntilOpen.
 */
using static GameConstants;

/// <summary>A player with both towers open, who drives them by tapping.</summary>
public abstract class TowerTest : LevelTest
{
    // Two heroes of the first constellation, and one of the second.
    protected const int Rumbo = 100;
    protected const int Cook = 104;
    protected const int Lumi = 101;

    protected TowerTest()
    {
        Array.ForEach([Cook, Lumi], roleID => RoleProxy.GetInstance().AddOneRole(roleID, false));
        Array.ForEach(
            [SystemIds.BigMapTab, SystemIds.EndlessTower, SystemIds.ConstellationTower], SystemManagement.GetInstance().ActiveOpenSystem);
        Game.Play(1.5);
    }

    protected static UIManager Views => UIManager.GetInstance();

    protected static long Diamonds => CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_DIAMOND);

    protected void Tap(params string[] widgets)
    {
        foreach (var widget in widgets)
        {
            Game.Tap(widget);
            // Gives the screen time to settle, so that the next widget is there to be tapped.
            Game.Play(0.6);
        }
    }

    protected void EnterFromTheBigMap(string banner)
    {
        UIManagerExtension.InterfaceJumpFunction(SystemIds.BigMapTab);
        Game.Play(1);
        Tap(banner + "/Enter");
    }

    protected void UntilOpen<TView>(bool winning) where TView : UIBaseView
    {
        // The condition also plays the fight: when winning, each check protects the hero and fells
        // the defenders before looking for the view. Otherwise the fight takes its own course.
        Game.Until(() =>
        {
            if (winning)
            {
                MakeHeroSafe();
                FellDefenders();
            }

            return Views.PanelIsOpen<TView>();
        });
        Game.Play(1);
    }
}
