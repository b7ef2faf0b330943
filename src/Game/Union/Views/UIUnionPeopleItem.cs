namespace Game.Union;

/// <summary>A member or an applicant in a list. A tap on the portrait of somebody else shows that player.</summary>
public sealed class UIUnionPeopleItem : Widget
{
    private UIUnionPeopleItemComponents Parts => field ??= UIUnionPeopleItemComponents.Bind(this);

    public void Refresh(UnionRank member) =>
        Show(member, member.LastTime, UnionTableDatas.GetJobIcon(member.Job), UnionTableDatas.GetJobName(member.Job));

    /// <summary>Somebody without a job yet: how far they have come is what counts.</summary>
    public void Refresh(UnionApplyForRank applicant) => Show(applicant, applicant.LastTime, null, applicant.GetInfo());

    private void Show(ServerRank player, long lastTime, string? icon, string title)
    {
        var away = TimeHelper.GetTimeStamp_UTC() - lastTime;
        var isOwn = player.Uid == User.UserID;
        var note = away > TimeHelper.SecondsPerHour && !isOwn
            ? Localization.Format("联盟本地化key52", TimeHelper.GeneralTimeFormat_1Parts(away))
            : "";
        Parts.Player.RefreshUI(player.Look(), player.ShownPower(), note);
        Parts.Player.HeadButton.ShowsPlayer(RankType.STAGE, player.Uid);
        Parts.Title.Text = title;
        UIHelper.SetImage(Parts.JobIcon, icon);
    }
}
