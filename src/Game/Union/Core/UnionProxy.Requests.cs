/*
 * Posts the union's requests and folds the answers into the proxy's state: the union, its members,
 * the player's own row and the red point for applications. Founding and joining end in Arrive,
 * which opens the hall; changed settings end in TakeSetting, and leaving ends in Forget. Founding
 * and renaming cost diamonds and go through kept deeds. When one of these or a join fails,
 * LookAgain asks the server how the union stands.
 */
namespace Game.Union;

// The requests that tell of the union and its members, and those that change them.
public sealed partial class UnionProxy
{
    private const int Refuse = 1;
    private const int Accept = 2;
    private const string ChangeApi = "modunionnotice";

    /// <summary>The callback gets null when the server has not told.</summary>
    /// <param name="upLv">Whether a rise of the union's level since the last answer is reported to analytics.</param>
    public void ReqUnionInfo(GameRequest how, Action<UnionInfo?> callBack, bool upLv = false)
    {
        var known = unionInfo?.baseInfo;
        UnionApi.Send<GetUnionInfo>(how, "getunioninfo", reply =>
        {
            // Whoever has joined or left meanwhile knows more than this answer.
            if (known == unionInfo?.baseInfo)
            {
                // Compared before Take overwrites the old level: a rise from 3 to 4 is reported,
                // an equal level or an answer without a union is not.
                if (upLv && baseInfo.Lv < reply.unionInfo?.Lv)
                {
                    BIEventHelper.SendUnionInfoChange(this, reply.unionInfo.Lv);
                }

                Take(reply.unionInfo);
            }

            // Runs also when the answer was passed over, and then hands on the newer state.
            callBack(unionInfo);
        }, () => callBack(null));
    }

    /// <summary>The callback hears whether the members are known now.</summary>
    public void ReqUnionPlayerList(GameRequest how, Action<bool>? callBack = null) => UnionApi.Send<GetUnionPlayerListInfo>(
        how,
        "getmemberunion",
        reply =>
        {
            // An empty list changes nothing, so the members known before stay.
            if (unionInfo != null && reply.playerList.Count > 0)
            {
                // A list without the player keeps the row known before, and with it the job.
                self = reply.playerList.Find(member => member.Uid == User.UserID) ?? self;
                (unionInfo.playerList, baseInfo.PeopleNumber) = (reply.playerList, reply.playerList.Count);
            }

            // Has to follow the renewal of self: whoever is no longer an officer loses the red
            // point too.
            ApplyForRed &= IsOfficer;
            callBack?.Invoke(true);
        },
        () => callBack?.Invoke(false),
        ("unionId", baseInfo.Id));

    public void RequestUnionListData(Action<UnionListInfo> callBack) => UnionApi.Send(UnionApi.MaskedLook, "listunion", callBack, null);

    public void ReqSearchUnion(string unionId, Action<UnionBaseInfo?> callBack) =>
        UnionApi.Send<GetUnionInfo>(
            UnionApi.MaskedLook, "searchunion", reply => callBack(reply.unionInfo), null, ("unionId", unionId));

    /// <summary>
    /// A refusal and a missing answer both lead to LookAgain, since the union may have been founded
    /// all the same.
    /// </summary>
    public void ReqCreatUnion(string name, int iconId) => _founding.Post(
        UnionApi.Deed,
        (GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, UnionTableDatas.CreatCost),
        UnionApi.Hear<GetUnionInfo>(reply =>
        {
            // Arrive comes first because the event reads baseInfo, which still holds the state
            // from before the founding.
            Arrive(reply.unionInfo);
            BIEventHelper.SendUnionSetup(baseInfo);
        }, LookAgain),
        LookAgain,
        ("name", name),
        ("icon", iconId));

    public void ReqQuickAddUnion() => UnionApi.Send<GetUnionInfo>(UnionApi.Deed, "autojoinunion", reply =>
    {
        Arrive(reply.unionInfo);
        BIEventHelper.SendUnionJoin(baseInfo, "3", User.UserID);
    }, LookAgain);

    /// <summary>The callback runs only when the application has to wait for an officer.</summary>
    public void ReqApplyForUnion(string unionId, Action<UnionBaseInfo> onFiled) =>
        UnionApi.Send<GetUnionInfo>(UnionApi.Deed, "joinunion", reply =>
        {
            // A union in the reply means that the application is waiting. Without one the player
            // is in at once, and the union has to be fetched by a second request before Arrive can
            // show it.
            if (reply.unionInfo is { } applied)
            {
                onFiled(applied);
                return;
            }

            UnionApi.Send<GetUnionInfo>(GameRequest.Poll, "getunioninfo", joined =>
            {
                Arrive(joined.unionInfo);
                BIEventHelper.SendUnionJoin(baseInfo, "1", User.UserID);
            }, null);
        }, LookAgain, ("unionId", unionId));

    /// <summary>
    /// RenamePrice is 0 until the union has been renamed once, so the first new name is free.
    /// </summary>
    public void SetName(string name) => _renaming.Post(
        UnionApi.Deed,
        (GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, RenamePrice),
        UnionApi.Hear<GetUnionInfo>(TakeSetting, LookAgain),
        LookAgain,
        Setting(UnionSettingType.Name, name));

    public void SetIcon(int flagId) => ReqUnionInfo_Setting(UnionSettingType.Icon, flagId);

    /// <summary>
    /// The stamp starts the wait that NoticeSecondsLeft counts down, so a refused notice costs the
    /// player no waiting time.
    /// </summary>
    public void SetNotice(string text) => ReqUnionInfo_Setting(
        UnionSettingType.Notice, text, () => Data.ModifyNoticeStamps = TimeHelper.GetTimeStamp_UTC());

    public void SetCondition(int levelCondition) => ReqUnionInfo_Setting(UnionSettingType.Condition, levelCondition);

    public void SetAddCondition(int mode) => ReqUnionInfo_Setting(UnionSettingType.Add, mode);

    /// <summary>
    /// Quit stands for a dismissal, which has a request of its own and sends no Job. Analytics get
    /// the job's number plus one either way, so 0 is reported as 1.
    /// </summary>
    public void ReqUnionInfo_Appoint(string uid, UnionJob action, Action callBack) =>
        UnionApi.Ask(action == UnionJob.Quit ? "kickunionmember" : "unionappoint", _ =>
        {
            callBack();
            BIEventHelper.SendUnionManage(baseInfo.Id, uid, (int)action + 1);
        }, action == UnionJob.Quit ? [("target", uid)] : [("target", uid), ("Job", (int)action)]);

    public void RequestUnionApplyForList(
        GameRequest how, int index, Action<UnionApplyForListInfo>? callBack = null, Action? onFailure = null) =>
        UnionApi.Send<UnionApplyForListInfo>(how, "getunionapply", reply =>
        {
            // Judged by the page that came, not by Count; the background refresh in ShowRed asks
            // for index 0.
            ApplyForRed = reply.applyList.Count > 0;
            MSG_ACTIVITY_UNION_UPDATE_APPLYFORLIST.Post();
            callBack?.Invoke(reply);
        }, onFailure, ("applyId", baseInfo.Id), ("index", index));

    /// <summary>The callback gets the first page of those that are left, also when the server has refused the decision.</summary>
    public void RequestUnionAgreeApplyFor(bool isAccepted, UnionApplyForRank applicant, Action<UnionApplyForListInfo> callBack) =>
        UnionApi.Deed.Post<UnionApplyForListInfo>("verifyunion", reply =>
        {
            ApplyForRed = reply.Count > 0;
            // Comes before the check because a refusal carries a page too, which Hear would
            // withhold; hence the direct Post. ShowRefusal may then close the union's screens, so
            // it runs last.
            callBack(reply);
            if (!reply.IsSuccess)
            {
                UnionApi.ShowRefusal(reply.Result);
                return;
            }

            MSG_ACTIVITY_UNION_UPDATE_APPLYFORLIST.Post();
            if (isAccepted)
            {
                BIEventHelper.SendUnionJoin(baseInfo, "2", applicant.Id);
                // The officer's side announces the new member here, as Arrive does for a player
                // who comes in directly.
                Chat.SendUnionMsgNewMemberJoined(applicant);
            }
        }, ("applyId", applicant.Id), ("decide", isAccepted ? Accept : Refuse));

    /// <summary>Leaves; when the leader does, the union is no more.</summary>
    public void RequestUnionQuit() => UnionApi.Ask("unionexit", _ =>
    {
        // Reported before Forget, which clears the id and the job that the event reads.
        BIEventHelper.SendUnionExit(this);
        Forget();
    });

    /// <summary>
    /// Field initializers call this, where the instance cannot be used yet, so BookLate fetches it
    /// only when it runs.
    /// </summary>
    private static KeptDeed<GetUnionInfo> Paid(string api) =>
        new(api) { IsDone = reply => reply.IsSuccess, Pass = CurrencyObtainPass.联盟, BookLate = static _ => GetInstance().LookAgain() };

    private static (string, object)[] Setting(UnionSettingType type, object value) => [("type", (int)type), ("modify", value)];

    // Only the answer may have got lost. Whoever still looks for a union is then led into their own.
    private void LookAgain() => ReqUnionInfo(GameRequest.Poll, info =>
    {
        // ReqUnionInfo has already dealt with the answer by now. Only a player still on the list
        // of unions is moved on to the hall; after a failed renaming the screen stays.
        if (info != null && IsInUnion && Views.PanelIsOpen<UIUnionAddView>())
        {
            Arrive(baseInfo);
        }
    });

    /// <summary>Nothing is shown or timed until the server has taken the change.</summary>
    private void ReqUnionInfo_Setting(UnionSettingType type, object value, Action? onTaken = null) =>
        UnionApi.Send<GetUnionInfo>(UnionApi.Deed, ChangeApi, reply =>
        {
            // Runs before TakeSetting posts its update, so that listeners already find the new
            // notice stamp.
            onTaken?.Invoke();
            TakeSetting(reply);
        }, null, Setting(type, value));

    private void TakeSetting(GetUnionInfo reply)
    {
        // Take comes first, so that the event reports the changed values and not the old ones.
        Take(reply.unionInfo);
        BIEventHelper.SendUnionInfoChange(this, baseInfo.Lv);
    }
}
