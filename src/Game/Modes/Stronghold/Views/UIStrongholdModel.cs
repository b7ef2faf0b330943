/*
 * Carries one altar into the pop-ups that show or change it.
 */
namespace Game.Modes.Stronghold;

/// <summary>The altar that a pop-up is about.</summary>
public sealed class UIStrongholdModel(StrongholdEntity altar) : UIModel
{
    public StrongholdEntity entity => altar;

    /// <summary>
    /// Changes the shared runtime: it unlocks the first two altars, which must exist, and posts the
    /// current hero on the first.
    /// </summary>
    public static UIStrongholdModel Sample()
    {
        var altars = StrongholdProxy.GetInstance().runtime.GetAllEntities();
        altars[0].unlocked = altars[1].unlocked = true;
        altars[0].SetTroop(RoleProxy.GetInstance().CurrentRoleID);
        return new UIStrongholdModel(altars[0]);
    }
}
