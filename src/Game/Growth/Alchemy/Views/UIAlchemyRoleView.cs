/*
 * Lists the heroes that can be brewed and marks the current choice. A click hands the hero to
 * AlchemySystem and closes the view.
 */
namespace Game.Growth;

/// <summary>Picks the hero whose pieces are brewed.</summary>
public sealed class UIAlchemyRoleView : UIBaseView<UIAlchemyRoleComponents>
{
    private static AlchemySystem Alchemy => AlchemySystem.GetInstance();

    protected override void RefreshLocalizationFunction() => Ui.Roles.Show(Alchemy.GetCouldMakeAlchemyIds(), (cell, roleID) =>
    {
        cell.Root.Name = $"Role{roleID}";
        var hero = new DropResultItem(DropContentItemType.Role, roleID, 0);
        // No pieces of use means that the hero needs no more, so its card is marked as having
        // enough.
        var isEnough = SystemsManager.GetInstance().roleSystem.PiecesOfUse(roleID) == 0;
        cell.Card.Show(RewardLook.OfCard(hero) with { IsEnough = isEnough }, hero);
        cell.Card.IsChosen = roleID == Alchemy.SwitchRoleId;
        cell.Title.Text = cell.Card.Look.Name;
        cell.Card.Clicked.Set(() =>
        {
            Alchemy.ChangeSwitchRoleId(roleID);
            CloseSelf();
        });
    });
}
