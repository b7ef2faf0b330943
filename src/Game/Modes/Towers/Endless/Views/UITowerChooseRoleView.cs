/*
 * Edits a draft of the stored team and writes each change straight to TowerProxy through Keep.
 * Closing therefore saves nothing; it only posts the message on which UITowerEnterView redraws
 * itself.
 */
namespace Game.Modes.Towers;

/// <summary>Chooses the endless tower's team; every change is kept at once. The weak spots that it would serve light up.</summary>
public sealed class UITowerChooseRoleView : UIBaseView<UITowerChooseRoleComponents>
{
    private TeamDraft _team = null!;

    private static TowerProxy Store => TowerProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        _team = new TeamDraft(Ui.Board, TowerProxy.MaxRoleCount);
        _team.Changed.Add(Keep);
        Ui.Done.Clicked.Add(CloseSelf);
    }

    protected override void OnOpenFunction() => _team.Edit(Store.GetRoleIds());

    protected override void OnCloseFunction() => MSG_TOWER_CHANGE_ROLE.Post();

    private void Keep()
    {
        var stored = Store.GetRoleIds();
        // Toggles only ids found on one side: stored 1, 2 against drafted 2, 3 takes 1 out and
        // puts 3 in. ToList completes the comparison before the first toggle touches the store.
        stored.Except(_team.RoleIDs).Concat(_team.RoleIDs.Except(stored)).ToList().ForEach(Store.ToggleRole);
        Ui.Wanted.Show(TowerSystem.Slots, (sign, slot) =>
        {
            sign.Root.Show(Rows<CollectionGroupTableData>.Find(Store.Constellations.GetValueOrDefault(slot))?.Icon);
            sign.Root.Alpha = TowerSystem.GetInstance().ActiveSkill(slot) ? 1 : 0.4f;
        });
    }
}
