namespace Game.Modes.Dungeons;

/// <summary>Chooses the heroes who fight through the current layer, one after the other.</summary>
public sealed class UIEndlessDungeonChooseRoleView : UIBaseView<UIEndlessDungeonChooseRoleComponents>
{
    private TeamDraft _team = null!;

    private static EndlessDungeonProxy Store => EndlessDungeonProxy.GetInstance();

    public override void Dismiss()
    {
        CloseSelf();
        UIManager.GetInstance().Open<UIEndlessDungeonMainView>();
    }

    protected override void OnLoadedFunction()
    {
        _team = new TeamDraft(Ui.Board, EndlessDungeonProxy.MaxRoleCount);
        Ui.Enter.Clicked.Add(OnClickEnter);
    }

    protected override void OnOpenFunction() => _team.Begin(Store.GetRoleIds());

    private void OnClickEnter()
    {
        if (_team.Confirm())
        {
            Store.SetTeam(_team.RoleIDs);
            CloseSelf();
            MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(EndlessLayer.Get(Store.CurrentLayer).LevelID, Store.GetRoleIds());
        }
    }
}
