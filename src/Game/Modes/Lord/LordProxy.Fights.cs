namespace Game.Modes.Lord;

// Conquests, revolts and rescues, from the checks to the hand-over to the replay.
public sealed partial class LordProxy
{
    public void OpenRolesSelectView(Action onDone) => Lineup.Choose(eChooseRoleTAG.Lord_Roles, onDone);

    /// <summary>The callback hears whether a fight that took place was won.</summary>
    public void Attack(SlavePlayerInfo target, AttackType type, Action<bool>? onFought = null)
    {
        if (AttacksLeft < 1)
        {
            UICommonTools.ShowTips("奴隶界面key33");
        }
        else if (type == AttackType.conquer && SlaveCount >= GetMaxSlaveCount())
        {
            UICommonTools.ShowTips("奴隶界面key14");
        }
        else if (type == AttackType.conquer && target.LordUid.Length > 0)
        {
            UIManager.GetInstance().Open<UIInfoConfirmView>(new UIInfoConfirmModel
            {
                TitleKey = "奴隶界面key12",
                ContentKey = "奴隶界面key15",
                BtnConfirmKey = "奴隶界面key16",
                BtnCancelKey = "奴隶界面key17",
                IsCloseUIByConfirmOnclick = true,
                OnClickConfirm = Start,
            });
        }
        else
        {
            Start();
        }

        void Start()
        {
            if (Data.FirstLogin)
            {
                Data.FirstLogin = false;
                OpenRolesSelectView(Start);
                return;
            }

            Fight(target.Uid, type, onFought);
        }
    }

    private void Fight(string uid, AttackType type, Action<bool>? onFought) => Masked.Post<LordFight>(
        "lordfight",
        reply =>
        {
            Mail.ResetReqLordMailTime();
            if (!IsAccepted(reply.Result) || reply.StoryReport is not { } report)
            {
                MSG_LORD_REFRESH_HELPLIST.Post();
                return;
            }

            UseAttack();
            ReqLordInfo(User.UserID);
            new UILordFightModel(report, type).Watch();
            BIEventHelper.SendSlaveWar(CanAttackCount(), type, report.Success);
            onFought?.Invoke(report.Success);
        },
        Mail.ResetReqLordMailTime,
        ("playerInfo", PlayerInfo.GetMyInfo(Lineup.RoleIds)),
        ("targetUid", uid),
        ("operateType", (int)type));
}
