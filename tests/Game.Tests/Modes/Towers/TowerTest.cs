/*
 * Shared ground for the tower tests: the constructor adds the heroes and unlocks both towers, and
 * the helpers lead in from the big map and out through a result view.
 */
namespace Game.Tests;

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
        Unlock(SystemIds.BigMapTab, SystemIds.EndlessTower, SystemIds.ConstellationTower);
    }

    protected void EnterFromTheBigMap(string banner)
    {
        UIManagerExtension.InterfaceJumpFunction(SystemIds.BigMapTab);
        Game.Play(1);
        var enter = Game.Host.Require<Widget>(banner + "/Enter");
        // The banner may lie outside the visible part of the list, so it is scrolled to the middle
        // before the tap.
        var list = enter.GetAbove<ScrollView>()!;
        list.GlideTo(list.OffsetCentering(enter), 0.1f);
        Game.Play(0.3);
        Tap(banner + "/Enter");
    }

    protected void UntilOpen<TView>(bool winning) where TView : UIBaseView
    {
        Game.Until(() =>
        {
            // Repeated at each check, because defenders can appear after the first ones fell. For
            // a loss the caller fells the hero itself.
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
