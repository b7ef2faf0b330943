namespace Game.Union;

/// <summary>What an officer may do with one member. Each choice is asked about once more.</summary>
public sealed class UIUnionAppointView : UIBaseView<UIUnionAppointComponents, UIUnionAppointModel>
{
    private static readonly string[] Questions = ["联盟本地化key28", "联盟本地化key50", "联盟本地化key51", "联盟本地化key29"];

    private static UnionProxy Union => UnionProxy.GetInstance();

    public override UIModel CreateSample()
    {
        Union.ShowSample();
        return new UIUnionAppointModel(Union.playerList[^1]);
    }

    protected override void OnOpenFunction() => MSG_UNION_QUIT.Listen(OpenScope, CloseSelf);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Member.Refresh(Model.PeopleData);
        Ui.Actions.Show([.. Enum.GetValues<UnionJob>().Where(IsOffered)], (button, action) =>
        {
            button.Root.Name = $"Make{action}";
            button.Root.Show(action == UnionJob.Quit ? "ui-btn-danger" : "ui-btn-secondary");
            button.Root.Interactable = action != UnionJob.SecLeader || Union.GetJobCount() < UnionTableDatas.MaxViceLeaders;
            button.Root.Clicked.Set(() => Confirm(action));
            button.Words.Format($"union_action_{(int)action}", Union.GetJobCount(), UnionTableDatas.MaxViceLeaders);
        });
    }

    private bool IsOffered(UnionJob action) => action != Model.PeopleData.Job && action switch
    {
        UnionJob.Leader => Union.May(UnionActionType.MakeOverLeader),
        UnionJob.SecLeader => Union.self?.Job == UnionJob.Leader,
        _ => true,
    };

    private void Confirm(UnionJob action) => UIInfoConfirmView.Ask(
        "union_manage",
        Localization.Format(Questions[(int)action], NickName.Literal(Model.PeopleData.Look().DisplayName)),
        () => Union.ReqUnionInfo_Appoint(Model.PeopleData.Uid ?? "", action, CloseSelf),
        isDangerous: action is UnionJob.Leader or UnionJob.Quit);
}
