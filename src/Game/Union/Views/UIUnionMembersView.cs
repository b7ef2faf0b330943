namespace Game.Union;

/// <summary>The members for an officer to manage, with the leader in a place of their own.</summary>
public sealed class UIUnionMembersView : UnionView<UIUnionMembersComponents>
{
    private const int MostRows = 9;
    private const float RowHeight = 124;

    protected override void RefreshLocalizationFunction()
    {
        if (Union.playerList is not [var leader, .. var others])
        {
            return;
        }

        Ui.President.Refresh(leader);
        Ui.Nobody.Active = others.Count == 0;
        Ui.List.Show(others, static (UIUnionMembersComponents.Line line, UnionRank member) =>
        {
            line.Member.Refresh(member);

            // Nobody manages an equal or a superior.
            line.Manage.RestsFor(Union.self?.Job < member.Job ? null : "工会异常状态90006");
            line.Manage.Clicked.Set(() => Views.Open<UIUnionAppointView>(new UIUnionAppointModel(member)));
        });
        Ui.List.Height = Math.Min(others.Count, MostRows) * RowHeight;
    }
}
