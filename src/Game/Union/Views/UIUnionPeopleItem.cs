namespace Game.Union;

/// <summary>A member or an applicant in a list. A tap on the portrait shows that player.</summary>
public sealed class UIUnionPeopleItem : Widget
{
    private UIUnionPeopleItemComponents Parts => field ??= UIUnionPeopleItemComponents.Bind(this);

    public void Refresh(UnionRank member, bool withJob = true)
    {
        var away = TimeHelper.GetTimeStamp_UTC() - member.LastTime;
        var isAway = away > TimeHelper.SecondsPerHour && member.Uid != User.UserID;
        var note = isAway ? Localization.Format("联盟本地化key52", TimeHelper.GeneralTimeFormat_1Parts(away)) : "";
        Parts.Player.RefreshUI(member.Look(), member.ShownPower(), note);
        Parts.Player.HeadButton.Clicked.Set(() => UIRankInfo.ShowProfile(RankType.STAGE, member.Uid));
        Parts.Job.Active = withJob;
        Parts.JobName.Text = UnionTableDatas.GetJobName(member.Job);
        UIHelper.SetImage(Parts.JobIcon, UnionTableDatas.GetJobIcon(member.Job));
    }
}
