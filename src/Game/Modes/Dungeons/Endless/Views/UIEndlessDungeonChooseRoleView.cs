/*
 * Lets the player edit the team in the store's UIRoleIDs through a TeamDraft. The saved team
 * changes only on Enter, which then closes the picker, ends a waiting settlement and starts the
 * level. Dismiss leads back to the main view instead.
 */
namespace Game.Modes.Dungeons;

/// <summary>Chooses the heroes who fight through the current layer, one after the other.</summary>
public sealed class UIEndlessDungeonChooseRoleView : UIBaseView<UIEndlessDungeonChooseRoleComponents, UIEndlessDungeonChooseRoleModel>
{
    private TeamDraft _team = null!;

    private static EndlessDungeonProxy Store => EndlessDungeonProxy.GetInstance();

    public override UIModel CreateSample() => new UIEndlessDungeonChooseRoleModel(EndlessDungeonProxy.Layers.GetItem(1).LevelID);

    public override void Dismiss()
    {
        CloseSelf();
        UIManager.GetInstance().Open<UIEndlessDungeonMainView>();
    }

    protected override void OnLoadedFunction()
    {
        _team = new TeamDraft(Ui.Board, EndlessDungeonProxy.MaxRoleCount) { Candidates = RoleRoster.WithHidden };
        Ui.Enter.Clicked.Add(OnClickEnter);
    }

    protected override void OnOpenFunction()
    {
        // LoadFromRts puts a new list in UIRoleIDs, so it must run before Edit is given that list.
        // Edits that were not saved are lost here.
        Store.LoadFromRts();
        Pause();
        _team.Edit(Store.UIRoleIDs);
    }

    protected override void OnCloseFunction()
    {
        // Without the main view, the picker itself has to release a settlement that still waits
        // for this message.
        if (!UIManager.GetInstance().PanelIsOpen<UIEndlessDungeonMainView>())
        {
            MSG_ENDLESS_DUNGEON_TRY_CLOSE_SETTLEMENT.Post();
        }
    }

    private void OnClickEnter()
    {
        // The saved team is what GetRoleIds passes to the level below, so the edit is stored
        // first.
        Store.SaveToRts();
        if (_team.Confirm())
        {
            CloseSelf();
            MSG_ENDLESS_DUNGEON_TRY_CLOSE_SETTLEMENT.Post();
            MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(Model.LevelID, Store.GetRoleIds());
        }
    }
}
