/// <summary>Chooses the endless tower's team; every change is kept at once. The weak spots that it would serve light up.</summary>
public sealed class UITowerChooseRoleView : UIBaseView<UITowerChooseRoleComponents>
{
    private static TowerProxy Store => TowerProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Board.PlaceTapped.Add(Toggle);
        Ui.Board.Cards.CardTapped.Add(card => Toggle(card.RoleID));
        Ui.Done.Clicked.Add(CloseSelf);
    }

    protected override void OnOpenFunction()
    {
        Refresh();
        Ui.Board.Cards.PlayEntrance();
    }

    protected override void OnCloseFunction() => MSG_TOWER_CHANGE_ROLE.Post();

    private void Toggle(int roleID)
    {
        Store.ToggleRole(roleID);
        Refresh();
    }

    private void Refresh()
    {
        var team = Store.GetRoleIds();
        Ui.Board.ShowPlaces(team, TowerProxy.MaxRoleCount, numbered: TowerProxy.MaxRoleCount);
        Ui.Board.Cards.Show(RoleRoster.ByGrowth(), card => card.IsChosen = card.IsFighting = team.Contains(card.State.RoleID));
        Ui.Wanted.Show(TowerBuffs.Slots, (sign, slot) =>
        {
            sign.Root.Show(Rows<ConstellationRow>.Find(Store.Constellations.GetValueOrDefault(slot))?.Icon);
            sign.Root.Alpha = TowerSystem.GetInstance().Buffs.ActiveSkill(slot) ? 1 : 0.4f;
        });
    }
}
