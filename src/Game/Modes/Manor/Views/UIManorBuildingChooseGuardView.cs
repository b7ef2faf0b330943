/*
 * Offers the heroes that belong to the building's constellation and stations the tapped one. The
 * list is worked out afresh on each refresh from the owned heroes and those already in buildings.
 * Station changes the square first and posts the output message afterwards, so listeners such as
 * the building's detail view read the new guard.
 */
namespace Game.Modes.Manor;

/// <summary>Stations a hero of the building's constellation in it. A guard needs a star, and guards one building at a time.</summary>
public sealed class UIManorBuildingChooseGuardView : UIBaseView<UIManorBuildingChooseGuardComponents, UIManorSquareModel>
{
    public override UIModel CreateSample() => ManorSample.Square(ManorItemLogicType.Building);

    protected override void RefreshLocalizationFunction()
    {
        var busy = ManorHelper.GetRolesInBuildings();
        var group = Rows<CollectionGroupTableData>.Get(Model.Square.CollectionID);
        // Owned heroes come first, then free before busy, then the higher level; the ID settles
        // ties and keeps the order steady.
        var heroes = RoleTableDatas.GetInstance().RoleIDs.Where(group.Has).Select(RoleCardState.Of)
            .OrderByDescending(hero => hero.IsOwned).ThenBy(hero => busy.Contains(hero.RoleID))
            .ThenByDescending(hero => hero.Level).ThenBy(hero => hero.RoleID);
        Ui.Heroes.Show([.. heroes], (cell, hero) =>
        {
            cell.Card.Name = $"Hero{hero.RoleID}";
            cell.Card.Show(hero);
            cell.Card.Clicked.Set(() => Station(hero.RoleID));
            cell.Mask.Active = hero.Stars < 1 || busy.Contains(hero.RoleID);
            // A missing star outranks being busy, so a hero with both gets the star text. For an
            // unmasked hero the text is set as well.
            cell.Why.Key = hero.Stars < 1 ? "庄园进驻状态Key02" : "庄园进驻状态Key01";
            cell.Why.Color = Theme.ColorOf(hero.Stars < 1 ? "text-short" : "text-gold");
        });
    }

    private void Station(int roleID)
    {
        var position = Model.Square.AddRole(roleID);
        MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Post();
        BIEventHelper.SendManorGuardEvent(position, roleID);
        CloseSelf();
    }
}
