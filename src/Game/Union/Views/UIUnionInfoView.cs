/*
 * Shows the union's banner, notice and member list, and opens the screens for managing it. Buttons
 * are wired once on loading; RefreshLocalizationFunction then decides by the player's rights which
 * of them appear. It runs again on union updates through UnionView, and after a decided
 * application once the member list has been asked for anew.
 */
namespace Game.Union;

/// <summary>The union and its members, with whatever the player's job lets them do about it.</summary>
public sealed class UIUnionInfoView : UnionView<UIUnionInfoComponents>
{
    private const int MostRows = 8;
    private const float RowHeight = 124;

    protected override void OnLoadedFunction()
    {
        Ui.Help.Clicked.Add(() => Views.Open<UIUnionHelpInfoView>());
        Ui.Settings.Clicked.Add(() => Views.Open<UIUnionSettingView>());
        // The page is fetched first, since UIUnionApplyView draws from its model on opening.
        Ui.Applications.Clicked.Add(() =>
            Union.RequestUnionApplyForList(UnionApi.MaskedLook, 0, page => Views.Open<UIUnionApplyView>(new UIUnionApplyModel(page))));
        Ui.Manage.Clicked.Add(() => Union.ReqUnionPlayerList(UnionApi.MaskedLook, isKnown =>
        {
            if (isKnown)
            {
                Views.Open<UIUnionMembersView>();
            }
        }));
        // No PeopleData is given here, and by that UIUnionSubAppointView knows to send a quit
        // request instead of an appointment.
        Ui.Leave.Clicked.Add(() => Views.Open<UIUnionSubAppointView>(new UIUnionSubAppointModel { Quit = true }));
        Ui.Dissolve.Clicked.Add(() => Views.Open<UIUnionSubAppointView>(new UIUnionSubAppointModel { Dissolve = true }));
        Ui.ApplicationsDot.Watch(() => Union.ApplyForRed);
    }

    protected override void OnOpened()
    {
        Ui.List.Offset = Vector2.Zero;

        // An application that has been decided may have brought a member.
        MSG_ACTIVITY_UNION_UPDATE_APPLYFORLIST.Listen(OpenScope, () =>
            Union.ReqUnionPlayerList(UnionApi.MaskedLook, _ => RefreshLocalizationFunction()));
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Banner.Show(Union.baseInfo);
        Ui.Notice.Text = UnionTableDatas.NoticeOf(Union.baseInfo);
        Ui.Settings.Active = Union.May(UnionActionType.ModifyNotice);
        Ui.Applications.Active = Union.IsOfficer;
        Ui.Manage.Active = Union.May(UnionActionType.MemberManage);
        Ui.Dissolve.Active = Union.May(UnionActionType.Dissolve);
        // While self is unknown the button shows too, since null differs from Leader.
        Ui.Leave.Active = Union.self?.Job != UnionJob.Leader;
        Ui.List.Show(Union.playerList, static (UIUnionInfoComponents.Line line, UnionRank member) => line.Member.Refresh(member));
        // Grows with the members up to 8 rows: 3 members give 372, 20 give 992.
        Ui.List.Height = Math.Min(Union.playerList.Count, MostRows) * RowHeight;
    }
}
