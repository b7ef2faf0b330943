namespace Game.Union;

/// <summary>The union's members, with whatever the player's job lets them do about the union and about each of them.</summary>
public sealed class UIUnionInfoView : UnionView<UIUnionInfoComponents>
{
    protected override void OnLoadedFunction()
    {
        Ui.Help.Clicked.Add(() =>
            Views.Open<UIInfoTextScrollView>(new UIInfoTextScrollModel { TitleKey = "联盟本地化key68", ContentKey = "联盟本地化key21" }));
        Ui.Settings.Clicked.Add(() => Views.Open<UIUnionSettingView>());
        Ui.Applications.Clicked.Add(() => Views.Open<UIUnionApplyView>());
        Ui.Leave.Clicked.Add(() => UIInfoConfirmView.Ask("union_leave", "联盟本地化key54", Union.RequestUnionQuit, isDangerous: true));
        Ui.Dissolve.Clicked.Add(() => UIInfoConfirmView.Ask("union_dissolve", "联盟本地化key53", Union.RequestUnionQuit, isDangerous: true));
        Ui.ApplicationsDot.Watch(() => Union.ApplyForRed);
    }

    protected override void OnOpened() => Ui.List.Offset = Vector2.Zero;

    protected override void RefreshLocalizationFunction()
    {
        Ui.Banner.Show(Union.baseInfo);
        Ui.Notice.Text = UnionTableDatas.NoticeOf(Union.baseInfo);
        Ui.Settings.Active = Union.May(UnionActionType.ModifyNotice);
        Ui.Applications.Active = Union.IsOfficer;
        Ui.Dissolve.Active = Union.May(UnionActionType.Dissolve);
        Ui.Leave.Active = Union.self?.Job != UnionJob.Leader;
        Ui.List.Show(Union.playerList, (UIUnionInfoComponents.Line line, UnionRank member) =>
        {
            line.Member.Refresh(member);
            line.Member.Right = Union.IsOfficer ? 110 : 16;
            line.Manage.Active = Union.May(UnionActionType.MemberManage) && Union.self?.Job < member.Job;
            line.Manage.Clicked.Set(() => Views.Open<UIUnionAppointView>(new UIUnionAppointModel(member)));
        });
    }
}
