/*
 * Draws one hero's card in the selection and judges the hero against the altar's row. The caller
 * supplies hero, altar and both flags at each Refresh.
 */
namespace Game.Modes.Stronghold;

/// <summary>A hero in the choice for an altar, with what speaks for and against.</summary>
public sealed class UIStrongholdTroopItem : Widget
{
    public Button button => Parts.Card;

    private UIStrongholdTroopItemComponents Parts => field ??= UIStrongholdTroopItemComponents.Bind(this);

    /// <summary>
    /// Also serves the selection as a sort key, so order and marks judge the element alike.
    /// </summary>
    public static bool SameCollection(int roleID, AltarRow altar) => StrongholdTroop.ElementOf(roleID) == altar.CollectionId;

    public void Refresh(RoleCardState role, AltarRow altar, bool isSelected, bool isTroop)
    {
        // Both must hold: a hero of the right element but below LvRequire gets the debuff mark, if
        // owned.
        var suits = role.Level >= altar.LvRequire && SameCollection(role.RoleID, altar);
        Name = $"{role.RoleID}";
        Parts.Card.Show(role);
        Parts.Card.IsChosen = isSelected;
        Parts.Equipped.Active = isTroop;
        Parts.Level.Text = role.IsOwned ? $"Lv.{altar.MarkLevel(role.Level)}" : Localization.Format("角色界面未拥有文字");
        (Parts.Buff.Active, Parts.Debuff.Active) = (role.IsOwned && suits, role.IsOwned && !suits);
    }
}
