/*
 * Prepares the state shared by the hero, partner and team screen tests and gives them their
 * helpers. The constructor runs before those of the derived classes, so the tabs are already
 * unlocked when they add heroes or open a view. Own sets a hero's progress, Open brings up a view,
 * and CardOrder reads back which heroes it lists.
 */
namespace Game.Tests;

/// <summary>A new player on the main screen, with the battle paused and the hero and partner tabs open.</summary>
public abstract class RoleScreenTest : PlayTest
{
    protected const int Rumbo = 100;
    protected const int Lumi = 101;
    protected const int Knoll = 102;
    protected const int Tawa = 103;

    protected const int Gold = GameConstants.CURRENCY_TYPE_GOLD;
    protected const int Diamonds = GameConstants.CURRENCY_TYPE_DIAMOND;
    protected const int Crystals = GameConstants.CURRENCY_TYPE_EXP_CRYSTAL;
    protected const int BreakCrystals = GameConstants.CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL;
    protected const int Jokers = GameConstants.CURRENCY_TYPE_UNIVERSAL_ROLE_FRAGMENT;

    protected RoleScreenTest()
    {
        TestGame.PauseFight();
        Unlock(SystemIds.RoleTab, SystemIds.Roles, SystemIds.RoleSwitch, SystemIds.PartnerTab);
    }

    protected static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    protected static RoleProxyLogic Store => Roles.ProxyLogic;

    /// <summary>
    /// Sets level and stars outright, also downwards, and adds the hero first if it is not owned.
    /// </summary>
    protected static void Own(int roleID, int level = 1, int stars = 0)
    {
        if (!Store.IsOwnThisRole(roleID))
        {
            Store.AddOneRole(roleID, notify: false);
        }

        var hero = Store.GetRoleItemData(roleID)!;
        (hero.RoleExp, hero.PromotionLv) = (Roles.LadderOf(roleID).Level(level - 1)?.maxExpOfThisLevel ?? 0, stars);
        // The fields above are written directly, so the change has to be announced by hand.
        Roles.OnRoleChanged();
    }

    /// <summary>
    /// Plays 0.6 seconds before it returns the view, so that taps do not come while it is still
    /// opening.
    /// </summary>
    protected TView Open<TView>(UIModel? model = null) where TView : UIBaseView
    {
        Views.Open<TView>(model);
        Game.Play(0.6);
        return Views.GetPanelView<TView>();
    }

    protected static List<int> CardOrder(UIBaseView view) =>
        [.. view.Root!.GetAllBelow<UIRoleItemView>().Select(card => card.State.RoleID)];
}
